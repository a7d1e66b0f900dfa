export type Flight = {
  DepartureAirport?: string;
  ArrivalAirport?: string;
  DepartureCountryCode?: string;
  ArrivalCountryCode?: string;
  Layover?: unknown;
  OperatedByText?: string | null;
  AirlineCode?: string;
  AirlineName?: string;
};
type Trip<F = Flight> = { ListOfFlight: readonly F[] };
type ContractDetail = { trips?: readonly Trip[] | null };

export const listOfFlights = <F>(trips?: readonly Trip<F>[] | null): F[] | undefined =>
  trips?.flatMap(({ ListOfFlight }) => ListOfFlight);

const flightsOf = (contract?: ContractDetail | null) => listOfFlights(contract?.trips) ?? [];

/** China to Taiwan with a layover: mainland passport holders need to know more. */
export const showTravelAdvisory = (contract?: ContractDetail | null): boolean =>
  flightsOf(contract).some(
    ({ DepartureCountryCode, ArrivalCountryCode, Layover }) =>
      DepartureCountryCode === 'CN' && ArrivalCountryCode === 'TW' && Boolean(Layover),
  );

const HONG_KONG_AND_XIAMEN = ['HKG', 'XMN'];

/** From the United States with a layover, and between Hong Kong and Xiamen. */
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

export const getAirlineMappingFromFlights = (
  contract?: ContractDetail | null,
): Record<string, string | undefined> =>
  Object.fromEntries(
    flightsOf(contract).map(({ AirlineCode = '', AirlineName }) => [AirlineCode.trim(), AirlineName]),
  );
