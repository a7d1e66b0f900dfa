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

/** If the result of a booking is unknown, no new search is suggested, so that the traveller does not book twice. */
function failureTexts(isUnknown: boolean): [message: string, button: string] {
  const { HomeResources, PaymentResources, ShellResources } = globalThis.iLn;
  return isUnknown
    ? [PaymentResources.LastBookingNotKnownYet, HomeResources.OK]
    : [ShellResources.PageFailed, ShellResources.StartNewSearch];
}

type FailureProps = {
  error: unknown;
  /** A booking request was sent, but its result is not known yet. */
  isUnknown: boolean;
  onStartOver: () => void;
};

function Failure({ error, isUnknown, onStartOver }: FailureProps) {
  const { card: backgroundColor, text: color } = useColors();
  const { textTertiary } = useSkin();
  const [message, button] = failureTexts(isUnknown);
  return (
    <SafeAreaView style={[styles.page, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.failure}>
        <Text style={[commonStyles.textLG, { color }]}>{message}</Text>
        <CtaButton label={button} onPress={onStartOver} />
        <View style={commonStyles.marginTop20}>
          {describe(error)
            .split('\n')
            .map((line, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change their order
              <Text key={index} style={textTertiary}>
                {line}
              </Text>
            ))}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

/** Shows an error page when the app fails. Inside the home screen, the host handles the error. */
export function FlightErrorBoundary({ store, children }: { store?: AppStore; children?: ReactNode }) {
  // The error page closes when the route changes, for example because of a link or the end of a booking.
  const location = useSyncExternalStore(airHistory.listen, () => airHistory.location);
  const startOver = () => {
    forgetLastRoute();
    airHistory.push('/');
  };
  const failure = (error: unknown) => (
    <Failure error={error} isUnknown={isOutcomeOpen(chooseStore(store).getState)} onStartOver={startOver} />
  );
  return (
    <ErrorBoundary
      shown={location}
      rethrows={globalThis.isHomeReactNative}
      onError={report}
      fallback={failure}
    >
      {children}
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, failure: { padding: 16 } });
