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
export type ContractDetail = { trips?: readonly Trip[] | null };

export const listOfFlights = <F>(trips?: readonly Trip<F>[] | null): F[] | undefined =>
  trips?.flatMap(({ ListOfFlight }) => ListOfFlight);

export const getAirlineMappingFromFlights = (
  contract?: ContractDetail | null,
): Record<string, string | undefined> =>
  Object.fromEntries(
    (listOfFlights(contract?.trips) ?? []).map(({ AirlineCode = '', AirlineName }) => [
      AirlineCode.trim(),
      AirlineName,
    ]),
  );
