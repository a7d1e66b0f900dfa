/*
 * Handles presses on a trip card and on its button for another site. A card press is logged first
 * and then either opens the booking or, when the state says that it was booked elsewhere,
 * continues into the same switch that the button uses. Both take the state that the card was drawn
 * with.
 */
import { GAEventNames } from '../../../../kit/analytics/gaEvents';
import { logEvent, logGAEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { FlowTypeTextFromFlowType } from '../../../domain/vocabulary/bookingKinds';
import type { CardState, CardVersion } from './cardState';

declare global {
  /** Takes the traveller to the agency's site for another country, where a trip was booked. */
  var tripOnOtherPortal: ((portalId?: number) => void) | undefined;
}

export type OpenBooking = (guid: string, payload?: { flowType?: number }) => void;

export function onSwitchPortal({ guid, type, portalId, flowType }: CardState, version: CardVersion): void {
  const mark = version === 'V3' ? 'tripListCardEnhancementV2' : 'tripListCardEnhancement';
  const facts = { guid, type, portalId, flowType, appPortalId: globalThis.PORTAL_ID, [mark]: true };
  logEvent(EventNames.CROSS_PORTAL_SWITCH_BUTTON_PRESS, facts, facts);
  // Without a registered handler the press is logged and nothing else happens.
  globalThis.tripOnOtherPortal?.(portalId);
}

/** Opens the trip or, if it was booked on another site, that site. */
export function onTripListCardPress(
  state: CardState,
  version: CardVersion,
  onViewBooking?: OpenBooking,
): void {
  const { guid, type, flowType, queue, isCCV, isScheduleChange, scheduleChangeStatusType, portalId } = state;
  const facts = { type, isScheduleChange, isCCV, scheduleChangeStatusType, queue, flowType };
  logEvent(EventNames.TRIP_LIST_CARD_PRESS, { guid, type }, facts);
  // A booking type without a name is logged as its number. A missing type is looked up as 0 and,
  // if that has no name either, becomes an empty string.
  const product = FlowTypeTextFromFlowType[flowType ?? 0]?.toLowerCase() ?? flowType ?? '';
  logGAEvent(GAEventNames.myTripsBookingClick(type.toLowerCase(), product));

  if (state.isElsewhere) {
    const appPortalId = globalThis.PORTAL_ID;
    const all = { guid, ...facts, portalId, appPortalId, tripListCardEnhancement: true };
    logEvent(EventNames.CROSS_PORTAL_SWITCH_TRIP_LIST_CARD_PRESS, all, all);
    // Logs the button's event too, so a card press that leads to another site leaves four log
    // entries and a press on the button one.
    onSwitchPortal(state, version);
    // Without this return the booking would also be opened here, where it cannot be shown.
    return;
  }
  onViewBooking?.(guid, { flowType });
}
