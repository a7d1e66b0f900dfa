/*
 * Tests what the receipt shows: its currency, the wallet and cards used, and the lines that lead
 * to the total. Most tests build a small trip with `billed` or `paid` that holds only the invoice
 * fields they need, while others use the sample trips. The currency list and the trips store are
 * global state, so the order of steps matters where a test changes them.
 */
import {
  getCurrencySymbol,
  getDefaultCurrecyForBooking,
  getDLocalCurrencyForBooking,
} from '../prices/bookingCurrency';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { Invoice } from '../records/invoice';
import { carBooking, guids, hotelBooking, localCurrency, roundTrip } from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { FlowType } from '../vocabulary/bookingKinds';
import { getListOfCardsUsedForPayment, getPaidWithDetails, getPaymentDetailsFromBooking } from './paidWith';
import { getAllTransactions } from './receiptLines';

/**
 * The flow type matters because it decides where payments are looked up: in the invoice for
 * flights, in the booking itself for hotels.
 */
const billed = (invoice: Invoice, flowType: number = FlowType.AIR): MaybeTrip => ({
  bookings: [{ flowType, data: { invoice } }],
});
const quoted = { transactionCulture: { displayCurrency: 'CAD', displayCurrencyRate: 1.35 }, currency: 'USD' };

// Goes back to the app's own currencies, so that a list set by one test does not reach the next.
beforeEach(() => {
  globalThis.appSettings.currencies = undefined;
});

// `toMatchObject` compares only the fields given, so rows leave out what they do not check. With a
// local charge currency, the display code CAD stays but the ratio is 1 instead of 1.35.
test.each<[string, Invoice, object]>([
  [
    'quoted in another currency',
    quoted,
    { code: 'CAD', ratio: 1.35, symbol: 'C$', isQuotedCurrencyDifferent: true },
  ],
  [
    'charged in a local currency',
    { ...quoted, dLocalCurrencyInfo: { chargeCurrency: 'MXN' } },
    { code: 'CAD', ratio: 1, isQuotedCurrencyDifferent: false },
  ],
  [
    'without a currency',
    { currencyRatio: 1.2 },
    { code: 'USD', ratio: 1.2, symbol: '$', isQuotedCurrencyDifferent: false },
  ],
  ['in a currency without a symbol', { currency: 'XYZ' }, { code: 'XYZ', ratio: 1, symbol: '$' }],
])('the default currency is correct for a booking %s', (_, invoice, expected) => {
  expect(getDefaultCurrecyForBooking(billed(invoice))).toMatchObject(expected);
});

test("the host's currencies take precedence over the app's own", () => {
  expect(getCurrencySymbol('MXN')).toBe('MXN $');
  globalThis.appSettings.currencies = [{ code: 'MXN', symbol: 'MX$', ratio: 17 }];
  // The host's list replaces the app's list as a whole. CAD is not in it, so it has no symbol, not
  // even the app's "C$".
  expect([getCurrencySymbol('MXN'), getCurrencySymbol('CAD')]).toEqual(['MX$', undefined]);
});

test('the local currency is known only after the currencies have loaded', () => {
  // Must run before the store is provided below, as it checks the state in which no ratios are
  // known.
  expect(getDLocalCurrencyForBooking(localCurrency, guids.localCurrency)).toBeUndefined();
  const pesos = { code: 'MXN', symbol: '$', ratio: 17.1 };
  provideTripsStore({
    getState: () => ({ ConfirmationReducer: { currencyRatioDetails: [pesos] } as never }),
  });
  expect(getDLocalCurrencyForBooking(localCurrency, guids.localCurrency)).toBe(pesos);
  expect(getDLocalCurrencyForBooking(roundTrip)).toBeUndefined();
});

const paid = (...listOfPayments: object[]) => billed({ paymentDetails: { listOfPayments } });

test.each([
  [
    paid({ paidFor: 'MCO', paymentMethod: 'AFFIRM' }, { paidFor: 'MAINBOOKING', paymentMethod: 'Paze' }),
    'Paze',
  ],
  [paid({ paidFor: 'MAINBOOKING', paymentMethod: 'BrainTree' }), 'Venmo'],
])('the receipt names the wallet that paid for the booking', (trip, name) =>
  expect(getPaidWithDetails(trip)).toBe(`Paid with ${name}`),
);

