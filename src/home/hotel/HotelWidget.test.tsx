/** @jest-environment ./test/zoneEnvironment.js */
import { act, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { pause, stopClock } from '../../../test/waiting';
import { addDays, formatDate, todayStamp } from '../../common/time/dates';
import * as lookups from '../../search/client/airportLookups';
import { saveInLocalStorage } from '../../search/client/widgetStorage';
import { opened, openForm, press } from '../openForm.fixture';
import { HotelWidget } from './HotelWidget';

declare const setTimeZone: (zone: string) => void;

const texts = () => globalThis.iLn.WidgetResources;
const inDays = (days: number) => addDays(todayStamp(), days);
const written = (days: number) => formatDate(inDays(days), 'mm/dd/yyyy');
const search = () => press(/^Search hotels$/);

afterEach(() => {
  globalThis.hotelWidgetInitialState = undefined;
  globalThis.recentSearchPromise = undefined;
});

const lastStay = {
  searchType: 'hotels',
  selectedDates: [inDays(-1), inDays(2)],
  segments: [{ origin: 'LAS', originText: 'Las Vegas', date: inDays(-1) }, { date: inDays(2) }],
  rooms: [{ adults: 2, child: 0, childAge: [] }],
};

test('a last stay whose check-in date has passed is searched from tomorrow', async () => {
  await saveInLocalStorage('search_criteria_hotel_en', [lastStay]);
  await openForm(<HotelWidget show />);
  await search();
  expect(opened()).toBe(
    `https://m.example/remotesearch?t=h&fromDt=${written(1)}&toDt=${written(2)}&dest=LAS&R1=A2Ch0&ad=2&childs=0` +
      '&rooms=1&Source=Home_Widget',
  );
});

test('the last stay keeps its dates when the traveller changes time zone, even with the form open', async () => {
  const back = jest.spyOn(AppState, 'addEventListener');
  const stay = (days: number) => `fromDt=${written(days)}&toDt=${written(days + 2)}&`;
  const dates = [inDays(5), inDays(7)];
  const wanted = stay(5);
  const segments = dates.map((date) => ({ origin: 'LAS', originText: 'Las Vegas', date }));
  await saveInLocalStorage('search_criteria_hotel_en', [{ ...lastStay, segments, selectedDates: dates }]);
  setTimeZone('Asia/Tokyo');
  await openForm(<HotelWidget show />);
  await search();
  expect(opened()).toContain(wanted);
  setTimeZone('Pacific/Honolulu');
  await act(async () => {
    for (const [, listener] of back.mock.calls) listener('active');
  });
  await search();
  expect(opened()).toContain(wanted);
});

test('a hotel form left open overnight moves its dates to the new day', async () => {
  stopClock();
  jest.setSystemTime((inDays(1) - 600) * 1000);
  const dates = [inDays(0), inDays(1)];
  const segments = dates.map((date) => ({ origin: 'LAS', originText: 'Las Vegas', date }));
  await saveInLocalStorage('search_criteria_hotel_en', [{ ...lastStay, segments, selectedDates: dates }]);
  await openForm(<HotelWidget show />);
  await pause(20 * 60_000);
  await search();
  expect(todayStamp()).toBe(dates[1]);
  expect(opened()).toContain(`fromDt=${written(0)}&toDt=${written(1)}&`);
  jest.useRealTimers();
});

/**
 * Opens the form while the request for the profile's last stay is pending. Returns a function that answers the request.
 */
async function openBeforeProfile() {
  await saveInLocalStorage('search_criteria_hotel_en', []);
  let answer: (searches: object[]) => void = () => {};
  const HOTELS = new Promise<never[]>((resolve) => (answer = resolve as typeof answer));
  globalThis.recentSearchPromise = { HOTELS };
  const { tell } = await openForm(<HotelWidget show />);
  return async (stay: object) => {
    answer([{ searchDetails: { ...stay, location: 'Las Vegas' } }]);
    await tell({ type: 'NEWS' });
  };
}

test('a late stay from the profile does not overwrite what the traveller chose meanwhile', async () => {
  const tellStay = await openBeforeProfile();
  await press(/^1 /);
  await press(texts().AddAnotherRoom);
  await tellStay(lastStay);
  await press(texts().Confirm);
  expect(screen.getByRole('button', { name: /^2 .*4 / })).toBeTruthy();
  expect(screen.queryByText('Las Vegas')).toBeNull();
});

test('errors cleared by a late stay from the profile do not reappear with the next change', async () => {
  const tellStay = await openBeforeProfile();
  await search();
  expect(screen.getByTestId('validationErrors')).toBeTruthy();
  const segments = [5, 7].map((days) => ({ origin: 'LAS', date: inDays(days) }));
  await tellStay({ ...lastStay, segments });
  await press(/^Check-in/);
  await press(texts().ClearDates);
  expect(screen.queryByTestId('validationErrors')).toBeNull();
});

test("the hotel form shows the host's values and refuses more than nine guests", async () => {
  jest.spyOn(lookups, 'getLocationIdFromAirportCode').mockResolvedValue({ id: 12, name: 'Miami, FL, US' });
  const rooms = [1, 2].map(() => ({ adults: 5, child: 0, childAge: [] }));
  globalThis.hotelWidgetInitialState = {
    locationCode: 'MIA',
    checkIn: inDays(3),
    checkOut: inDays(4),
    rooms,
  };
  await openForm(<HotelWidget show />);
  expect(screen.getByText('Miami, FL, US')).toBeTruthy();
  await search();
  expect(screen.getByText(texts().PassengersCantExceed)).toBeTruthy();
  expect(opened()).toBeUndefined();
});

test('the form offers up to three rooms, but keeps a higher number given by the host', async () => {
  const rooms = [1, 2, 3, 4].map(() => ({ adults: 1, child: 0, childAge: [] }));
  globalThis.hotelWidgetInitialState = { checkIn: inDays(3), checkOut: inDays(4), rooms };
  await openForm(<HotelWidget show />);
  await press(/4 /);
  const remove = () => press(`${texts().remove} ${texts().Room} 1`);
  const more = () => screen.queryByRole('button', { name: texts().AddAnotherRoom });
  expect(more()).toBeNull();
  await remove();
  expect(more()).toBeNull();
  await remove();
  await press(texts().AddAnotherRoom);
  expect(screen.getByText(`${texts().Room} 3`)).toBeTruthy();
  expect(more()).toBeNull();
});

test('a collapsed hotel form opens with the place selection', async () => {
  await saveInLocalStorage('search_criteria_hotel_en', []);
  const { tell } = await openForm(<HotelWidget show />);
  await tell({ type: 'IS_WIDGET_COLLAPSIBLE', payload: true });
  expect(screen.queryByText(texts().Checkin)).toBeNull();
  await press(texts().CollapsedInputPlaceholder);
  expect(screen.getByText(texts().WhereDoYouWantToStay)).toBeTruthy();
});
