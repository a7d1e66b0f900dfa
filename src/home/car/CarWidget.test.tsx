import { act, fireEvent, screen } from '@testing-library/react-native';
import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { addDays, formatDate, todayStamp } from '../../common/time/dates';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../search/client/widgetStorage';
import { updateSegmentsAction } from '../../search/form/flightForm';
import type { StoredSearch } from '../../search/links/storedSearches';
import { opened, openForm, openLink, press } from '../openForm.fixture';
import { CarWidget } from './CarWidget';

const CARS = 'search_criteria_car_en';
const texts = () => globalThis.iLn.WidgetResources;
const inDays = (days: number) => addDays(todayStamp(), days);
const written = (days: number) => formatDate(inDays(days), 'mm/dd/yyyy');
const place = (name: string, LocationID: number) => ({
  origin: name.slice(0, 3).toUpperCase(),
  originText: name,
  item: { LocationID, Type: 'City', Source: 'CITY' },
});

const ride = (from: number, to: number, time = '1100A', isSame = true): StoredSearch => ({
  searchType: 'cars',
  isSameDropoffLocation: isSame,
  selectedDates: [inDays(from), inDays(to)],
  segments: [
    { ...place('Miami', 7), date: inDays(from), time: '1000A' },
    { ...place('Tampa', 8), date: inDays(to), time },
  ],
});

async function openWith(search: StoredSearch) {
  await saveInLocalStorage(CARS, [search]);
  await openForm(<CarWidget show />);
}

test('an empty car form reports the missing pick-up place and drop-off date, not the drop-off place', async () => {
  await saveInLocalStorage(CARS, []);
  await openForm(<CarWidget show />);
  await press(texts().SearchCars);
  expect(screen.getByText(texts().carEmptyPickUp)).toBeTruthy();
  expect(screen.queryByText(texts().carEmptyDropOff)).toBeNull();
  expect(screen.getByText(texts().carEmptyDropOffDate)).toBeTruthy();
  expect(openLink).not.toHaveBeenCalled();
});

test('the last car search is restored and can be searched again unchanged', async () => {
  await openWith(ride(3, 5));
  await press(texts().SearchCars);
  expect(opened()).toBe(
    `https://m.example/remotesearch?t=c&fromDt=${written(3)}&toDt=${written(5)}&fromTm=1000A&toTm=1100A&cr=Default` +
      '&ctyp=Default&isApt=City&to=7|City|CITY&toname=Miami&lang=en-US&Source=Home_Widget',
  );
  expect(await getDataFromLocalStorage(CARS)).toHaveLength(1);
});

test.each([
  ['a pick-up date in the past', ride(-1, 2), () => 'Please select a valid depart date!'],
  ['a return at the time of the pick-up', ride(3, 3, '1000A'), () => texts().carInvalidDropOffDate],
])('a car search with %s shows an error and opens nothing', async (_, search, message) => {
  await openWith(search);
  await press(texts().SearchCars);
  expect(screen.getByText(message())).toBeTruthy();
  expect(openLink).not.toHaveBeenCalled();
});

test('the British portal opens car searches on the main site', async () => {
  const { portalId } = globalThis.appSettings;
  globalThis.appSettings.portalId = 91;
  globalThis.RSHUrl = 'https://search.example';
  await openWith(ride(3, 5, '1100A', false));
  await press(texts().SearchCars);
  expect(opened()).toMatch(
    /^https:\/\/m\.zentaro\.example\/remotesearch\?t=c&.*&rc=8\|City\|CITY&rcname=Tampa&/,
  );
  globalThis.appSettings.portalId = portalId;
  globalThis.RSHUrl = undefined;
});

/** Chooses Las Vegas from the popular destinations. `meanwhile` can delay or fail the lookup of its location ID. */
async function chooseLasVegas(meanwhile: () => unknown) {
  const idLookupPath = /GetHotelLocationDetails/;
  const { sent } = connectServices({
    intercept: ({ path }) => (idLookupPath.test(path) ? meanwhile() : undefined),
  });
  globalThis.FEATURES = { isPopularDestination: true, displayDefaultSuggestion: true };
  await saveInLocalStorage(CARS, [
    { ...ride(3, 5), segments: ride(3, 5).segments!.map(({ date }) => ({ date })) },
  ]);
  const { store } = await openForm(<CarWidget show resentTopVal />);
  store.dispatch(
    updateSegmentsAction(0, 'FROM', { Code: 'JFK', Text: 'JFK', CountoryCode: '', Timezone: '' }),
  );
  await press(texts().PickUpCityAirportZip);
  await act(async () => void fireEvent(screen.getByDisplayValue(''), 'focus'));
  await pause(50);
  await press('Las Vegas');
  await pause(50);
  return () => sent.filter(({ path }) => idLookupPath.test(path)).length;
}

test('searching a popular place retries its failed id look-up and opens the results only once', async () => {
  let isLineBad = true;
  const lookUps = await chooseLasVegas(() => (isLineBad ? Promise.reject(new Error('Lost')) : undefined));
  expect(lookUps()).toBe(1);
  isLineBad = false;
  const search = screen.getByRole('button', { name: texts().SearchCars });
  await act(async () => {
    fireEvent.press(search);
    fireEvent.press(search);
  });
  await pause(50);
  expect(lookUps()).toBe(2);
  expect(openLink).toHaveBeenCalledTimes(1);
  expect(opened()).toMatch(/&to=\d+\|City\|HOTEL_LOCATIONS&toname=Las%20Vegas&/);
});

test('a late place id does not open the car results after the form was closed', async () => {
  let answer = () => {};
  await chooseLasVegas(() => new Promise<void>((resolve) => (answer = resolve)));
  await press(texts().SearchCars);
  screen.unmount();
  answer();
  await pause(50);
  expect(openLink).not.toHaveBeenCalled();
});
