import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { pickDay } from '../../search/calendar/pickDay';
import type { PlaceField } from '../../search/form/flightForm';
import {
  blankLeg,
  type Day,
  datesOf,
  getLegChange,
  type LegValues,
  type WidgetSegment,
} from '../../search/form/legs';
import { withLocalDays } from '../../search/form/localDays';

/** State that all forms of the home screen share. */
export type FormState = {
  segments: WidgetSegment[];
  selectedDates: Day[];
  /** Date that the calendar picks: 0 for the first, 1 for the second. `hideCalendar` sets it to -1. */
  calIndex: number;
  segIndex: number;
  /** `segIndex` plus `calIndex` while the calendar is open. */
  selIndex: number | null;
  showCal: boolean;
  showLocationFields: boolean;
  /** Place field that the traveller is filling in. */
  field: PlaceField;
  /** The search was not started, and the reasons are shown. */
  isRefused: boolean;
};

export const blankForm = (): FormState => ({
  segments: [blankLeg(), blankLeg()],
  selectedDates: [null, null],
  calIndex: 0,
  segIndex: 0,
  selIndex: null,
  showCal: false,
  showLocationFields: false,
  field: 'FROM',
  isRefused: false,
});

/** Returns why a search was refused. Computed on each render, so that the messages are in the current language. */
export const shownErrors = <State extends FormState>(
  state: State,
  find: (state: State) => string[],
): string[] => (state.isRefused ? find(state) : []);

/** Operations on a form. The functions stay the same as long as the form is mounted. */
export type FormOperations<State extends FormState = FormState> = {
  /** Returns the current state of the form, for responses that arrive late. */
  read(): State;
  update(changes: Partial<State>): void;
  /** Fills in an earlier search. Does nothing if the traveller has changed one of the fields in the meantime. */
  fillIn(changes: Partial<State>): void;
  changeLeg(leg: number, changes: Partial<WidgetSegment>): void;
  updateSegments<Kind extends keyof LegValues>(index: number, kind: Kind, value: LegValues[Kind]): void;
  clearSegmentErrors(): void;
  tripClick(field: PlaceField): void;
  closeLocationFields(): void;
  showCalendar(calIndex: number, segIndex: number): () => void;
  hideCalendar(): void;
  dateClicked(day: { stamp: number }): void;
  clearSelectedDates(): void;
  /** Closes the open page when the phone's back button is pressed. */
  closePages(): void;
};

function createOperations<State extends FormState>(
  form: Pick<FormOperations<State>, 'read' | 'update' | 'fillIn'>,
  toLegChange: typeof getLegChange,
): FormOperations<State> {
  const { read } = form;
  // Changes only the fields that all forms have.
  const change = (changes: Partial<FormState>) => form.update(changes as Partial<State>);
  const changeLegs = (segments: WidgetSegment[], more?: Partial<FormState>) =>
    change({ ...more, segments, selectedDates: datesOf(segments) });
  const changeLeg = (leg: number, changes: Partial<WidgetSegment>) =>
    changeLegs(read().segments.map((segment, at) => (at === leg ? { ...segment, ...changes } : segment)));
  return {
    ...form,
    changeLeg,
    updateSegments: (index, kind, value) => changeLeg(...toLegChange(index, kind, value)),
    clearSegmentErrors: () => change({ isRefused: false }),
    tripClick: (field) => change({ field, showLocationFields: true }),
    closeLocationFields: () => change({ showLocationFields: false }),
    showCalendar: (calIndex, segIndex) => () =>
      change({ showCal: true, calIndex, selIndex: segIndex + calIndex, segIndex }),
    hideCalendar: () => change({ showCal: false, calIndex: -1 }),
    dateClicked({ stamp }) {
      const { segments, segIndex, calIndex } = read();
      const picked = pickDay(stamp, { dates: datesOf(segments), leg: segIndex + calIndex, calIndex });
      const { next } = picked;
      changeLegs(
        segments.map((segment, leg) => ({ ...segment, date: picked.dates[leg] ?? null })),
        next === undefined ? { showCal: false } : { calIndex: next, selIndex: next },
      );
    },
    clearSelectedDates: () =>
      changeLegs(
        read().segments.map((segment) => ({ ...segment, date: null })),
        { calIndex: 0, selIndex: 0 },
      ),
    closePages: () => change({ showLocationFields: false, showCal: false }),
  };
}

/**
 * State and operations of a search form. `toLegChange` determines which leg a chosen place, date or hour belongs to.
 */
export function useSearchForm<State extends FormState>(first: () => State, toLegChange = getLegChange) {
  const [state, setState] = useState(first);
  const latest = useRef(state);
  /** Values that were filled in automatically. Fields that differ count as changed by the traveller. */
  const filled = useRef(state);
  const [on] = useState(() => {
    const read = () => latest.current;
    const update = (changes: Partial<State>) => {
      // Every change hides the error messages. The next press of the search button checks the form again.
      latest.current = { ...latest.current, isRefused: false, ...changes };
      setState(latest.current);
    };
    const fillIn = (changes: Partial<State>) => {
      const fields = Object.keys(changes) as (keyof State)[];
      if (fields.some((field) => latest.current[field] !== filled.current[field])) return;
      filled.current = { ...filled.current, ...changes };
      update(changes);
    };
    return createOperations({ read, update, fillIn }, toLegChange);
  });

  // The traveller may return to the app in another time zone.
  useEffect(() => {
    const watch = AppState.addEventListener('change', (phase) => {
      const local = withLocalDays(on.read());
      if (phase === 'active' && local !== on.read()) on.update(local);
    });
    return () => watch.remove();
  }, [on]);
  return { state, on };
}
