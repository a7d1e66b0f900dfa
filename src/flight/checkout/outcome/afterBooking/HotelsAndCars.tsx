import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import type { WebPageHandle } from '../../../../platform/WebPage';
import { logEvent } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { useAppStore } from '../../../store/hooks';
import { selectIsSignedIn } from '../../../store/session';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { isSelfServeOn } from './selfServe';
import {
  guidOf,
  languageAndTheme,
  openInBrowser,
  readOpenMessage,
  useNavigationHandler,
  withOpenShim,
} from './webPages';

declare global {
  /** Called by the host's back button on the page with hotels and cars for a booked trip. */
  var crossSellBack: ((done?: () => void) => void) | undefined;
}

const ownPages = ['/remotesearch', 'vqnap', 'tripnext'];

export function CrossSell({ location }: Pick<RouteProps, 'location'>) {
  const store = useAppStore();
  const { bar } = useColors();
  const [guid] = useState(() => guidOf(location.search));
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  const [goBack] = useState(() => (done?: () => void) => {
    if (canGoBack.current) {
      page.current?.goBack();
      return;
    }
    done?.();
    airHistory.push('/');
  });
  useEffect(() => {
    globalThis.crossSellBack = goBack;
  }, [goBack]);

  const handleNavigation = useNavigationHandler((address) => {
    const link = address.toLowerCase();
    const state = store.getState();
    const { EnableRedirectionAfterCCDAtBookingCompletion: isRedirectEnabled } =
      globalThis.torvikSetting.ServiceModeConfigurationSettings;
    if (link.includes('/confirmation')) {
      logEvent({ Category: 'cross_sell', Label: 'confirmation', Action: 'redirect' });
      logEvent({ Category: 'self_serve', Label: 'view_details_confirmation', Action: 'clicked' });
      airHistory.push({
        pathname: '/confirmationnext',
        search: `guid=${guid}&source=crosssell${languageAndTheme()}`,
      });
    } else if (
      link.includes('/ccdv1/') &&
      selectIsSignedIn(state) &&
      isSelfServeOn(state) &&
      isRedirectEnabled
    ) {
      airHistory.push('/');
      const target = { guid, deepLinkType: 'confirmation_after_booking', url: link };
      globalThis.openAgentApp?.(true, 'booking', target);
    } else if (link && !ownPages.some((name) => link.includes(name))) openInBrowser(address);
  });
  return (
    <View style={styles.page}>
      <WebViewScreen
        {...withOpenShim}
        webViewRef={page}
        source={{
          uri: `${globalThis.DOMAIN}/remotesearch/?guid=${guid}&source=postflightapp&crossSell=true`,
        }}
        userAgent={globalThis.navigator.userAgent}
        originWhitelist={['*']}
        onNavigationStateChange={(state) => {
          canGoBack.current = state.canGoBack;
          handleNavigation(state);
        }}
        onLoad={() => logEvent({ Category: 'cross_sell', Action: 'loaded', Label: '' })}
        onMessage={(event) => {
          const address = readOpenMessage(event);
          if (address) openInBrowser(address);
        }}
      />
      {!globalThis.isHomeReactNative && (
        <View style={[styles.bar, { backgroundColor: bar }]}>
          <PressArea
            onPress={() => goBack()}
            accessibilityLabel={globalThis.iLn.PaymentResources.BackToPreviousStep}
            style={styles.back}
          >
            <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
              <Path d="M20 12H5M11 5L4 12L11 19" stroke="white" strokeWidth={2} fill="none" />
            </Svg>
          </PressArea>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  back: { width: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
