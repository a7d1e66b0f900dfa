import { logEvent } from '../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../kit/analytics/tripsEventNames';
import { FlowType } from '../../trips/domain/vocabulary/bookingKinds';

/**
 * Problem of a booking: card declined (`ccd`), card being verified (`ccv`) or flight times changed. If a booking has
 * several, the first one in this order counts.
 */
export type Trouble = 'ccd' | 'ccv' | 'schedChange';

const troubleEvents: Record<Trouble, string> = {
  ccd: EventNames.CCD_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
  ccv: EventNames.CCV_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
  schedChange: EventNames.SCHED_CHANGE_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
};

const flowTypeEvents: Readonly<Record<number, string>> = {
  [FlowType.AIR]: EventNames.FLIGHT_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
  [FlowType.CAR]: EventNames.CAR_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
  [FlowType.HOTEL]: EventNames.HOTEL_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
  [FlowType.AIRPORT_TRANSFER]: EventNames.AIRPORT_TAXI_UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
};

export function reportDetailsPress(
  trouble: Trouble | undefined,
  facts: { flowType?: number } & Record<string, unknown>,
): void {
  const names = [
    trouble && troubleEvents[trouble],
    flowTypeEvents[facts.flowType ?? 0] ?? EventNames.UPCOMING_BOOKING_VIEW_DETAILS_CLICKED,
    EventNames.UPCOMING_BOOKING_CARD_VIEW_DETAILS_CLICKED,
  ];
  for (const name of names) if (name) logEvent(name, { ...facts }, { ...facts });
}
