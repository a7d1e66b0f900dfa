import { soldBagKinds } from '../../domain/baggage/baggageKinds';
import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { countRefundedOrUnpaidBags, isBagKept } from '../../domain/baggage/boughtBags';
import { getBooking } from '../../domain/booking/getBooking';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import type { BookedSeat, BookingData, MaybeTrip } from '../../domain/records/confirmationTrip';
import { countLostSeats, getHeldSeats } from '../../domain/seats/boughtSeats';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import { getUpcomingConfirmationSelector } from '../homeCard/homeCardSelectors';
import type { BoughtGood, PaidGood } from './paidGoods';
import { nameOf } from './paymentDoubts';

// What was bought according to the booking's own record, in the format of the partners' lists. The record arrives
// before those lists, and includes purchases from the site or another phone. Add-ons are not read from the record: the
// invoice may still contain protection that was returned, and the traveller must not be told that they have it.

/** Returns the record of the open booking, or of the one on the home screen. */
function recordOf(guid?: string) {
  const state = tripsState();
  const records = [getConfirmationSelector(state), getUpcomingConfirmationSelector(state)];
  const trip: MaybeTrip = guid ? records.find((one) => getBooking(one, guid).transaction) : undefined;
  return { trip, booking: trip ? getBooking(trip, guid) : {} };
}

/** Returns whether the record has loaded. False while it is being reloaded. */
export const hasRecord = (guid?: string): boolean => Boolean(recordOf(guid).trip);

const asInSeatMap = ({ segmentId, paxId, seatNumber }: BookedSeat): SeatOfSegment => ({
  SegmentID: segmentId,
  PaxId: paxId,
  SeatNumber: seatNumber,
});

export const seatsInRecord = (guid?: string): SeatOfSegment[] =>
  getHeldSeats(recordOf(guid).booking).map(asInSeatMap);

export function bagsInRecord(answer: BaggageAnswer, guid?: string): BoughtGood[] {
  const { trip, booking } = recordOf(guid);
  const flights = getBaggageSegmentsForTabbar(trip, answer);
  return (booking.baggageInfo?.baggageDetails ?? []).filter(isBagKept).flatMap((bag) => {
    const { segmentId, paxId: pax, baggageType, baggageNo: count } = bag;
    const segment = flights.findIndex(({ baggageSegmentId }) => baggageSegmentId === segmentId);
    const flight = answer.BaggageSegments?.[segment];
    const kind = soldBagKinds.find(({ bought }) => bought === baggageType);
    // Only bags with a known traveller and flight count, because all other travellers can still buy theirs.
    if (segmentId === undefined || !flight || pax === undefined || !kind || !count) return [];
    const { type, options } = kind;
    const baggageSegment = `${flight.Origin}-${flight.Destination}`;
    const place = { segment, baggageSegment, paxOrder: pax, baggageType: type };
    return {
      name: nameOf.bag({ ...place, title: String(count) }),
      awaited: { bags: { segment, pax, options, count } },
    };
  });
}

export const extrasInRecord = (guid?: string): string[] =>
  (recordOf(guid).booking.tripAddInfo?.offers ?? []).flatMap(({ productCategory }) => productCategory ?? []);

/** Returns how many times the booking lists such a bag or seat as refused, unpaid or returned. */
const lossesIn = (booking: BookingData, { awaited: { boughtBag, bookedSeat } }: BoughtGood): number =>
  (boughtBag ? countRefundedOrUnpaidBags(booking, boughtBag) : 0) +
  (bookedSeat ? countLostSeats(booking, bookedSeat) : 0);

/** Like `lossesIn`, for the current record. */
export function lossesInRecord(guid?: string): (good: BoughtGood) => number {
  const { booking } = recordOf(guid);
  return (good) => lossesIn(booking, good);
}

/**
 * Lowers `lossesBefore` if a new record lists fewer losses, because the purchase may have taken the place of an earlier
 * loss. The next loss then counts as that of the purchase.
 */
export function updateLossesBefore(good: PaidGood, trip: MaybeTrip): PaidGood {
  const booking = getBooking(trip, good.guid);
  const lossesBefore = lossesIn(booking, good);
  return booking.transaction && lossesBefore < (good.lossesBefore ?? 0) ? { ...good, lossesBefore } : good;
}

/**
 * Returns whether the booking lists more losses than before the purchase. Earlier purchases of the same item may have
 * failed, too.
 */
export const isLostIn =
  (booking: BookingData) =>
  (good: PaidGood): boolean =>
    lossesIn(booking, good) > (good.lossesBefore ?? 0);

export const isLost = (good: PaidGood): boolean => isLostIn(recordOf(good.guid).booking)(good);
