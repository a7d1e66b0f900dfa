import { isAxiosError } from 'axios';
import mapValues from 'lodash/mapValues';
import { applyNewFilter, putBackFilter } from '../listing/list/applyFilter';
import type { FlightThunk } from '../store';
import { selectChosenFilter } from '../store/listing/listingSelectors';
import { perStore } from '../store/perStore';
import { tellNotTaken } from '../ui/tellFailure';
import { toggleChoice } from './filterChoices';
import { ALL, CHOICE_FIELDS, FILTER_TYPE, type FilterType, type ListFilter } from './filterTables';

/** The choices that are on their way. For some lists the store tells them only once they are answered. */
type Sending = { calls: number; choices: Partial<Record<ListFilter, string>> };

const sending = perStore<Sending>(() => ({ calls: 0, choices: {} }));

/**
 * Filters the results by what was chosen on the filter screen, which shows no choice that came to nothing. Resolves with
 * whether the choice stands.
 */
export const sendFilter =
  (kind: FilterType, values: unknown[]): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = sending(getState);
    const call = ++state.calls;
    const tell = tellNotTaken('The flights were not filtered');
    // The next choice begins anew, though the store still has the old ones.
    if (kind === FILTER_TYPE.RESET) state.choices = mapValues(CHOICE_FIELDS, () => ALL);
    try {
      await dispatch(applyNewFilter(kind, values));
    } catch (error) {
      // Ended by a newer choice.
      if (isAxiosError(error) && error.code === 'ERR_CANCELED') return true;
      tell(error);
    }
    const isRefused = dispatch(putBackFilter(true));
    if (call === state.calls) state.choices = {};
    return !isRefused;
  };

/** Ticks an option of a list, or takes its tick away; "all" takes them all away. */
export const chooseOption =
  (kind: ListFilter, code: string): FlightThunk =>
  (dispatch, getState) => {
    const { choices } = sending(getState);
    const before = choices[kind] ?? selectChosenFilter(getState())?.[CHOICE_FIELDS[kind]];
    const chosen = toggleChoice(kind, before, code);
    choices[kind] = chosen;
    // The service wants alliances in both spellings.
    const values = kind === FILTER_TYPE.ALLIANCES ? [chosen, chosen.replaceAll('$', ',')] : [chosen];
    void dispatch(sendFilter(kind, values));
  };
