import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { onPersonSignedIn } from '../../common/person';
import { ColorsProvider } from '../../common/ui/colors';
import { RefreshProvider, useRefreshCount } from '../../common/ui/mountedRoots';
import { startMetrics } from '../../common/ui/startMetrics';
import { RiskifiedLoader } from '../checkout/fraud/RiskifiedLoader';
import { getRedemptionData } from '../checkout/price/points/pointsOffered';
import { airHistory } from '../config/airHistory';
import { resetListing } from '../listing/search/listingRun';
import { setLastSearchCriteria } from '../store/lastSearchCriteria';
import { resetPayment } from '../store/payment/resetPayment';
import { prefetch } from '../ui/cdn';
import { PopUp } from '../ui/popUp/PopUp';
import { skinColors } from '../ui/skins/airSkin';
import { getPersonGuid } from '../webcommon/personId';
import { CustomRouter } from './CustomRouter';
import { FlightErrorBoundary } from './FlightErrorBoundary';
import { NetworkDetector } from './NetworkDetector';
import { type AppStore, chooseStore } from './store';
import { syncSignIn } from './syncSignIn';

export type AppProps = {
  /** Either flag means that the app is shown inside the host's home screen. */
  isHomeReactNative?: boolean;
  isHome?: boolean;
  store?: AppStore;
  /** Route to show instead of the history's current path. */
  stackroute?: string;
};

async function loadRedemptionPoints(rootStore?: AppStore): Promise<void> {
  const personGuid = await getPersonGuid();
  const load = getRedemptionData(personGuid ?? undefined, undefined);
  (chooseStore(rootStore).dispatch as (action: typeof load) => unknown)(load);
}

/**
 * Runs when the app is closed. Resets the results and the checkout, unless the traveller is still on one of their
 * pages.
 */
function resetOnClose(rootStore?: AppStore): void {
  const { dispatch, getState } = chooseStore(rootStore);
  setLastSearchCriteria(getState().airListing.listing.criteria);
  if (airHistory.location.pathname.includes('/air/')) return;
  dispatch(resetListing());
  dispatch(resetPayment());
}

/** Sets the global flag that tells whether the app is inside the host's home screen. */
function useHomeFlag(isAtHome: boolean): void {
  // Set during the first render, because the screens below read the flag while they mount.
  const [before] = useState(() => {
    const place = globalThis.isHomeReactNative;
    globalThis.isHomeReactNative = isAtHome;
    return place;
  });
  // Restored on unmount, because the home screen's searches may lie beneath the app and read the flag at each press.
  useLayoutEffect(() => {
    globalThis.isHomeReactNative = isAtHome;
    return () => {
      globalThis.isHomeReactNative = before;
    };
  }, [isAtHome, before]);
}

/** The flight app's root, which the host mounts on the whole screen or inside its home screen. */
export function App(props: AppProps) {
  const refreshCount = useRefreshCount();
  useHomeFlag(Boolean(props.isHomeReactNative || props.isHome));
  const givenStore = useRef(props.store);
  givenStore.current = props.store;

  useEffect(() => {
    globalThis.CDN_VERSION = globalThis.torvikSetting?.ContentSettings?.CdnVersion || '1.0';
    void loadRedemptionPoints(givenStore.current);
    prefetch();
    return () => resetOnClose(givenStore.current);
  }, []);
  useEffect(() => {
    const follow = () => void syncSignIn(givenStore.current);
    // Also runs at the start, when a host may not report who is signed in. Otherwise the app would not notice a later
    // sign-out, either.
    follow();
    return onPersonSignedIn(follow);
  }, []);

  return (
    <SafeAreaProvider initialMetrics={startMetrics}>
      <RefreshProvider value={refreshCount}>
        <ColorsProvider value={skinColors()}>
          <FlightErrorBoundary store={props.store}>
            <Provider store={chooseStore(props.store)}>
              <NetworkDetector />
              <RiskifiedLoader />
              <CustomRouter {...props} refreshCount={refreshCount} />
              <PopUp />
            </Provider>
          </FlightErrorBoundary>
        </ColorsProvider>
      </RefreshProvider>
    </SafeAreaProvider>
  );
}

export default App;
