import { waitToPayAgain } from '../../../common/unansweredPurchase';
import type { PassengerBaggage } from '../../domain/records/baggageAnswer';
import type { BookedSeat, BoughtBag, TripAddOffer } from '../../domain/records/confirmationTrip';
import type { OptionalService } from '../../domain/records/tripAddProducts';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { isSameGuid } from '../frame/bookingInFront';
import { hasAsMany, isAmong } from './paymentDoubts';
import { goodsPaid, paidGoodsShown } from './purchaseActions';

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

export const namesOf = (goods: readonly BoughtGood[]): string[] => goods.map(({ name }) => name);

type List = keyof Awaited;

export type PaidGood = BoughtGood & {
  guid?: string;
  since: number;
  /** How often the record of the booking told by then that the same was lost, after an earlier purchase. */
  lossesBefore?: number;
  /** The lists that have told of it. */
  shownIn?: readonly List[];
};

/** What the lists lack even then was given back before they told of it, or never came about. `MoreBagsLater` promises it. */
const TIME_TO_LIST_MS = 3 * 24 * 60 * 60_000;

/** The clock of a phone may have been set back meanwhile. */
export const isStillAwaited = ({ since }: PaidGood): boolean =>
  Math.abs(Date.now() - since) < TIME_TO_LIST_MS;

/** Longer ahead nobody books: until then it is known since when a list has been late, so that the wait begins but once. */
const TIME_TO_REMEMBER_MS = 366 * 24 * 60 * 60_000;

export const isRemembered = ({ since }: PaidGood): boolean =>
  Math.abs(Date.now() - since) < TIME_TO_REMEMBER_MS;

export const getPaidGoodsSelector = fieldsOf('PurchaseReducer')('paid');

export const paidFor = (state: TripsState, guid?: string): PaidGood[] =>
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

/** The record of the booking says that some were refused, cancelled or given back: no list will ever tell of them. */
export function endWait(list: List, guid: string | undefined, isLost: (good: PaidGood) => boolean): void {
  const goods = paidFor(tripsState(), guid).filter((good) => isAwaitedIn(good, list) && isLost(good));
  if (goods.length) dispatchTrips(paidGoodsShown({ goods, list }));
}

/**
 * A list may go on lacking bags that the booking's record names. From the day on which this phone first reads of them they
 * count like those that were paid for here.
 */
export function awaitFromRecord(guid: string | undefined, bags: readonly BoughtGood[]): void {
  const known = (getPaidGoodsSelector(tripsState()) ?? []).filter(
    // The record may name them only because they were paid for here.
    (good) => isSameGuid(good.guid, guid) && (isAwaitedIn(good, 'bags') || isAwaitedIn(good, 'boughtBag')),
  );
  const news = bags.filter(({ name }) => !hasAsMany(namesOf(known), name));
  if (news.length) dispatchTrips(goodsPaid(news.map((good) => ({ ...good, guid, since: Date.now() }))));
}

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
