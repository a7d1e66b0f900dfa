import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { readCookie } from '../../common/deviceCookies';
import { RefreshProvider, useRefreshCount } from '../../common/mountedRoots';
import { onPersonCame } from '../../common/person';
import { logFailure, withoutRequest } from '../../common/safeLog';
import { ColorsProvider, useColors } from '../../common/ui/colors';
import { ErrorBoundary as Boundary } from '../../common/ui/ErrorBoundary';
import { startMetrics } from '../../common/ui/startMetrics';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { RiskifiedLoader } from '../checkout/fraud/RiskifiedLoader';
import { getRedemptionData } from '../checkout/price/points/pointsOffered';
import { airHistory } from '../config/airHistory';
import { resetListing } from '../listing/search/listingRun';
import { signInBySession } from '../signIn/signInActions';
import { setLastSearchCriteria } from '../store/lastSearchCriteria';
import { resetPayment } from '../store/payment/resetPayment';
import { selectIsSignedIn } from '../store/session';
import { prefetch } from '../ui/cdn';
import { CtaButton } from '../ui/formParts';
import { PopUp } from '../ui/popUp/PopUp';
import { skinColors, useSkin } from '../ui/skins/airSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { getPersonGuid } from '../webcommon/personId';
import { CustomRouter, forgetLastRoute } from './CustomRouter';
import { NetworkDetector } from './NetworkDetector';
import { type AppStore, chooseStore } from './store';

export type AppProps = {
  /** The app stands inside the host's home screen; either of the two says so. */
  isHomeReactNative?: boolean;
  isHome?: boolean;
  /** A store that the host hands over. */
  store?: AppStore;
  /** The route to show whatever the history's path is. */
  stackroute?: string;
};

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
export function ErrorBoundary({ children }: { children?: ReactNode }) {
  const [attempt, setAttempt] = useState(0);
  const startOver = () => {
    forgetLastRoute();
    airHistory.push('/');
    setAttempt(attempt + 1);
  };
  const failure = (error: unknown) => <Failure error={error} onStartOver={startOver} />;
  return (
    <Boundary key={attempt} handOn={globalThis.isHomeReactNative} onError={report} fallback={failure}>
      {children}
    </Boundary>
  );
}

async function loadRedemptionPoints(given?: AppStore): Promise<void> {
  const personGuid = await getPersonGuid();
  const load = getRedemptionData(personGuid ?? undefined, undefined);
  (chooseStore(given).dispatch as (action: typeof load) => unknown)(load);
}

/** He may sign in beside the flights, among his trips. A host that has the Trips app tells of it by itself. */
async function followSignIn(given?: AppStore): Promise<void> {
  const { dispatch, getState } = chooseStore(given);
  if (globalThis.openAgentApp || selectIsSignedIn(getState())) return;
  try {
    const token = await readCookie('X-SessionToken');
    if (token) await dispatch(signInBySession(token));
  } catch (error) {
    logFailure('Whoever has signed in is not known among the flights', error);
  }
}

/** Leaves the booking as it is only while the traveller is in the middle of it. */
function leave(given?: AppStore): void {
  const { dispatch, getState } = chooseStore(given);
  setLastSearchCriteria(getState().airListing.listing.criteria);
  if (airHistory.location.pathname.includes('/air/')) return;
  dispatch(resetListing());
  dispatch(resetPayment());
}

/** The flight app as the host mounts it: on the whole screen, or inside the home screen. */
export function App(props: AppProps) {
  const refreshCount = useRefreshCount();
  // The screens below read the flag while they mount.
  useState(() => {
    globalThis.isHomeReactNative = Boolean(props.isHomeReactNative || props.isHome);
  });
  const givenStore = useRef(props.store);
  givenStore.current = props.store;

  useEffect(() => {
    globalThis.CDN_VERSION = globalThis.torvikSetting?.ContentSettings?.CdnVersion || '1.0';
    void loadRedemptionPoints(givenStore.current);
    prefetch();
    return () => leave(givenStore.current);
  }, []);
  useEffect(() => onPersonCame(() => void followSignIn(givenStore.current)), []);

  return (
    <SafeAreaProvider initialMetrics={startMetrics}>
      <RefreshProvider value={refreshCount}>
        <ColorsProvider value={skinColors()}>
          <ErrorBoundary>
            <Provider store={chooseStore(props.store)}>
              <NetworkDetector />
              <RiskifiedLoader />
              <CustomRouter {...props} refreshCount={refreshCount} />
              <PopUp />
            </Provider>
          </ErrorBoundary>
        </ColorsProvider>
      </RefreshProvider>
    </SafeAreaProvider>
  );
}

export default App;

const styles = StyleSheet.create({ page: { flex: 1 }, failure: { padding: 16 } });
