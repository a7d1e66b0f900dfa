const timeOf = (text?: string | null): number => (text ? Date.parse(text) : Number.NaN);

/** Compares two times for sorting. An unreadable time counts as equal to any other. */
export const compareTimes = (one?: string | null, other?: string | null): number =>
  timeOf(one) - timeOf(other) || 0;

/** Sorts flights as flown. By local time alone, a flight after one that crosses the date line could come first. */
export const sortFlights = <Flight extends { orderID?: number }>(
  flights: readonly Flight[],
  departure: (flight: Flight) => string | undefined,
): Flight[] =>
  flights.every(({ orderID }) => typeof orderID === 'number')
    ? [...flights].sort((one, other) => Number(one.orderID) - Number(other.orderID))
    : sortByTime(flights, departure);

export const sortByTime = <Item>(items: readonly Item[], time: (item: Item) => string | undefined): Item[] =>
  [...items].sort((one, other) => compareTimes(time(one), time(other)));
