import { useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { removeParameterFromUrl } from '../../../../common/links/queryString';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { guidOf, languageAndTheme, openInBrowser, readOpenMessage, useNavigationHandler } from './webPages';

const hotelPages = ['vqnap/hotels', 'trip/hotels'];
const isHotelPage = (link: string) => hotelPages.some((page) => link.includes(page));

/** Offers shown right after a booking: protection, seats, bags and hotels. The confirmation follows them. */
export function BookingNext({ location }: Pick<RouteProps, 'location'>) {
  const [{ guid, uri }] = useState(() => ({
    guid: guidOf(location.search),
    uri: `${globalThis.DOMAIN}${location.pathname}${location.search}&appbooknext=v1${languageAndTheme()}`,
  }));

  const openConfirmation = () =>
    airHistory.push({
      pathname: '/confirmationnext',
      search: `guid=${guid}&source=payment${languageAndTheme()}`,
    });
  const openCrossSell = async () => {
    const isOffered =
      (await askExperiment('crosssell', 'control')) === 'variation' ||
      globalThis.torvikSetting.VersionSettings.Codes?.includes('cxs_screen');
    // The traveller may have left this page while the experiment was being requested.
    if (airHistory.location.pathname !== location.pathname) return;
    if (isOffered) airHistory.push({ pathname: '/tripnext/', search: location.search });
    else openConfirmation();
  };
  const handleNavigation = useNavigationHandler((address) => {
    const link = address.toLowerCase();
    if (!link || link.includes('/bookingnext') || link.includes('/remotesearch')) return;
    const isCrossSell = link.includes('crosssell') || link.includes('tripnext');
    if (!isCrossSell && isHotelPage(link)) return openInBrowser(link);
    // Protection added on the wait page has been dealt with here. Going back must not sell it again.
    const search = removeParameterFromUrl(location.search, 'isInsuranceSelected');
    airHistory.replace({ pathname: location.pathname, search });
    if (isCrossSell) void openCrossSell();
    else openConfirmation();
  });
  return (
    <WebViewScreen
      source={{ uri }}
      userAgent={globalThis.navigator.userAgent}
      originWhitelist={['*']}
      // Wallet payments on the page do not work with injected scripts or, on some phones, with shared cookies.
      disableInjectedJavascript
      enableApplePay
      sharedCookiesEnabled={!globalThis.disableBookingNextSharedCookies}
      setSupportMultipleWindows={false}
      automaticallyAdjustContentInsets={false}
      onShouldStartLoadWithRequest={({ url }) => {
        const link = url.toLowerCase();
        if (!isHotelPage(link)) return true;
        openInBrowser(link);
        return false;
      }}
      onNavigationStateChange={handleNavigation}
      onMessage={(event) => {
        const address = readOpenMessage(event);
        if (address) openInBrowser(address);
      }}
    />
  );
}
