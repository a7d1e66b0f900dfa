import type { DefaultFlightFilter, SelectedFlightFilter } from '../../store/types';

type Chosen = SelectedFlightFilter;
type Bound = keyof SelectedFlightFilter & keyof DefaultFlightFilter;

/** Bounds of each range, by the key in `isTouched` that says whether the range was moved. */
type Ranges = Record<string, readonly Bound[]>;

const PRICE: Ranges = { price: ['MinPrice', 'MaxPrice'] };
const TIMES: Ranges = {
  departtimefilter: ['MinDepartTime', 'MaxDepartTime'],
  departlandtimefilter: ['MinDepLandTime', 'MaxDepLandTime'],
  returnttimefilter: ['MinReturnTime', 'MaxReturnTime'],
  returnlandtimefilter: ['MinRetLandTime', 'MaxRetLandTime'],
};
const DURATIONS: Ranges = {
  departdurationfilter: ['TotalDepartDuration'],
  departlayoverfilter: ['MaxDepartLayoverTime'],
  returndurationfilter: ['TotalReturnDuration'],
  returnlayoverfilter: ['MaxReturnLayoverTime'],
};

/**
 * Returns a function that checks whether a range is filtered. Dynamic bounds differ by themselves, so only ranges that
 * the traveller moved count then.
 */
const differsIn = (ranges: Ranges) => (chosen: Chosen, all: DefaultFlightFilter) =>
  Object.entries(ranges).some(
    ([mark, bounds]) =>
      (!chosen.isDynamic || chosen.isTouched?.[mark]) && bounds.some((bound) => chosen[bound] !== all[bound]),
  );

export const comparePrice = differsIn(PRICE);
export const compareTime = differsIn(TIMES);
export const compareDuration = differsIn(DURATIONS);

// A missing value counts as a choice, because the service always names filters that are off.
export const compareAirline = ({ Airlines, Alliances, FlightNumber }: Chosen): boolean =>
  Airlines !== 'all' || Alliances !== 'all' || Boolean(FlightNumber);
export const compareAirport = (chosen: Chosen): boolean =>
  [
    chosen.DepartAirports,
    chosen.DepLandAirports,
    chosen.ReturnAirports,
    chosen.RetLandAirports,
    chosen.LayOverLocations,
    chosen.ReturnLayOverLocations,
  ].some((airports) => airports !== 'all') ||
  chosen.sameDepartAirport !== false ||
  chosen.sameReturnAirport !== false;
export const compareSupplier = ({ Supplier }: Chosen): boolean => Supplier !== 'all';
export const compareEngine = ({ Engine }: Chosen): boolean => Engine !== 'all';

/** Returns how many of the ten categories the service filters by, or 0 before there are filters. */
export function getFilterCount(chosen?: Chosen | null, all?: DefaultFlightFilter | null): number {
  if (!chosen || !all) return 0;
  return [
    comparePrice(chosen, all),
    chosen.NewStops !== 'all',
    chosen.ShowFlexibleChange,
    chosen.ShowFlexibleCancellation,
    compareDuration(chosen, all),
    compareTime(chosen, all),
    compareAirline(chosen),
    compareAirport(chosen),
    compareSupplier(chosen),
    compareEngine(chosen),
  ].filter(Boolean).length;
}
