import './rootGlobals';
import { type ReactNode, useEffect, useReducer, useRef, useState } from 'react';
import { Dimensions, ScrollView, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { withoutRequest } from '../../common/safeLog';
import { ErrorBoundary as Boundary } from '../../common/ui/ErrorBoundary';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { airHistory } from '../config/airHistory';
import { flightApp, provideFlightApp } from '../config/flightApp';
import { provideWidget } from '../config/widgetSettingsBridge';
import type { FlightDispatch, FlightState } from '../store';
import { homeActivityReducer } from '../store/homeActivity';
import { creatFSDReducer } from '../store/searchForm/appForm';
import { prefetch } from '../ui/cdn';
import { getPersonGuid } from '../webcommon/personId';
import { resetListing, resetPayment } from './actions';
import { CustomRouter, forgetLastRoute } from './CustomRouter';
import './clientHandler/ClientHandler';
import { CtaButton } from '../ui/formParts';
import { shellFeatures } from './features';
import './Home';
import { updateCulture } from '../ui/platformValues';
import { PopUp } from '../ui/popUp/PopUp';
import { skinStyles, updatePortalStyles } from '../ui/skins/airSkin';
import { updatePortalStyles as updateWidgetStyles } from '../ui/skins/widgetSkin';
import { commonStyles } from '../ui/styles/commonStyles';
import { setLastSearchCriteria } from './lastSearchCriteria';
import { nativeStore } from './nativeStore';

export { getLastSearchCriteria, setLastSearchCriteria } from './lastSearchCriteria';

type AppStore = Store<FlightState> & { dispatch: FlightDispatch };

export type AppProps = {
  /** The app stands inside the host's home screen; either of the two says so. */
  isHomeReactNative?: boolean;
  isHome?: boolean;
  /** A store that the host hands over. */
  store?: AppStore;
  /** The route to show whatever the history's path is. */
  stackroute?: string;
};

export const { store } = nativeStore(null, { flightSearchDetails: creatFSDReducer, homeActivityReducer });

provideFlightApp({ store, updateCulture, updatePortalStyles });
provideWidget({ updatePortalStyles: updateWidgetStyles });
// The host may have chosen portal and theme before it loaded the app.
updatePortalStyles(globalThis.PORTAL_ID);
updateWidgetStyles(globalThis.PORTAL_ID);

const chooseStore = (given?: AppStore): AppStore =>
  (globalThis.AIR_STORE as AppStore | null | undefined) ?? given ?? store;

function report(error: unknown): void {
  console.log('error', withoutRequest(error));
  if (!globalThis.isHomeReactNative) return;
  const stack = error instanceof Error ? error.stack : undefined;
  logEvent({ ...analyticsEvents.errorBoundary, Label: `ErrorBoundary${JSON.stringify(stack)}` });
}

const describe = (error: unknown): string =>
  error instanceof Error ? error.message : (JSON.stringify(error) ?? String(error));

/** Shows a failure in place of the app; inside the home screen the failure is the host's to handle. */
export function ErrorBoundary({ children }: { children?: ReactNode }) {
  const [attempt, setAttempt] = useState(0);
  const startOver = () => {
    forgetLastRoute();
    airHistory.push('/');
    setAttempt(attempt + 1);
  };
  const failure = (error: unknown) => (
    <SafeAreaView style={[styles.page, skinStyles.darkGrayBG]}>
      <ScrollView contentContainerStyle={styles.failure}>
        <Text style={[commonStyles.textLG, skinStyles.textPrimary]}>
          {globalThis.iLn.ShellResources.PageFailed}
        </Text>
        <CtaButton label={globalThis.iLn.ShellResources.StartNewSearch} onPress={startOver} />
        <View style={commonStyles.marginTop20}>
          {describe(error)
            .split('\n')
            .map((line, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change places
              <Text key={index} style={skinStyles.textTertiary}>
                {line}
              </Text>
            ))}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
  return (
    <Boundary key={attempt} handOn={globalThis.isHomeReactNative} onError={report} fallback={failure}>
      {children}
    </Boundary>
  );
}

async function loadRedemptionPoints(given?: AppStore): Promise<void> {
  const personGuid = await getPersonGuid();
  const load = flightApp.getRedemptionData?.(personGuid ?? undefined, undefined);
  if (load) (chooseStore(given).dispatch as (action: typeof load) => unknown)(load);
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
  const [refreshCount, refresh] = useReducer((count: number) => count + 1, 0);
  // The screens below read the flag while they mount.
  useState(() => {
    globalThis.isHomeReactNative = Boolean(props.isHomeReactNative || props.isHome);
  });
  const givenStore = useRef(props.store);
  givenStore.current = props.store;

  useEffect(() => {
    globalThis.refreshApp = refresh;
    globalThis.CDN_VERSION = globalThis.torvikSetting?.ContentSettings?.CdnVersion || '1.0';
    void loadRedemptionPoints(givenStore.current);
    prefetch();
    return () => {
      // The host may have mounted the app anew before this one went.
      if (globalThis.refreshApp === refresh) globalThis.refreshApp = null;
      leave(givenStore.current);
    };
  }, []);

  const { NetworkDetector, RiskifiedLoader } = shellFeatures;
  return (
    <SafeAreaProvider initialMetrics={startMetrics}>
      <ErrorBoundary>
        <Provider store={chooseStore(props.store)}>
          {NetworkDetector && <NetworkDetector />}
          {RiskifiedLoader && <RiskifiedLoader />}
          <CustomRouter {...props} refreshCount={refreshCount} />
          <PopUp />
        </Provider>
      </ErrorBoundary>
    </SafeAreaProvider>
  );
}

export default App;

// Without first values the app would stay blank until the platform has measured.
const startMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const styles = StyleSheet.create({ page: { flex: 1 }, failure: { padding: 16 } });
