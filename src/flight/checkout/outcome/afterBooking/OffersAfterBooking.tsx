import { useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { removeParameterFromUrl } from '../../../../common/queryString';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { guidOf, look, openOutside, readOpenMessage, useNewAddresses } from './sitePages';

const hotelPages = ['vqnap/hotels', 'trip/hotels'];
const isHotelPage = (link: string) => hotelPages.some((page) => link.includes(page));

/** What is offered right after a booking: protection, seats, bags, hotels. It ends with the confirmation. */
export function BookingNext({ location }: Pick<RouteProps, 'location'>) {
  const [{ guid, uri }] = useState(() => ({
    guid: guidOf(location.search),
    uri: `${globalThis.DOMAIN}${location.pathname}${location.search}&appbooknext=v1${look()}`,
  }));

  const openConfirmation = () =>
    airHistory.push({ pathname: '/confirmationnext', search: `guid=${guid}&source=payment${look()}` });
  const openCrossSell = async () => {
    const isOffered =
      (await askExperiment('crosssell', 'control')) === 'variation' ||
      globalThis.torvikSetting.VersionSettings.Codes?.includes('cxs_screen');
    // Whoever has left in the meantime is not to be led on.
    if (airHistory.location.pathname !== location.pathname) return;
    if (isOffered) airHistory.push({ pathname: '/tripnext/', search: location.search });
    else openConfirmation();
  };
  const follow = useNewAddresses((address) => {
    const link = address.toLowerCase();
    if (!link || link.includes('/bookingnext') || link.includes('/remotesearch')) return;
    const isCrossSell = link.includes('crosssell') || link.includes('tripnext');
    if (!isCrossSell && isHotelPage(link)) return openOutside(link);
    // What was added in the wait is settled: a step back must not sell it once more.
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
      // Wallet payments in the page allow neither scripts nor, on some phones, shared cookies.
      disableInjectedJavascript
      enableApplePay
      sharedCookiesEnabled={!globalThis.disableBookingNextSharedCookies}
      setSupportMultipleWindows={false}
      automaticallyAdjustContentInsets={false}
      onShouldStartLoadWithRequest={({ url }) => {
        const link = url.toLowerCase();
        if (!isHotelPage(link)) return true;
        openOutside(link);
        return false;
      }}
      onNavigationStateChange={follow}
      onMessage={(event) => {
        const address = readOpenMessage(event);
        if (address) openOutside(address);
      }}
    />
  );
}
