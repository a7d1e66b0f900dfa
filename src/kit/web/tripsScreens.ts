import type { ComponentType } from 'react';
import { type ScreenName, screenMap } from '../redirection/vocabulary';

/** By default, all `show…` options except `showTitle` are off, and `headerShown` is on. */
export type TripsScreenOptions = {
  headerShown?: boolean;
  /**
   * Has no effect in this app. "screen" means that the header moves with its screen, "float" that it stays in place.
   */
  headerMode?: 'screen' | 'float';
  title?: string;
  showLogo?: boolean;
  showTitle?: boolean;
  showBack?: boolean;
  showClose?: boolean;
  showNotification?: boolean;
  showHelpIcon?: boolean;
  showHamburger?: boolean;
  showListingTabbar?: boolean;
  animation?: 'slide_from_bottom';
};

// Each screen has its own route parameters.
type ScreenComponent = ComponentType<never>;

/**
 * Screens from outside the kit. Each is wrapped in a function, so that its code runs only when the screen is first
 * shown.
 */
export type TripsScreenTable = {
  readonly [Name in
    | 'AppTabNavigator'
    | 'BookingScreen'
    | 'SSTWebView'
    | 'CCDWebView'
    | 'ExternalWebView'
    | 'CarListingWebView'
    | 'HotelListingWebView'
    | 'HotelCheckoutWebView'
    | 'TaxiListingWebView'
    | 'VisaRequirementWebView'
    | 'KnowBeforeYouGoWebView']: () => ScreenComponent;
};

export type TripsScreen = {
  id: string;
  name: ScreenName;
  getComponent: () => ScreenComponent;
  options: TripsScreenOptions;
};

/** Returns the screens of the Trips stack, the initial one first, with titles in the current language. */
export function screens(table: TripsScreenTable): TripsScreen[] {
  const texts = globalThis.iLn.SelfServeResources;
  const overPage: TripsScreenOptions = {
    headerShown: true,
    headerMode: 'float',
    showLogo: true,
    showClose: true,
    showTitle: false,
    animation: 'slide_from_bottom',
  };
  const titled = (title: string): TripsScreenOptions => ({ headerShown: true, showBack: true, title });
  const row = (
    id: string,
    name: ScreenName,
    getComponent: () => ScreenComponent,
    options: TripsScreenOptions,
  ): TripsScreen => ({ id, name, getComponent, options });
  const carCheckout = () =>
    (require('./CarCheckoutWebView') as typeof import('./CarCheckoutWebView')).CarCheckoutWebView;

  return [
    row('trips-screen', screenMap.TRIPS, table.AppTabNavigator, {
      showNotification: true,
      showHamburger: true,
      showLogo: true,
      showListingTabbar: true,
      showTitle: false,
    }),
    row('booking-screen', screenMap.BOOKING, table.BookingScreen, {
      headerShown: true,
      headerMode: 'screen',
      showLogo: true,
      showBack: true,
      showNotification: true,
      showHelpIcon: true,
      showHamburger: true,
      showTitle: false,
    }),
    row('sst-webview-screen', screenMap.SST_WEBVIEW, table.SSTWebView, overPage),
    row('ccd-webview-screen', screenMap.CCD_WEBVIEW, table.CCDWebView, overPage),
    row('external-webview-screen', screenMap.EXTERNAL_WEBVIEW, table.ExternalWebView, overPage),
    row(
      'car-listing-webview-screen',
      screenMap.CAR_LISTING_WEBVIEW,
      table.CarListingWebView,
      titled(texts.CarWebviewHeader),
    ),
    row(
      'car-checkout-webview-screen',
      screenMap.CAR_CHECKOUT_WEBVIEW,
      carCheckout,
      titled(texts.CarWebviewHeader),
    ),
    row(
      'hotel-listing-webview-screen',
      screenMap.HOTEL_LISTING_WEBVIEW,
      table.HotelListingWebView,
      titled(texts.HotelWebviewHeader),
    ),
    row(
      'hotel-checkout-webview-screen',
      screenMap.HOTEL_CHECKOUT_WEBVIEW,
      table.HotelCheckoutWebView,
      titled(texts.HotelWebviewHeader),
    ),
    row(
      'taxi-listing-webview-screen',
      screenMap.TAXI_LISTING_WEBVIEW,
      table.TaxiListingWebView,
      titled(texts.TaxiWebviewHeader),
    ),
    row(
      'visa-requirement-webview-screen',
      screenMap.VISA_REQUIREMENT_WEBVIEW,
      table.VisaRequirementWebView,
      titled(texts.VisaRequirements),
    ),
    row(
      'know-before-you-go-webview-screen',
      screenMap.KNOW_BEFORE_YOU_GO,
      table.KnowBeforeYouGoWebView,
      titled(texts.KnowBeforeYouGo),
    ),
  ];
}
