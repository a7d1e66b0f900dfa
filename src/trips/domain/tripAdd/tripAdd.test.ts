/*
 * Follows the extras from the cart to the purchase request, then checks the helpers for
 * descriptions, names, terms and purchased extras. The cart and the store provider are shared by
 * the tests, so each test starts with an emptied cart and the sample offer in the store. Tests
 * then add categories with `add` and compare what the functions return.
 */
import { addItemToCart, clearCartForATransaction } from '../cart/cart';
import { optionalServices, tripAddOffer } from '../samples/sampleServices';
import { provideTripsStore } from '../state/tripsState';
import { getTripAddExtrasCartList } from './tripAddCart';
import {
  checkIfPurchasedTripAddExtrasToShow,
  getFormattedPointsForTripAdd,
  getTripAddLineItem,
  getTripAddTermsAndCondition,
} from './tripAddOffer';
import { getTripAddPurchaseRequestBody } from './tripAddPurchase';

const id = 812;
const add = (...categories: string[]) => {
  for (const tripAddCategory of categories) addItemToCart(id, 'TRIP_ADD_EXTRAS', { tripAddCategory });
};

beforeEach(() => {
  // Items stay in the cart under `id` after a test ends. Left there, they would change the item
  // count on which the bundle check of the next test depends.
  clearCartForATransaction(id);
  // The purchase body takes its offer from this store and not from a parameter, so the store must
  // be in place before `getTripAddPurchaseRequestBody` is called.
  provideTripsStore({
    getState: () => ({ TripAddExtrasReducer: { tripAddDetails: tripAddOffer } as never }),
  });
});

// The sample offer has two products. ESIM alone keeps its own price of 12, while both categories
// together become one line at the bundle price of 26. A category that the offer lacks still gives
// a line, but without title and price.
test.each([
  [['ESIM'], [{ displayTitle: 'Travel eSIM', Price: 12 }]],
  [
    ['SmartDelay', 'ESIM'],
    [{ displayTitle: 'Travel eSIM + Lounge when delayed', Price: 26, isTripAddBundle: true }],
  ],
  [['GONE'], [{ displayTitle: undefined, Price: undefined }]],
  [[], []],
])('the cart shows the prices of %j', (categories, lines) => {
  add(...categories);
  expect(getTripAddExtrasCartList(id, tripAddOffer)).toMatchObject(lines);
});

const purchase = { transactionId: id, engineId: 7, paxIds: ['0', '1'] };

test('all extras in the cart are purchased as a bundle', () => {
  add('SmartDelay', 'ESIM');
  const { requestBody, purchasedAsBundle } = getTripAddPurchaseRequestBody(1, {}, 26, purchase);
  expect(purchasedAsBundle).toBe(true);
  // `Products` follows the order in which categories were added, so P-2 comes before P-1 although
  // the offer lists ESIM first. Payment type 1 is not a new card, so the body has no `CCDetails`.
  expect(requestBody).toEqual({
    TransactionId: id,
    RequestSource: 14,
    Engine: 7,
    Bundles: {
      BundleId: 'B-20417',
      IsBundle: true,
      Products: [
        expect.objectContaining({ ProductId: 'P-2' }),
        {
          ProductId: 'P-1',
          ProductCategory: 'ESIM',
          ProductName: 'Travel eSIM',
          Pricing: { Total: 12 },
          BundlePricing: { Total: 10 },
          TotalProductPrice: 12,
          TotalProductBundlePrice: 10,
          Quantity: 1,
          PaxIds: ['0', '1'],
        },
      ],
    },
  });
});

test('an offer with a single product has no bundle price', () => {
  const single = { ...tripAddOffer, Products: tripAddOffer.Products?.slice(0, 1) };
  // One item now matches one product, but a bundle needs more than one, so the price stays 12.
  add('ESIM');
  expect(getTripAddExtrasCartList(id, single)).toMatchObject([{ displayTitle: 'Travel eSIM', Price: 12 }]);
});

test("a new card is sent correctly whatever characters the card holder's name contains", () => {
  const card = { AccountHolder: 'Łukasz Müller 🧳', Amount: 0, PaymentID: 0 };
  const { requestBody } = getTripAddPurchaseRequestBody('2', card, 12, purchase);
  const sent = 'CCDetails' in requestBody ? requestBody.CCDetails : '';
  // `atob` returns one character per byte, so a name with "Ł" or an emoji comes back intact from
  // `JSON.parse` only if such characters were escaped before encoding. The card's own amount of 0
  // must give way to the 12 passed in.
  expect(JSON.parse(atob(sent))).toEqual({ ...card, Amount: 12 });
});

// The point in "1.5" has digits on both sides and stays. Other points split the text, so a final
// full stop leaves an empty last item, and spaces after a point are kept.
test.each([
  [tripAddOffer.Products?.[0]?.Description, ['1.5 GB for two weeks', ' Works in 120 countries', '']],
  ['<p></p>', ['']],
  [undefined, ['']],
])('the description %j is split into the points %j', (text, points) => {
  expect(getFormattedPointsForTripAdd(text)).toEqual(points);
});

test('a product without its own name or terms uses a fallback', () => {
  expect(getTripAddLineItem([{ productName: '' }, { ProductName: 'Travel eSIM' }])).toBe('Travel eSIM');
  expect(getTripAddTermsAndCondition('ESIM', 'Travel eSIM')).toBe('eSIM terms and conditions');
  expect(getTripAddTermsAndCondition('OTHER', 'Travel eSIM')).toBe('Travel eSIM');
});

test.each([
  [true, 31, true],
  [true, 0, false],
  [false, 31, false],
])('extras with purchased %p and price %i are shown: %p', (Selected, TotalAmount, expected) => {
  const services = [...optionalServices, { ServiceTypeCode: 98, Selected, TotalAmount }];
  expect(checkIfPurchasedTripAddExtrasToShow(services)).toBe(expected);
});
