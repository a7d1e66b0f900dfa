import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { RefreshProvider, useRefreshCount } from '../../common/mountedRoots';
import { onPersonCame } from '../../common/person';
import { ColorsProvider } from '../../common/ui/colors';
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
import { followSignIn } from './followSignIn';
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

async function loadRedemptionPoints(given?: AppStore): Promise<void> {
  const personGuid = await getPersonGuid();
  const load = getRedemptionData(personGuid ?? undefined, undefined);
  (chooseStore(given).dispatch as (action: typeof load) => unknown)(load);
}

/** Leaves the booking as it is only while the traveller is in the middle of it. */
function leave(given?: AppStore): void {
  const { dispatch, getState } = chooseStore(given);
  setLastSearchCriteria(getState().airListing.listing.criteria);
  if (airHistory.location.pathname.includes('/air/')) return;
  dispatch(resetListing());
  dispatch(resetPayment());
}

/** Tells where the app stands, for as long as it does: a host may lay it over its home screen. */
function usePlace(isAtHome: boolean): void {
  // The screens below read the flag while they mount.
  const [before] = useState(() => {
    const place = globalThis.isHomeReactNative;
    globalThis.isHomeReactNative = isAtHome;
    return place;
  });
  // The searches of the home screen may lie beneath, and read it at each press.
  useLayoutEffect(() => {
    globalThis.isHomeReactNative = isAtHome;
    return () => {
      globalThis.isHomeReactNative = before;
    };
  }, [isAtHome, before]);
}

/** The flight app as the host mounts it: on the whole screen, or inside the home screen. */
export function App(props: AppProps) {
  const refreshCount = useRefreshCount();
  usePlace(Boolean(props.isHomeReactNative || props.isHome));
  const givenStore = useRef(props.store);
  givenStore.current = props.store;

  useEffect(() => {
    globalThis.CDN_VERSION = globalThis.torvikSetting?.ContentSettings?.CdnVersion || '1.0';
    void loadRedemptionPoints(givenStore.current);
    prefetch();
    return () => leave(givenStore.current);
  }, []);
  useEffect(() => {
    const follow = () => void followSignIn(givenStore.current);
    // A host may tell nothing at a start. Nobody could leave whom nobody knows.
    follow();
    return onPersonCame(follow);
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
