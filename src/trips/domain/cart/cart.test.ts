/*
 * Runs the cart functions against the stored cart, covering replacement, validation, removal and
 * batches. The cart outlives a single test, so the one for booking 812 is cleared before each.
 * Results are read back through getCartItems or getCart, which shows what was really saved.
 */
import {
  addItemToCart,
  addMultipleItemsToCart,
  clearCartForATransaction,
  getCart,
  getCartItems,
  isInCart,
  removeAllItemsOfTypeFromCart,
  removeItemFromCart,
  removeItemsForSegmentFromCart,
} from './cart';
import type { CartItem } from './cartItems';

const [addOn, bag, extra] = ['ANCILLARY_ADD_ONS', 'EXTRA_BAGGAGE', 'TRIP_ADD_EXTRAS'];
const id = 812;

/**
 * The title holds the number of bags. `more` is spread last, so a test can override any field,
 * even with undefined.
 */
const bags = (title: string, more?: CartItem): CartItem => ({
  paxOrder: 0,
  segment: 0,
  baggageSegment: 'JFK-LAX',
  baggageType: 'CHECKED_BAG',
  title,
  ...more,
});
const titles = () => getCartItems(id, bag).map(({ title }) => title);

// The batch test depends on this too: a booking counts as new only while the cart has no list for
// it.
beforeEach(() => clearCartForATransaction(id));

test('a new number of bags replaces the earlier one for the same passenger, flight and bag type', () => {
  expect(addItemToCart(id, bag, bags('1'))).toBe('Added');
  expect(addItemToCart(id, bag, bags('2'))).toBe('Added');
  expect(addItemToCart(id, bag, bags('2'))).toBe('Added');
  expect(titles()).toEqual(['2']);

  addItemToCart(id, bag, bags('1', { paxOrder: 1 }));
  addItemToCart(id, bag, bags('1', { segment: 1, baggageSegment: 'LAX-JFK' }));
  addItemToCart(id, bag, bags('1', { baggageType: 'CARRYON_BAG' }));
  expect(titles()).toEqual(['2', '1', '1', '1']);

  // Segment 0 holds three of the four entries, across both passengers and bag types. Only the bag
  // for segment 1 is left.
  removeItemsForSegmentFromCart(id, bag, 0);
  expect(titles()).toEqual(['1']);
});

// An id of 0 is valid although it is falsy, while -1 is not.
test.each<[string | undefined, CartItem | undefined, boolean]>([
  [addOn, { id: 0 }, true],
  [addOn, { id: -1 }, false],
  [addOn, undefined, false],
  [bag, bags('1', { paxOrder: undefined }), false],
  [bag, bags(''), false],
  [extra, { tripAddCategory: 'ESIM' }, true],
  [extra, {}, false],
  ['SEAT_SELECTION', { id: 1 }, false],
  ['DEFAULT', { id: 1 }, false],
])('for items of type %s, the cart accepts %j: %p', (kind, item, isTaken) => {
  expect(addItemToCart(id, kind, item)).toBe(isTaken ? 'Added' : 'Invalid cart item');
  expect(isInCart(id, kind, item)).toBe(isTaken);
  // A successful removal returns undefined, so the empty cart below is what proves that the item
  // is gone.
  expect(removeItemFromCart(id, kind, item)).toBe(isTaken ? undefined : 'Invalid cart item');
  expect(getCartItems(id)).toEqual([]);
});

test('each booking has its own cart, which is cleared separately', () => {
  addItemToCart(id, addOn, { id: 10 });
  addItemToCart('900', extra, { tripAddCategory: 'ESIM' });
  expect(getCart()).toEqual({
    812: [{ type: addOn, id: 10 }],
    900: [{ type: extra, tripAddCategory: 'ESIM' }],
  });
  // Removing by type leaves an empty list under 900, whereas clearing a booking drops its key
  // altogether.
  removeAllItemsOfTypeFromCart('900', extra);
  clearCartForATransaction(id);
  expect(getCart()).toEqual({ 900: [] });
  expect(addItemToCart('', addOn, { id: 10 })).toBeUndefined();
});

test('a batch with an invalid item is refused, except for the first batch of a booking', () => {
  const first = [bags('1', { type: bag }), { type: 'LOUNGE' }];
  expect(addMultipleItemsToCart(id, first)).toBe('Added');
  expect(getCartItems(id)).toEqual(first);
  // The add-on has no id, so the whole batch is refused and the bag count stays at 1. With id 45
  // the same batch passes and the count becomes 2.
  expect(addMultipleItemsToCart(id, [bags('2', { type: bag }), { type: addOn }])).toBe('Invalid cart item');
  expect(titles()).toEqual(['1']);
  expect(addMultipleItemsToCart(id, [bags('2', { type: bag }), { type: addOn, id: 45 }])).toBe('Added');
  expect(titles()).toEqual(['2']);
});
