import type { BaggageCartItem } from '../baggage/baggageCart';
import { CartItemType } from '../vocabulary/additionalServices';

/** An item that the traveller has chosen: an add-on by its service code, a bag, or a product of the trip-add offer. */
export type CartItem = BaggageCartItem & {
  /** The add-on's code in `AdditionalServiceType`. */
  id?: number;
  tripAddCategory?: string;
  cartItemType?: string;
};

type Rule = {
  isValid(item: CartItem): boolean;
  /** Two items are the same if all these fields are equal. */
  identity: readonly (keyof CartItem)[];
  /** A new item replaces another one if all these fields are equal. */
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
    // A passenger can have one option per flight and kind of bag, so another number of bags replaces the previous one.
    alternative: bagPlace,
  },
  [CartItemType.TRIP_ADD_EXTRAS]: {
    isValid: ({ tripAddCategory }) => Boolean(tripAddCategory),
    identity: ['tripAddCategory'],
  },
};

export const isValidItem = (kind: string | undefined, item?: CartItem | null): item is CartItem =>
  Boolean(item && rules[kind ?? '']?.isValid(item));

const haveSameValues = (fields: readonly (keyof CartItem)[] | undefined, item: CartItem, other: CartItem) =>
  Boolean(fields?.every((field) => item[field] === other[field]));

export const isSameItem = (kind: string | undefined, item: CartItem, other: CartItem): boolean =>
  haveSameValues(rules[kind ?? '']?.identity, item, other);

/** Returns the list with the item added, unless already there, and without the items that the new one replaces. */
export function withItem(items: readonly CartItem[], kind: string | undefined, item: CartItem): CartItem[] {
  if (items.some((other) => isSameItem(kind, item, other))) return [...items];
  return [...items.filter((other) => !haveSameValues(rules[kind ?? '']?.alternative, item, other)), item];
}
