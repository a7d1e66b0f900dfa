import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { withoutRequest } from '../../common/safeLog';
import { useColors } from '../../common/ui/colors';
import { ErrorBoundary } from '../../common/ui/ErrorBoundary';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { airHistory } from '../config/airHistory';
import { CtaButton } from '../ui/formParts';
import { useSkin } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { forgetLastRoute } from './CustomRouter';

function report(error: unknown): void {
  console.log('error', withoutRequest(error));
  if (!globalThis.isHomeReactNative) return;
  const stack = error instanceof Error ? error.stack : undefined;
  logEvent({ ...analyticsEvents.errorBoundary, Label: `ErrorBoundary${JSON.stringify(stack)}` });
}

const describe = (error: unknown): string =>
  error instanceof Error ? error.message : (JSON.stringify(error) ?? String(error));

function Failure({ error, onStartOver }: { error: unknown; onStartOver: () => void }) {
  const { card: backgroundColor, text: color } = useColors();
  const { textTertiary } = useSkin();
  return (
    <SafeAreaView style={[styles.page, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.failure}>
        <Text style={[commonStyles.textLG, { color }]}>{globalThis.iLn.ShellResources.PageFailed}</Text>
        <CtaButton label={globalThis.iLn.ShellResources.StartNewSearch} onPress={onStartOver} />
        <View style={commonStyles.marginTop20}>
          {describe(error)
            .split('\n')
            .map((line, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
              <Text key={index} style={textTertiary}>
                {line}
              </Text>
            ))}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

/** Shows a failure in place of the app; inside the home screen the failure is the host's to handle. */
export function FlightErrorBoundary({ children }: { children?: ReactNode }) {
  const [attempt, setAttempt] = useState(0);
  const startOver = () => {
    forgetLastRoute();
    airHistory.push('/');
    setAttempt(attempt + 1);
  };
  const failure = (error: unknown) => <Failure error={error} onStartOver={startOver} />;
  return (
    <ErrorBoundary key={attempt} handOn={globalThis.isHomeReactNative} onError={report} fallback={failure}>
      {children}
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, failure: { padding: 16 } });
