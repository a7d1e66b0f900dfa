export const ExperimentMode = {
  CONTROL: 'control',
  VARIATION: 'variation',
  VARIATION_1: 'variation1',
  VARIATION_2: 'variation2',
} as const;

export const ExperimentCodes = {
  SIT_TOGETHER: 'selfserve_sit_together',
  WHAT_CAN_WE_HELP_SECTION: 'selfserve_what_can_we_help_section',
  TRIP_OPTIONS_ENHANCEMENT: 'selfserve_trip_options_enhancement',
  PAYMENT_MODULE_IMPROVEMENTS: 'selfserve_payment_module_improvements',
  ADDONS_ENHANCEMENTS: 'selfserve_addons_enhancements',
  ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS: 'selfserve_ancillary_nudge_messaging_booking_details',
  ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING:
    'ancillary_nudge_messaging_homescreen_upcoming_booking',
  BOARDING_PASS_ENHANCEMENT: 'self_serve_boarding_pass_enhancement',
  UPCOMING_BOOKING_BOARDING_PASS_ENHANCEMENT: 'upcoming_booking_boarding_pass_enhancement',
} as const;

// Three experiments store the name of the variation. All others store whether the name is "variation".
const resultAction =
  <Type extends string>(type: Type) =>
  <Value>(enable: Value) => ({ type, payload: { enable } });
const loaderAction =
  <Type extends string>(type: Type) =>
  () => ({ type, payload: {} });

export const setSitTogetherExperiment = resultAction('SET_SIT_TOGETHER_EXPERIMENT');
export const setPaymentModuleImprovementExperiment = resultAction(
  'SET_PAYMENT_MODULE_IMPROVEMENT_EXPERIMENT',
);
export const setWhatCanWeHelpSectionExperiment = resultAction('SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT');
export const setWhatCanWeHelpSectionExperimentLoader = loaderAction(
  'SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT_LOADER',
);
export const setTripOptionEnhancementExperiment = resultAction('SET_TRIP_OPTION_ENHANCEMENT_EXPERIMENT');
export const setTripOptionEnhancementExperimentLoader = loaderAction(
  'SET_TRIP_OPTION_ENHANCEMENT_EXPERIMENT_LOADER',
);
export const setAddonsEnhancement = resultAction('SET_ADDONS_ENHANCEMENT_EXPERIMENT');
export const setAddonsEnhancementExperimentLoader = loaderAction('SET_ADDONS_ENHANCEMENT_EXPERIMENT_LOADER');
export const setAncillaryNudgeMessagingBookingDetailsExperiment = resultAction(
  'SET_ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS_EXPERIMENT',
);
export const setAncillaryNudgeMessagingBookingDetailsExperimentLoader = loaderAction(
  'SET_ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS_EXPERIMENT_LOADER',
);
export const setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment = resultAction(
  'SET_ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING_EXPERIMENT',
);
export const setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader = loaderAction(
  'SET_ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING_EXPERIMENT_LOADER',
);
export const setBoardingPassEnhancementExperiment = resultAction('SET_BOARDING_PASS_ENHANCEMENT_EXPERIMENT');
export const setBoardingPassEnhancementExperimentLoader = loaderAction(
  'SET_BOARDING_PASS_ENHANCEMENT_EXPERIMENT_LOADER',
);
export const setBoardingPassUpcomingCardEnhancementExperiment = resultAction(
  'SET_BOARDING_PASS_UPCOMING_CARD_ENHANCEMENT_EXPERIMENT',
);
export const setBoardingPassUpcomingCardEnhancementExperimentLoader = loaderAction(
  'SET_BOARDING_PASS_UPCOMING_CARD_ENHANCEMENT_EXPERIMENT_LOADER',
);
