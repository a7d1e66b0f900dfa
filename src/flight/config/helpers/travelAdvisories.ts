import { type ContractDetail, listOfFlights } from './itinerary';

const flightsOf = (contract?: ContractDetail | null) => listOfFlights(contract?.trips) ?? [];

/** True for flights from China to Taiwan with a layover, which concern holders of mainland passports. */
export const showTravelAdvisory = (contract?: ContractDetail | null): boolean =>
  flightsOf(contract).some(
    ({ DepartureCountryCode, ArrivalCountryCode, Layover }) =>
      DepartureCountryCode === 'CN' && ArrivalCountryCode === 'TW' && Boolean(Layover),
  );

const HONG_KONG_AND_XIAMEN = ['HKG', 'XMN'];

/** True for trips that leave the United States with a layover and connect Hong Kong and Xiamen. */
export function showTravelAdvisoryHKandM(contract?: ContractDetail | null, multiLeg?: boolean): boolean {
  const flights = flightsOf(contract);
  const isOneOfBoth = (airport = '') => HONG_KONG_AND_XIAMEN.includes(airport);
  const leavesUnitedStates = flights.some(
    ({ DepartureCountryCode, ArrivalAirport, Layover }) =>
      DepartureCountryCode === 'US' && Boolean(Layover) && (!multiLeg || isOneOfBoth(ArrivalAirport)),
  );
  const connects = flights.some(
    ({ DepartureAirport, ArrivalAirport }) =>
      isOneOfBoth(DepartureAirport) && isOneOfBoth(ArrivalAirport) && DepartureAirport !== ArrivalAirport,
  );
  return leavesUnitedStates && connects;
}
