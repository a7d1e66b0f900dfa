/*
 * Defines the fixed analytics events of the search widgets as one frozen lookup table. Two small
 * creators build the entries: one names the providers explicitly, the other leaves them out.
 * Callers pick an entry by its key and pass it to `logEvent`, which joins category, action and
 * label with underscores to form the name sent to the host. The key is used only in code, while
 * the strings are what gets reported, so renaming a key leaves the reports alone but editing a
 * string changes the event's name.
 */
import type { EventRecord } from '../../platform/globals';

/**
 * Narrows the general event record so that category, action and label are certain to be present,
 * with an empty string for a part that has no value. `Readonly` covers only the top level: a copy
 * made by spreading shares the `Providers` array with its original, so a variant with other
 * providers needs a new array instead of a change to the shared one.
 */
export type WidgetEvent = Readonly<EventRecord & { Category: string; Action: string; Label: string }>;

/** Creates an event that explicitly names classic analytics ("ga") and the experiment SDK ("qx") as its providers. */
const both = (Category: string, Action: string): WidgetEvent =>
  Object.freeze({ Category, Action, Label: '', Providers: ['ga', 'qx'] });

/**
 * Creates an event without a provider list. `logEvent` treats a missing list as no restriction, so
 * such an event goes to the host, the experiment SDK and classic analytics alike; an empty list
 * would limit it to the host. For example, category "home" with action "loaded" gives an empty
 * label and is sent to the host as "home_loaded_", with the underscore at the end kept.
 */
const event = (Category: string, Action: string): WidgetEvent =>
  Object.freeze({ Category, Action, Label: '' });

/**
 * Events of the search widgets. They are frozen, so a caller that needs a variant, such as one per screen, changes a
 * copy.
 */
export const widgetEvents = Object.freeze({
  errorBoundary: both('error', 'tracking'),
  calCrossBtnClicked: both('calendar', 'cal-cross-button-click'),
  calConfirmDateClicked: both('calendar', 'cal-confirm-date-click'),
  cal1WayRetClicked: both('calendar', 'cal-enhancement-oneway-return-click'),
  cal1WayCrossClicked: both('calendar', 'cal-enhancement-oneway-cross-click'),
  LearnMoreClicked: both('homescreen', 'Learn_more_Clicked'),
  signupBoxMobileError: both('homescreen', 'signup-box-mobile_error'),
  anywhereTyped: both('flightwidget', 'anywhere_typed'),
  calEnhancementDateFieldClick: both('flightwidget', ''),
  flightWidgetValidationSuccessful: both('flightwidget', 'flight_widget_validation_successful'),
  flightWidgetSearchClick: both('flightwidget', 'flight_widget_search_click'),
  calEnhancementSearchClick: both('flightwidget', 'cal-enhancement-search-click-after-cal'),
  SearchStartedFromHomepage: both('flightwidget', 'Search-started_from_homepage'),
  flightWidgetSearchStopped: both('flightwidget', 'flight_widget_search_stopped'),
  searchbuttonClicked: both('flightwidget', 'searchbutton_clicked'),
  validSearchbuttonClicked: both('flightwidget', 'valid_searchbutton_clicked'),
  halvoraRedirected: both('flightwidget', 'halvora_redirected'),
  nearmeShown: both('autosuggest', 'nearme_shown'),
  locationSelected: both('autosuggest', 'location_selected'),
  populardestinationSelected: both('autosuggest', 'populardestination_selected'),
  recentsearchdestinationSelected: both('autosuggest', 'recentsearchdestination_selected'),
  recentsearchdestinationInitiated: both('autosuggest', 'recentsearchdestination_initiated'),
  carWidgetSearchClick: both('car', 'widget_search_click'),
  carWidgetValidationSuccessful: both('car', 'widget_validation_successful'),
  carCalEnhancementDateFieldClick: both('car', ''),
  CarWebViewListingOpened: both('car', 'listing'),
  CarWebViewDetailsOpened: both('car', 'payment'),
  CarWebViewConfirmationOpened: both('car', 'confirmation'),
  hotelWidgetSearchClick: both('hotel', 'widget_search_click'),
  HotelsWebViewListingOpened: both('hotel', 'listing'),
  HotelsWebViewDetailsOpened: both('hotel', 'details'),
  hotelBookLanded: both('hotel', 'guest'),
  HotelsWebViewPaymentOpened: both('hotel', 'payment'),
  HotelsWebViewConfirmationOpened: both('hotel', 'confirmation'),
  searchClickedFH: both('vacation', 'flighthotel_widget_search_click'),
  searchClickedFC: both('vacation', 'flightcar_widget_search_click'),
  vacationWidgetSearchClick: both('vacation', 'widget_search_click'),
  vacationListing: both('vacation', 'listing'),
  vacationCarListing: both('vacation', 'cars'),
  vacationFlightListing: both('vacation', 'flights'),
  vacationPayment: both('vacation', 'payment'),
  vacationRoomListing: both('vacation', 'rooms'),
  vacationPaymentMidscreen: both('vacation', 'payment_midscreen'),
  VacationsWebViewConfirmationOpened: both('vacation', 'confirmation'),
  flightTripTypeClicked: both('flightwidget', 'triptype'),
  collapsedWidgetSeen: event('homescreen', 'collapsed-widget-seen'),
  collapsedWidgetClicked: event('homescreen', 'collapsed-widget-clicked'),
  recentSearchVisible: event('flightwidget', 'widget_recent_search_visible'),
  recentSearchClicked: event('flightwidget', 'widget_recent_search_clicked'),
  hotelrecentSearchVisible: event('hotel', 'widget_recent_search_visible'),
  hotelrecentSearchClicked: event('hotel', 'widget_recent_search_clicked'),
  carrecentSearchVisible: event('car', 'widget_recent_search_visible'),
  carrecentSearchClicked: event('car', 'widget_recent_search_clicked'),
  vacationfhrecentSearchVisible: event('vacation', 'fh_widget_recent_search_visible'),
  vacationfhrecentSearchClicked: event('vacation', 'fh_widget_recent_search_clicked'),
  vacationhcrecentSearchVisible: event('vacation', 'hc_widget_recent_search_visible'),
  vacationhcrecentSearchClicked: event('vacation', 'hc_widget_recent_search_clicked'),
  homeLoaded: event('home', 'loaded'),
});
