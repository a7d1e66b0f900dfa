import { type PaymentTexts, paymentTexts } from '../../paymentTexts';
import * as billing from './billing/billingFieldRules';
import * as card from './card/cardFieldRules';

// Makes each rule return the name of its message.
const texts = new Proxy({} as PaymentTexts, { get: (_texts, name) => String(name) });

afterEach(() => jest.useRealTimers());

test('a card expires on the last day of its month, and is valid for at most twenty years', () => {
  const check = (text: string) => card.validateExpiryDate(text, texts) === undefined;
  jest.useFakeTimers({ now: new Date(2025, 11, 30, 12) });
  expect(['12/25', '01/26', '11/45', '12/45', '00/30', '13/30', '1/30', '12/301', ''].map(check)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
    false,
    false,
    false,
  ]);
  jest.setSystemTime(new Date(2025, 11, 31, 0, 1));
  expect(check('12/25')).toBe(false);
});

test('a card number is refused for its type first, then for its digits', () => {
  const real = paymentTexts();
  const accepted = [
    { Name: 'Visa', Value: 'VI' },
    { Name: 'Mastercard', Value: 'CA' },
  ];
  const heard: boolean[] = [];
  const check = (text: string, list = accepted) =>
    card.validateCardNumber(text, list, real, (isValid) => heard.push(isValid));
  expect(check('6011 1111 1111 1110')).toContain('Visa, Mastercard');
  expect(check('6011 1111 1111 1117', [])).toBeUndefined();
  expect(check('4111 1111 1111 1112')).toBe(real.InvalidcardNumber);
  expect(check('')).toBe(real.requiredcardNumber);
  expect(heard).toEqual([false, false, true, false, false]);
});

test.each([
  ['Al B', undefined],
  ['Jo', 'InvalidaccountHolder'],
  ['Madonna', 'InvalidaccountHolderFirstLastName'],
  ['Ann+Lee', undefined],
])('the cardholder name "%s" gives the error %s', (name, message) => {
  expect(card.validateCardHolderName(name, texts)).toBe(message);
});

test.each([
  ['123', 'VI', undefined],
  ['123', '', undefined],
  ['1234', 'VI', 'InvalidcvvNumber'],
  ['123', 'AX', 'InvalidcvvNumber'],
  ['1234', 'AX', undefined],
  ['', 'VI', 'requiredcvvNumber'],
])('the security code %s of a card of type "%s" gives the error %s', (cvv, type, message) => {
  expect(card.validateCVV(cvv, type, texts)).toBe(message);
});

test('whether state and postal code are required depends on the country and the fields shown', () => {
  const state = (value: string, isOn: boolean, country: string) =>
    billing.validateState(value, isOn, country, texts) === undefined;
  expect([
    state('', true, 'DE'),
    state('', false, 'DE'),
    state('', true, 'US'),
    state('-1', true, 'CA'),
  ]).toEqual([true, false, false, false]);
  const zip = (value: string, isOn: boolean, country: string) =>
    billing.validateZipCode(value, isOn, country, ['AE'], texts) === undefined;
  expect([
    zip('', true, 'AE'),
    zip('', false, 'AE'),
    zip('sw1a 1aa', true, 'GB'),
    zip('W1D 3AF', true, 'GB'),
    zip('K1A0B1', true, 'CA'),
  ]).toEqual([true, false, false, true, true]);
});

test('an excluded city is refused only in an excluded country, also with spaces around it', () => {
  const check = (city: string, country: string) =>
    billing.validateCity(city, texts, 'Lagos,Abuja', 'NG,GH', country);
  expect([check(' Lagos ', 'NG'), check('Lagos', 'PT'), check('NY', 'US')]).toEqual([
    'EnterCity',
    undefined,
    'EnterCity',
  ]);
});
