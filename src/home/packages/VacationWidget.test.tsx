/** @jest-environment ./test/zoneEnvironment.js */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { addDays, todayStamp } from '../../common/time/dates';
import { saveInLocalStorage } from '../../search/client/widgetStorage';
import type { StoredSearch } from '../../search/links/storedSearches';
import { opened, openForm, press } from '../openForm.fixture';
import { VacationWidget } from './VacationWidget';

/**
 * Only a declaration: the global function has to exist in the environment in which the tests run.
 */
declare const setTimeZone: (zone: string) => void;
/**
 * Kept so that the test that changes the time zone can restore it for the tests after it.
 */
const homeZone = process.env.TZ!;

const texts = () => globalThis.iLn.WidgetResources;
/**
 * Dates are relative to today, so the stored searches do not expire: -2 is the day before
 * yesterday.
 */
const inDays = (days: number) => addDays(todayStamp(), days);
const choose = (kind: string) =>
  act(async () => void fireEvent.press(screen.getByRole('tab', { name: kind })));

/**
 * Two rooms with 2 and 1 adults, and each date both in selectedDates and in its leg. The form
 * takes its dates from the legs. `more` is spread last and replaces whole fields, so passing
 * `segments` drops both default legs while selectedDates stays.
 */
const trip = (out: number, back: number, more: StoredSearch = {}): StoredSearch => ({
  searchType: 'vacationsfh',
  tripType: 'FH',
  serviceClass: 1,
  selectedDates: [inDays(out), inDays(back)],
  segments: [
    { origin: 'JFK', originText: 'New York', date: inDays(out) },
    { origin: 'LAX', originText: 'Los Angeles', date: inDays(back) },
  ],
  rooms: [
    { adults: 2, senior: 0, child: 0, childAge: [] },
    { adults: 1, senior: 0, child: 0, childAge: [] },
  ],
  ...more,
});

/**
 * The searches must be in storage before rendering, because the form reads them when it mounts.
 */
async function openWith(...searches: StoredSearch[]) {
  await saveInLocalStorage('search_criteria_pkg_en', searches);
  await openForm(<VacationWidget show />);
}

// The departure of two days ago is cleared on loading, while the return in four days stays. A date
// button named by its caption alone has no date. Swapping the places must not bring the old date
// back from a leg, so the search is refused and no address is opened.
test('a past departure date must be chosen again, and does not return when the places are swapped', async () => {
  await openWith(trip(-2, 4));
  await press('Switch Origin and Destination');
  expect(screen.getByRole('button', { name: texts().Depart })).toBeTruthy();
  await press('Search flight + hotel');
  expect(screen.getByText(texts().EmptyDepartDateError)).toBeTruthy();
  expect(opened()).toBeUndefined();
});

test('a departure date that passes while the form is open is cleared', async () => {
  // Fake timers must be in place before the form opens, so that its timers and clock can be
  // advanced. The functions listed stay real, so that asynchronous work can still finish.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  await openWith(trip(1, 4));
  const depart = () => screen.queryByRole('button', { name: texts().Depart });
  expect(depart()).toBeNull();
  // Two days in milliseconds: the departure of tomorrow is then yesterday, while the return is
  // still two days ahead.
  await act(() => jest.advanceTimersByTimeAsync(2 * 86_400_000));
  expect(depart()).toBeTruthy();
  expect(screen.queryByRole('button', { name: texts().Return })).toBeNull();
  jest.useRealTimers();
});

test('a departure today stays selected when the traveller moves to a time zone further west', async () => {
  // Set before rendering, so it records the listeners that the form registers. Each recorded call
  // holds the event name and the listener.
  const back = jest.spyOn(AppState, 'addEventListener');
  setTimeZone('America/New_York');
  await openWith(trip(0, 4));
  // Los Angeles is three hours behind New York, so its calendar day is the same or the one before.
  // A departure today can therefore not have passed after the move.
  setTimeZone('America/Los_Angeles');
  // The check for a new day may run before the form is notified that the app is active again.
  for (const [, listener] of [...back.mock.calls].reverse()) await act(async () => listener('active'));
  // Restored before the expectation, so a failure does not leave the other zone set for later
  // tests.
  setTimeZone(homeZone);
  expect(screen.queryByRole('button', { name: texts().Depart })).toBeNull();
});

