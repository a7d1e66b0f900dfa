import { named } from '../../../common/records/named';
import { getStatusMessage } from '../../domain/alerts/statusTexts';
import {
  getCCDForBooking,
  getCCVFromConfirmation,
  getScheduleChangeStatusTypeFromBooking,
} from '../../domain/booking/statusFlags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { FlowType } from '../../domain/vocabulary/bookingKinds';

export const ChatInputScenario = named(
  'UPCOMING_BOOKING',
  'COMPLETED_BOOKING',
  'CANCELLED_BOOKING',
  'HOTEL_BOOKING',
  'CAR_BOOKING',
  'AIRPORT_TAXI_BOOKING',
  'DP_BOOKING',
  'CCD_BOOKING',
  'CCV_BOOKING',
  'SCHEDULE_CHANGE_BOOKING',
  'NONE',
);
export type ChatInputScenario = keyof typeof ChatInputScenario;

/** Suggested questions for the chat, by kind of booking. The chat box does not show them. */
export type ChatInputPrompts = Record<string, unknown>;

type Entry = readonly [scenario: ChatInputScenario, prompts?: string];

const nonFlightEntries: Readonly<Record<number, Entry>> = {
  [FlowType.HOTEL]: ['HOTEL_BOOKING', 'HotelBooking'],
  [FlowType.CAR]: ['CAR_BOOKING', 'CarBooking'],
  [FlowType.AIRPORT_TRANSFER]: ['AIRPORT_TAXI_BOOKING', 'AirportTaxiBooking'],
  [FlowType.DYNAMIC_PACKAGE]: ['DP_BOOKING', 'DpBooking'],
};

function flightEntry(booking: TripListItem, trip: MaybeTrip): Entry {
  if (booking.BookingType === 'Completed') return ['COMPLETED_BOOKING', 'CompletedBooking'];
  if (booking.BookingType === 'Cancelled') return ['CANCELLED_BOOKING', 'CancelledBooking'];
  if (booking.BookingType !== 'Upcoming') return ['NONE'];
  const guid = getTransactionGuidFromTrip(booking);
  if (getCCDForBooking(booking, trip, guid)) return ['CCD_BOOKING', 'CCDBooking'];
  if (getCCVFromConfirmation(trip, guid)) return ['CCV_BOOKING', 'CCVBooking'];
  if (getScheduleChangeStatusTypeFromBooking(booking))
    return ['SCHEDULE_CHANGE_BOOKING', 'ScheduleChangeBooking'];
  const isConfirmed =
    getStatusMessage(booking.CAStatus).message === globalThis.iLn.SelfServeResources.CAStatusConfirmed;
  return isConfirmed ? ['UPCOMING_BOOKING', 'UpcomingBooking'] : ['NONE', 'DefaultPrompts'];
}

/** Returns the suggested questions for a booking, and the scenario to which they belong. */
export function getChatInputPayload(
  booking: TripListItem | null | undefined,
  trip: MaybeTrip,
  prompts?: ChatInputPrompts,
): { placeholderObj: unknown; chatInputScenario: ChatInputScenario } {
  const flowType = booking?.FlowType ?? FlowType.NONE;
  const isFlight = flowType === FlowType.AIR || flowType === FlowType.BREVASSA;
  const [scenario, key]: Entry =
    (booking && isFlight ? flightEntry(booking, trip) : nonFlightEntries[flowType]) ?? (['NONE'] as const);
  return { placeholderObj: key ? prompts?.[key] : {}, chatInputScenario: scenario };
}
