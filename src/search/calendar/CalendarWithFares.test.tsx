/** @jest-environment ./test/zoneEnvironment.js */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { flight } from '../../../test/searchForm';
import { toStamp } from '../../common/time/dates';
import { nativeStore } from '../../flight/app/nativeStore';
import { post } from '../client/widgetClient';
import type { FlightSearchDetails } from '../form/flightForm';
import { WithExtremeSearch } from './CalendarWithFares';
import { lowestFares } from './dayFares';

declare const setTimeZone: (zone: string) => void;

jest.mock('../client/widgetClient', () => ({ post: jest.fn() }));

/**
 * Settles one request. Given rows, `post` resolves with a response that holds them. Without rows
 * it resolves with undefined, which makes the request fail.
 */
type Answer = (rows?: (object | null)[]) => Promise<void>;
/**
 * In the order of the `post` calls: `answers[1]` settles the second request, even if the first is
 * still pending. Tests use this to deliver responses late or out of order.
 */
let answers: Answer[];
const asked = () => jest.mocked(post).mock.calls.map(([, body]) => body as Record<string, string>);

beforeEach(() => {
  // Fixes today as August 20, 2027, which the expected `fromDate` and the midnight test depend on.
  jest.useFakeTimers({ now: new Date('2027-08-20T15:00:00Z') });
  answers = [];
  // The reset removes the implementation along with the recorded calls, so the new one has to be
  // set after it.
  jest.mocked(post).mockReset();
  jest.mocked(post).mockImplementation(
    () =>
      new Promise((resolve) => {
        // `act` lets React finish the state updates that follow a response, so a test can check
        // the screen right after the await.
        answers.push((rows) =>
          act(async () => resolve(rows && { status: 200, headers: {}, data: { rows } })),
        );
      }),
  );
});
afterEach(() => jest.useRealTimers());

const deal = (departureDate: string, returnDate: string, totalFare: number | null, more?: object) => ({
  departureDate,
  returnDate,
  totalFare,
  currencyCode: 'USD',
  listingDeepLink: null,
  ...more,
});

function openCalendar() {
  const { store } = nativeStore();
  const draw = (to: string, calIndex = 0, more: Partial<FlightSearchDetails> = {}, out?: Date) => {
    // The same stamp goes into the segment, from which the fare request takes `leave`, and into
    // `selectedDates`, which marks the day.
    const date = out ? toStamp(out) : null;
    const segments = [{ ...flight('LAX', to), date }, flight(to, 'LAX')];
    const form = { ...store.getState().flightSearchDetails, segments, ...more };
    const nothing = () => {};
    return (
      <Provider store={store}>
        <WithExtremeSearch
          loadExtremeSearch
          isFlight
          isFromTo
          form={form}
          selectedDates={[date, null]}
          {...{ calIndex, segIndex: 0, selIndex: 0 }}
          dateClicked={nothing}
          showCalendar={() => nothing}
          closeCalendar={nothing}
          clearSelectedDates={nothing}
        />
      </Provider>
    );
  };
  // Later draws go through `rerender`, so the component keeps its deals and its set of sent
  // requests. A new render would start with neither.
  const { rerender } = render(draw('JFK'));
  return (...changes: Parameters<typeof draw>) => rerender(draw(...changes));
}

/**
 * Only days with a fare have "from" in their label. "Saturday, September 4, 2027, from $330" is
 * cut to "September 4, from $330".
 */
const priced = () =>
  screen
    .queryAllByRole('button', { name: /from/ })
    .map((day) => String(day.props.accessibilityLabel).replace(/^\w+, |, 2027/g, ''));

test('each day shows its lowest fare, even when daylight saving skips its midnight', async () => {
  // In this zone September 5, 2027 has no midnight. Its price appears only if the calendar and the
  // fares arrive at the same stamp for that day.
  setTimeZone('America/Santiago');
  openCalendar();
  // September 5 has two deals: 310.5 beats 420 and is written as $311. The deals without a fare or
  // with an unknown currency and the null row leave no price.
  await answers[0]!([
    deal('2027-09-04', '2027-09-12', 330.4),
    deal('2027-09-05T00:00:00', '2027-09-12', 310.5),
    deal('2027-09-05', '2027-09-14', 420),
    deal('2027-09-06', '2027-09-14', null),
    null,
    deal('2027-09-07', '2027-09-14', 300, { currencyCode: 'XXX' }),
  ]);
  expect(priced()).toEqual(['September 4, from $330', 'September 5, from $311']);
  expect(asked()).toMatchObject([{ sourceCode: 'LAX', fromDate: '08-20-2027', toDate: '07-19-2028' }]);
});

