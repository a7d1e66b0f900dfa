/*
 * Checks which analytics channels an event reaches and in what order. Fake host objects append
 * their name and arguments to one shared list, so a single comparison covers the recipients, the
 * order and the values. The list and the fakes are set up again before each test.
 */
import type { EventBridge, EventRecord } from '../../platform/globals';
import { logEvent, logGA4Event } from './adapter';
import { widgetEvents } from './events';

const calls: unknown[][] = [];
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);

beforeEach(() => {
  // Empties the array in place, because the fakes push to this same array.
  calls.length = 0;
  globalThis.NativeUtility = {
    sendEvent: note('name'),
    logQXEvent: note('qx'),
    logGAEvent: note('ga'),
  } as unknown as EventBridge;
  globalThis.GA4LOG = { logEvent: note('ga4'), addAttribute: note('attribute') };
});

test('an event is sent by name first, then to the experiment SDK and to classic analytics', () => {
  logEvent(widgetEvents.calCrossBtnClicked);
  expect(calls).toEqual([
    ['name', 'calendar_cal-cross-button-click_'],
    ['qx', 'calendar', 'cal-cross-button-click', '', undefined],
    ['ga', 'calendar', 'cal-cross-button-click', ''],
  ]);
});

// An empty provider list differs from a missing one: the first leaves only the report by name, the
// second reaches all three channels.
test.each<[string, EventRecord | undefined, string[]]>([
  ['for one provider', { Category: 'a', Providers: ['qx'] }, ['name', 'qx']],
  ['for no provider', { Category: 'a', Providers: [] }, ['name']],
  ['without a list of providers', { Category: 'a' }, ['name', 'qx', 'ga']],
  ['that is undefined', undefined, []],
])('an event %s reaches only the expected providers', (_, event, reached) => {
  logEvent(event);
  expect(calls.map(([name]) => name)).toEqual(reached);
});

// The empty list also proves that the other two channels are skipped once the bridge throws.
test('a failing host bridge stops an event without throwing', () => {
  globalThis.NativeUtility!.sendEvent = () => {
    throw new Error('gone');
  };
  logEvent(widgetEvents.anywhereTyped);
  expect(calls).toEqual([]);
});

// The first event has no product type, so no attribute precedes it, and its missing extras arrive
// as an empty object.
test('a GA4 event sets its product type as an attribute before it is sent', () => {
  logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
  logGA4Event({ Category: 'car', Action: 'seen', ProductType: 'cars', extraTrackEvents: { rows: 2 } });
  expect(calls).toEqual([
    ['ga4', 'searchbutton', 'clicked', {}],
    ['attribute', 'product_type', 'cars'],
    ['ga4', 'car', 'seen', { rows: 2 }],
  ]);
});
