import AsyncStorage from '@react-native-async-storage/async-storage';
import { addDays, todayStamp } from '../../common/time/dates';
import { getDataFromLocalStorage } from '../../search/client/widgetStorage';
import type { StoredSearch } from '../../search/links/storedSearches';
import { saveLastSearch } from './lastSearch';

const CARS = 'search_criteria_car_en';
const inDays = (days: number) => addDays(todayStamp(), days);
const ride = (days: number, origin: string): StoredSearch => ({
  searchType: 'cars',
  selectedDates: [inDays(days), inDays(days + 2)],
  segments: [{ date: inDays(days), origin }, { date: inDays(days + 2) }],
});
const origins = async () =>
  (await getDataFromLocalStorage<StoredSearch[]>(CARS))?.map(({ segments }) => segments?.[0]?.origin);

test('a new search is stored first in its list, which drops duplicates and past searches', async () => {
  await AsyncStorage.setItem(CARS, JSON.stringify([ride(3, 'LAX'), ride(-1, 'MIA'), ride(0, 'JFK')]));
  await saveLastSearch(CARS, 'CARS', ride(0, 'JFK'));
  expect(await origins()).toEqual(['JFK', 'LAX']);
  expect(await getDataFromLocalStorage('lastSearch')).toBe('CARS');
});

test('an unreadable list of last searches is left unchanged', async () => {
  await AsyncStorage.setItem(CARS, '[{');
  await saveLastSearch(CARS, 'CARS', ride(0, 'JFK'));
  expect(await AsyncStorage.getItem(CARS)).toBe('[{');
});
