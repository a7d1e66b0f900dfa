import { BookingScreen } from '../trips/screens/booking/BookingScreen';
import { ChatbotWrapper } from '../trips/screens/chat/ChatbotWrapper';
import { TripsScreen } from '../trips/screens/list/TripsScreen';
import { LoginScreen } from '../trips/screens/signIn/LoginScreen';
import { CoachMarkWrapper } from '../trips/screens/tours/CoachMarkWrapper';
import { CarListingWebView } from '../trips/screens/web/CarListingWebView';
import { CCDWebView } from '../trips/screens/web/CCDWebView';
import { ExternalWebView } from '../trips/screens/web/ExternalWebView';
import { HotelCheckoutWebView } from '../trips/screens/web/HotelCheckoutWebView';
import { HotelListingWebView } from '../trips/screens/web/HotelListingWebView';
import { KnowBeforeYouGoWebView } from '../trips/screens/web/KnowBeforeYouGoWebView';
import { SSTWebView } from '../trips/screens/web/SSTWebView';
import { TaxiListingWebView } from '../trips/screens/web/TaxiListingWebView';
import { VisaRequirementWebView } from '../trips/screens/web/VisaRequirementWebView';
import type { TripsScreens } from '../trips/shell/app/screenTable';

/**
 * The screens of the Trips app. Reference each one only inside its arrow function, so that its code is loaded when it
 * is first shown.
 */
export const tripsRoutes: TripsScreens = {
  TripsScreen: () => TripsScreen,
  BookingScreen: () => BookingScreen,
  SSTWebView: () => SSTWebView,
  CCDWebView: () => CCDWebView,
  ExternalWebView: () => ExternalWebView,
  CarListingWebView: () => CarListingWebView,
  HotelListingWebView: () => HotelListingWebView,
  HotelCheckoutWebView: () => HotelCheckoutWebView,
  TaxiListingWebView: () => TaxiListingWebView,
  VisaRequirementWebView: () => VisaRequirementWebView,
  KnowBeforeYouGoWebView: () => KnowBeforeYouGoWebView,
  LoginScreen: () => LoginScreen,
  CoachMarkWrapper: () => CoachMarkWrapper,
  ChatbotWrapper: () => ChatbotWrapper,
};
