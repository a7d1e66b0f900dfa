import type { EventBridge } from '../../platform/globals';
import {
  addAttribute,
  addEventScopeProp,
  addUserScopeProp,
  logEvent,
  logFirebaseEvent,
  logGA4EcommerceEvent,
  logGA4Event,
  nativeAnalyticsAdapter,
} from './logEvent';

let calls: unknown[][];
const recordCall =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);
const bridge = (): EventBridge => ({
  logQXEvent: recordCall('qx'),
  logGAEvent: recordCall('ga'),
  logGA4Event: recordCall('ga4'),
  logFirebaseEvent: recordCall('firebase'),
  addQXAttribute: recordCall('attribute'),
  addUserScopeProp: recordCall('user'),
});
const throwError = () => {
  throw new Error('bridge closed');
};

beforeEach(() => {
  calls = [];
  globalThis.NativeUtility = bridge();
  globalThis.Ombrix = { addAttribute: recordCall('sdk') };
  globalThis.CONSOLE_LOG = recordCall('log');
  globalThis.__VQ_GA_ATTRIBUTES__ = { origin_city: 'Las Vegas' };
  globalThis.torvikSetting.ApplicationSettings.GA4ID = 'G-1';
});

const event = { Category: 'air_listing', Action: 'click', Label: '', Value: { at: 1 } };
const toQx = ['qx', 'air_listing', 'click', '', { at: 1 }];
const toGa = ['ga', 'air_listing', 'click', ''];
test.each([
  ['no particular service', undefined, [toQx, toGa]],
  ['classic analytics', ['ga'], [toGa]],
  ['the experiment SDK', ['qx'], [toQx]],
  ['no service at all', [], []],
])('an event for %s goes to the right analytics services', (_, Providers, expected) => {
  logEvent({ ...event, Providers });
  expect(calls).toEqual(expected);
});

test("logging an event does not throw when the host's bridge is missing or fails", () => {
  globalThis.NativeUtility = {
    ...bridge(),
    logQXEvent: throwError,
    logFirebaseEvent: throwError,
    logGA4Event: throwError,
  };
  logEvent(event);
  logEvent(undefined as never);
  logFirebaseEvent('x');
  expect(calls).toEqual([]);
  logGA4Event('listing', 'tab_click');
  expect(calls).toEqual([['log', expect.any(String), { message: 'bridge closed' }]]);

  calls = [];
  globalThis.NativeUtility = undefined;
  logEvent(event);
  addUserScopeProp({ culture: 'en-US' });
  nativeAnalyticsAdapter.addAttribute('a', 1);
  addAttribute('a', 2);
  expect(calls).toEqual([['sdk', 'a', 2]]);
});

test('page-analytics events include the shared properties, which their own values override', () => {
  logGA4Event('payment', 'ir_shown', 'mini');
  logGA4Event('', 'no_result', { origin_city: 'Reno', stops: 1 });
  logGA4EcommerceEvent('purchase');
  expect(calls).toEqual([
    [
      'ga4',
      'flight_payment_ir_shown',
      { origin_city: 'Las Vegas', label1: 'mini', label2: undefined, label3: undefined },
    ],
    ['ga4', 'flight_no_result', { origin_city: 'Reno', stops: 1 }],
    ['ga4', 'purchase', { origin_city: 'Las Vegas' }],
  ]);
  expect(globalThis.__VQ_GA_ATTRIBUTES__).toEqual({ origin_city: 'Las Vegas' });
});

test('setting an event property to an empty value keeps the earlier value', () => {
  addEventScopeProp('is_login', true);
  addEventScopeProp('is_login', false);
  addEventScopeProp('senior', 0);
  expect(globalThis.__VQ_GA_ATTRIBUTES__).toEqual({ origin_city: 'Las Vegas', is_login: true });
});

test('the page-analytics id "na" turns off page analytics, but no other events', () => {
  globalThis.torvikSetting.ApplicationSettings.GA4ID = 'na';
  logGA4Event('listing', 'tab_click');
  logGA4EcommerceEvent('purchase');
  addUserScopeProp({ culture: 'en-US' });
  expect(calls).toEqual([]);
  logEvent({ ...event, Providers: ['ga'] });
  expect(calls).toEqual([toGa]);
});
