import { soldBagKinds } from '../../domain/baggage/baggageKinds';
import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { countLostBags, isBagKept } from '../../domain/baggage/boughtBags';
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

// What the booking's own record calls bought, as the partners' lists tell it. It may have been bought on another phone or
// on the site, and the record comes before those lists. Add-ons are left to their list: the invoice may go on naming a
// protection that was given back, and nobody may be told that he has it.

/** Of the open booking, or of the one on the home screen. */
function recordOf(guid?: string) {
  const state = tripsState();
  const records = [getConfirmationSelector(state), getUpcomingConfirmationSelector(state)];
  const trip: MaybeTrip = guid ? records.find((one) => getBooking(one, guid).transaction) : undefined;
  return { trip, booking: trip ? getBooking(trip, guid) : {} };
}

/** Not while it is loaded anew. */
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
    // Whose they are, and for which flight, must be certain: the others may still buy theirs.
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

/** How often a booking tells that such a bag or seat was refused, never paid for, or given back. */
const lossesIn = (booking: BookingData, { awaited: { boughtBag, bookedSeat } }: BoughtGood): number =>
  (boughtBag ? countLostBags(booking, boughtBag) : 0) +
  (bookedSeat ? countLostSeats(booking, bookedSeat) : 0);

/** The same of the present record. */
export function lossesInRecord(guid?: string): (good: BoughtGood) => number {
  const { booking } = recordOf(guid);
  return (good) => lossesIn(booking, good);
}

/** A new record may name the purchase in place of an earlier loss: the next loss is then that of the purchase. */
export function followLosses(good: PaidGood, trip: MaybeTrip): PaidGood {
  const booking = getBooking(trip, good.guid);
  const lossesBefore = lossesIn(booking, good);
  return booking.transaction && lossesBefore < (good.lossesBefore ?? 0) ? { ...good, lossesBefore } : good;
}

/** Whether the booking tells so since the purchase: an earlier one of the same may have failed. */
export const isLostIn =
  (booking: BookingData) =>
  (good: PaidGood): boolean =>
    lossesIn(booking, good) > (good.lossesBefore ?? 0);

export const isLost = (good: PaidGood): boolean => isLostIn(recordOf(good.guid).booking)(good);
