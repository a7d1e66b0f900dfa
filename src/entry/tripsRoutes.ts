import { AwaitedScreen, AwaitedWrapper } from '../trips/screens/AwaitedScreen';
import { BookingScreen } from '../trips/screens/booking/BookingScreen';
import { TripsScreen } from '../trips/screens/list/TripsScreen';
import type { TripsScreens } from '../trips/shell/app/screenTable';
import { CCDWebView } from '../trips/shell/web/CCDWebView';
import { ExternalWebView } from '../trips/shell/web/ExternalWebView';
import { KnowBeforeYouGoWebView } from '../trips/shell/web/KnowBeforeYouGoWebView';
import { SSTWebView } from '../trips/shell/web/SSTWebView';
import { TaxiListingWebView } from '../trips/shell/web/TaxiListingWebView';

/** The screens of the Trips app. Name each behind its arrow: its code runs when it is first shown. */
export const tripsRoutes: TripsScreens = {
  TripsScreen: () => TripsScreen,
  BookingScreen: () => BookingScreen,
  SSTWebView: () => SSTWebView,
  CCDWebView: () => CCDWebView,
  ExternalWebView: () => ExternalWebView,
  CarListingWebView: () => AwaitedScreen,
  HotelListingWebView: () => AwaitedScreen,
  HotelCheckoutWebView: () => AwaitedScreen,
  TaxiListingWebView: () => TaxiListingWebView,
  VisaRequirementWebView: () => AwaitedScreen,
  KnowBeforeYouGoWebView: () => KnowBeforeYouGoWebView,
  LoginScreen: () => AwaitedScreen,
  CoachMarkWrapper: () => AwaitedWrapper,
  ChatbotWrapper: () => AwaitedWrapper,
};
