import { widgetHistory } from '../../search/client/history';
import { airHistory } from '../config/airHistory';

/** Pages of the site for hotels and cars, which the home screen shows. */
const homePages = ['/webview/hotel', '/webview/car'];
const TRIPS = '/mytrips/mybookings';

/** Some routes lead out of the flight app: they are handed on, and the page on show stays below. */
export function handOnRoutes(): () => void {
  const handOn = () => {
    const { pathname, search } = airHistory.location;
    if (pathname !== TRIPS && !homePages.includes(pathname)) return;
    airHistory.goBack();
    if (pathname === TRIPS) globalThis.openAgentApp?.(true, { screen: 'trips' });
    else widgetHistory.push({ pathname, search });
  };
  // A link may lead there before the app is drawn.
  handOn();
  return airHistory.listen(handOn);
}
