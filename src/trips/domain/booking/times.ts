const timeOf = (text?: string | null): number => (text ? Date.parse(text) : Number.NaN);

/** As sorting wants it. A text that cannot be read is neither earlier nor later than any other. */
export const compareTimes = (one?: string | null, other?: string | null): number =>
  timeOf(one) - timeOf(other) || 0;

/**
 * Flights as they are flown. Local times alone would put one across the date line before the flight that leads to it.
 */
export const sortFlights = <Flight extends { orderID?: number }>(
  flights: readonly Flight[],
  departure: (flight: Flight) => string | undefined,
): Flight[] =>
  flights.every(({ orderID }) => typeof orderID === 'number')
    ? [...flights].sort((one, other) => Number(one.orderID) - Number(other.orderID))
    : sortByTime(flights, departure);

/** A new list, the earliest first. */
export const sortByTime = <Item>(items: readonly Item[], time: (item: Item) => string | undefined): Item[] =>
  [...items].sort((one, other) => compareTimes(time(one), time(other)));
