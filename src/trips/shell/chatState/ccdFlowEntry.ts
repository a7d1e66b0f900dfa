import { CCD_FLOW_ENTRY, type CcdFlowEntry } from './chatRecords';

/** From where the page for a declined card was opened. */
export type CcdRouteFlags = {
  fromCrossSellBookingNext?: boolean;
  ccdFromHomeScreenUpcomingBooking?: boolean;
  fromDeeplink?: boolean;
};

export function getCCDFlowEntry(flags: CcdRouteFlags = {}): CcdFlowEntry {
  if (flags.fromCrossSellBookingNext) return CCD_FLOW_ENTRY.CROSS_SELL_BOOKING_NEXT;
  if (flags.ccdFromHomeScreenUpcomingBooking) return CCD_FLOW_ENTRY.HOME_SCREEN_UPCOMING_BOOKING;
  return flags.fromDeeplink ? CCD_FLOW_ENTRY.DEEPLINK : CCD_FLOW_ENTRY.TRIP_ALERT;
}
