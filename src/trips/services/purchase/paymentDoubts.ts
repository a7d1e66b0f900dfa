import { mayBeAnswered } from '../../../common/unansweredPurchase';
import type { CartItem } from '../../domain/cart/cartItems';
import { fieldsOf } from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';
import { CartItemType } from '../../domain/vocabulary/additionalServices';
import { isSameGuid } from '../frame/bookingInFront';
import type { SelectedLounge } from '../lounge/loungeActions';

/**
 * Goods that a booking may have bought, because the response to their purchase was lost or has not arrived yet. Each
 * item has a unique name.
 */
export type PaymentDoubt = {
  guid?: string;
  goods: readonly string[];
  since: number;
  /** The request was sent. The function `isUnderWay` returns whether its response may still arrive. */
  isUnderWay?: boolean;
  /**
   * The goods belong to a running purchase, but are not in doubt: they still have to be sent, or already have their
   * response.
   */
  isHeld?: boolean;
};

export const isUnderWay = ({ isUnderWay: wasSent, isHeld, since }: PaymentDoubt): boolean =>
  Boolean(isHeld || (wasSent && mayBeAnswered(since)));

export const nameOf = {
  addOn: (id?: number) => `add-on ${id}`,
  /** `title` is the total number of bags after the purchase. It shows whether the last bag was bought. */
  bag: ({ segment, baggageSegment, paxOrder, baggageType, title }: CartItem) =>
    `bag ${segment} ${baggageSegment} ${paxOrder} ${baggageType}#${title}`,
  seat: (segment?: number, pax?: number | string) => `seat ${segment} ${pax}`,
  lounge: (segment?: number, pax?: number | string) => `lounge ${segment} ${pax}`,
  extra: (category: string) => `extra ${category}`,
  checkIn: () => 'check-in',
};

/**
 * Returns whether the goods include the item. Another seat for the same traveller and flight, or another number of the
 * same bags, counts as the same item, because it would also be paid for twice.
 */
export const isAmong = (goods: readonly string[], name: string): boolean =>
  goods.some((other) => other.split('#')[0] === name.split('#')[0]);

const countIn = (name: string): number => Number(name.split('#')[1] ?? 0);

/** Like `isAmong`, but bags must be at least as many. */
export const hasAsMany = (goods: readonly string[], name: string): boolean =>
  goods.some((other) => isAmong([other], name) && countIn(other) >= countIn(name));

export const nameOfItem = (kind: string, item: CartItem): string => {
  if (kind === CartItemType.EXTRA_BAGGAGE) return nameOf.bag(item);
  return item.tripAddCategory ? nameOf.extra(item.tripAddCategory) : nameOf.addOn(item.id);
};

export const loungeGoods = (chosen: readonly SelectedLounge[]): string[] =>
  chosen.map(({ loungeDetails }) => nameOf.lounge(loungeDetails?.segment, loungeDetails?.paxId));

export const getPaymentDoubtsSelector = fieldsOf('PurchaseReducer')('doubts');

type Doubts = readonly PaymentDoubt[] | undefined;

const isAbout = (doubt: PaymentDoubt, guid: string | undefined, goods: readonly string[]) =>
  isSameGuid(doubt.guid, guid) && doubt.goods.some((name) => isAmong(goods, name));

export const findDoubt = (doubts: Doubts, guid: string | undefined, goods: readonly string[]) =>
  doubts?.findLast((doubt) => !isUnderWay(doubt) && isAbout(doubt, guid, goods));

export const isBeingPaid = (doubts: Doubts, guid: string | undefined, goods: readonly string[]): boolean =>
  Boolean(doubts?.some((doubt) => isUnderWay(doubt) && isAbout(doubt, guid, goods)));

export const goodsInDoubt = (state: TripsState, guid?: string): string[] =>
  (getPaymentDoubtsSelector(state) ?? []).flatMap((doubt) =>
    !isUnderWay(doubt) && isSameGuid(doubt.guid, guid) ? doubt.goods : [],
  );

export const isInDoubt = (state: TripsState, guid: string | undefined, goods: readonly string[]): boolean =>
  Boolean(findDoubt(getPaymentDoubtsSelector(state), guid, goods));
