import type { Segment } from '../../flight/store/types';
import {
  getFullAirportCityNames,
  getGeoLocation,
  getLocationIdFromAirportCode,
  getNearestAirport,
  nearestPlace,
  updateFullAirportNames,
} from './airportLookups';
import { get } from './widgetClient';

jest.mock('./widgetClient', () => ({ get: jest.fn() }));

const answer = (data: unknown) => jest.mocked(get).mockResolvedValueOnce({ status: 200, data, headers: {} });
const noAnswer = () => jest.mocked(get).mockResolvedValueOnce(undefined);
const flight = (origin: string, destination: string) =>
  ({ origin, destination, originText: 'old' }) as Segment;

beforeEach(() => jest.mocked(get).mockReset());

test('an airport code is resolved to the id and name of a hotel location', async () => {
  expect(await getLocationIdFromAirportCode('')).toEqual({ id: '', name: '' });
  expect(get).not.toHaveBeenCalled();
  const detail = { LocationID: 17, CityName: 'Las Vegas', StateName: null, CountryName: 'United States' };
  answer({ '<HotelLocationDetail>k__BackingField': detail });
  expect(await getLocationIdFromAirportCode('LAS/../x')).toEqual({
    id: 17,
    name: 'Las Vegas, , United States',
  });
  expect(get).toHaveBeenLastCalledWith({
    name: 'quorvel',
    url: '/GetHotelLocationDetails/AirLocations/AirportCityBoth/LAS%2F..%2Fx',
  });
  noAnswer();
  expect(await getLocationIdFromAirportCode('LAS')).toMatchObject({
    id: '',
    name: '',
    error: expect.any(String),
  });
});

describe('airport names for a prefilled form', () => {
  const form = { segments: [flight('JFK', 'XXX'), flight('XXX', 'JFK')] };

  test('each code is requested once, and an unknown code is cleared from the form', async () => {
    answer({ AirportFullNames: [{ Code: 'JFK', DisplayName: 'JFK - New York', CountryCode: 'US' }] });
    expect(await updateFullAirportNames(form)).toEqual([
      { origin: 'JFK', originText: 'JFK - New York', originCountoryCode: 'US', destination: '' },
      {
        origin: '',
        originText: 'old',
        destination: 'JFK',
        destinationText: 'JFK - New York',
        destinationCountoryCode: 'US',
      },
    ]);
    expect(get).toHaveBeenCalledWith({ name: 'quorvel', url: '/autosuggest/getdisplayname/JFK,XXX' });
  });

  test('the form stays unchanged when the service does not respond', async () => {
    noAnswer();
    expect(await updateFullAirportNames(form)).toEqual(form.segments);
    noAnswer();
    expect(await getFullAirportCityNames('JFK')).toEqual({ error: expect.any(String) });
  });
});

test.each([
  [{ cityCode: 'NYC', cityName: 'New York', airportCode: 'JFK' }, 'NYC - New York, Canada', 'New York'],
  [{ airportCode: 'JFK', airportName: 'Kennedy', cityName: null as never }, 'JFK - Kennedy, Canada', ''],
])('the nearest place is built from the airport %j', (airport, location, cityName) => {
  expect(nearestPlace({ ...airport, countryName: 'Canada' })).toEqual({
    location,
    code: location.slice(0, 3),
    cityName,
    countryCode: 'CA',
  });
});

test('the nearest airport is requested until the service responds, then never again', async () => {
  noAnswer();
  await expect(getGeoLocation()).rejects.toThrow();
  const airport = { airportCode: 'JFK', airportName: 'Kennedy', countryName: 'US' };
  answer({ airport });
  const receive = jest.fn();
  const places = await Promise.all([getGeoLocation(receive), getGeoLocation()]);
  expect(places.map((place) => place?.code)).toEqual(['JFK', 'JFK']);
  expect(await getNearestAirport()).toEqual(places[0]);
  expect(receive).toHaveBeenCalledWith(airport);
  expect(get).toHaveBeenCalledTimes(2);
});
