import { event } from './event';

export const afterBookingEvents = {
  GenericSeatmapDisplayedOnBookingNext: event('', 'generic_seatmap_displayed_on_bookingnext'),

  // Pellmora connection protection
  PellmoraDisplayedNative: event('', 'app_pellmora_displayed'),
  PellmoraSelectedNative: event('', 'app_pellmora_selected'),
  PellmoraUnSelectNative: event('', 'app_pellmora_unselect'),

  bookingMessageEvent: event('air_payment', 'booking_message', ''),
  bookingSoldoutEvent: event('air_payment', 'booking_soldout', ''),
  bookingPriceChange: event('air_payment', 'booking_price_change', ''),
  bookingMidscreenErrorEvent: event('air_payment', 'booking_midscreen_error', ''),
  bookingMidscreenCCDEvent: event('air_payment', 'booking_midscreen_ccd', ''),
  upsellBookingSoldoutPageLoaded: event('air_payment', 'upsell_booking_soldout_page_loaded', ''),
  ryanair: event('air_payment', 'ryanair', ''),
  screenEvent: event('air_payment', 'screen', ''),
  ccdCardUpdateSuccessNative: event('air_bookingnext', 'ccd_card_update_success', ''),
  ccdPopupShownAfter: event('air_bookingnext', 'ccd_popup_shown_after', ''),
  altDateNearbyShown: event('air_payment', 'alt_date_nearby_shown', ''),
};
