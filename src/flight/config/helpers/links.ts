export { removeParameterFromUrl } from '../../../common/links/queryString';
export { getExactKeyValQueryString } from '../../../common/links/siteQuery';

type Flight = {
  DepartureAirport: string;
  ArrivalAirport: string;
  ArrivalCountryCode: string;
  departDate: string;
  cibtvisasLink?: string;
};

/**
 * Returns the address of the page with the entry rules for one direction of the trip. The first `transitStops` flights
 * end at transit places.
 */
export function sherpaUrlDeepLink(flights: readonly Flight[], transitStops: number): string {
  const [first] = flights;
  const transits = flights.slice(0, Math.max(transitStops, 0));
  const parameters = [
    ['tripType', 'oneWay'],
    ['originAirport', first?.DepartureAirport],
    ['destinationAirport', flights.at(-1)?.ArrivalAirport],
    ['transitCountries', transits.map((flight) => flight.ArrivalCountryCode).join(',')],
    ['transitAirports', transits.map((flight) => flight.ArrivalAirport).join(',')],
    ['departureDate', /\d{4}-\d\d-\d\d(?=T\d\d:\d\d)/.exec(first?.departDate ?? '')?.[0]],
  ];
  return (first?.cibtvisasLink ?? '') + parameters.map(([name, value]) => `&${name}=${value ?? ''}`).join('');
}
