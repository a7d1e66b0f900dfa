import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { pickDay } from '../../search/calendar/pickDay';
import type { PlaceField } from '../../search/form/flightForm';
import {
  blankLeg,
  type Day,
  datesOf,
  type LegValues,
  placeOnLeg,
  type WidgetSegment,
} from '../../search/form/legs';
import { withLocalDays } from '../../search/form/localDays';

/** What every form of the home screen keeps: two places, two days, and the page that is open over it. */
export type FormState = {
  segments: WidgetSegment[];
  selectedDates: Day[];
  /** The date that the calendar picks: 0 the first, 1 the second, -1 once closed. */
  calIndex: number;
  segIndex: number;
  /** `segIndex` plus `calIndex` while the calendar is open. */
  selIndex: number | null;
  showCal: boolean;
  showLocationFields: boolean;
  /** The place being entered. */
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

/** Why a search was refused, in the language of the moment: the form stays as it is while this is read. */
export const shownErrors = <State extends FormState>(
  state: State,
  find: (state: State) => string[],
): string[] => (state.isRefused ? find(state) : []);

/** What can be done with a form. The operations stay the same as long as the form is there. */
export type FormOperations<State extends FormState = FormState> = {
  /** The form of this moment, for answers that come late. */
  read(): State;
  update(changes: Partial<State>): void;
  /** Fills in an earlier search, which may be known late: nothing that was chosen meanwhile is lost. */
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
  /** The phone's back button over an open page. */
  closePages(): void;
};

function operationsOn<State extends FormState>(
  form: Pick<FormOperations<State>, 'read' | 'update' | 'fillIn'>,
  placed: typeof placeOnLeg,
): FormOperations<State> {
  const { read } = form;
  // What is known here belongs to every form, whatever a product adds.
  const change = (changes: Partial<FormState>) => form.update(changes as Partial<State>);
  const changeLegs = (segments: WidgetSegment[], more?: Partial<FormState>) =>
    change({ ...more, segments, selectedDates: datesOf(segments) });
  const changeLeg = (leg: number, changes: Partial<WidgetSegment>) =>
    changeLegs(read().segments.map((segment, at) => (at === leg ? { ...segment, ...changes } : segment)));
  return {
    ...form,
    changeLeg,
    updateSegments: (index, kind, value) => changeLeg(...placed(index, kind, value)),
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

/** A search form that keeps itself. `placed` tells where a chosen place, day or hour goes. */
export function useSearchForm<State extends FormState>(first: () => State, placed = placeOnLeg) {
  const [state, setState] = useState(first);
  const now = useRef(state);
  /** What the form began with: whatever differs from it was chosen by the traveller. */
  const filled = useRef(state);
  const [on] = useState(() => {
    const read = () => now.current;
    const update = (changes: Partial<State>) => {
      // Whatever changes the form settles its refusal; the next press tells anew what is missing.
      now.current = { ...now.current, isRefused: false, ...changes };
      setState(now.current);
    };
    const fillIn = (changes: Partial<State>) => {
      const fields = Object.keys(changes) as (keyof State)[];
      if (fields.some((field) => now.current[field] !== filled.current[field])) return;
      filled.current = { ...filled.current, ...changes };
      update(changes);
    };
    return operationsOn({ read, update, fillIn }, placed);
  });

  // A traveller who opens the app again may have landed in another time zone.
  useEffect(() => {
    const watch = AppState.addEventListener('change', (phase) => {
      const local = withLocalDays(on.read());
      if (phase === 'active' && local !== on.read()) on.update(local);
    });
    return () => watch.remove();
  }, [on]);
  return { state, on };
}
