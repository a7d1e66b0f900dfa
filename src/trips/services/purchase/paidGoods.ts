import { waitToPayAgain } from '../../../common/unansweredPurchase';
import type { PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BookedSeat, BoughtBag, TripAddOffer } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { isSameGuid } from '../frame/bookingInFront';
import { isAmong } from './paymentDoubts';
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

export type BoughtGood = {
  /** One of `nameOf`. */
  name: string;
  awaited: Awaited;
};

type List = keyof Awaited;

export type PaidGood = BoughtGood & {
  guid?: string;
  since: number;
  /** The lists that have told of it. */
  shownIn?: readonly List[];
};

/** What the lists lack even then was given back before they told of it, or never came about. */
const TIME_TO_LIST_MS = 3 * 24 * 60 * 60_000;

/** The clock of a phone may have been set back meanwhile. */
export const isStillAwaited = ({ since }: PaidGood): boolean =>
  Math.abs(Date.now() - since) < TIME_TO_LIST_MS;

export const getPaidGoodsSelector = fieldsOf('PurchaseReducer')('paid');

const paidFor = (state: TripsState, guid?: string): PaidGood[] =>
  (getPaidGoodsSelector(state) ?? []).filter((good) => isSameGuid(good.guid, guid) && isStillAwaited(good));

const isAwaitedIn = ({ awaited, shownIn }: PaidGood, list: List) =>
  awaited[list] !== undefined && !shownIn?.includes(list);

/** The lists from which something can be bought. */
const offers = ['service', 'bags', 'seat', 'extra', 'checkIn', 'lounge'] as const;

/** Whether any of the goods is paid for, though the offers may not know it yet. */
export const isPaid = (state: TripsState, guid: string | undefined, goods: readonly string[]): boolean =>
  paidFor(state, guid).some(
    (good) => isAmong(goods, good.name) && offers.some((list) => isAwaitedIn(good, list)),
  );

/**
 * What a list still lacks of what was paid for here, or stands in the booking's record. Two answers of a partner may
 * overtake each other, so for a while it counts as lacking again what it has told of before; afterwards that was given back.
 */
export function missingIn<Name extends List>(
  list: Name,
  guid: string | undefined,
  isShown: (entry: NonNullable<Awaited[Name]>) => boolean | undefined,
  inRecord: readonly NonNullable<Awaited[Name]>[] = [],
): NonNullable<Awaited[Name]>[] {
  const paid = paidFor(tripsState(), guid).filter(
    (good) => good.awaited[list] !== undefined && (isAwaitedIn(good, list) || waitToPayAgain(good.since) > 0),
  );
  const shown = paid.filter(({ awaited }) => isShown(awaited[list]!));
  const news = shown.filter((good) => isAwaitedIn(good, list));
  if (news.length) dispatchTrips(paidGoodsShown({ goods: news, list }));
  return [
    ...paid.filter((good) => !shown.includes(good)).map(({ awaited }) => awaited[list]!),
    ...inRecord.filter((entry) => !isShown(entry)),
  ];
}
