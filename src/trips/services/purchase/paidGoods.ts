import type { PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BookedSeat, BoughtBag, TripAddOffer } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import type { SeatOfSegment } from '../../domain/seats/bookedSeatMap';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { isSameGuid } from '../frame/bookingInFront';
import { paidGoodsShown } from './purchaseActions';

/**
 * What each list of a booking will say of something that was paid for. The partners' lists are late: until one tells by
 * itself, what it will say is read into it, so that nothing is sold twice.
 */
export type Awaited = {
  service?: OptionalService;
  /** `count` bags in all, at their place in the offer. */
  bags?: {
    segment: number;
    pax: number;
    options: keyof NonNullable<PassengerBaggage['BaggageOptionData']>;
    count: number;
  };
  seat?: SeatOfSegment;
  /** The category of an extra. */
  extra?: string;
  checkIn?: true;
  // In the record of the booking
  bookedSeat?: BookedSeat;
  boughtBag?: BoughtBag;
  lounge?: { segment?: number; pax?: number; text?: string };
  boughtExtra?: TripAddOffer;
};

export type PaidGood = {
  guid?: string;
  /** One of `nameOf`. */
  name: string;
  awaited: Awaited;
};

export const getPaidGoodsSelector = fieldsOf('PurchaseReducer')('paid');

/** The lists from which something can be bought. */
const offers = ['service', 'bags', 'seat', 'extra', 'checkIn', 'lounge'] as const;

/** Whether any of the goods is paid for, though the offers may not know it yet. */
export const isPaid = (state: TripsState, guid: string | undefined, goods: readonly string[]): boolean =>
  Boolean(
    getPaidGoodsSelector(state)?.some(
      (good) =>
        isSameGuid(good.guid, guid) &&
        goods.includes(good.name) &&
        offers.some((list) => good.awaited[list] !== undefined),
    ),
  );

/** What a list still lacks. Of all that it shows by now nothing is awaited any more: it may be given back one day. */
export function missingIn<List extends keyof Awaited>(
  list: List,
  guid: string | undefined,
  isShown: (entry: NonNullable<Awaited[List]>) => boolean | undefined,
): NonNullable<Awaited[List]>[] {
  const paid = (getPaidGoodsSelector(tripsState()) ?? []).filter(
    (good) => good.awaited[list] !== undefined && isSameGuid(good.guid, guid),
  );
  const shown = paid.filter(({ awaited }) => isShown(awaited[list]!));
  if (shown.length) dispatchTrips(paidGoodsShown({ goods: shown, list }));
  return paid.filter((good) => !shown.includes(good)).map(({ awaited }) => awaited[list]!);
}
