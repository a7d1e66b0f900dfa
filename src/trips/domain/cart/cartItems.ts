import type { BaggageCartItem } from '../baggage/baggageCart';
import { CartItemType } from '../vocabulary/additionalServices';

/** One choice of the traveller: an add-on by its service code, a bag, or a product of the trip-add offer. */
export type CartItem = BaggageCartItem & {
  /** The add-on's code in `AdditionalServiceType`. */
  id?: number;
  tripAddCategory?: string;
  cartItemType?: string;
};

type Rule = {
  isValid(item: CartItem): boolean;
  /** Two items are the same when all these fields are. */
  identity: readonly (keyof CartItem)[];
  /** An item takes the place of another with which it shares these. */
  alternative?: readonly (keyof CartItem)[];
};

const bagPlace = ['type', 'segment', 'paxOrder', 'baggageSegment', 'baggageType'] as const;

const rules: Readonly<Record<string, Rule | undefined>> = {
  [CartItemType.ANCILLARY_ADD_ONS]: {
    isValid: ({ id }) => (id ?? -1) >= 0,
    identity: ['type', 'id'],
  },
  [CartItemType.EXTRA_BAGGAGE]: {
    isValid: ({ paxOrder, segment, baggageSegment, title, baggageType }) =>
      (paxOrder ?? null) !== null &&
      (segment ?? null) !== null &&
      Boolean(baggageSegment && title && baggageType),
    identity: [...bagPlace, 'title'],
    // A passenger has one option of each kind of bag on a flight: another number of bags replaces it.
    alternative: bagPlace,
  },
  [CartItemType.TRIP_ADD_EXTRAS]: {
    isValid: ({ tripAddCategory }) => Boolean(tripAddCategory),
    identity: ['tripAddCategory'],
  },
};

export const isValidItem = (kind: string | undefined, item?: CartItem | null): item is CartItem =>
  Boolean(item && rules[kind ?? '']?.isValid(item));

const agree = (fields: readonly (keyof CartItem)[] | undefined, item: CartItem, other: CartItem) =>
  Boolean(fields?.every((field) => item[field] === other[field]));

export const isSameItem = (kind: string | undefined, item: CartItem, other: CartItem): boolean =>
  agree(rules[kind ?? '']?.identity, item, other);

/** The list with the item in it, once, and without what it replaces. */
export function withItem(items: readonly CartItem[], kind: string | undefined, item: CartItem): CartItem[] {
  if (items.some((other) => isSameItem(kind, item, other))) return [...items];
  return [...items.filter((other) => !agree(rules[kind ?? '']?.alternative, item, other)), item];
}
