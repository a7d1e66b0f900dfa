import { getHistory, widgetHistory } from '../../search/client/history';
import { airHistory } from '../config/airHistory';

/** The web site's pages for hotels and cars, which the home screen shows. */
const homePages = ['/webview/hotel', '/webview/car'];
const TRIPS = '/mytrips/mybookings';

/**
 * Passes routes that belong to the Trips app or the home screen on to them. The current flight page stays open below.
 */
export function forwardOtherAppRoutes(): () => void {
  const forwardRoute = () => {
    const { pathname, search } = airHistory.location;
    if (pathname !== TRIPS && !homePages.includes(pathname)) return;
    // For a host that mounts only the search forms, these show the pages themselves.
    if (pathname !== TRIPS && getHistory() === airHistory) return;
    airHistory.goBack();
    if (pathname === TRIPS) globalThis.openAgentApp?.(true, { screen: 'trips' });
    else widgetHistory.push({ pathname, search });
  };
  // A link may open such a route before the app is rendered.
  forwardRoute();
  return airHistory.listen(forwardRoute);
}
