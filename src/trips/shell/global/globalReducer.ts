import { screenMap } from '../../../kit/redirection/vocabulary';
import type { GlobalState } from '../../domain/state/tripsState';
import { commonInitialState } from '../../services/frame/commonState';
import { type ChangeTable, createTripsReducer } from '../../services/frame/createTripsReducer';
import { listTabs } from '../header/listTabs';
import { FeedbackType } from './globalActions';

const initialState: GlobalState & Record<string, unknown> = {
  ...commonInitialState,
  selfServeShown: false,
  culture: null,
  vqUserId: null,
  profileUserId: null,
  cartUpdated: false,
  cartCount: 0,
  snackbarRef: null,
  modalSnackbarRef: null,
  snackbar: null,
  activeWebview: null,
  chatLoader: false,
  waitingForFeedback: FeedbackType.NONE,
  isSelfServe: false,
  emailItineraryModalVisible: false,
  emailReceiptModalVisible: false,
  isInSelfServeConfirmationPage: false,
  chatbotPayload: null,
  chatbotInitialized: false,
  tabListType: 'NONE',
  tabType: 'NONE',
  addOnPurchaseEnabled: false,
  seatPurchaseEnabled: false,
  baggagePurchaseEnabled: false,
  boardingPassPurchaseEnabled: false,
  redirectedFromBookingNext: false,
  purchasesAndRecommendationsAllowed: true,
  seatNewCardPaymentEnabled: false,
  activeScreen: screenMap.TRIPS,
  activeTripListingTabId: listTabs[0].id,
  sitTogetherExperiment: null,
  whatCanWeHelpSectionExperimentLoader: false,
  whatCanWeHelpSectionExperiment: null,
  tripOptionEnhancementExperimentLoader: false,
  tripOptionEnhancementExperiment: false,
  userAssignedToTripOptionEnhancementExperiment: false,
  paymentModuleImprovementExperiment: null,
  addonsEnhancementExperiment: false,
  addonsEnhancementExperimentLoader: false,
  userAssignedToAddonsEnhancementExperiment: false,
  ancillaryNudgeMessagingBookingDetailsExperiment: false,
  ancillaryNudgeMessagingBookingDetailsExperimentLoader: false,
  userAssignedToAncillaryNudgeMessagingBookingDetailsExperiment: false,
  ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment: false,
  ancillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader: false,
  userAssignedToAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment: false,
  boardingPassEnhancementExperiment: false,
  boardingPassEnhancementExperimentLoader: false,
  userAssignedToBoardingPassEnhancementExperiment: false,
  boardingPassUpcomingCardEnhancementExperiment: false,
  boardingPassUpcomingCardEnhancementExperimentLoader: false,
  userAssignedToBoardingPassUpcomingCardEnhancementExperiment: false,
};

/**
 * Returns the table rows for an experiment. The response ends the loading state, and marks the user as assigned to a
 * variation.
 */
const experiment = (type: string, field: string): ChangeTable<GlobalState> => ({
  [type]: ({ enable }) => ({
    [field]: enable,
    [`${field}Loader`]: false,
    [`userAssignedTo${field[0]?.toUpperCase()}${field.slice(1)}`]: true,
  }),
  [`${type}_LOADER`]: () => ({ [`${field}Loader`]: true }),
});

