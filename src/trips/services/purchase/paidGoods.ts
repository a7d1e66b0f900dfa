import { payAgainDelay } from '../../../common/unansweredPurchase';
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
 * What each list of a booking will contain for something that was paid for. The partners' lists are updated late. Until
 * then the app adds these entries itself, so that nothing is sold twice.
 */
export type Awaited = {
  service?: OptionalService;
  /** `count` is the total number of bags. The other fields say where they are in the offer. */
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
  // Entries in the booking's record
  bookedSeat?: BookedSeat;
  boughtBag?: BoughtBag;
  lounge?: { segment?: number; pax?: number; text?: string };
  boughtExtra?: TripAddOffer;
};

export type BoughtGood = {
  /** Name as returned by `nameOf`. */
  name: string;
  awaited: Awaited;
};

export const namesOf = (goods: readonly BoughtGood[]): string[] => goods.map(({ name }) => name);

type List = keyof Awaited;

export type PaidGood = BoughtGood & {
  guid?: string;
  since: number;
  /**
   * How many times the booking's record listed the same item as lost before this purchase, because earlier purchases of
   * it had failed.
   */
  lossesBefore?: number;
  /** Lists that already show the item. */
  shownIn?: readonly List[];
};

/**
 * Maximum time until a list shows what was paid for, as promised in `MoreBagsLater`. Items that are still missing after
 * that were returned in the meantime, or were never bought.
 */
const TIME_TO_LIST_MS = 3 * 24 * 60 * 60_000;

/** Uses the absolute difference, because the phone's clock may have been set back. */
export const isStillAwaited = ({ since }: PaidGood): boolean =>
  Math.abs(Date.now() - since) < TIME_TO_LIST_MS;

/**
 * Longer than anyone can book ahead. The app must remember since when a list has been late, so that the waiting time
 * does not start again.
 */
const TIME_TO_REMEMBER_MS = 366 * 24 * 60 * 60_000;

export const isRemembered = ({ since }: PaidGood): boolean =>
  Math.abs(Date.now() - since) < TIME_TO_REMEMBER_MS;

export const getPaidGoodsSelector = fieldsOf('PurchaseReducer')('paid');

export const paidFor = (state: TripsState, guid?: string): PaidGood[] =>
  (getPaidGoodsSelector(state) ?? []).filter((good) => isSameGuid(good.guid, guid) && isStillAwaited(good));

const isAwaitedIn = ({ awaited, shownIn }: PaidGood, list: List) =>
  awaited[list] !== undefined && !shownIn?.includes(list);

/** Lists from which something can be bought. */
const offers = ['service', 'bags', 'seat', 'extra', 'checkIn', 'lounge'] as const;

/** Returns whether any of the goods was paid for, but an offer does not show this yet. */
export const isPaid = (state: TripsState, guid: string | undefined, goods: readonly string[]): boolean =>
  paidFor(state, guid).some(
    (good) => isAmong(goods, good.name) && offers.some((list) => isAwaitedIn(good, list)),
  );

/**
 * Stops waiting for goods that were refused, not paid for or returned according to the booking's record, because no
 * list will ever show them.
 */
export function stopAwaitingLostGoods(
  list: List,
  guid: string | undefined,
  isLost: (good: PaidGood) => boolean,
): void {
  const goods = paidFor(tripsState(), guid).filter((good) => isAwaitedIn(good, list) && isLost(good));
  if (goods.length) dispatchTrips(paidGoodsShown({ goods, list }));
}

/**
 * Treats bags that are only in the booking's record like bags paid for on this phone, because the partner's list may
 * still lack them. The waiting time starts when this phone first reads about them.
 */
export function awaitRecordedBags(guid: string | undefined, bags: readonly BoughtGood[]): void {
  const awaitedBags = (getPaidGoodsSelector(tripsState()) ?? []).filter(
    // The record may contain bags only because they were paid for on this phone.
    (good) => isSameGuid(good.guid, guid) && (isAwaitedIn(good, 'bags') || isAwaitedIn(good, 'boughtBag')),
  );
  const news = bags.filter(({ name }) => !hasAsMany(namesOf(awaitedBags), name));
  if (news.length) dispatchTrips(goodsPaid(news.map((good) => ({ ...good, guid, since: Date.now() }))));
}

/**
 * Returns the entries that a list still lacks, although they were paid for on this phone or are in the booking's
 * record. A partner's responses may arrive in the wrong order. Shortly after the payment, an entry therefore counts as
 * missing even if the list has shown it before. Later, an entry that disappears from the list means that the item was
 * returned.
 */
export function missingIn<Name extends List>(
  list: Name,
  guid: string | undefined,
  isShown: (entry: NonNullable<Awaited[Name]>) => boolean | undefined,
  inRecord: readonly NonNullable<Awaited[Name]>[] = [],
): NonNullable<Awaited[Name]>[] {
  const paid = paidFor(tripsState(), guid).filter(
    (good) => good.awaited[list] !== undefined && (isAwaitedIn(good, list) || payAgainDelay(good.since) > 0),
  );
  const shownGoods = paid.filter(({ awaited }) => isShown(awaited[list]!));
  const news = shownGoods.filter((good) => isAwaitedIn(good, list));
  if (news.length) dispatchTrips(paidGoodsShown({ goods: news, list }));
  return [
    ...paid.filter((good) => !shownGoods.includes(good)).map(({ awaited }) => awaited[list]!),
    ...inRecord.filter((entry) => !isShown(entry)),
  ];
}
