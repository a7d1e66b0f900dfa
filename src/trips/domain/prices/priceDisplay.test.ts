import { _ } from '../../../kit/kitValues';
import type { Currency } from '../../../platform/globals';
import type { ConfirmationTrip } from '../records/confirmationTrip';
import { localCurrency, roundTrip } from '../samples/sampleTrips';
import { provideTripsStore } from '../state/tripsState';
import { dollarsForBooking } from './chosenCurrency';
import { getConversionRate, getDollarAndCents, getDollarPrice, getPriceDisplay } from './priceDisplay';

const usd = { symbol: '$', code: 'USD', ratio: 1 };
const cad = { symbol: 'C$', code: 'CAD', ratio: 1.25 };
const mxn = { symbol: '$', code: 'MXN', ratio: 20 };

/** Sets the currency that the host shows, and the open booking. */
function open(selectedCurrency?: Currency, trip: ConfirmationTrip = {}, currencies: Currency[] = []) {
  globalThis.selfServeParentReducers = { globalSettingsReducer: { selectedCurrency } };
  const ConfirmationReducer = { confirmationTrip: trip, currencyRatioDetails: currencies } as never;
  provideTripsStore({ getState: () => ({ ConfirmationReducer }) });
}

test.each<[Currency | undefined, Parameters<typeof getPriceDisplay>, string]>([
  [cad, [10], 'C$12.50'],
  [cad, [10, true], 'C$13'],
  [cad, [10, _, false], '12.50'],
  [cad, [10, _, _, 0], 'C$13'],
  [cad, [10, _, _, _, false], 'CAD 10.00'],
  [mxn, [10], 'MXN 200.00'],
  [mxn, [10, _, _, _, _, _, _, true], '$200.00'],
  [usd, [-5], '-$5.00'],
  [usd, [10.2, true], '$11'],
  [usd, [10.2, true, _, _, _, _, true], '$10'],
  [usd, [1234.5, _, _, _, _, _, true], '$1,234.50'],
  [usd, [10, _, _, _, false, '£'], '£10.00'],
  [usd, ['12.3'], '$12.30'],
  [usd, [null], '$0.00'],
  [usd, [''], '$0.00'],
  [{ ...cad, ratio: 1.1 }, [50, true], 'C$55'],
  [undefined, [10], '$10.00'],
])('with currency %j, the amount %j is shown as %s', (currency, values, expected) => {
  open(currency);
  expect(getPriceDisplay(...values)).toBe(expected);
});

test('prices of a booking in a local currency are shown in that currency', () => {
  open(cad, localCurrency, [mxn]);
  expect(getPriceDisplay(10)).toBe('MXN 200.00');
  open(cad, localCurrency);
  expect(getPriceDisplay(10)).toBe('$10.00');
  open(cad, roundTrip, [mxn]);
  expect(getPriceDisplay(10)).toBe('C$12.50');
});

test("a booking of another portal is not treated as priced in the host's currency", () => {
  globalThis.appSettings = { currencies: [usd, cad] } as typeof appSettings;
  const canadian = { portalId: 93, bookings: [{ data: { invoice: { currency: 'CAD' } } }] };
  globalThis.PORTAL_ID = 93;
  // Under a portal with Canadian dollars, the host sends that currency with a ratio of 1.
  open({ ...cad, ratio: 1 }, { ...roundTrip, portalId: 92 });
  expect(getPriceDisplay(10)).toBe('C$12.50');
  open({ ...cad, ratio: 1 }, canadian);
  expect(getPriceDisplay(10)).toBe('C$10.00');
  // Hotel prices are sent in US dollars, whatever the currency of the booking.
  expect(getPriceDisplay(dollarsForBooking(10, canadian))).toBe('C$12.50');
  globalThis.PORTAL_ID = 92;
  open(usd, canadian);
  expect(getPriceDisplay(10)).toBe('$8.00');
  expect(getPriceDisplay(dollarsForBooking(10, canadian))).toBe('$10.00');
});

test("without the host's store the app's currency is used, and without a rate prices are not converted", () => {
  const pounds = { code: 'GBP', symbol: '£', ratio: 1 };
  globalThis.appSettings = { selectedCurrency: pounds } as typeof appSettings;
  globalThis.PORTAL_ID = 91;
  const british = { portalId: 91, bookings: [{ data: { invoice: { currency: 'GBP' } } }] };
  open(undefined, british);
  expect(getPriceDisplay(10)).toBe('£10.00');
  expect(getDollarPrice(10, british)).toEqual({ currencySymbol: 'USD ', dollar: '10', cents: '00' });
  open(undefined, { ...roundTrip, portalId: 92 });
  expect(getPriceDisplay(10)).toBe('$10.00');
  globalThis.appSettings = {} as typeof appSettings;
  globalThis.PORTAL_ID = 92;
});

test('prices of additions use the exchange rate of the booking, not the current one', () => {
  const transactionCulture = { displayCurrency: 'CAD', displayCurrencyRate: 1.4 };
  open(cad, { bookings: [{ data: { invoice: { transactionCulture } } }] });
  expect(getPriceDisplay(10)).toBe('C$14.00');
});

test.each([
  [usd, 12.3, '$', '12', '30'],
  [usd, 0.125, '$', '0', '13'],
  [usd, 0, '$', '0', '00'],
  [cad, 100, 'C$', '125', '00'],
  [mxn, 10, 'MXN ', '200', '00'],
  [undefined, -7.5, '$ ', '-7', '50'],
])(
  'with currency %j, the amount %p is split into dollars and cents',
  (currency, amount, currencySymbol, dollar, cents) => {
    open(currency);
    expect(getDollarAndCents(amount)).toEqual({ currencySymbol, dollar, cents });
  },
);

test("getConversionRate returns the booking's own rate, or 1 when it has none", () => {
  expect(getConversionRate(roundTrip)).toBe(1);
  expect(getConversionRate({ bookings: [{ data: { invoice: { currencyRatio: 0 } } }] })).toBe(1);
  expect(getConversionRate({ bookings: [{ data: { invoice: { currencyRatio: 1.4 } } }] })).toBe(1.4);
});