export const GlobalReducer = createTripsReducer<GlobalState>(initialState, {
  SET_SELF_SERVE_SHOWN: ({ selfServeShown }) => ({ selfServeShown }),
  SET_TRIP_DETAILS_MODAL_ACTIVE_TAB_ID: ({ tripDetailsModalActiveTabId }) => ({
    tripDetailsModalActiveTabId,
  }),
  SET_CULTURE: ({ culture }) => ({ culture }),
  SET_UID: ({ uid }) => ({ uid }),
  SET_VQ_TRAVELER: ({ vqTraveler }) => ({
    vqUserId: vqTraveler?.VQUserId,
    profileUserId: vqTraveler?.ProfileUserId,
  }),
  RESET_STORE: () => ({ vqUserId: null, profileUserId: null }),
  SET_ACTIVE_WEB_VIEW: ({ activeWebview }) => ({ activeWebview }),
  SET_WEB_VIEW_ACTIVE_TAB: ({ activeTab }) => ({ webViewActiveTab: activeTab }),
  RESET_WEB_VIEW_ACTIVE_TAB: () => ({ webViewActiveTab: null }),
  // Each update sets a new value, so that components that watch this field also notice repeated updates.
  SET_CART_UPDATED: ({ cartUpdated }, state) => ({
    cartUpdated: cartUpdated === true && state.cartUpdated ? Number(state.cartUpdated) + 1 : cartUpdated,
  }),
  SET_CHAT_TID: ({ tid }) => ({ chatTid: tid }),
  SET_SNACKBAR_REF: ({ ref }) => ({ snackbarRef: { ...ref } }),
  SET_MODAL_SNACKBAR_REF: ({ modalRef }) => ({ modalSnackbarRef: { ...modalRef } }),
  SET_SNACKBAR: ({ snackbar }) => ({ snackbar: { ...snackbar } }),
  SET_REDIRECTION: ({ redirection }) => ({
    redirectToScreen: redirection?.screen,
    redirectAction: redirection?.action,
    redirectPayload: redirection?.payload,
  }),
  RESET_REDIRECTION: () => ({
    redirectToScreen: undefined,
    redirectAction: undefined,
    redirectPayload: undefined,
  }),
  SET_IS_SELF_SERVE: ({ isSelfServe }) => ({ isSelfServe }),
  SET_EMAIL_ITINERARY_MODAL_VISIBLE: ({ isVisible }) => ({ emailItineraryModalVisible: isVisible }),
  SET_EMAIL_RECEIPT_MODAL_VISIBLE: ({ isVisible }) => ({ emailReceiptModalVisible: isVisible }),
  SET_PURCHASES_ENABLED: ({ addOns, seat, baggage, boardingPass }) => ({
    addOnPurchaseEnabled: addOns,
    seatPurchaseEnabled: seat,
    baggagePurchaseEnabled: baggage,
    boardingPassPurchaseEnabled: boardingPass,
  }),
  SET_SEAT_NEW_CARD_PAYMENT_ENABLED: ({ enable }) => ({ seatNewCardPaymentEnabled: enable }),
  SET_PURCHASES_AND_RECOMMENDATIONS_ALLOWED: ({ allowed }) => ({
    purchasesAndRecommendationsAllowed: allowed,
  }),
  SET_REDIRECTED_FROM_BOOKING_NEXT: ({ redirectedFromBookingNext }) => ({ redirectedFromBookingNext }),
  SET_BOOKING_OPENED_FROM_UPCOMING_TRIP: ({ bookingType }) => ({ bookingType }),
  SET_ACTIVE_SCREEN: ({ screen }) => ({ activeScreen: screen }),
  SET_ACTIVE_TRIP_LISTING_TAB_ID: ({ activeTripListingTabId }) => ({ activeTripListingTabId }),
  RESET_ACTIVE_TRIP_LISTING_TAB_ID: () => ({ activeTripListingTabId: listTabs[0].id }),

  SET_SIT_TOGETHER_EXPERIMENT: ({ enable }) => ({ sitTogetherExperiment: enable }),
  SET_PAYMENT_MODULE_IMPROVEMENT_EXPERIMENT: ({ enable }) => ({ paymentModuleImprovementExperiment: enable }),
  SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT: ({ enable }) => ({
    whatCanWeHelpSectionExperiment: enable,
    whatCanWeHelpSectionExperimentLoader: false,
  }),
  SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT_LOADER: () => ({ whatCanWeHelpSectionExperimentLoader: true }),
  ...experiment('SET_TRIP_OPTION_ENHANCEMENT_EXPERIMENT', 'tripOptionEnhancementExperiment'),
  ...experiment('SET_ADDONS_ENHANCEMENT_EXPERIMENT', 'addonsEnhancementExperiment'),
  ...experiment(
    'SET_ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS_EXPERIMENT',
    'ancillaryNudgeMessagingBookingDetailsExperiment',
  ),
  ...experiment(
    'SET_ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING_EXPERIMENT',
    'ancillaryNudgeMessagingHomeScreenUpcomingBookingExperiment',
  ),
  ...experiment('SET_BOARDING_PASS_ENHANCEMENT_EXPERIMENT', 'boardingPassEnhancementExperiment'),
  ...experiment(
    'SET_BOARDING_PASS_UPCOMING_CARD_ENHANCEMENT_EXPERIMENT',
    'boardingPassUpcomingCardEnhancementExperiment',
  ),
});