test('the receipt lists each card once, and no wallet for a card payment', () => {
  // The first two differ only in their masks, so both shrink to 1111 and count once. The undefined
  // number becomes an empty text and is dropped.
  const cards = ['**** 1111', ' xxxx-1111', undefined, '****2222'].map((cardNumber) => ({ cardNumber }));
  expect(getListOfCardsUsedForPayment(paid(...cards))).toEqual(['1111', '2222']);
  expect(getListOfCardsUsedForPayment(hotelBooking)).toEqual(['1111']);
  // A hotel's payments are not read from the invoice, and this booking has none of its own. The
  // missing list must give an empty result, not an error.
  expect(getListOfCardsUsedForPayment(billed({}, FlowType.HOTEL))).toEqual([]);
  expect(getPaidWithDetails(roundTrip)).toBe('');
});

test('payment lines are found when their purpose is given as a number', () => {
  // Purposes are compared as whole texts, so the number 10 matches "10" but not "1". An undefined
  // flow type is treated as a flight.
  const line = { paidFor: '10' };
  const booking = { invoice: { paymentDetails: { listOfPayments: [line, { paidFor: '1' }] } } };
  for (const flowType of [undefined, FlowType.BREVASSA])
    expect(getPaymentDetailsFromBooking(booking, flowType, 10)).toEqual([line]);
});

test('the receipt lists the fare, its taxes, the extras and the total', () => {
  // The amounts are chosen to add up: 672 for the fare group and 188 for the extras make 860,
  // which is the total price of 880 less the 20 due at the desk. The infant has no quantity and
  // counts as one, and the code "new" has no known label, so the service's own name is shown.
  const invoice: Invoice = {
    priceLines: [
      { type: 'adult', quantity: 2, amount: 600 },
      { type: 'infantinlap', amount: 40 },
    ],
    taxes: [{ code: 'QST', amount: 12 }, { amount: 60 }],
    soldAdditionalServices: [
      { code: 'travelassistclassic', amount: 25 },
      { code: 'umnrservicefee|One-way', amount: 50 },
      { code: 'new', name: 'Pet in cabin', amount: 95 },
    ],
    soldAncillaries: [{ code: 'seat|PAIDSEAT', amount: 18 }],
    discount: -20,
    totalPrice: 880,
    holdPrice: 20,
  };
  const told = getAllTransactions(billed(invoice)).map((group) =>
    group.map(({ type, text, amount }) => `${type} ${text}: ${amount}`),
  );
  expect(told).toEqual([
    [
      'NORMAL 2 × Adult: 600',
      'NORMAL 1 × Infant on lap: 40',
      'NORMAL QST: 12',
      'LINK Taxes and fees: 60',
      'NORMAL Discount: -20',
      'NORMAL You pay at the rental desk: -20',
    ],
    [
      'NORMAL Travel assist classic: 25',
      'NORMAL One-way Unaccompanied Minor Service Fee: 50',
      'NORMAL Pet in cabin: 95',
      'NORMAL Paid seats: 18',
    ],
    ['TITLE Total price: 860'],
  ]);
  expect(getAllTransactions(undefined)).toEqual([]);
});

// In a package, only the taxes on the rental car have a link, because the linked note is about rental cars.
test.each([
  [
    ['flight', 'hotel', 'car'],
    ['NORMAL Taxes and fees, flight', 'NORMAL Taxes and fees, hotel', 'LINK Taxes and fees, rental car'],
  ],
  [['car'], ['LINK Taxes and fees']],
])('the receipt shows the right tax lines for an invoice with %j', (products, lines) => {
  // Without price lines, discount or desk payment, the first group holds nothing but the taxes. A
  // single product does not make a package, so the car alone gets the general label.
  const invoice = { taxes: products.map((product) => ({ product, amount: 5 })) };
  const told = getAllTransactions(billed(invoice))[0]?.map(({ type, text }) => `${type} ${text}`);
  expect(told).toEqual(lines);
});

test.each([
  ['flight', roundTrip],
  ['hotel', hotelBooking],
  ['car', carBooking],
])('the receipt lines of the sample %s add up to its total', (_, trip) => {
  const lines = getAllTransactions(trip).flat();
  // `pop` must come before the sum, since it takes the total, the last line, out of the list.
  // Otherwise the total would be added to itself.
  const total = lines.pop()!.amount;
  expect(lines.reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(total);
});
