import type { HotelRoom } from './fields/rooms';

/** What the host gives the home screen's searches, and what their web view tells it. */
declare global {
  /** A search that the car form opens with. Days are stamps, hours codes such as "1000A". */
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
  /** A search that the hotel form opens with. */
  var hotelWidgetInitialState:
    | { locationCode?: string; checkIn?: number | null; checkOut?: number | null; rooms?: HotelRoom[] }
    | undefined;
  /** How the hotel partner tells our visitors apart. */
  var hotelSearchIdentifierQS: string | undefined;
  /** Asks the host to change something of its own around the page. */
  var nativeUtilityAction: ((action: string, values?: unknown) => void) | undefined;
  /** The trip card is there: a good moment for the host to ask how it likes the app. */
  var showRatingInUpcomingTrip: (() => void) | undefined;
  /** The place in its list of the booking that was opened last. */
  var itemIndex: number | undefined;
  var pushSideMenuHistory: ((page: string) => void) | undefined;
  /** Steps back inside the home screen's web page. */
  var webViewBack: (() => void) | undefined;
  /** What a press on "back" does: true steps back in the page, false leaves it, null is not taken. */
  var webViewBackFlag: boolean | null | undefined;
}
