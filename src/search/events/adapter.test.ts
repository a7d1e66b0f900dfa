import type { EventBridge, EventRecord } from '../../platform/globals';
import { logEvent, logGA4Event } from './adapter';
import { widgetEvents } from './events';

const calls: unknown[][] = [];
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);

beforeEach(() => {
  calls.length = 0;
  globalThis.NativeUtility = {
    sendEvent: note('name'),
    logQXEvent: note('qx'),
    logGAEvent: note('ga'),
  } as unknown as EventBridge;
  globalThis.GA4LOG = { logEvent: note('ga4'), addAttribute: note('attribute') };
});

test('an event goes out under its name, then to the experiment SDK and to classic analytics', () => {
  logEvent(widgetEvents.calCrossBtnClicked);
  expect(calls).toEqual([
    ['name', 'calendar_cal-cross-button-click_'],
    ['qx', 'calendar', 'cal-cross-button-click', '', undefined],
    ['ga', 'calendar', 'cal-cross-button-click', ''],
  ]);
});

test.each<[string, EventRecord | undefined, string[]]>([
  ['for one target', { Category: 'a', Providers: ['qx'] }, ['name', 'qx']],
  ['for no target', { Category: 'a', Providers: [] }, ['name']],
  ['without targets', { Category: 'a' }, ['name', 'qx', 'ga']],
  ['that is missing', undefined, []],
])('an event %s', (_, event, reached) => {
  logEvent(event);
  expect(calls.map(([name]) => name)).toEqual(reached);
});

test('a bridge that fails ends the event quietly', () => {
  globalThis.NativeUtility!.sendEvent = () => {
    throw new Error('gone');
  };
  logEvent(widgetEvents.anywhereTyped);
  expect(calls).toEqual([]);
});

test('GA4 events name their product first', () => {
  logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
  logGA4Event({ Category: 'car', Action: 'seen', ProductType: 'cars', extraTrackEvents: { rows: 2 } });
  expect(calls).toEqual([
    ['ga4', 'searchbutton', 'clicked', {}],
    ['attribute', 'product_type', 'cars'],
    ['ga4', 'car', 'seen', { rows: 2 }],
  ]);
});
