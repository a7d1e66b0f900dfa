import { resourceLayer } from '../../../../../data/resources';
import type { Contract } from '../../../../store/types';
import { cardLine, getbrandNames } from './offerWords';

test.each([
  [['Basic'], 'Basic'],
  [['Main', 'Flex', 'Main'], 'main & flex'],
  [['Main', undefined, 'Flex', 'Plus'], 'main, flex & plus'],
  [[undefined], ''],
])('the fare brands %j are written as "%s"', (names, text) => {
  const trips = names.map((CurrentBrandName) => ({ ListOfFlight: [{ CurrentBrandName }] }));
  expect(getbrandNames({ trips } as unknown as Contract)).toBe(text);
});

test.each([
  ['PC', 92, 'Zentaro Credit Card: ****1111'],
  ['PC', 95, 'Halvora Credit Card: ****1111'],
  ['AX', 92, 'American Express: ****1111'],
  ['??', 92, 'Visa: ****1111'],
])('a card of type %s on portal %i is written as "%s"', (cardType, portal, text) => {
  globalThis.iLn = {
    PaymentResources: resourceLayer('en-us', portal, 'PaymentResources')?.MobileReactPaymentResources,
  } as typeof iLn;
  expect(cardLine({ cardType, cardNumber: '411111111111' })).toBe(text);
});
