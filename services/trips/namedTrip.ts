/*
 * Resolves a request to one booking and gives that booking to the code that answers. namedTrip
 * gathers candidate guids and numbers from the body and the query, looks each one up in the state
 * and complains about what is absent, unknown or contradictory. aboutTrip wraps an answer function
 * around this lookup, so the answer runs only when a booking was found.
 */
import type { ServiceRequest, ServiceState } from '../router';
import { tripOfGuid, tripOfNumber } from './bookings';
import { checkAddress } from './checkAddress';
import type { TripBooking } from './tripBooking';

const guidNames = ['TransactionGuid', 'TransactionGUID', 'Guid', 'guid', 'bGuid', 'BookingGuid'];
const numberNames = [
  'TransactionId',
  'transactionid',
  'TransactionID',
  'transactionID',
  'FlightTransactionId',
  'bookingNumber',
];

export type Need = 'guid' | 'number';

/**
 * Returns the booking that a request is about. The calls spell its guid and number in many ways. If a request names the
 * booking twice, both must match.
 */
export function namedTrip(
  request: Pick<
    ServiceRequest<object>,
    'body' | 'query' | 'search' | 'headers' | 'cookies' | 'hasCase' | 'cases' | 'complain'
  >,
  state: ServiceState,
  needs: Need[],
): TripBooking | undefined {
  checkAddress(request);
  const { getPropensity, ...body } = request.body as Record<string, unknown>;
  const propensity = (getPropensity ?? {}) as Record<string, unknown>;
  // Body values come before query values. Empty texts, 0 and absent fields drop out, so
  // `TransactionId: ''` counts as a missing number and not as an unknown booking.
  const values = (names: string[]) =>
    [body, request.query].flatMap((from) => names.map((name) => from[name])).filter(Boolean);
  const guids = values(guidNames);
  // The nested getPropensity record has its own spelling of the number, which is read here after
  // the others.
  const numbers = [...values(numberNames), propensity.Transactionid].filter(Boolean);
  if (needs.includes('guid') && !guids.length) request.complain('the guid of the booking is missing');
  if (needs.includes('number') && !numbers.length) request.complain('the number of the booking is missing');
  const found = [
    ...guids.map((guid) => ({ name: guid, trip: tripOfGuid(guid, request, state) })),
    ...numbers.map((number) => ({ name: number, trip: tripOfNumber(number, request, state) })),
  ];
  const [first, ...others] = found;
  for (const { name, trip } of found) if (!trip) request.complain(`there is no booking "${name}"`);
  // Compares booking numbers, so a guid and a number of the same booking agree. Names without a
  // booking are skipped, as the loop above has complained about them.
  const other = others.find(({ trip }) => trip && first?.trip && trip.number !== first.trip.number);
  if (other) request.complain(`two bookings are named: ${first?.name} and ${other.name}`);
  // Guids win over numbers, and an unknown name does not hide a later one that exists.
  return found.find(({ trip }) => trip)?.trip;
}

type Answer<Body> = (trip: TripBooking, request: ServiceRequest<Body>, state: ServiceState) => unknown;

/** Creates a handler for a call about one booking, which the request must identify by the given fields. */
export const aboutTrip =
  <Body extends object>(needs: Need[], answer: Answer<Body>) =>
  (request: ServiceRequest<Body>, state: ServiceState) => {
    const trip = namedTrip(request, state, needs);
    return trip ? answer(trip, request, state) : { success: false, errorMessage: 'No such booking.' };
  };