// The stored search has rooms with 2 and 1 adults, but a flight with a car keeps only the first. A
// second room would put adults=1 before pkgtype and fail the match at the end of the address.
test('a flight + car search uses the travellers of one room and the swapped places', async () => {
  await openWith(trip(5, 9));
  await choose(texts().FlightCar);
  await press('Switch Origin and Destination');
  await press('Search flight + car');
  expect(opened()).toMatch(
    /^https:\/\/m\.example\/remotesearch\?origin=LAX&.*&dest=JFK&.*&adults=2&seniors=0&il=0&is=0&child=0&pkgtype=4$/,
  );
});

// The stored flight goes to Los Angeles, yet the hotel form must start without a destination and
// so refuse the search.
test("the form opens with the last package type, and a hotel search does not reuse the flight's place", async () => {
  await openWith(trip(5, 9, { tripType: 'FC' }));
  expect(screen.getByRole('tab', { name: texts().FlightCar })).toBeSelected();
  await choose(texts().HotelCar);
  await press('Search hotel + car');
  expect(screen.getByText(texts().hotelEmptyDestination)).toBeTruthy();
});

/**
 * The room has no `senior` value, and its child has no list of ages.
 */
const oldRooms = [{ adults: 2, child: 1, childAge: null }];
// Each row gives the name, the fields that replace those of `trip`, and the tab expected to be
// selected. A kind that matches no tab leaves the form on flight and hotel.
test.each<[string, StoredSearch, () => string]>([
  ['a flight and hotel search without rooms', { rooms: undefined }, () => texts().FlightHotel],
  [
    'a flight and car search with a child without an age',
    { tripType: 'FC', rooms: oldRooms },
    () => texts().FlightCar,
  ],
  [
    'a hotel and car search without an end date',
    { tripType: 'HC', segments: [{ date: inDays(3) }], rooms: oldRooms },
    () => texts().HotelCar,
  ],
  [
    'a package type that no longer exists',
    { tripType: 'CRUISE', rooms: oldRooms },
    () => texts().FlightHotel,
  ],
])('the package form works with a search stored by an older version: %s', async (_, search, kind) => {
  await openWith(trip(5, 9, search));
  expect(screen.getByRole('tab', { name: kind() })).toBeSelected();
  // Finds the field that shows 2 travellers. Adding one child must give 3, so a stored child
  // without an age is not counted.
  await press(/^2 |, 2 /);
  await press(/^More: Child/);
  await press(texts().Confirm);
  expect(screen.getByRole('button', { name: /3 Travelers/ })).toBeTruthy();
});

// The stored car search still holds Tampa as its second place although the drop-off is the same,
// so the address must carry an empty DropOffLocation.
test('a hotel + car search leaves out a drop-off place that was switched off', async () => {
  const ends = (name: string) => ({ origin: name, originText: name, item: { Text: `${name} - Airport` } });
  await saveInLocalStorage('search_criteria_car_en', [
    {
      isSameDropoffLocation: true,
      segments: [
        { ...ends('Miami'), date: inDays(5), time: '0200P' },
        { ...ends('Tampa'), date: inDays(9), time: '0200P' },
      ],
    },
  ]);
  const item = { Code: 'MIA', Type: 'City', Source: 'CITY' };
  await openWith(trip(5, 9, { tripType: 'HC', searchType: 'vacationshc', showCars: true, item }));
  // The hotel and car forms mount only after the stored package has been read, so what they load
  // themselves needs another round of waiting.
  await act(async () => {});
  await press('Search hotel + car');
  expect(opened()).toContain('&to=MIA|City|CITY&tloctype=&R1=A2S0Ch0&R2=A1S0Ch0&');
  expect(opened()).toContain('&PickUpLocation=Miami&DropOffLocation=&PickUpDateTime=');
});
