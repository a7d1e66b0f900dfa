/*
 * Keeps the state shared by the origin and destination pickers and turns a chosen row into the
 * next step of the form. A choice passes through onSelection to validateAndUpdateSegment, whose
 * `next` value decides whether the picker stays open, moves on to the destination, or closes, with
 * or without the calendar following. The callbacks read the props through a ref, so their identity
 * stays stable while they still use the values of the latest render.
 */
import { useCallback, useRef, useState } from 'react';
import { type ChoosingWidget, validateAndUpdateSegment } from './afterPlaceChosen';
import { getSuggestions } from './placeRequests';
import type { PlaceField, SuggestCallback, SuggestionRow } from './placeTypes';

export type LocationFieldsLogic = ChoosingWidget & {
  /** The field to focus. */
  field: PlaceField;
  headerTitles: [origin: string, destination: string];
  /** Moves the focus to a field. */
  tripClick?(field: PlaceField, segIndex: number): void;
  /** Called with true by the close button, and without a flag after a completed choice. */
  close(byButton?: boolean): void;
};

export function useLocationFields(props: LocationFieldsLogic) {
  const [errors, setErrors] = useState<string[]>([]);
  /** Number of error messages that the traveller has closed. The pickers restart after each of them. */
  const [refusals, setRefusals] = useState(0);
  // The prop gives just the initial value; later changes go through renderHeaderSection.
  const [headerField, setHeaderField] = useState(props.field);
  const [fieldOnSelection, setFieldOnSelection] = useState<PlaceField>();
  const latest = useRef(props);
  latest.current = props;

  const closeFlightTrip = useCallback((byButton?: boolean) => {
    latest.current.close(byButton);
    setFieldOnSelection(undefined);
  }, []);

  const clearErrors = useCallback(() => {
    setErrors([]);
    setRefusals((count) => count + 1);
  }, []);

  const getSuggestionsNative = useCallback(
    (text: string, callback: SuggestCallback) => getSuggestions(latest.current.type, text, callback),
    [],
  );

  const onSelection = useCallback(
    (row: SuggestionRow, segIndex: number, field: PlaceField) => {
      const widget = latest.current;
      const { errors: refusal, next } = validateAndUpdateSegment(widget, row, segIndex, field);
      // A choice for FROM leaves the present messages alone, while a TO choice with an empty list
      // clears them.
      if (field === 'TO') setErrors(refusal);
      if (next === 'stay') return;
      if (next === 'destination') {
        setFieldOnSelection('TO');
        widget.tripClick?.('TO', segIndex);
        return;
      }
      closeFlightTrip();
      // The timer opens the calendar after the close call has returned. Without showCalendar, the
      // optional chain skips the second call too.
      if (next === 'calendar') setTimeout(() => widget.showCalendar?.(0, segIndex, true)());
    },
    [closeFlightTrip],
  );

  // After a choice leads on to 'TO', that value outranks headerField until closing resets it, so
  // the title is headerTitles[1] even if headerField is still 'FROM'.
  const isOrigin = (fieldOnSelection ?? headerField) === 'FROM';
  return {
    errors,
    refusals,
    headerTitle: props.headerTitles[isOrigin ? 0 : 1],
    renderHeaderSection: setHeaderField,
    getSuggestionsNative,
    onSelection,
    closeFlightTrip,
    clearErrors,
  };
}
