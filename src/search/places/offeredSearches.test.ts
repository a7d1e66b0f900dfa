import { addDays, todayStamp } from '../../common/time/dates';
import { getDataFromLocalStorage, saveInLocalStorage } from '../client/widgetStorage';
import { hotelSearch } from '../links/productSearches';
import type { StoredSearch } from '../links/storedSearches';
import { getSearchData } from './offeredSearches';

const HOTELS = hotelSearch.key;
const inDays = (days: number) => addDays(todayStamp(), days);
const stay = (from: number): StoredSearch => ({
  searchType: 'hotels',
  selectedDates: [inDays(from), inDays(from + 2)],
  segments: [{ date: inDays(from), origin: 'LAS' }, { date: inDays(from + 2) }],
});

test.each<[string, number[], number[]]>([
  ['shows only future searches and keeps the past ones on the device', [-3, 0, 4], [0, 4]],
  ['shows at most five searches', [1, 2, 3, 4, 5, 6], [1, 2, 3, 4, 5]],
])('the list of recent searches %s', async (_, days, shown) => {
  const list = days.map((from) => stay(from));
  await saveInLocalStorage(HOTELS, list);
  const callback = jest.fn();
  await getSearchData(HOTELS, callback);
  expect(callback.mock.lastCall[0]).toEqual(shown.map((from) => stay(from)));
  expect(await getDataFromLocalStorage(HOTELS)).toEqual(list);
});

test('recent searches get new dates when all of them have passed', async () => {
  await saveInLocalStorage(
    HOTELS,
    [-3, -4, -5, -6, -7, -8].map((from) => stay(from)),
  );
  const callback = jest.fn();
  await getSearchData(HOTELS, callback);
  const moved = {
    selectedDates: [inDays(7), inDays(10)],
    segments: [{ date: inDays(7) }, { date: inDays(10) }],
  };
  expect(callback.mock.lastCall[0]).toMatchObject(Array(5).fill(moved));
  expect(await getDataFromLocalStorage(HOTELS)).toMatchObject(Array(6).fill(moved));
});

test('an empty or missing list of recent searches is not reported to the caller', async () => {
  const callback = jest.fn();
  await saveInLocalStorage('empty', []);
  for (const key of ['empty', 'missing']) await getSearchData(key, callback);
  expect(callback).not.toHaveBeenCalled();
});
