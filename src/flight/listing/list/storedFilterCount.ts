import type { DefaultFlightFilter, SelectedFlightFilter } from '../../store/types';

type Chosen = SelectedFlightFilter;
type Bound = keyof SelectedFlightFilter & keyof DefaultFlightFilter;

/** The bounds of each range, by the mark that says it was moved. */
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

/** Bounds that follow the fares found differ by themselves; then only what the traveller has moved counts. */
const differsIn = (ranges: Ranges) => (chosen: Chosen, all: DefaultFlightFilter) =>
  Object.entries(ranges).some(
    ([mark, bounds]) =>
      (!chosen.isDynamic || chosen.isTouched?.[mark]) && bounds.some((bound) => chosen[bound] !== all[bound]),
  );

export const comparePrice = differsIn(PRICE);
export const compareTime = differsIn(TIMES);
export const compareDuration = differsIn(DURATIONS);

// An absent choice counts as one: the service always names what does not filter.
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

/** In how many of the ten categories the service filters; 0 before there are filters. */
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
