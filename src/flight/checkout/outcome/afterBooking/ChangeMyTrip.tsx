import { isIOS } from '../../../../common/platformValues';
import { useTrustedAddress } from '../../../../kit/redirection/useTrustedAddress';
import { isTrustedPage } from '../../../../kit/redirection/webDomains';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { openInBrowser, readOpenMessage, useNavigationHandler, withOpenShim } from './webPages';

const TRIPS = '/mytrips/mybookings';
const separatePages = ['/travelerassistclassic', '/post-ticketing-fees', 'infoblueribbonbags'];

/** Opens a page that the app trusts above the current one, and any other page in the browser. */
const openSeparately = (address: string) =>
  isTrustedPage(address) ? globalThis.openURL?.(address) : openInBrowser(address);

/**
 * Opens links to pages outside the trip change, such as the list of trips. Returns true for links that the web page may
 * load itself.
 */
export function checkExternalRoute(address: string): boolean {
  const link = address.toLowerCase();
  if (link.includes('/my-trips')) airHistory.push(TRIPS);
  else if (link.includes('/confirmation')) {
    airHistory.push({ pathname: '/confirmationnext', search: `guid=${address.split('?guid=')[1] ?? ''}` });
  } else if (link.includes('/serviceagreement')) {
    if (isIOS) openSeparately(address);
  } else if (separatePages.some((page) => link.includes(page))) openSeparately(address);
  else return true;
  return false;
}

/** The site's page for changing a booked trip. The query of the route is the full URL of that page. */
export function ChangeMyTrip({ location }: Pick<RouteProps, 'location'>) {
  const handleNavigation = useNavigationHandler(checkExternalRoute);
  const uri = useTrustedAddress(location.search, () => {
    airHistory.goBack();
    if (!location.search) airHistory.push(TRIPS);
  });
  if (uri === undefined) return null;
  return (
    <WebViewScreen
      {...withOpenShim}
      source={{ uri }}
      userAgent={globalThis.navigator.userAgent}
      originWhitelist={['*']}
      javaScriptCanOpenWindowsAutomatically
      setSupportMultipleWindows={false}
      enableKeyboardHeightAdjust
      // Links are checked before they load. Navigation by the page's own script is only reported to
      // `onNavigationStateChange`.
      onShouldStartLoadWithRequest={({ url }) => checkExternalRoute(url)}
      onNavigationStateChange={handleNavigation}
      onMessage={(event) => {
        const address = readOpenMessage(event);
        if (!address || !checkExternalRoute(address) || !address.toLowerCase().includes('/chatbot')) return;
        if (isTrustedPage(address)) airHistory.push({ pathname: '/changemytrip', search: `?${address}` });
        else openInBrowser(address);
      }}
    />
  );
}
