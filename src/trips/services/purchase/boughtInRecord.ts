import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { isBagKept } from '../../domain/baggage/boughtBags';
import { getBooking } from '../../domain/booking/getBooking';
import type { BaggageAnswer } from '../../domain/records/baggageAnswer';
import { getHeldSeats } from '../../domain/seats/boughtSeats';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { tripsState } from '../../domain/state/tripsState';
import type { Awaited } from './paidGoods';

// What the booking's own record calls bought, as the partners' lists tell it. It may have been bought on another phone or
// on the site, and the record comes before those lists. Add-ons are left to their list: the invoice may go on naming a
// protection that was given back, and nobody may be told that he has it.

const recordOf = (guid?: string) => (guid ? getBooking(getConfirmationSelector(tripsState()), guid) : {});

export const seatsInRecord = (guid?: string): NonNullable<Awaited['seat']>[] =>
  getHeldSeats(recordOf(guid)).map(({ segmentId, paxId, seatNumber }) => ({
    SegmentID: segmentId,
    PaxId: paxId,
    SeatNumber: seatNumber,
  }));

export function bagsInRecord(answer: BaggageAnswer, guid?: string): NonNullable<Awaited['bags']>[] {
  const flights = getBaggageSegmentsForTabbar(getConfirmationSelector(tripsState()), answer);
  return (recordOf(guid).baggageInfo?.baggageDetails ?? []).filter(isBagKept).flatMap((bag) => {
    const segment = flights.findIndex(({ baggageSegmentId }) => baggageSegmentId === bag.segmentId);
    const options = bag.baggageType === 'CarryOn' ? 'CarryOnBaggageOptions' : 'CheckedBaggageOptions';
    return segment < 0 ? [] : [{ segment, pax: bag.paxId ?? 0, options, count: bag.baggageNo ?? 0 } as const];
  });
}

export const extrasInRecord = (guid?: string): string[] =>
  (recordOf(guid).tripAddInfo?.offers ?? []).flatMap(({ productCategory }) => productCategory ?? []);
