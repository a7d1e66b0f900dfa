import { event } from './event';

/** What only the web site and its pages after a booking report. */
export const siteEvents = {
  // Session time-out pop-up
  closeSessionPopup: event('session_timeout_popup', 'close_session_popup', ''),
  sessionCall: event('session_timeout_popup', 'session_call', ''),
  sessionRefresh: event('session_timeout_popup', 'session_refresh', ''),
  sessionPopupJourney: event('session_timeout_popup', 'session_popup_journey', ''),

  // Single events of the pages
  ClickCallBanner: event('air_listing', 'Click-Call-Banner'),
  onetapsignuplisting: event('air_listing', 'Google-One-Tap', ''),
  CallBackBoxListing: event('air_listing', 'call_back', ''),
  ListingTippyHoverNkSaver: event('air_listing', 'nk_saver_tippy_hover_listing'),
  listingFlexiTabClick: event('air_listing', 'flexi_matrix_click'),
  paxDetailsChanged: event('air_listing', 'paxDetails_changed_payment_to_listing'),
  bfcmBanner: event('air_listing', 'bfcmbanner'),
  matrixClick: event('air_listing', 'matrix_click', ''),
  clickConvoFilter: event('air_listing', 'Conv_Filter_Interaction', ''),
  PopOutForMetaChannel: event('air_listing', 'newtab'),
  MetaNewTabOpen: event('air_listing', 'page_loaded_from_new_tab', ''),
  sessionTimeOutstartandnewlistingEvent: event(
    'air_listing',
    'click_start_new_search',
    'session_timeout_popup',
  ),

  // Listing search
  alternateMatrixExpended: event('air_listing', 'alternate_matrix_expanded', ''),
  listingSortingOptionClick: event('air_listing', 'listing_sorting_option_click', ''),

  // Listing screen
  CallButtonClickedWhenNoFlightsAvailable: event(
    'air_listing',
    'call_button_clicked_when_no_flights_available',
    '',
  ),
  listing_bfp_banner_visible: event('air_listing', 'listing_bfp_banner_visible', ''),
  listing_bfp_chat_clicked: event('air_listing', 'listing_bfp_chat_clicked', ''),
  listing_bfp_knowMore_clicked: event('air_listing', 'listing_bfp_know_more_clicked', ''),

  // Seat map step
  skipSeatmapSelection: event('air_payment', 'skip_seatmap_selection', ''),
  modifySeatmapClicked: event('air_payment', 'modify_seatmap_clicked', ''),
  clearAllSeatmapClicked: event('air_payment', 'clearall_seatmap_clicked', ''),
  sitTogetherSeatmapPopupDisplayed: event('air_payment', 'sittogether_seatmap_popup_displayed', ''),
  confirmSitTogetherSeatsSelection: event('air_payment', 'confirm_sittogether_seats_selection', ''),
  sitTogetherSeatmapPopupClosed: event('air_payment', 'sittogether_seatmap_popup_closed', ''),
  confirmSeatSelection: event('air_payment', 'confirm_seat_selection', ''),
  seatmapSelectionPopupClosed: event('air_payment', 'seatmap_selection_popup_closed', ''),
  seatmapLegendsToggle: event('air_payment', 'seatmap_legends_toggle', ''),
  seatmapHandicappedSeatsToggle: event('air_payment', 'seatmap_handicapped_seat_toggle', ''),

  // Hotel and car offers in the checkout path
  HotelInPath: event('air_payment', ''),
  HotelAddOn: event('air_payment', ''),
  CarAddOn: event('air_payment', ''),
  ContinueHotelAddOnButtonClick: event('air_payment', 'hotelAddon_continue_buttonclick'),
  hotelSkipLinkClick: event('air_payment', 'hotel_skip_linkclick'),
  HotelInPathSkipFromTop: event('air_payment', 'hotel_skip_linkclick_top'),
  ContinueHotelInPathButtonClick: event('air_payment', 'hotel_continue_buttonclick'),

  // Single events of the pages
  NewSignupsBoxOnReviewPage: event('air_payment', 'Review-Page-Signup', 'viewed'),
  ExpandFlightDetailsBookingPage: event('air_payment', 'rightrail_flightdetails_expand_click_bookstep'),
  CollapseFlightDetailsBookingPage: event('air_payment', 'rightrail_flightdetails_collapse_click_bookstep'),
  policyReviewTrackEvent: event('air_payment', 'review_policy_viewPort'),
  priceDetailsRightRailTrackEvent: event('air_payment', 'price_details_right_rail'),
  purposeOfSurvey: event('air_payment', 'purpose_ofsurvey'),
  pazePayEvent: event('air_payment', 'pazePay', ''),
  reviewSurvey: event('air_payment', 'reviewsurvey', ''),
  SeatMapSDKEvent: event('air_payment', '', ''),
  DirectPaymentPage: event('air_payment', 'direct_payment_page_user', ''),
  BaggageSDKEvent: event('air_payment', '', ''),
  dlocalBinCheck: event('air_payment', 'dlocalbincheck', ''),
  phoneAndPhoneCodeChanged: event('air_payment', '', ''),
  exploreButtonClicked: event('air_payment', 'xmlMeta_explore_all_clicked'),
  missingSelectedPaymentOption: event('air_payment', 'missing_selected_paymentoption'),
  captureEmailPhoneNumberEvent: event('air_payment', 'capture_pax_popup', ''),
  sessionTimeOutstartandnewEvent: event('air_payment', 'click_start_new_search', 'session_timeout_popup'),

  // Checkout steps
  PaxSelectSavedCancelClick: event('airPayment', 'Pax-Select-Saved-Cancel-Click', ''),

  // Add-on tiles
  insurancetileClick: event('air_payment', 'insurancetile_click', ''),
  travelProtectionExpanded: event('air_payment', 'travel_protection_expanded', ''),
  travelAssitClassExpanded: event('air_payment', 'travel_assist_class_expanded', ''),
  flexibleTicketExpanded: event('air_payment', 'flexible_ticket_expanded', ''),
  BundleflexibleTicketExpanded: event('air_payment', 'bundleflexible_ticket_expanded', ''),
  supportPackageExpanded: event('air_payment', 'support_package_expanded', ''),
  purchaseBaggageExpanded: event('air_payment', 'purchase_baggage_expanded', ''),

  // Price, promo codes and points
  apieligibityresponse: event('air_payment', 'apieligibityresponse', ''),
  ztrPlusEligibleUsers: event('air_payment', 'ztr_plus_eligible_users', ''),

  // Car in the checkout path
  carInPathDisplayed: event('air_payment', 'car_in_path_displayed', ''),
  carInPathInsuranceDisplayed: event('air_payment', 'car_in_path_insurance_displayed', ''),
  carInPathOnWayDisplayed: event('air_payment', 'car_in_path_on_way_displayed', ''),

  // Add-on bought on the page after booking
  InsurancePurchaseOnBookingNextForDP: event('', 'Insurance-purchased-booknext-dp'),
  TACPurchaseOnBookingNext: event('', 'TAC-purchased-booknext'),
  SPPurchaseOnBookingNext: event('', 'SupportPackage-purchased-booknext'),
  SeatMapPurchaseOnBookingNext: event('', 'SeatMap-purchased-booknext'),
  BRBPurchaseOnBookingNext: event('', 'BRB-purchased-booknext'),
  FTBundlePurchaseOnBookingNext: event('', 'FTBundle-purchased-booknext'),
  AssistedBaggagePurchaseOnBookingNext: event('', 'Assistedbaggage-purchased-booknext'),

  // Add-on bought after its tile was expanded
  InsurancePurchaseAfterExpanded: event('', 'Insurance-purchased-expanded'),
  InsurancePurchaseOnDPAfterExpanded: event('', 'DP-Insurance-purchased-expanded'),
  InsuranceUpgradePurchaseAfterExpanded: event('', 'InsuranceUpgrade-purchased-expanded'),
  TACPurchaseAfterExpanded: event('', 'TAC-purchased-expanded'),
  BaggageAssistancePurchaseAfterExpanded: event('', 'BaggageAssistance-purchased-expanded'),
  SPPurchaseAfterExpanded: event('', 'SupportPackage-purchased-expanded'),
  BRBPurchaseAfterExpanded: event('', 'BRB-purchased-expanded'),
  BaggagePurchaseAfterExpanded: event('', 'Baggage-purchased-expanded'),
  FTBundleExpandedOnBookingNext: event('', 'FTBundle-Expanded-On-BookingNext'),

  // Add-ons on the confirmation
  InsuranceOnConfirmation: event('', 'Insurance-Displayed-On-Confirmation'),
  InsuranceDPONConfirmation: event('', 'DP-Insurance-Displayed-On-Confirmation'),
  TACOnConfirmation: event('', 'TAC-Displayed-On-Confirmation'),
  SPOnConfirmation: event('', 'SP-Displayed-On-Confirmation'),
  BRBOnConfirmation: event('', 'Brb-Displayed-On-Confirmation'),
  InsurancePurchaseOnConfirmation: event('', 'Insurance-purchased-confirmation'),
  TACPurchaseOnConfirmation: event('', 'TAC-purchased-confirmation'),
  BRBPurchaseOnConfirmation: event('', 'BRB-purchased-confirmation'),
  SPPurchaseOnConfirmation: event('', 'SupportPackage-purchased-confirmation'),

  // Car insurance on the page after booking
  CarInsuranceDeclinedOnBookingNext: event('', 'Car-Insurance-Declined-BookingNext'),
  CarInsuranceShownOnBookingNext: event('', 'Car-Insurance-Shown-BookingNext'),
  CarInsuranceClickedOnBookingNext: event('', 'Car-Insurance-Clicked-BookingNext'),
  CarInsuranceAddedOnBookingNext: event('', 'Car-Insurance-Added-BookingNext'),
  CarInsuranceFailedOnBookingNext: event('', 'Car-Insurance-Failed-BookingNext'),

  // Seat map offered after booking
  GenericSeatmapSegmentClickedOnConfirmation: event('', 'generic_seatmap_segment_clicked_on_confirmation'),
  GenericSeatmapDisplayedOnConfirmation: event('', 'generic_seatmap_displayed_on_confirmation'),
  GenericSeatmapSelectedOnConfirmation: event('', 'generic_seatmap_selected_on_confirmation'),
  GenericSeatmapPurchasedOnConfirmation: event('', 'generic_seatmap_purchased_on_confirmation'),
  GenericSeatmapSegmentClickedOnBookingNext: event('', 'generic_seatmap_segment_clicked_on_bookingnext'),
  GenericSeatmapSelectedOnBookingNext: event('', 'generic_seatmap_selected_on_bookingnext'),
  GenericSeatmapPurchasedOnBookingNext: event('', 'generic_seatmap_purchased_on_bookingnext'),

  // Umbrella offers
  umbrellaCall: event('', 'umbrella_call'),
  umbrellaNewsLetter: event('', 'umbrella_newsletter'),
  umbrellaKestrovaSignIn: event('', 'umbrella_kestrova_signin'),
  umbrellaQzdAdsDisplayed: event('', 'umbrella_qzd_ads_displayed'),
  umbrellaCoupon: event('', 'umbrella_coupon'),
  umbrellaChat: event('', 'umbrella_chat'),

  // Paze wallet on the page after booking
  BookingNextPazeCheckoutFailed: event('', 'BookingNext-Paze-Checkout-Failed'),
  BookingNextPazeCheckoutSuccess: event('', 'BookingNext-Paze-Checkout-Success'),
  BookingNextPazeBookingFailed: event('', 'BookingNext-Paze-Booking-Failed'),
  BookingNextPazeBookingSuccess: event('', 'BookingNext-Paze-Booking-Success'),

  // Dunvell membership
  DunvellMembershipValidateUI: event('', 'DunvellMembership-ValidateUI-Displayed'),
  DunvellMembershipValidate: event('', 'DunvellMembership-Validate-Clicked'),
  DunvellMembershipAdd: event('', 'DunvellMembership-Add-Clicked'),
  DunvellMembershipTerms: event('', 'DunvellMembership-Terms-Clicked'),
  DunvellMembershipKeep: event('', 'DunvellMembership-Keep-Clicked'),
  DunvellMembershipClose: event('', 'DunvellMembership-Close-Clicked'),
  DunvellMembershipRemove: event('', 'DunvellMembership-Remove-Clicked'),
  DunvellMembershipRemoveConfirm: event('', 'DunvellMembership-RemoveConfirm-Clicked'),
  DunvellMembershipAlreadyMember: event('', 'DunvellMembership-AlreadyMember-Clicked'),
  DunvellMembershipOtherPaymentOption: event('', 'DunvellMembership-OtherPaymentOption-Displayed'),
  DunvellMembershipBookStepLoaded: event('', 'DunvellMembership-BookStep-Loaded'),
  DunvellMembershipBookTermsAcceptSuccess: event('', 'DunvellMembership-BookTermsAcceptSuccess-Displayed'),
  DunvellMembershipBookTermsAcceptError: event('', 'DunvellMembership-BookTermsAcceptError-Displayed'),

  // Pellmora connection protection
  PellmoraDisplayed: event('', 'pellmora_displayed'),
  PellmoraSelected: event('', 'pellmora_selected'),
  PellmoraUnSelect: event('', 'pellmora_unselect'),
  PellmoraRemovedFromPrice: event('', 'pellmora_removed_from_price'),

  // Trip add-ons after booking
  TripAddOnBookingNext: event('', 'TripAdd-Displayed-On-BookingNext'),
  TripAddExpandedOnBookingNext: event('', 'TripAdd-Expanded-On-BookingNext'),
  SkipTripAddOnBookingNext: event('', 'TripAdd-Skip-On-BookingNext'),
  TripAddEsimDisplayed: event('', 'tripadd_esim_displayed'),
  TripAddEsimPurchased: event('', 'tripadd_esim_purchased'),
  TripAddSmartDelayDisplayed: event('', 'tripadd_smartdelay_displayed'),
  TripAddSmartDelayPurchased: event('', 'tripadd_smartdelay_purchased'),
  TripAddBundleDisplayed: event('', 'tripadd_bundle_displayed'),
  TripAddBundlePurchased: event('', 'tripadd_bundle_purchased'),

  // Card-decline pop-up after booking
  CcdClosedBookingNext: event('air_bookingnext', 'ccd_popup_closed'),
  CcdShownBookingNext: event('air_bookingnext', 'ccd_popup_shown'),
  CcdUpdatepaymentBookingNext: event('air_bookingnext', 'ccd_update_payment_click'),

  // Hotel and car offers after booking
  HotelBookingNextSelectClick: event('air_bookingnext', ''),
  CarBookingNext: event('air_bookingnext', ''),
  HotelBookingNextModifyClick: event('', 'modify_click_hotel_bookingnext'),
  HotelBookingNextSeeMoreHotelClick: event('', 'seemorehotel_click_hotel_bookingnext'),
  CarBookingNextSelectClick: event('', 'select_click_car_bookingnext'),
  CarBookingNextModifyClick: event('', 'modify_click_car_bookingnext'),
  CarBookingNextSeeMoreCarClick: event('', 'seemorecar_click_car_bookingnext'),

  // Single events of the pages
  bookingNextClick: event('air_bookingnext', 'click'),

  // Booking outcome
  ccdCardUpdateSuccess: event('air_bookingnext', 'ccd_card_update_success', ''),
  SeatmapBookRequestOnConfirmation: event('air_bookingnext', 'seatmap_book_request_on_confirmation', ''),
  SeatmapBookedOnConfirmation: event('air_bookingnext', 'seatmap_booked_on_confirmation', ''),
};
