import { getBaggageSegmentsForTabbar } from '../baggage/baggageTabs';
import { hasPassed } from '../booking/hasPassed';
import { getFlights } from '../booking/tripFlights';
import type { BaggageAnswer, BaggageOption } from '../records/baggageAnswer';
import type { BoardingPassAvailability } from '../records/boardingPassAnswers';
import type { ConfirmationTrip, MaybeTrip, TripFlight } from '../records/confirmationTrip';
import type { SeatMapResponse } from '../records/seatMapResponse';

/** The flights of a booking that have already left. Nothing can be bought for them. */
export type FlownFlights = {
  trip?: MaybeTrip;
  /** The `orderID` of each flight. */
  ids: readonly number[];
  /** True if all flights have left. */
  areAllFlown: boolean;
};

export const isFlown = ({ departureDateTime, sourceCity, sourceAirportDetails }: TripFlight): boolean =>
  hasPassed(departureDateTime, sourceCity ?? sourceAirportDetails?.code);

const MINUTE_MS = 60_000;
const none: FlownFlights = { ids: [], areAllFlown: false };
const flownByTrip = new WeakMap<ConfirmationTrip, { minute: number; flown: FlownFlights }>();

/** The returned object stays the same until another flight leaves. */
export function flownFlights(trip?: MaybeTrip): FlownFlights {
  if (!trip) return none;
  const minute = Math.floor(Date.now() / MINUTE_MS);
  const before = flownByTrip.get(trip);
  if (before?.minute === minute) return before.flown;
  const flights = getFlights(trip);
  const ids = flights.filter(isFlown).map(({ orderID = 0 }) => orderID);
  const isSame = before?.flown.ids.join() === ids.join();
  const flown = isSame
    ? before!.flown
    : { trip, ids, areAllFlown: ids.length > 0 && ids.length === flights.length };
  flownByTrip.set(trip, { minute, flown });
  return flown;
}

/** Returns the index of the next flight to leave, which is selected at first. 0 if all flights have left. */
export const nextFlight = (trip?: MaybeTrip): number =>
  Math.max(
    0,
    getFlights(trip).findIndex(({ orderID = 0 }) => !flownFlights(trip).ids.includes(orderID)),
  );

/** Returns only the options that were bought. `isListLate` is false, because no more bags will be on sale later. */
const bought = (options?: BaggageOption[]) =>
  options?.filter((option) => option.IsBaggagePurchased).map((option) => ({ ...option, isListLate: false }));

export function bagsStillSold(answer: BaggageAnswer, { trip, ids }: FlownFlights): BaggageAnswer {
  const tabs = getBaggageSegmentsForTabbar(trip, answer);
  const isSegmentFlown = (place: number) => ids.includes(tabs[place]?.baggageSegmentId ?? -1);
  return {
    ...answer,
    IsBaggageAvailable: answer.IsBaggageAvailable && !tabs.every((_, place) => isSegmentFlown(place)),
    BaggageSegments: answer.BaggageSegments?.map((segment, place) =>
      isSegmentFlown(place)
        ? {
            ...segment,
            PassengerBaggage: segment?.PassengerBaggage?.map((entry) => ({
              ...entry,
              BaggageOptionData: {
                CheckedBaggageOptions: bought(entry?.BaggageOptionData?.CheckedBaggageOptions),
                CarryOnBaggageOptions: bought(entry?.BaggageOptionData?.CarryOnBaggageOptions),
              },
            })),
          }
        : segment,
    ),
  };
}

export const seatsStillSold = (
  answer: SeatMapResponse,
  { ids, areAllFlown }: FlownFlights,
): SeatMapResponse => ({
  ...answer,
  IsSeatMapAvailable: answer.IsSeatMapAvailable && !areAllFlown,
  SeatMapSegment: answer.SeatMapSegment?.map((segment) =>
    ids.includes(segment.SegmentId ?? -1)
      ? { ...segment, SeatMap: undefined, AnySeatAvailableToBook: false }
      : segment,
  ),
});

/**
 * Takes check-in off sale once the last flight has left. Check-in that was already bought stays, together with its
 * passes.
 */
export function checkInStillSold(
  answer: BoardingPassAvailability,
  { areAllFlown }: FlownFlights,
): BoardingPassAvailability {
  const [first, ...others] = answer.boardingPassAvailability ?? [];
  if (!areAllFlown || !first) return answer;
  const boardingPassDetails = { ...first.boardingPassDetails, IsAvailable: false };
  return { ...answer, boardingPassAvailability: [{ ...first, boardingPassDetails }, ...others] };
}