test('late fares never appear for another route, and each route is requested only once', async () => {
  const draw = openCalendar();
  draw('SFO');
  // The second request is answered first. The JFK answer then arrives while SFO is shown, and is
  // stored under its own key.
  await answers[1]!([deal('2027-08-21', '2027-08-28', 90)]);
  await answers[0]!([deal('2027-08-22', '2027-08-28', 300)]);
  expect(priced()).toEqual(['August 21, from $90']);
  draw('JFK');
  expect(priced()).toEqual(['August 22, from $300']);
  expect(asked().map(({ destinationCode }) => destinationCode)).toEqual(['Airport:JFK', 'Airport:SFO']);
});

test('once the departure is chosen, return dates show the total fare of both dates', async () => {
  const draw = openCalendar();
  await answers[0]!([deal('2027-08-25', '2027-08-28', 300)]);
  // A chosen departure adds `leave` to the request and so changes its key. The days have no prices
  // until this second request is answered.
  draw('JFK', 1, {}, new Date(2027, 7, 25));
  expect(priced()).toEqual([]);
  // Return prices are keyed by `toDate`. The cheaper deal is left out because it departs on August
  // 26, not on the chosen day.
  await answers[1]!([deal('2027-08-25', '2027-08-28', 300), deal('2027-08-26', '2027-08-29', 200)]);
  expect(priced()).toEqual(['August 28, from $300']);
  expect(asked()[1]).toMatchObject({ fromDate: '08-25-2027', toDate: '08-25-2027' });
});

test('fares of later months load after a delay, and disappear when the route changes', async () => {
  const draw = openCalendar();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(300);
  // Both deals come in one answer, yet December stays without a price until the timers move on.
  // The delay is therefore in showing the fares, not in requesting them.
  await answers[0]!([deal('2027-08-25', '2027-08-28', 300), deal('2027-12-24', '2027-12-28', 200)]);
  expect(priced()).toEqual(['August 25, from $300']);
  await wait(500);
  expect(priced()).toEqual(['August 25, from $300', 'December 24, from $200']);
  draw('SFO');
  await wait(2500);
  expect(priced()).toEqual([]);
});

test('days show no price when the fares fail to load, and the fares are requested again later', async () => {
  const draw = openCalendar();
  await answers[0]!();
  expect(priced()).toEqual([]);
  // The effect runs again only when the key changes, so the route has to change and come back. SFO
  // takes `answers[1]`, and the repeated JFK request is `answers[2]`.
  draw('SFO');
  draw('JFK');
  await answers[2]!([deal('2027-08-21', '2027-08-28', 90)]);
  expect(priced()).toEqual(['August 21, from $90']);
});

test.each<[string, ...Parameters<ReturnType<typeof openCalendar>>]>([
  ['without a destination', ''],
  ['for the return before the departure date is chosen', 'SFO', 1],
  ['in business class', 'SFO', 0, { serviceClass: 2 }],
  ['for direct flights', 'SFO', 0, { isDirectFlight: true }],
])('no fares are requested %s', (_, ...changes) => {
  openCalendar()(...changes);
  // The one request is for JFK, sent when the calendar opened. The changed form must not add a
  // second.
  expect(asked()).toHaveLength(1);
});

test('a calendar that is open at midnight disables the day that has passed', async () => {
  setTimeZone('America/New_York');
  openCalendar();
  const isOffered = (day: string) =>
    screen.getByRole('button', { name: new RegExp(day) }).props.accessibilityState;
  expect(isOffered('August 20')).toMatchObject({ disabled: false });
  // The clock starts at 11:00 in New York, so 14 hours later it is 01:00 on August 21.
  await act(() => jest.advanceTimersByTimeAsync(14 * 3_600_000));
  expect(isOffered('August 20')).toMatchObject({ disabled: true });
  expect(isOffered('August 21')).toMatchObject({ disabled: false });
});

// Only the quotient of the two ratios counts: 1.25 / 1 and 1 / 0.8 both turn 100 dollars into 125.
test.each([
  [1, 1.25],
  [0.8, 1],
])("a deal in US dollars is converted to the site's currency, whatever the base of the rates", (usd, cad) => {
  const before = globalThis.appSettings.DefaultCurrency;
  // `lowestFares` reads this global on each call. The old value is put back at the end because the
  // other tests expect dollars.
  globalThis.appSettings.DefaultCurrency = 'CAD';
  const deals = [{ fromDate: '2027-09-04', toDate: '2027-09-12', totalFare: 100, currencyCode: 'USD' }];
  const list = [
    { code: 'USD', symbol: '$', ratio: usd },
    { code: 'CAD', symbol: 'C$', ratio: cad },
  ];
  expect(Object.values(lowestFares(deals as never, undefined, list))).toEqual([125]);
  globalThis.appSettings.DefaultCurrency = before;
});
