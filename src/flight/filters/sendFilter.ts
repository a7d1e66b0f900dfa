import { isAxiosError } from 'axios';
import mapValues from 'lodash/mapValues';
import { applyNewFilter, restoreFilter } from '../listing/list/applyFilter';
import type { FlightThunk } from '../store';
import { selectChosenFilter } from '../store/listing/listingSelectors';
import { perStore } from '../store/perStore';
import { logAndShowFailure } from '../ui/showFailure';
import { toggleChoice } from './filterChoices';
import { ALL, CHOICE_FIELDS, FILTER_TYPE, type FilterType, type ListFilter } from './filterTables';

/** Choices whose requests are still running. For some lists, the store holds a choice only after the response. */
type PendingFilters = { calls: number; choices: Partial<Record<ListFilter, string>> };

const pendingFilters = perStore<PendingFilters>(() => ({ calls: 0, choices: {} }));

/**
 * Filters the results by a choice on the filter screen. If the choice fails, removes it from the screen and resolves to
 * false. A choice that was cancelled by a newer one resolves to true.
 */
export const sendFilter =
  (kind: FilterType, values: unknown[]): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = pendingFilters(getState);
    const call = ++state.calls;
    const showFilterError = logAndShowFailure('Failed to filter the flights');
    // The next choice starts from an empty selection, although the store still holds the old one.
    if (kind === FILTER_TYPE.RESET) state.choices = mapValues(CHOICE_FIELDS, () => ALL);
    try {
      await dispatch(applyNewFilter(kind, values));
    } catch (error) {
      // Cancelled by a newer choice.
      if (isAxiosError(error) && error.code === 'ERR_CANCELED') return true;
      showFilterError(error);
    }
    const isRefused = dispatch(restoreFilter(true));
    if (call === state.calls) state.choices = {};
    return !isRefused;
  };

/** Ticks an option of a list, or unticks it. "all" clears the list. */
export const toggleOption =
  (kind: ListFilter, code: string): FlightThunk =>
  (dispatch, getState) => {
    const { choices } = pendingFilters(getState);
    const before = choices[kind] ?? selectChosenFilter(getState())?.[CHOICE_FIELDS[kind]];
    const chosen = toggleChoice(kind, before, code);
    choices[kind] = chosen;
    // The service expects alliances with both separators.
    const values = kind === FILTER_TYPE.ALLIANCES ? [chosen, chosen.replaceAll('$', ',')] : [chosen];
    void dispatch(sendFilter(kind, values));
  };
