import AsyncStorage from '@react-native-async-storage/async-storage';
import { addDays, todayStamp } from '../../common/dates';
import { getDataFromLocalStorage } from '../../search/client/widgetStorage';
import type { StoredSearch } from '../../search/links/storedSearches';
import { keepSearch } from './lastSearch';

const CARS = 'search_criteria_car_en';
const inDays = (days: number) => addDays(todayStamp(), days);
const ride = (days: number, origin: string): StoredSearch => ({
  searchType: 'cars',
  selectedDates: [inDays(days), inDays(days + 2)],
  segments: [{ date: inDays(days), origin }, { date: inDays(days + 2) }],
});
const origins = async () =>
  (await getDataFromLocalStorage<StoredSearch[]>(CARS))?.map(({ segments }) => segments?.[0]?.origin);

test('a search stands in front of its list, once, without those whose day has passed', async () => {
  await AsyncStorage.setItem(CARS, JSON.stringify([ride(3, 'LAX'), ride(-1, 'MIA'), ride(0, 'JFK')]));
  await keepSearch(CARS, 'CARS', ride(0, 'JFK'));
  expect(await origins()).toEqual(['JFK', 'LAX']);
  expect(await getDataFromLocalStorage('lastSearch')).toBe('CARS');
});

test('a list that cannot be read stays as it is', async () => {
  await AsyncStorage.setItem(CARS, '[{');
  await keepSearch(CARS, 'CARS', ride(0, 'JFK'));
  expect(await AsyncStorage.getItem(CARS)).toBe('[{');
});
