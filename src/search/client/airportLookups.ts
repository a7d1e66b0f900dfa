import { memoizeRequest } from '../../common/http/memoizeRequest';
import { withoutNulls } from '../../common/http/withoutNulls';
import { countryCodeOf } from '../../common/tables/countries';
import type { FlightSearchDetails, Segment } from '../../flight/store/types';
import { get } from './widgetClient';

/** The airport nearest to the user, as the service sends it. */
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

export const lookUpCodes = <Data extends object>(path: string, codes: string) =>
  get<Data | null>({
    name: 'quorvel',
    // The service expects plain commas between the codes, so each code is encoded on its own.
    url: path + codes.split(',').map(encodeURIComponent).join(','),
  });

/** Looks up the location that hotel and car searches need for an airport code. */
export async function getLocationIdFromAirportCode(code?: string): Promise<LocationId | undefined> {
  if (!code) return { id: '', name: '' };
  const answer = await lookUpCodes<{ '<HotelLocationDetail>k__BackingField'?: LocationDetail }>(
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

/** Looks up the names and countries of comma-separated airport codes. The result is keyed by code. */
export async function getFullAirportCityNames(
  codes?: string,
): Promise<AirportNames | LookupFailure | undefined> {
  if (!codes) return {};
  const answer = await lookUpCodes<{ AirportFullNames?: DisplayName[] }>(
    '/autosuggest/getdisplayname/',
    codes,
  );
  if (!answer) return { error: FAILED };
  return answer.data?.AirportFullNames && namesByCode(answer.data.AirportFullNames);
}

const isFailure = (answer?: object): answer is LookupFailure =>
  typeof (answer as LookupFailure | undefined)?.error === 'string';

/** Returns the form's flights with the names of their places. Codes that the service does not know are cleared. */
export async function updateFullAirportNames(
  form: Pick<FlightSearchDetails, 'segments'>,
  lookUp = getFullAirportCityNames,
): Promise<Segment[]> {
  const codes = new Set(form.segments.flatMap(({ origin, destination }) => [origin, destination]));
  codes.delete('');
  const names = await lookUp([...codes].join(','));
  // The request failed, so the codes may still be valid.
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

export function nearestPlace(airport: NearestAirport): NearestPlace | undefined {
  const { cityCode, airportCode, cityName = '', airportName, countryName = '' } = withoutNulls(airport);
  const code = cityCode || airportCode;
  if (!code) return undefined;
  const name = cityCode && cityName ? cityName : airportName || cityName;
  const countryCode = countryCodeOf(countryName);
  return { location: `${code} - ${name}, ${countryName}`, code, cityName, countryCode };
}

/**
 * Requests the nearest airport once for all forms and fields. A portal with another service address gets its own
 * request.
 */
export const requestNearestAirport = memoizeRequest(
  async () => {
    const answer = await get<{ airport?: NearestAirport } | null>('geoAirportDetail');
    if (!answer) throw new Error(FAILED);
    return answer.data?.airport;
  },
  () => globalThis.torvikSetting?.LinkSettings?.GeoAirportDetail ?? '',
);

/**
 * Resolves to the place nearest to the user, to null if the service knows none, or to undefined if the airport has no
 * code. Rejects if the request fails. `receive` is called with the airport as the service sent it.
 */
export async function getGeoLocation(
  receive?: (airport: NearestAirport) => void,
): Promise<NearestPlace | null | undefined> {
  const airport = await requestNearestAirport();
  if (!airport) return null;
  receive?.(airport);
  return nearestPlace(airport);
}

export const getNearestAirport = () => getGeoLocation();
