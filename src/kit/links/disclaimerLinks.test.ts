import { mockTripsApp } from '../../../test/mockTripsApp';
import { generateDynamicDisclaimerUrl } from './disclaimerLinks';
import { DisclaimerUrlMap } from './disclaimerUrlMap';

beforeEach(() => {
  globalThis.DOMAIN = 'https://m.zentaro.example';
  globalThis.selfServeParentReducers = undefined;
  mockTripsApp({
    getBooking: (_, guid) => ({
      transaction: { isDomestic: true },
      isBasicEconomy: true,
      bookingDetails: { cancelPolicy: `<p>Free until ${guid}</p>`, resortFee: 20 },
    }),
    getFlights: () => [{ airlineCode: 'DL' }],
    getTransactionGuidFromConfirmationTrip: () => 'first',
  });
});

test.each([
  [
    'farerules',
    'https://www.zentaro.example/confirmation/FareRules?guid=first&isLCCBooking=false&isBasicEconomy=true&isEconoLowest=false&isAmericanAirlinesBooking=false',
  ],
  ['baggage_policy', 'https://www.zentaro.example/travel/baggage-fees/?btype=domestic&alcode=DL'],
  ['hotel_cancel_policy', 'Free until g-2'],
  ['resort_fee', '20'],
  ['currency', 'USD'],
  ['conversion_rate', 1],
  ['noreply_halvora', undefined],
  ['noreply_Halvora', 'noreply@halvora.example'],
  ['toString', undefined],
])('the placeholder %s is replaced by %s', (name, value) =>
  expect(generateDynamicDisclaimerUrl(name, {}, 'g-2', 12)).toBe(value),
);

test('every placeholder in the shipped texts has a value with the shipped settings', () => {
  mockTripsApp({ getDefaultCurrecyForBooking: () => ({ code: 'CAD' }) });
  const missing = Object.values(DisclaimerUrlMap).filter(
    (name) => generateDynamicDisclaimerUrl(name, {}, 'g-2', 12) === undefined,
  );
  expect(missing).toEqual([]);
  expect(Object.keys(DisclaimerUrlMap)).toHaveLength(43);
});
