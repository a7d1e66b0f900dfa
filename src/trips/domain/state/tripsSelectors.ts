import { stillSold } from './stillSold';
import type { TripsState } from './tripsState';

/** Creates selectors that return a slice's fields as they are stored, or undefined if the store lacks the slice. */
export const fieldsOf =
  <Slice extends keyof TripsState>(slice: Slice) =>
  <Field extends keyof NonNullable<TripsState[Slice]>>(field: Field) =>
  (state: TripsState): NonNullable<TripsState[Slice]>[Field] | undefined =>
    (state[slice] as NonNullable<TripsState[Slice]> | undefined)?.[field];

/** List entry of the open booking. */
const front = fieldsOf('FrontBookingReducer');
export const getFrontBookingSelector = front('frontBooking');
export const getFrontBookingLoaderSelector = front('frontBookingLoader');
export const getFrontBookingErrorSelector = front('frontBookingError');
export const getIsCheckingFrontBookingSelector = front('isCheckingFrontBooking');
export const getFrontBookingLoggedEventsSelector = front('loggedEvents');
export const getFrontBookingGuidSelector = front('frontBookingGuid');

const app = fieldsOf('GlobalReducer');
export const getSelfServeShownSelector = app('selfServeShown');
export const getVqUserIdSelector = app('vqUserId');
export const getProfileUserIdSelector = app('profileUserId');
export const getCultureSelector = app('culture');
export const getUidSelector = app('uid');
export const getActiveWebViewSelector = app('activeWebview');
export const getWebViewActiveTabSelector = app('webViewActiveTab');
export const getCartUpdatedSelector = app('cartUpdated');
export const getChatTidSelector = app('chatTid');
export const getSnackbarRefSelector = app('snackbarRef');
export const getModalSnackbarRefSelector = app('modalSnackbarRef');
export const getSnackbarSelector = app('snackbar');
export const getRedirectToScreenSelector = app('redirectToScreen');
export const getRedirectActionSelector = app('redirectAction');
export const getRedirectPayloadSelector = app('redirectPayload');
export const getIsSelfServeSelector = app('isSelfServe');
export const getEmailItineraryModalVisibleSelector = app('emailItineraryModalVisible');
export const getEmailReceiptModalVisibleSelector = app('emailReceiptModalVisible');
export const getIsInSelfServeConfirmationPageSelector = app('isInSelfServeConfirmationPage');
export const getAddOnPurchaseEnabledSelector = app('addOnPurchaseEnabled');
export const getSeatPurchaseEnabledSelector = app('seatPurchaseEnabled');
export const getBaggagePurchaseEnabledSelector = app('baggagePurchaseEnabled');
export const getBoardingPassPurchaseEnabledSelector = app('boardingPassPurchaseEnabled');
export const getRedirectedFromBookingNextSelector = app('redirectedFromBookingNext');
export const getPurchasesAndRecommendatiosAllowed = app('purchasesAndRecommendationsAllowed');
export const getBookingTypeOpenedFromUpcomingTripSelector = app('bookingType');
export const getActiveScreenSelector = app('activeScreen');
export const getActiveTripListingTabIdSelector = app('activeTripListingTabId');

/**
 * Screen that a deep link, a notification or the home screen has requested. Opened once the Trips screens are ready.
 */
const routing = fieldsOf('RoutingReducer');
export const getRoutingScreenSelector = routing('screen');
export const getRoutingPayloadSelector = routing('payload');
export const getFromDeeplinkSelector = routing('fromDeeplink');
export const getDeeplinkTypeSelector = routing('deepLinkType');
export const getFromNotificationSelector = routing('fromNotification');
export const getFromUpcomingCardSelector = routing('fromUpcomingCard');
export const getBookingDetailsOpenLoggedEventsSelector = routing('loggedEvents');
export const getAnimationEnabledOnRouting = routing('animationEnabledOnRouting');
/** False while the traveller is signed out: a link that arrives then waits for the sign-in. */
export const getIsRoutingInProgress = ({ RoutingReducer, UserReducer }: TripsState): boolean =>
  Boolean(RoutingReducer?.isRoutingInProgress && UserReducer?.user);

