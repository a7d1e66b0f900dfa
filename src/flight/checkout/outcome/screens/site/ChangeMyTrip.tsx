import { isIOS } from '../../../../../common/platformValues';
import { airHistory } from '../../../../config/airHistory';
import type { RouteProps } from '../../../../config/airRoutes';
import { WebViewScreen } from '../../../../ui/popUp/WebViewScreen';
import { readOpenMessage, useNewAddresses, withOpenShim } from './sitePages';

const besidePages = ['/travelerassistclassic', '/post-ticketing-fees', 'infoblueribbonbags'];

/** Follows a link that leads out of changing a trip. True for what the page itself may show. */
export function checkExternalRoute(address: string): boolean {
  const link = address.toLowerCase();
  if (link.includes('/my-trips')) airHistory.push('/mytrips/mybookings');
  else if (link.includes('/confirmation')) {
    airHistory.push({ pathname: '/confirmationnext', search: `guid=${address.split('?guid=')[1] ?? ''}` });
  } else if (link.includes('/serviceagreement')) {
    if (isIOS) globalThis.openURL?.(address);
  } else if (besidePages.some((page) => link.includes(page))) globalThis.openURL?.(address);
  else return true;
  return false;
}

/** The page on which a booked trip is changed; its whole address stands in place of the query. */
export function ChangeMyTrip({ location }: Pick<RouteProps, 'location'>) {
  const follow = useNewAddresses(checkExternalRoute);
  return (
    <WebViewScreen
      {...withOpenShim}
      source={{ uri: location.search.replace(/^\?/, '') }}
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
        if (address && checkExternalRoute(address) && address.toLowerCase().includes('/chatbot')) {
          airHistory.push({ pathname: '/changemytrip', search: `?${address}` });
        }
      }}
    />
  );
}
