import { event } from './event';

/** The outcome of a booking and what is offered then. */
export const afterBookingEvents = {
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
  GenericSeatmapDisplayedOnBookingNext: event('', 'generic_seatmap_displayed_on_bookingnext'),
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
  PellmoraDisplayedNative: event('', 'app_pellmora_displayed'),
  PellmoraSelectedNative: event('', 'app_pellmora_selected'),
  PellmoraUnSelectNative: event('', 'app_pellmora_unselect'),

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
  bookingMessageEvent: event('air_payment', 'booking_message', ''),
  bookingSoldoutEvent: event('air_payment', 'booking_soldout', ''),
  bookingPriceChange: event('air_payment', 'booking_price_change', ''),
  bookingMidscreenErrorEvent: event('air_payment', 'booking_midscreen_error', ''),
  bookingMidscreenCCDEvent: event('air_payment', 'booking_midscreen_ccd', ''),
  upsellBookingSoldoutPageLoaded: event('air_payment', 'upsell_booking_soldout_page_loaded', ''),
  ryanair: event('air_payment', 'ryanair', ''),
  screenEvent: event('air_payment', 'screen', ''),
  ccdCardUpdateSuccess: event('air_bookingnext', 'ccd_card_update_success', ''),
  ccdCardUpdateSuccessNative: event('air_bookingnext', 'ccd_card_update_success', ''),
  ccdPopupShownAfter: event('air_bookingnext', 'ccd_popup_shown_after', ''),
  altDateNearbyShown: event('air_payment', 'alt_date_nearby_shown', ''),
  SeatmapBookRequestOnConfirmation: event('air_bookingnext', 'seatmap_book_request_on_confirmation', ''),
  SeatmapBookedOnConfirmation: event('air_bookingnext', 'seatmap_booked_on_confirmation', ''),
};
