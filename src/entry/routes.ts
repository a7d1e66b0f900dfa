import { Home } from '../flight/app/Home';
import { ClientHandler } from '../flight/app/links/ClientHandler';
import { PassengerPage } from '../flight/checkout/frame/PassengerPage';
import { ChangeMyTrip } from '../flight/checkout/outcome/afterBooking/ChangeMyTrip';
import { Confirmation } from '../flight/checkout/outcome/afterBooking/Confirmation';
import { CrossSell } from '../flight/checkout/outcome/afterBooking/HotelsAndCars';
import { BookingNext } from '../flight/checkout/outcome/afterBooking/OffersAfterBooking';
import { DeclinedCardStep } from '../flight/checkout/outcome/declined/DeclinedCardPage';
import {
  RecommendedListing,
  RecommendedListingAll,
} from '../flight/checkout/outcome/recommended/RecommendedListing';
import { RecommendedPayment } from '../flight/checkout/outcome/recommended/RecommendedPayment';
import { BookingMidScreen } from '../flight/checkout/outcome/screens/WaitPage';
import { ApplePayDetailsStep } from '../flight/checkout/payment/methods/applePay/ApplePayDetails';
import { BookStep } from '../flight/checkout/payment/page/Book';
import { ReviewStep } from '../flight/checkout/review/Review';
import { Seatmap } from '../flight/checkout/seatmap/screen/Seatmap';
import type { RouteTable } from '../flight/config/airRoutes';
import { Listing } from '../flight/listing/screen/Listing';

/**
 * The flight app's screens, in the order of a booking: an animated change to a later path slides forwards, to an
 * earlier one backwards. Reference each screen only inside its arrow function: imports are evaluated on first use, so a
 * screen's code is not loaded until it is opened.
 */
export const airRoutes: RouteTable = {
  '/': () => Home,
  '/air/listing': () => Listing,
  '/air/clienthandler': () => ClientHandler,
  '/air/review': () => ReviewStep,
  '/air/pax': () => PassengerPage,
  '/air/seatmap': () => Seatmap,
  '/air/book': () => BookStep,
  '/air/editpax': () => PassengerPage,
  '/air/bookingmidscreen': () => BookingMidScreen,
  '/air/recommendedlisting': () => RecommendedListing,
  '/air/recommendedlistingall': () => RecommendedListingAll,
  '/air/recommendedpayment': () => RecommendedPayment,
  '/air/bookingnext': () => BookingNext,
  '/confirmation': () => Confirmation,
  '/confirmationnext': () => Confirmation,
  '/changemytrip': () => ChangeMyTrip,
  '/managemytrip': () => ChangeMyTrip,
  '/tripnext/': () => CrossSell,
  '/air/ccdpayment': () => DeclinedCardStep,
  '/air/applePayError': () => ApplePayDetailsStep,
};
