import { isIOS } from '../../../../common/platformValues';
import { useSitePage } from '../../../../kit/redirection/useSitePage';
import { isTrustedPage } from '../../../../kit/redirection/webDomains';
import { airHistory } from '../../../config/airHistory';
import type { RouteProps } from '../../../config/airRoutes';
import { WebViewScreen } from '../../../ui/popUp/WebViewScreen';
import { openOutside, readOpenMessage, useNewAddresses, withOpenShim } from './sitePages';

const TRIPS = '/mytrips/mybookings';
const besidePages = ['/travelerassistclassic', '/post-ticketing-fees', 'infoblueribbonbags'];

/** Above the page where it is one of the site's, else in the browser. */
const openBeside = (address: string) =>
  isTrustedPage(address) ? globalThis.openURL?.(address) : openOutside(address);

/** Follows a link that leads out of changing a trip. True for what the page itself may show. */
export function checkExternalRoute(address: string): boolean {
  const link = address.toLowerCase();
  if (link.includes('/my-trips')) airHistory.push(TRIPS);
  else if (link.includes('/confirmation')) {
    airHistory.push({ pathname: '/confirmationnext', search: `guid=${address.split('?guid=')[1] ?? ''}` });
  } else if (link.includes('/serviceagreement')) {
    if (isIOS) openBeside(address);
  } else if (besidePages.some((page) => link.includes(page))) openBeside(address);
  else return true;
  return false;
}

/** The page on which a booked trip is changed; its whole address stands in place of the query. */
export function ChangeMyTrip({ location }: Pick<RouteProps, 'location'>) {
  const follow = useNewAddresses(checkExternalRoute);
  const uri = useSitePage(location.search, () => {
    airHistory.goBack();
    // A link that names no trip leads to the list of trips.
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
      // The refusal and the report that follows it tell of one and the same link.
      onShouldStartLoadWithRequest={({ url }) => checkExternalRoute(url)}
      onNavigationStateChange={follow}
      onMessage={(event) => {
        const address = readOpenMessage(event);
        if (!address || !checkExternalRoute(address) || !address.toLowerCase().includes('/chatbot')) return;
        if (isTrustedPage(address)) airHistory.push({ pathname: '/changemytrip', search: `?${address}` });
        else openOutside(address);
      }}
    />
  );
}
