import type { DefaultFlightFilter, SelectedFlightFilter } from '../store/types';
import { AIRPORT_FIELDS, type AirportFilter, ALL, DURATION_FIELDS, TIME_FIELDS } from './filterTables';

type Chosen = SelectedFlightFilter | null | undefined;
type All = DefaultFlightFilter | null | undefined;
type Bound = keyof SelectedFlightFilter & keyof DefaultFlightFilter;

function calculateFilterCountExceptAll(values: readonly string[] | null | undefined): number {
  if (!Array.isArray(values)) return 0;
  return values.length - (values.includes(ALL) ? 1 : 0);
}

/** Returns how many values a comma-separated text contains, not counting "all". */
const countOf = (text: string | null | undefined): number =>
  text ? calculateFilterCountExceptAll(text.split(',')) : 0;

const differs = (chosen: Chosen, all: All, bound: Bound) =>
  Boolean(chosen) && chosen?.[bound] !== all?.[bound];

const getActiveStopFilterCount = (chosen: Chosen): number => countOf(chosen?.NewStops);

const getActiveAirlinesFilterCount = (chosen: Chosen): number =>
  [countOf(chosen?.Airlines) > 0, countOf(chosen?.Alliances) > 0, Boolean(chosen?.FlightNumber)].filter(
    Boolean,
  ).length;

const getActiveAirportFilterCount = (chosen: Chosen, kind: string): number =>
  kind in AIRPORT_FIELDS ? countOf(chosen?.[AIRPORT_FIELDS[kind as AirportFilter]]) : 0;

const getTotalActiveAirportFilter = (chosen: Chosen): number =>
  Object.keys(AIRPORT_FIELDS).reduce((sum, kind) => sum + getActiveAirportFilterCount(chosen, kind), 0);

const getPriceFilterCount = (chosen: Chosen, all: All): number =>
  differs(chosen, all, 'MinPrice') || differs(chosen, all, 'MaxPrice') ? 1 : 0;

const getTimeFilterCount = (chosen: Chosen, all: All): number =>
  Object.values(TIME_FIELDS).filter((range) => range.some((bound) => differs(chosen, all, bound))).length;

const getDurationFilterCount = (chosen: Chosen, all: All): number =>
  Object.values(DURATION_FIELDS).filter((bound) => differs(chosen, all, bound)).length;

/** Returns how many categories have an active filter. */
const getActiveFilterCount = (chosen: Chosen, all: All): number =>
  [
    getActiveStopFilterCount(chosen),
    getActiveAirlinesFilterCount(chosen),
    getTotalActiveAirportFilter(chosen),
    getPriceFilterCount(chosen, all),
    getTimeFilterCount(chosen, all),
    getDurationFilterCount(chosen, all),
  ].filter((count) => count > 0).length;

/** Counts the active filters, for the chips above the results and the tabs of the filter screen. */
export const filterCountUtils = {
  calculateFilterCountExceptAll,
  getActiveStopFilterCount,
  getActiveAirlinesFilterCount,
  getActiveAirportFilterCount,
  getTotalActiveAirportFilter,
  getPriceFilterCount,
  getTimeFilterCount,
  getDurationFilterCount,
  getActiveFilterCount,
};
