import type { HotelRoom } from './fields/rooms';

declare global {
  /** Initial search of the car form. Dates are timestamps, hours are codes such as "1000A". */
  var carWidgetInitialState:
    | {
        pickUp?: number | null;
        dropOff?: number | null;
        pickUpTime?: string;
        dropOffTime?: string;
        pickUpLocationType?: string;
        dropOffLocationType?: string;
        pickUpLocationCode?: string;
        dropOffLocationCode?: string;
      }
    | undefined;
  var hotelWidgetInitialState:
    | { locationCode?: string; checkIn?: number | null; checkOut?: number | null; rooms?: HotelRoom[] }
    | undefined;
  /** Query parameter by which the hotel partner identifies our visitors, such as "label=DESKTOP_ZENTARO_HOME". */
  var hotelSearchIdentifierQS: string | undefined;
  /** Asks the host to change its own interface around the page, such as the navigation bar. */
  var nativeUtilityAction: ((action: string, values?: unknown) => void) | undefined;
  /** Called when the trip card appears, which is a good moment for the host to ask for a rating of the app. */
  var showRatingInUpcomingTrip: (() => void) | undefined;
  /** Position of the booking that was opened last in its list. */
  var itemIndex: number | undefined;
  var pushSideMenuHistory: ((page: string) => void) | undefined;
  /** Goes back within the home screen's web page. */
  var webViewBack: (() => void) | undefined;
  /** What the host's back button does: true goes back within the page, false leaves the page, null does nothing. */
  var webViewBackFlag: boolean | null | undefined;
}
