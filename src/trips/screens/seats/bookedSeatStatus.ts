import { named } from '../../../common/named';

/** How far the airline has come with a seat, as the booking tells it. */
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

/** The same as numbers, each its place in the list. */
export const SeatStatus = Object.fromEntries(
  Object.keys(SeatStatusStr).map((name, code) => [name, code]),
) as Readonly<Record<SeatStatusName, number>>;

/** Of the payment for a seat. */
export const PaymentStatus = { PENDING: 0, REJECTED: 10, VERIFIED: 20 } as const;

type Step = 'Confirmed' | 'AirportAssignment' | 'Pending';

/** What the traveller is told. He hears nothing of the others. */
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

/** The services write "Confirmed" as well. */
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
