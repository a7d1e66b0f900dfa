import { named } from '../../../common/records/named';

export const GlobalActionTypes = named(
  'SET_SELF_SERVE_SHOWN',
  'SET_TRIP_DETAILS_MODAL_ACTIVE_TAB_ID',
  'SET_CULTURE',
  'SET_UID',
  'SET_VQ_TRAVELER',
  'SET_ACTIVE_WEB_VIEW',
  'SET_WEB_VIEW_ACTIVE_TAB',
  'RESET_WEB_VIEW_ACTIVE_TAB',
  'SET_CART_UPDATED',
  'SET_CHAT_TID',
  'SET_SNACKBAR_REF',
  'SET_MODAL_SNACKBAR_REF',
  'SET_SNACKBAR',
  'SET_REDIRECTION',
  'RESET_REDIRECTION',
  'SET_IS_SELF_SERVE',
  'SET_EMAIL_ITINERARY_MODAL_VISIBLE',
  'SET_EMAIL_RECEIPT_MODAL_VISIBLE',
  'SET_PURCHASES_ENABLED',
  'SET_SEAT_NEW_CARD_PAYMENT_ENABLED',
  'SET_PURCHASES_AND_RECOMMENDATIONS_ALLOWED',
  'SET_REDIRECTED_FROM_BOOKING_NEXT',
  'SET_BOOKING_OPENED_FROM_UPCOMING_TRIP',
  'SET_ACTIVE_SCREEN',
  'SET_ACTIVE_TRIP_LISTING_TAB_ID',
  'RESET_ACTIVE_TRIP_LISTING_TAB_ID',
  // Also handled by other slices, or only by them
  'RESET_STORE',
  'RESET_TRIPS',
  // Neither dispatched nor handled
  'SET_CART_COUNT',
  'SET_CHAT_LOADER',
  'SET_WAITING_FOR_FEEDBACK',
  'SET_FROM_DEEPLINK',
  'SET_NEW_CARD_PAYMENT_ENABLED',
);

export const FeedbackType = named(
  'ADDONS_BAGGAGE',
  'SPECIAL_REQUEST_FREQUENT_FLYER',
  'EMAIL_ITINERARY',
  'NONE',
);

type Traveler = { VQUserId?: string; ProfileUserId?: string };
type Redirection = { screen?: string; action?: unknown; payload?: unknown };
type Purchases = { addOns?: boolean; seat?: boolean; baggage?: boolean; boardingPass?: boolean };

const action = <Payload extends object>(type: keyof typeof GlobalActionTypes, payload: Payload) => ({
  type,
  payload,
});

export const setSelfServeShown = (selfServeShown?: boolean) =>
  action('SET_SELF_SERVE_SHOWN', { selfServeShown });
export const setTripDetailsModalActiveTabId = (tripDetailsModalActiveTabId?: string) =>
  action('SET_TRIP_DETAILS_MODAL_ACTIVE_TAB_ID', { tripDetailsModalActiveTabId });
export const setCulture = (culture?: string | null) => action('SET_CULTURE', { culture });
export const setUid = (uid?: string | null) => action('SET_UID', { uid });
export const setVqTravler = (vqTraveler?: Traveler) => action('SET_VQ_TRAVELER', { vqTraveler });
export const setActiveWebView = (activeWebview?: string) => action('SET_ACTIVE_WEB_VIEW', { activeWebview });
export const setWebViewActiveTab = (activeTab: { goBack?: () => void; canGoBack?: boolean }) =>
  action('SET_WEB_VIEW_ACTIVE_TAB', { activeTab });
export const resetWebViewActiveTab = () => ({ type: GlobalActionTypes.RESET_WEB_VIEW_ACTIVE_TAB });
export const setCartUpdated = (cartUpdated: boolean) => action('SET_CART_UPDATED', { cartUpdated });
export const setChatTid = (tid?: string | number) => action('SET_CHAT_TID', { tid });
export const setSnackbarRef = (ref?: object) => action('SET_SNACKBAR_REF', { ref });
export const setModalSnackbarRef = (modalRef?: object) => action('SET_MODAL_SNACKBAR_REF', { modalRef });
export const setSnackbar = (snackbar?: object) => action('SET_SNACKBAR', { snackbar });
export const setRedirection = (redirection?: Redirection) => action('SET_REDIRECTION', { redirection });
export const resetRedirection = () => action('RESET_REDIRECTION', {});
export const setIsSelfServe = (isSelfServe: boolean) => action('SET_IS_SELF_SERVE', { isSelfServe });
export const setEmailItineraryModalVisible = (isVisible: boolean) =>
  action('SET_EMAIL_ITINERARY_MODAL_VISIBLE', { isVisible });
export const setEmailReceiptModalVisible = (isVisible: boolean) =>
  action('SET_EMAIL_RECEIPT_MODAL_VISIBLE', { isVisible });
export const setPurchasesEnabled = (payload: Purchases) => action('SET_PURCHASES_ENABLED', payload);
export const setSeatNewCardPaymentEnabled = (enable: boolean) =>
  action('SET_SEAT_NEW_CARD_PAYMENT_ENABLED', { enable });
export const setPurchasesAndRecommendationsAllowed = (allowed: boolean) =>
  action('SET_PURCHASES_AND_RECOMMENDATIONS_ALLOWED', { allowed });
export const setRedirectedFromBookingNext = (redirectedFromBookingNext: boolean) =>
  action('SET_REDIRECTED_FROM_BOOKING_NEXT', { redirectedFromBookingNext });
export const setBookingOpenedFromUpcomingTrip = (bookingType?: string) =>
  action('SET_BOOKING_OPENED_FROM_UPCOMING_TRIP', { bookingType });
export const setActiveScreen = (screen: string) => action('SET_ACTIVE_SCREEN', { screen });
export const setActiveTripListingTabId = (activeTripListingTabId: string) =>
  action('SET_ACTIVE_TRIP_LISTING_TAB_ID', { activeTripListingTabId });
export const resetActiveTripListingTabId = () => action('RESET_ACTIVE_TRIP_LISTING_TAB_ID', {});

/** Clears the traveller's ids, the lists and the user. Settings of the device are kept. */
export const resetStore = () => ({ type: GlobalActionTypes.RESET_STORE });
export const resetTrips = () => action('RESET_TRIPS', {});
