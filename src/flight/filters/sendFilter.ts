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
type Sending = { calls: number; choices: Partial<Record<ListFilter, string>> };

const sending = perStore<Sending>(() => ({ calls: 0, choices: {} }));

/**
 * Filters the results by a choice on the filter screen. A choice that fails is removed from the screen. Resolves to
 * whether the choice was applied.
 */
export const sendFilter =
  (kind: FilterType, values: unknown[]): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = sending(getState);
    const call = ++state.calls;
    const tell = logAndShowFailure('The flights were not filtered');
    // The next choice starts from an empty selection, although the store still holds the old one.
    if (kind === FILTER_TYPE.RESET) state.choices = mapValues(CHOICE_FIELDS, () => ALL);
    try {
      await dispatch(applyNewFilter(kind, values));
    } catch (error) {
      // Cancelled by a newer choice.
      if (isAxiosError(error) && error.code === 'ERR_CANCELED') return true;
      tell(error);
    }
    const isRefused = dispatch(restoreFilter(true));
    if (call === state.calls) state.choices = {};
    return !isRefused;
  };

/** Ticks an option of a list, or unticks it. "all" clears the list. */
export const chooseOption =
  (kind: ListFilter, code: string): FlightThunk =>
  (dispatch, getState) => {
    const { choices } = sending(getState);
    const before = choices[kind] ?? selectChosenFilter(getState())?.[CHOICE_FIELDS[kind]];
    const chosen = toggleChoice(kind, before, code);
    choices[kind] = chosen;
    // The service expects alliances with both separators.
    const values = kind === FILTER_TYPE.ALLIANCES ? [chosen, chosen.replaceAll('$', ',')] : [chosen];
    void dispatch(sendFilter(kind, values));
  };
