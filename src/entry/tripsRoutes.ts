import { BookingScreen } from '../trips/screens/booking/BookingScreen';
import { ChatbotWrapper } from '../trips/screens/chat/ChatbotWrapper';
import { TripsScreen } from '../trips/screens/list/TripsScreen';
import { LoginScreen } from '../trips/screens/signIn/LoginScreen';
import { CoachMarkWrapper } from '../trips/screens/tours/CoachMarkWrapper';
import { CarListingWebView } from '../trips/screens/web/CarListingWebView';
import { HotelCheckoutWebView } from '../trips/screens/web/HotelCheckoutWebView';
import { HotelListingWebView } from '../trips/screens/web/HotelListingWebView';
import { VisaRequirementWebView } from '../trips/screens/web/VisaRequirementWebView';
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
