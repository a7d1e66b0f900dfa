import { type ReactNode, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { withoutRequest } from '../../common/safeLog';
import { useColors } from '../../common/ui/colors';
import { ErrorBoundary } from '../../common/ui/ErrorBoundary';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { isOutcomeOpen } from '../checkout/payment/sentBookings';
import { airHistory } from '../config/airHistory';
import { CtaButton } from '../ui/formParts';
import { useSkin } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { forgetLastRoute } from './lastRoute';
import { type AppStore, chooseStore } from './store';

function report(error: unknown): void {
  console.log('error', withoutRequest(error));
  if (!globalThis.isHomeReactNative) return;
  const stack = error instanceof Error ? error.stack : undefined;
  logEvent({ ...analyticsEvents.errorBoundary, Label: `ErrorBoundary${JSON.stringify(stack)}` });
}

const describe = (error: unknown): string =>
  error instanceof Error ? error.message : (JSON.stringify(error) ?? String(error));

/** What a traveller reads in place of the page, and the button that leads on. Nobody is invited to book twice. */
function wayOn(isUnknown: boolean): [message: string, button: string] {
  const { HomeResources, PaymentResources, ShellResources } = globalThis.iLn;
  return isUnknown
    ? [PaymentResources.LastBookingNotKnownYet, HomeResources.OK]
    : [ShellResources.PageFailed, ShellResources.StartNewSearch];
}

type FailureProps = {
  error: unknown;
  /** Something was sent to be booked, and nobody knows yet what came of it. */
  isUnknown: boolean;
  onStartOver: () => void;
};

function Failure({ error, isUnknown, onStartOver }: FailureProps) {
  const { card: backgroundColor, text: color } = useColors();
  const { textTertiary } = useSkin();
  const [message, button] = wayOn(isUnknown);
  return (
    <SafeAreaView style={[styles.page, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.failure}>
        <Text style={[commonStyles.textLG, { color }]}>{message}</Text>
        <CtaButton label={button} onPress={onStartOver} />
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
export function FlightErrorBoundary({ store, children }: { store?: AppStore; children?: ReactNode }) {
  // A link, or the end of a booking, leads away from the page that failed.
  const location = useSyncExternalStore(airHistory.listen, () => airHistory.location);
  const startOver = () => {
    forgetLastRoute();
    airHistory.push('/');
  };
  const failure = (error: unknown) => (
    <Failure error={error} isUnknown={isOutcomeOpen(chooseStore(store).getState)} onStartOver={startOver} />
  );
  return (
    <ErrorBoundary shown={location} handOn={globalThis.isHomeReactNative} onError={report} fallback={failure}>
      {children}
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, failure: { padding: 16 } });
