import { useEffect, useRef, useState } from 'react';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { useAppStore } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { resetRatingRequest, scheduleRatingRequest, suppressRatingRequest } from './appRating';
import { checkChangeMyTripRoute } from './confirmationLinks';
import { NotificationOpt } from './notify/NotificationOpt';
import { isSelfServeOn } from './selfServe';
import { guidOf, languageAndTheme, readOpenMessage, useNavigationHandler, withOpenShim } from './webPages';

type ConfirmationProps = Pick<RouteProps, 'location'> & {
  /** Query string from a host that mounts the flight app directly on this page. */
  props?: string;
};

function firstAddress({ location, props = '' }: ConfirmationProps): string {
  const query = airHistory.location.pathname === '/' ? props : location.search;
  return `${globalThis.DOMAIN}/confirmationnext${query}${languageAndTheme()}`;
}

/** If a navigation loses the dark theme, the page is reloaded with it. */
function useThemedPage(page: ConfirmationProps) {
  const [uri, setUri] = useState(() => `${firstAddress(page)}&reloadcount=0`);
  const reloads = useRef(0);
  const keepTheme = (address: string) => {
    if (globalThis.theme !== 'dark' || address.includes('&theme=') || !/^https?:/.test(address)) return;
    reloads.current += 1;
    const page = address.includes('?') ? address : `${address}?`;
    setUri(`${page}&theme=${globalThis.theme}&reloadcount=${reloads.current}`);
  };
  return { uri, keepTheme };
}

/** Confirmation of a booking, as a page of the site. */
export function ConfirmationInner(page: ConfirmationProps) {
  const { uri, keepTheme } = useThemedPage(page);
  const handleNavigation = useNavigationHandler((address) => {
    keepTheme(address);
    checkChangeMyTripRoute(address);
  });
  useEffect(() => resetRatingRequest, []);
  const [isLoaded, setLoaded] = useState(false);
  const asksToNotify = globalThis.torvikSetting.VersionSettings.Codes?.includes('noti_opt_conf');
  return (
    <WebViewScreen
      {...withOpenShim}
      source={{ uri }}
      userAgent={globalThis.navigator.userAgent}
      originWhitelist={['*']}
      javaScriptCanOpenWindowsAutomatically
      enableKeyboardHeightAdjust
      onNavigationStateChange={handleNavigation}
      onLoad={() => {
        scheduleRatingRequest();
        setLoaded(true);
      }}
      onMessage={(event) => {
        const address = readOpenMessage(event);
        if (address) checkChangeMyTripRoute(address);
        if (event.nativeEvent.data === 'ccd:true') suppressRatingRequest();
      }}
    >
      {isLoaded && asksToNotify && <NotificationOpt />}
    </WebViewScreen>
  );
}

/**
 * Members see their confirmation in the Trips app if the host and the settings enable that, all others on the site's
 * page.
 */
export function Confirmation(page: ConfirmationProps) {
  const store = useAppStore();
  const [isOnSite, setOnSite] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: decided once, when the page opens
  useEffect(() => {
    const state = store.getState();
    const { EnableRedirectionAfterBookingCompletion: isRedirectEnabled } =
      globalThis.torvikSetting.ServiceModeConfigurationSettings;
    if (!selectIsSignedIn(state) || !isSelfServeOn(state) || !isRedirectEnabled) {
      setOnSite(true);
      return;
    }
    const guid = guidOf(page.location.search);
    airHistory.push('/');
    globalThis.openAgentApp?.(true, 'booking', { guid, deepLinkType: 'confirmation_after_booking' });
  }, []);
  return isOnSite ? <ConfirmationInner {...page} /> : null;
}