/** Details of the open booking. */
const confirmation = fieldsOf('ConfirmationReducer');
export const getConfirmationSelector = confirmation('confirmationTrip');
export const getPrevConfirmationSelector = getConfirmationSelector;
export const getConfirmationLoaderSelector = confirmation('confirmationLoader');
export const getConfirmationErrorSelector = confirmation('confirmationError');
export const getConfirmationPrintSelector = confirmation('confirmationPrintHTML');
export const getConfirmationPrintLoaderSelector = confirmation('confirmationPrintLoader');
export const getConfirmationPrintErrorSelector = confirmation('confirmationPrintError');
export const getLoggedEventsSelector = confirmation('loggedEvents');
export const getAddonsSourceMappingSelector = confirmation('addonsSourceMapping');
export const getCurrencyRatiosSelector = confirmation('currencyRatioDetails');
export const getCurrencyRatiosLoaderSelector = confirmation('currencyRatioLoader');

const tripAdd = fieldsOf('TripAddExtrasReducer');
export const getTripAddExtrasLoaderSelector = tripAdd('loader');
export const getTripAddExtrasErrorSelector = tripAdd('error');
export const getTripAddExtrasDetailsSelector = tripAdd('tripAddDetails');
export const getShowTripAddExtrasSectionSelector = stillSold(
  tripAdd('showTripAddDetails'),
  getConfirmationSelector,
  (_, { areAllFlown }) => !areAllFlown,
);
export const getShowPurchasedTripAddExtrasSelector = tripAdd('showPurchasedTripAddExtras');

export const getTripOptionEnhancementExperimentSelector = app('tripOptionEnhancementExperiment');
export const getTripOptionEnhancementExperimentLoaderSelector = app('tripOptionEnhancementExperimentLoader');
export const getUserAssignedToTripOptionEnhancementExperimentSelector = app(
  'userAssignedToTripOptionEnhancementExperiment',
);
export const getAddonsEnhancementExperimentSelector = app('addonsEnhancementExperiment');
export const getAddonsEnhancementExperimentLoaderSelector = app('addonsEnhancementExperimentLoader');
export const getUserAssignedToAddonsEnhancementExperimentSelector = app(
  'userAssignedToAddonsEnhancementExperiment',
);
export const getAncillaryNudgeMessagingBookingDetailsExperimentSelector = app(
  'ancillaryNudgeMessagingBookingDetailsExperiment',
);
export const getAncillaryNudgeMessagingBookingDetailsExperimentLoaderSelector = app(
  'ancillaryNudgeMessagingBookingDetailsExperimentLoader',
);
export const getUserAssignedToAncillaryNudgeMessagingBookingDetailsExperimentSelector = app(
  'userAssignedToAncillaryNudgeMessagingBookingDetailsExperiment',
);
export const getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector = app(
  'ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment',
);
export const getAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoaderSelector = app(
  'ancillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader',
);
export const getUserAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentSelector = app(
  'userAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment',
);
export const getBoardingPassEnhancementExperimentSelector = app('boardingPassEnhancementExperiment');
export const getBoardingPassEnhancementExperimentLoaderSelector = app(
  'boardingPassEnhancementExperimentLoader',
);
export const getUserAssignedToBoardingPassEnhancementExperimentSelector = app(
  'userAssignedToBoardingPassEnhancementExperiment',
);
export const getBoardingPassUpcomingCardEnhancementExperimentSelector = app(
  'boardingPassUpcomingCardEnhancementExperiment',
);
export const getBoardingPassUpcomingCardEnhancementExperimentLoaderSelector = app(
  'boardingPassUpcomingCardEnhancementExperimentLoader',
);
export const getUserAssignedToBoardingPassUpcomingCardEnhancementExperimentSelector = app(
  'userAssignedToBoardingPassUpcomingCardEnhancementExperiment',
);
export const getWhatCanWeHelpSectionExperimentSelector = app('whatCanWeHelpSectionExperiment');
export const getWhatCanWeHelpSectionExperimentLoaderSelector = app('whatCanWeHelpSectionExperimentLoader');
export const getSitTogetherExperimentSelector = app('sitTogetherExperiment');
export const getPaymentModuleImprovementExperimentSelector = app('paymentModuleImprovementExperiment');
