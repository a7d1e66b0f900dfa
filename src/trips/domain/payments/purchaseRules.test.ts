/*
 * Tests which cards may pay for purchases made after a booking. The payment rules travel the same
 * way as in the app: `setRules` puts them as text into the global settings, and the functions
 * under test parse them from there on each call. Settings and event mock are shared by all tests,
 * so `beforeEach` resets both.
 */
import { getBooking } from '../booking/getBooking';
import { hotelBooking, localCurrency, roundTrip } from '../samples/sampleTrips';
import { FlowType } from '../vocabulary/bookingKinds';
import {
  checkIfPurchaseAllowedOnExistingCard,
  getPurchasesEnabledForBooking,
  isExistingCardAllowedForPurchases,
  isNewCardAllowedForPurchases,
  isNonCardBooking,
  type PaymentRule,
} from './purchaseRules';

/**
 * Takes an object, or a string for text that is not valid JSON. Without an argument,
 * `JSON.stringify` returns undefined, so the setting is absent.
 */
const setRules = (rules?: Record<string, PaymentRule | null> | string) => {
  globalThis.torvikSetting.ServiceModeConfigurationSettings = {
    ServiceModePaymentMethodsAllowedConfig: typeof rules === 'string' ? rules : JSON.stringify(rules),
  };
};
const logEvent = jest.fn();
beforeEach(() => {
  globalThis.ombrixManger = { logEvent };
  logEvent.mockClear();
  setRules();
});

/**
 * The main booking comes second on purpose: a rule without `paymentLinesChecked` must skip the MCO
 * payment and judge AFFIRM, not CREDITCARD.
 */
const lines = [
  { paidFor: 'MCO', paymentMethod: 'CREDITCARD', processor: 'VQ' },
  { paidFor: 'MAINBOOKING', paymentMethod: 'AFFIRM', processor: 'LENDER' },
];

// A list left out of the rule gets a default, which is "*" for the allowed ones. Rows about
// allowed methods therefore pass an empty `allowedPaymentProcessors`, or "*" there would let any
// payment through.
test.each<[string, PaymentRule | null | undefined, boolean]>([
  ['no rule', undefined, true],
  ['null in place of a rule', null, true],
  ['a restricted payment method', { restrictedPaymentMethods: ['AFFIRM'] }, false],
  [
    'a restricted processor, though all methods are allowed',
    { restrictedPaymentProcessors: ['LENDER'], allowedPaymentMethods: ['*'] },
    false,
  ],
  ['all methods restricted', { restrictedPaymentMethods: ['*'], allowedPaymentMethods: ['AFFIRM'] }, false],
  [
    'a method missing from the list of allowed ones',
    { allowedPaymentMethods: ['CREDITCARD'], allowedPaymentProcessors: [] },
    false,
  ],
  ['null in place of the lists', { allowedPaymentMethods: null, allowedPaymentProcessors: null }, false],
  ['an allowed method', { allowedPaymentMethods: ['AFFIRM'], allowedPaymentProcessors: [] }, true],
  [
    'an allowed payment before a restricted one',
    {
      paymentLinesChecked: ['MCO', 'MAINBOOKING'],
      allowedPaymentMethods: ['CREDITCARD'],
      restrictedPaymentMethods: ['AFFIRM'],
    },
    true,
  ],
])('the saved card may pay only if the payment rule allows it: %s', (_, rule, expected) => {
  expect(checkIfPurchaseAllowedOnExistingCard(lines, rule)).toBe(expected);
});

test('without rules everything can be bought, except seats and bags in a local currency', () => {
  const all = { addOns: true, seat: true, baggage: true, boardingPass: true };
  expect(getPurchasesEnabledForBooking(getBooking(roundTrip), FlowType.AIR)).toEqual(all);
  expect(logEvent).not.toHaveBeenCalled();

  // Text that cannot be parsed counts as having no rules, so only the local currency blocks seats
  // and bags here.
  setRules('{"addOns"');
  expect(getPurchasesEnabledForBooking(getBooking(localCurrency), FlowType.AIR)).toEqual({
    ...all,
    seat: false,
    baggage: false,
  });
  expect(logEvent).toHaveBeenCalledWith(
    expect.stringMatching(/^self_serve_/),
    expect.objectContaining({ seatPurchaseAllowed: false, addOnsPurchaseAllowed: true }),
  );
});

test('a new card can buy what the saved card is not allowed to pay for', () => {
  const refused = { restrictedPaymentMethods: ['*'] };
  // Add-ons are left to a new card, seats to neither card, and bags, whose rule is null, to the
  // saved card only.
  setRules({ addOns: { ...refused, newCardPaymentAllowed: true }, seat: refused, baggage: null });
  const booking = getBooking(hotelBooking);
  expect(getPurchasesEnabledForBooking(booking, FlowType.HOTEL)).toMatchObject({ addOns: true, seat: false });
  expect(isNonCardBooking(booking, FlowType.HOTEL)).toBe(true);

  // The cart is given as add-ons, bags, seats. The result holds the saved card's answer, then the
  // new card's.
  const mayPay = (...cart: unknown[][]) => [
    isExistingCardAllowedForPurchases(booking, FlowType.HOTEL, ...cart),
    isNewCardAllowedForPurchases(...cart),
  ];
  expect(mayPay()).toEqual([true, true]);
  expect(mayPay([1])).toEqual([false, true]);
  expect(mayPay([], [1])).toEqual([true, false]);
  expect(mayPay([1], [], [1])).toEqual([false, false]);
});
