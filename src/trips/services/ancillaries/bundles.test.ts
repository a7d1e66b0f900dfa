import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { Invoice } from '../../domain/records/invoice';
import { checkForBundles } from './bundles';
import { getAddOnsEventName } from './cartEvents';
import { getClassOfService, getTier } from './propensityFields';

const sold = (...names: string[]): Invoice => ({ soldAdditionalServices: names.map((name) => ({ name })) });

test.each<[string, Invoice, string[], number[]]>([
  ['no purchases', {}, [], []],
  ['a loan payment', { paymentDetails: { listOfPayments: [{ paymentMethod: 'AFFIRM' }] } }, [], [70]],
  [
    'a flexible ticket in its bundle',
    { ...sold('flexibleticket'), bundles: ['flexibleticket'] },
    ['flexibleticket'],
    [130],
  ],
  ['a flexible ticket alone', sold('flexibleticket'), ['flexibleticketWithoutOndrevo'], []],
  [
    'two packs and premium support',
    sold('brastowpropack', 'brastowpack', 'supportpremium'),
    ['brastowpack', 'brastowpropack', 'supportpremium'],
    [220, 220, 230],
  ],
])(
  'the right bundles are shown and add-ons hidden for a booking with %s',
  (_, invoice, names, addOnsToHide) => {
    const { bundles, ...rest } = checkForBundles({ bookings: [{ flowType: 1, data: { invoice } }] });
    expect([bundles.map(({ name }) => name), rest.addOnsToHide]).toEqual([names, addOnsToHide]);
  },
);

test.each([
  [10, 'addons_tab', 'remove', EventNames.INSURANCE_BASIC_REMOVE_FROM_CART_ADDONS_TAB],
  [15, 'insurance_icon', 'add', EventNames.INSURANCE_UPGRADE_ADD_TO_CART_INSURANCE_ICON],
  [220, 'insurance_icon', 'add', undefined],
  [45, 'trips_tab', 'add', undefined],
  [97, 'addons_tab', 'add', undefined],
])('event name for service %p, from %s, with the action %s: %s', (id, source, action, name) => {
  expect(getAddOnsEventName('ANCILLARY_ADD_ONS', { id }, source, action)).toBe(name);
});

test.each([
  ['ESIM', 'esim'],
  ['FLIGHT_DELAY_PROTECTION', 'smart_delay'],
  [undefined, 'bundle'],
])('an extra of the category %p is logged as %s', (tripAddCategory, word) => {
  const logged = jest.fn();
  globalThis.ombrixManger = { logEvent: logged };
  expect(getAddOnsEventName('TRIP_ADD_EXTRAS', { tripAddCategory }, 'addons_tab', 'add')).toBeUndefined();
  expect(logged.mock.calls[0][0]).toBe(`self_serve_trip_add_extras_${word}_add_to_cart`);
  globalThis.ombrixManger = undefined;
});

test('cabin class and loyalty tier are matched case-sensitively', () => {
  expect(['Y', 'W', 'FIRST', 'first'].map(getClassOfService)).toEqual([
    'ECONOMY',
    'PREMIUMECONOMY',
    'FIRST',
    'ECONOMY',
  ]);
  expect(['Platinum', 'Bronze', 'gold'].map(getTier)).toEqual([1, 4, 0]);
});
