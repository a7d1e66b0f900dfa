import { memoizeRequest } from '../../common/memoizeRequest';
import { countryCodeOf } from '../../common/tables/countries';
import { withoutNulls } from '../../common/withoutNulls';
import type { FlightSearchDetails, Segment } from '../../flight/store/types';
import { get } from './widgetClient';

/** The airport nearest to the user, as the service answers. */
export type NearestAirport = {
  cityCode?: string;
  airportCode?: string;
  cityName?: string;
  airportName?: string;
  countryName?: string;
  countryCode?: string;
};
export type NearestPlace = { location: string; code: string; cityName: string; countryCode: string };
export type LocationId = { id: string | number; name: string; error?: string };
export type AirportNames = Record<string, { name: string; countryCode: string }>;
export type LookupFailure = { error: string };

type LocationDetail = {
  LocationID: string | number;
  CityName?: string;
  StateName?: string;
  CountryName?: string;
};

export const FAILED = 'The location service did not answer';

export const ask = <Data extends object>(path: string, codes: string) =>
  get<Data | null>({
    name: 'quorvel',
    // Each code is one part of the path; the commas between them belong to the service.
    url: path + codes.split(',').map(encodeURIComponent).join(','),
  });

/** The location that hotels and cars are searched by, for an airport's code. */
export async function getLocationIdFromAirportCode(code?: string): Promise<LocationId | undefined> {
  if (!code) return { id: '', name: '' };
  const answer = await ask<{ '<HotelLocationDetail>k__BackingField'?: LocationDetail }>(
    '/GetHotelLocationDetails/AirLocations/AirportCityBoth/',
    code,
  );
  if (!answer) return { error: FAILED, id: '', name: '' };
  const detail = answer.data?.['<HotelLocationDetail>k__BackingField'];
  if (!detail) return undefined;
  const { LocationID, CityName = '', StateName = '', CountryName = '' } = withoutNulls(detail);
  return { id: LocationID, name: `${CityName}, ${StateName}, ${CountryName}` };
}

export type DisplayName = { Code: string; DisplayName: string; CountryCode: string };

export const namesByCode = (names: DisplayName[]): AirportNames =>
  Object.fromEntries(
    names.map(({ Code, DisplayName: name, CountryCode: countryCode }) => [Code, { name, countryCode }]),
  );

/** Names and countries by airport code, for codes joined by commas. */
export async function getFullAirportCityNames(
  codes?: string,
): Promise<AirportNames | LookupFailure | undefined> {
  if (!codes) return {};
  const answer = await ask<{ AirportFullNames?: DisplayName[] }>('/autosuggest/getdisplayname/', codes);
  if (!answer) return { error: FAILED };
  return answer.data?.AirportFullNames && namesByCode(answer.data.AirportFullNames);
}

const isFailure = (answer?: object): answer is LookupFailure =>
  typeof (answer as LookupFailure | undefined)?.error === 'string';

/** The form's flights with the names of their places. A code that the service does not know is emptied. */
export async function updateFullAirportNames(
  form: Pick<FlightSearchDetails, 'segments'>,
  lookUp = getFullAirportCityNames,
): Promise<Segment[]> {
  const codes = new Set(form.segments.flatMap(({ origin, destination }) => [origin, destination]));
  codes.delete('');
  const names = await lookUp([...codes].join(','));
  // A service that is out of reach says nothing about the codes.
  if (isFailure(names)) return form.segments.map((segment) => ({ ...segment }));
  return form.segments.map((segment) => {
    const from = names?.[segment.origin];
    const to = names?.[segment.destination];
    return {
      ...segment,
      ...(from ? { originText: from.name, originCountoryCode: from.countryCode } : { origin: '' }),
      ...(to ? { destinationText: to.name, destinationCountoryCode: to.countryCode } : { destination: '' }),
    };
  });
}

/** The place to offer for the nearest airport; nothing when the answer holds no code. */
export function nearestPlace(airport: NearestAirport): NearestPlace | undefined {
  const { cityCode, airportCode, cityName = '', airportName, countryName = '' } = withoutNulls(airport);
  const code = cityCode || airportCode;
  if (!code) return undefined;
  const name = cityCode && cityName ? cityName : airportName || cityName;
  const countryCode = countryCodeOf(countryName);
  return { location: `${code} - ${name}, ${countryName}`, code, cityName, countryCode };
}

/** Asked for once, however many forms and place fields want it; another portal may have another service. */
export const askNearestAirport = memoizeRequest(
  async () => {
    const answer = await get<{ airport?: NearestAirport } | null>('geoAirportDetail');
    if (!answer) throw new Error(FAILED);
    return answer.data?.airport;
  },
  () => globalThis.torvikSetting?.LinkSettings?.GeoAirportDetail ?? '',
);

/**
 * The place nearest to the user, null when the service knows none. Rejects when the service cannot be asked. `receive`
 * gets the answer as it came.
 */
export async function getGeoLocation(
  receive?: (airport: NearestAirport) => void,
): Promise<NearestPlace | null | undefined> {
  const airport = await askNearestAirport();
  if (!airport) return null;
  receive?.(airport);
  return nearestPlace(airport);
}

export const getNearestAirport = () => getGeoLocation();
