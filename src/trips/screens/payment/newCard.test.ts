import { validateCardHolderName, validateExpiryDate } from './cardFieldRules';
import { cardTexts } from './cardTexts';
import { supportedCards } from './cardTypes';
import { type CardProperty, type CardState, cardFields, cvvRoom, recordOf, withValue } from './newCardFields';

const empty: CardState = {
  values: { cardNumber: '', cardHolderName: '', cardExpiry: '', cardCvv: '' },
  errors: {},
};
const rules = (codes?: string[]) => ({ resources: cardTexts(), supported: supportedCards(codes) });
const type = (state: CardState, property: CardProperty, text: string, codes?: string[]) =>
  withValue(state, property, cardFields[property].clean(text, false), rules(codes));

const amex = '378282246310005';
const visa = '4111111111111111';

test('the security code is validated by card type, even when the number changes afterwards', () => {
  // A browser fills in the number and the code together, so the code needs room before the card type is known.
  expect(cvvRoom(empty)).toBe(4);
  const filled = type(type(empty, 'cardNumber', amex), 'cardCvv', '1234');
  expect(filled).toMatchObject({ cardType: 'AX', errors: { cardCvv: undefined } });
  const changed = type(filled, 'cardNumber', visa);
  expect(changed).toMatchObject({ cardType: 'VI', errors: { cardCvv: 'Invalid CVV.' } });
  expect(recordOf(changed)).toMatchObject({ isErrorPresent: true, allDetailsFilled: false });
  expect(cvvRoom(changed)).toBe(3);
});

test.each([
  ['1230', 'Please provide valid card number.', undefined],
  [amex, 'We accept only Visa, Mastercard card types for this fare.', 'AX'],
  ['6045912345678901', 'We accept only Visa, Mastercard card types for this fare.', 'PLCC'],
  [visa, undefined, 'VI'],
])('the card number %s gets the right card type and error', (number, error, cardType) => {
  const card = type(empty, 'cardNumber', number, ['VI', 'CA']);
  expect([card.errors.cardNumber, card.cardType]).toEqual([error, cardType]);
});

test('a card type that is not accepted is logged by its name', () => {
  const addAttribute = jest.fn();
  globalThis.paymentSdk = { addAttribute, logEvent: jest.fn() };
  type(empty, 'cardNumber', amex, ['VI']);
  globalThis.paymentSdk = undefined;
  expect(addAttribute).toHaveBeenCalledWith('cardnotsupportedtype', 'American Express');
});

test.each<[CardProperty, string, string]>([
  // Values as phones and browsers fill them in.
  ['cardExpiry', '12/2028', '12/28'],
  ['cardExpiry', '12 / 28', '12/28'],
  ['cardExpiry', '12/202', '12/202'],
  ['cardExpiry', '12/283', '12/28'],
  ['cardHolderName', 'Anna Müller-Łoś', 'Anna Muller Los'],
  ['cardHolderName', 'ANNA-MARIA O’NEIL', 'Anna Maria Oneil'],
])('card field %s changes "%s" to "%s"', (property, typed, written) => {
  expect(cardFields[property].clean(typed, false)).toBe(written);
});

test('deleting the slash of an expiry date does not add it again', () => {
  expect(cardFields.cardExpiry.clean('12', false)).toBe('12/');
  expect(cardFields.cardExpiry.clean('12', true)).toBe('12');
});

test('each card error is logged once, without the text that was entered', () => {
  const told: unknown[][] = [];
  const note = (...event: unknown[]) => void told.push(event);
  globalThis.paymentSdk = { addAttribute: note, logEvent: note };
  const resources = cardTexts();
  const faults = ['Jo', 'Jo', 'Johanna'].map((name) => validateCardHolderName(name, resources));
  expect(faults).toEqual([
    "Card holder's name must be at least 3 letters long.",
    "Card holder's name must be at least 3 letters long.",
    "Card holder's name must contain FIRST name and LAST name.",
  ]);
  expect(told).toEqual([
    ['cardholdername_error', 'cardholdername'],
    [{ Category: 'air_payment', Action: 'paymentmethod', Label: 'error' }],
  ]);
  expect(['13/31', '1/31', '12/20'].map((date) => validateExpiryDate(date, resources))).toEqual([
    'Invalid Expiry Date.',
    'Invalid Expiry Date.',
    resources.ExpiredCard,
  ]);
});
