import type { RouteTable } from '../flight/app/airRoutes';
import { ClientHandler } from '../flight/app/clientHandler/ClientHandler';
import { Home } from '../flight/app/Home';
import { Listing } from '../flight/listing/screen/Listing';

/**
 * The flight app's screens. Name each behind its arrow: an import runs when it is first used, so a screen's code waits
 * until it is opened. The order is that of a booking: animated route changes slide by it. A path with null shows "/".
 */
export const airRoutes: RouteTable = {
  '/': () => Home,
  '/air/listing': () => Listing,
  '/air/clienthandler': () => ClientHandler,
  '/air/review': null,
  '/air/pax': null,
  '/air/seatmap': null,
  '/air/book': null,
  '/air/editpax': null,
  '/air/bookingmidscreen': null,
  '/air/recommendedlisting': null,
  '/air/recommendedlistingall': null,
  '/air/recommendedpayment': null,
  '/air/bookingnext': null,
  '/confirmation': null,
  '/confirmationnext': null,
  '/changemytrip': null,
  '/managemytrip': null,
  '/tripnext/': null,
  '/air/ccdpayment': null,
  '/air/applePayError': null,
};
