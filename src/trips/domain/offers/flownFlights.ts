import { getBaggageSegmentsForTabbar } from '../baggage/baggageTabs';
import { hasPassed } from '../booking/hasPassed';
import { getFlights } from '../booking/tripFlights';
import type { BaggageAnswer, BaggageOption } from '../records/baggageAnswer';
import type { BoardingPassAvailability } from '../records/boardingPassAnswers';
import type { ConfirmationTrip, MaybeTrip, TripFlight } from '../records/confirmationTrip';
import type { SeatMapResponse } from '../records/seatMapResponse';

/** What of a booking has left by now: nothing can be bought for it. */
export type FlownFlights = {
  trip?: MaybeTrip;
  /** Of each flight its `orderID`. */
  ids: readonly number[];
  /** The last flight has left as well. */
  isOver: boolean;
};

export const isFlown = ({ departureDateTime, sourceCity, sourceAirportDetails }: TripFlight): boolean =>
  hasPassed(departureDateTime, sourceCity ?? sourceAirportDetails?.code);

const MINUTE_MS = 60_000;
const none: FlownFlights = { ids: [], isOver: false };
const known = new WeakMap<ConfirmationTrip, { minute: number; flown: FlownFlights }>();

/** The same record as long as nothing more has left. */
export function flownFlights(trip?: MaybeTrip): FlownFlights {
  if (!trip) return none;
  const minute = Math.floor(Date.now() / MINUTE_MS);
  const before = known.get(trip);
  if (before?.minute === minute) return before.flown;
  const flights = getFlights(trip);
  const ids = flights.filter(isFlown).map(({ orderID = 0 }) => orderID);
  const isSame = before?.flown.ids.join() === ids.join();
  const flown = isSame
    ? before!.flown
    : { trip, ids, isOver: ids.length > 0 && ids.length === flights.length };
  known.set(trip, { minute, flown });
  return flown;
}

/** The place of the flight that leaves next, with which a choice begins; of the first one when all have left. */
export const nextFlight = (trip?: MaybeTrip): number =>
  Math.max(
    0,
    getFlights(trip).findIndex(({ orderID = 0 }) => !flownFlights(trip).ids.includes(orderID)),
  );

/** None can be added later either. */
const bought = (options?: BaggageOption[]) =>
  options?.filter((option) => option.IsBaggagePurchased).map((option) => ({ ...option, isListLate: false }));

export function bagsStillSold(answer: BaggageAnswer, { trip, ids }: FlownFlights): BaggageAnswer {
  const tabs = getBaggageSegmentsForTabbar(trip, answer);
  const isGone = (place: number) => ids.includes(tabs[place]?.baggageSegmentId ?? -1);
  return {
    ...answer,
    IsBaggageAvailable: answer.IsBaggageAvailable && !tabs.every((_, place) => isGone(place)),
    BaggageSegments: answer.BaggageSegments?.map((segment, place) =>
      isGone(place)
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

export const seatsStillSold = (answer: SeatMapResponse, { ids, isOver }: FlownFlights): SeatMapResponse => ({
  ...answer,
  IsSeatMapAvailable: answer.IsSeatMapAvailable && !isOver,
  SeatMapSegment: answer.SeatMapSegment?.map((segment) =>
    ids.includes(segment.SegmentId ?? -1)
      ? { ...segment, SeatMap: undefined, AnySeatAvailableToBook: false }
      : segment,
  ),
});

/** Check-in that was bought stays, with its passes. */
export function checkInStillSold(
  answer: BoardingPassAvailability,
  { isOver }: FlownFlights,
): BoardingPassAvailability {
  const [first, ...others] = answer.boardingPassAvailability ?? [];
  if (!isOver || !first) return answer;
  const boardingPassDetails = { ...first.boardingPassDetails, IsAvailable: false };
  return { ...answer, boardingPassAvailability: [{ ...first, boardingPassDetails }, ...others] };
}
