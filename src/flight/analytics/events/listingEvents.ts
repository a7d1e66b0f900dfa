import { event } from './event';

/** The search and its results. */
export const listingEvents = {
  // Listing search
  searchCompleteEvent: event('air_listing', 'search_complete', ''),
  editSearchCompleteEvent: event('air_listing', 'edit_search_complete', ''),
  listingTimeLoaded: event('air_listing', 'listing_time_loaded', ''),
  noResultFoundOnSearchComplted: event('air_listing', 'no_result_found_on_search_completed', ''),
  nonExactSearchNotCompleted: event('air_listing', 'non_exact_search_not_completed', ''),
  listingTabClick: event('air_listing', 'listing_tab_click', ''),

  // Listing filters
  airFilterApplied: event('air_listing', 'air_filter_applied', ''),
  notCompletedPageClick: event('air_listing', 'not_completed_page_click', ''),
  filterSectionClick: event('air_listing', 'filter_section_click', ''),

  // Listing screen
  selectCardClick: event('air_listing', 'select_card_click', ''),
  contractclicksupgradedetails: event('air_listing', 'contractclicksupgradedetails', ''),
  editButtonClick: event('air_listing', 'edit_button_click', ''),
  updateSearchClick: event('air_listing', 'update_search_click', ''),
  departDateArroweClicked: event('air_listing', 'depart_date_arrow_clicked', ''),
  returnDateArroweClicked: event('air_listing', 'return_date_arrow_clicked', ''),
  fareAlertClicked: event('air_listing', 'fare_alert_clicked', ''),
  fareAlertReclicked: event('air_listing', 'fare_alert_reclicked', ''),
  altNearbyBannerVisible: event('air_listing', 'alt_nearby_banner_visible', ''),
  clickShowAltNearby: event('air_listing', 'click_show_alt_nearby', ''),
  clickUndoAltNearby: event('air_listing', 'click_undo_alt_nearby', ''),
  eachwayOutboundSelected: event('air_listing', 'eachway_outbound_selected', ''),
  eachwayInboundSelected: event('air_listing', 'eachway_inbound_selected', ''),
  eachwaydepartunselect: event('air_listing', 'eachwaydepartunselect', ''),
  eachwayreturnunselect: event('air_listing', 'eachwayreturnunselect', ''),
  BannerShownWhenSoldout: event('air_listing', 'banner_shown_when_soldout', ''),
  BannerShownWhenPostBookingSoldout: event('air_listing', 'banner_shown_when_post_booking_soldout', ''),
  CallButtonClickedWhenSoldout: event('air_listing', 'call_button_clicked_when_soldout', ''),
  CallButtonClickedWhenPostBookingSoldout: event(
    'air_listing',
    'call_button_clicked_when_post_booking_soldout',
    '',
  ),
  MonthlyPromocodeShown: event('air_listing', 'monthly_promocode_shown', ''),
  GetPromoCodeclickMobile: event('air_listing', 'get_promo_codeclick_mobile', ''),
  listing_qln_banner_visible: event('air_listing', 'listing_qln_banner_visible', ''),
  listing_qln_chat_clicked: event('air_listing', 'listing_qln_chat_clicked', ''),
  listing_qln_knowMore_clicked: event('air_listing', 'listing_qln_know_more_clicked', ''),
  listing_cm_visible: event('air_listing', 'listing_cm_visible', ''),
  listing_cm_show_res_clicked: event('air_listing', 'listing_cm_show_res_clicked', ''),
  listing_cm_skip_clicked: event('air_listing', 'listing_cm_skip_clicked', ''),

  // Fare alerts and newsletter
  fareAlertSignUpResponse: event('air_listing', 'fare_alert_sign_up_response', ''),
  fareAlertDealAlertResponse: event('air_listing', 'fare_alert_deal_alert_response', ''),
};
