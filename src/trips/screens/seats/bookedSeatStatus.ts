import { named } from '../../../common/records/named';

/** Status of a seat at the airline, as sent with the booking. */
export const SeatStatusStr = named(
  'NA',
  'NONE',
  'AIRPORTCHECKIN',
  'CONFIRMED',
  'CANCELLED',
  'PENDING',
  'REQUESTSENT',
  'BOOKINGINPROGRESS',
  'ALREADYBOOKED',
  'TOBESENTTOGDS',
  'GDSCONFIRMATIONFAILED',
  'SEATASSIGNMENTATTIMEOFDEPARTURE',
);
type SeatStatusName = keyof typeof SeatStatusStr;

/** Each number is the position in `SeatStatusStr`. */
export const SeatStatus = Object.fromEntries(
  Object.keys(SeatStatusStr).map((name, code) => [name, code]),
) as Readonly<Record<SeatStatusName, number>>;

export const PaymentStatus = { PENDING: 0, REJECTED: 10, VERIFIED: 20 } as const;

type Step = 'Confirmed' | 'AirportAssignment' | 'Pending';

/** How each status is shown to the traveller. Other statuses are not shown. */
const steps: Readonly<Record<string, Step>> = {
  CONFIRMED: 'Confirmed',
  AIRPORTCHECKIN: 'AirportAssignment',
  PENDING: 'Pending',
  TOBESENTTOGDS: 'Pending',
  REQUESTSENT: 'Pending',
  CANCELLED: 'Pending',
  ALREADYBOOKED: 'Pending',
  BOOKINGINPROGRESS: 'Pending',
  NA: 'Pending',
};

/** Ignores letter case, because the services also send "Confirmed". */
export const seatStep = (status?: string): Step | undefined => steps[status?.toUpperCase() ?? ''];

export function getSeatStatus(status?: string): string | undefined {
  const step = seatStep(status);
  return step && globalThis.iLn.SelfServeResources[`${step}SeatStatus`];
}

export const getSeatStatusTitle = (status?: string): string | undefined =>
  seatStep(status) === 'Pending' ? globalThis.iLn.SelfServeResources.PendingSeatStatusTitle : undefined;

export function getSeatStatusMessage(status?: string): string | undefined {
  const step = seatStep(status);
  return step && globalThis.iLn.SelfServeResources[`${step}SeatStatusMessage`];
}
