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
const answer =
  <Type extends string>(type: Type) =>
  <Value>(enable: Value) => ({ type, payload: { enable } });
const asked =
  <Type extends string>(type: Type) =>
  () => ({ type, payload: {} });

export const setSitTogetherExperiment = answer('SET_SIT_TOGETHER_EXPERIMENT');
export const setPaymentModuleImprovementExperiment = answer('SET_PAYMENT_MODULE_IMPROVEMENT_EXPERIMENT');
export const setWhatCanWeHelpSectionExperiment = answer('SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT');
export const setWhatCanWeHelpSectionExperimentLoader = asked(
  'SET_WHAT_CAN_WE_HELP_SECTION_EXPERIMENT_LOADER',
);
export const setTripOptionEnhancementExperiment = answer('SET_TRIP_OPTION_ENHANCEMENT_EXPERIMENT');
export const setTripOptionEnhancementExperimentLoader = asked(
  'SET_TRIP_OPTION_ENHANCEMENT_EXPERIMENT_LOADER',
);
export const setAddonsEnhancement = answer('SET_ADDONS_ENHANCEMENT_EXPERIMENT');
export const setAddonsEnhancementExperimentLoader = asked('SET_ADDONS_ENHANCEMENT_EXPERIMENT_LOADER');
export const setAncillaryNudgeMessagingBookingDetailsExperiment = answer(
  'SET_ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS_EXPERIMENT',
);
export const setAncillaryNudgeMessagingBookingDetailsExperimentLoader = asked(
  'SET_ANCILLARY_NUDGE_MESSAGING_BOOKING_DETAILS_EXPERIMENT_LOADER',
);
export const setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperiment = answer(
  'SET_ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING_EXPERIMENT',
);
export const setAncillaryNudgeMessagingHomeScreenUpcomingBookingExperimentLoader = asked(
  'SET_ANCILLARY_NUDGE_MESSAGING_HOMESCREEN_UPCOMING_BOOKING_EXPERIMENT_LOADER',
);
export const setBoardingPassEnhancementExperiment = answer('SET_BOARDING_PASS_ENHANCEMENT_EXPERIMENT');
export const setBoardingPassEnhancementExperimentLoader = asked(
  'SET_BOARDING_PASS_ENHANCEMENT_EXPERIMENT_LOADER',
);
export const setBoardingPassUpcomingCardEnhancementExperiment = answer(
  'SET_BOARDING_PASS_UPCOMING_CARD_ENHANCEMENT_EXPERIMENT',
);
export const setBoardingPassUpcomingCardEnhancementExperimentLoader = asked(
  'SET_BOARDING_PASS_UPCOMING_CARD_ENHANCEMENT_EXPERIMENT_LOADER',
);
