import isEqual from 'lodash/isEqual';
import { shallowEqual } from 'react-redux';
import type { UnknownAction } from 'redux';

/**
 * How a slice answers one action. The payload's form belongs to the action type, so each change names its own;
 * the method form lets changes with different payloads stand in one table.
 */
export type Change<State> = { change(state: State, payload: unknown): State }['change'];

export type SliceReducer<State> = (state: State | undefined, action: UnknownAction) => State;

type ReducerOptions<State> = {
  /** For actions that carry their values beside the type: the action itself. */
  payloadOf?(action: UnknownAction): unknown;
  /** What any other action does; by default it gives back the very same state. */
  otherwise?(state: State, action: UnknownAction): State;
  /**
   * How it is seen that an action changed nothing. By default each field must hold the very same value; a small
   * record whose changes write lists or records anew compares them by content.
   */
  comparesContent?: boolean;
};

/** The earlier record where the later one says the same. */
export const keepSame = <Value>(
  before: Value,
  after: Value,
  isSame: (before: Value, after: Value) => boolean = shallowEqual,
): Value => (isSame(before, after) ? before : after);

/**
 * Makes a reducer from a table of action type to change. An action that changes nothing gives back the same record,
 * so that no screen redraws for it.
 */
export function createReducer<State>(
  initialState: State,
  changes: Record<string, Change<State>>,
  {
    payloadOf = (action) => action.payload,
    otherwise = (state) => state,
    comparesContent,
  }: ReducerOptions<State> = {},
): SliceReducer<State> {
  const byType = new Map(Object.entries(changes));
  return (state = initialState, action) => {
    const change = byType.get(action.type);
    const next = change ? change(state, payloadOf(action)) : otherwise(state, action);
    if (next === state) return state;
    return keepSame(state, next, comparesContent ? isEqual : shallowEqual);
  };
}

/** A change that reads fields of its payload. Without a payload it finds none of them, instead of failing. */
export function fromRecord<State, Payload>(change: (state: State, payload: Payload) => State): Change<State> {
  return (state, payload) => change(state, (payload ?? {}) as Payload);
}

/** The named fields take the payload's fields of the same names; one that the payload lacks loses its value. */
export function takeFields<State>(...fields: NoInfer<keyof State>[]): Change<State> {
  return fromRecord((state, payload: Partial<State>) => {
    const next = { ...state };
    for (const field of fields) next[field] = payload[field] as State[keyof State];
    return next;
  });
}

/** The field becomes the payload itself. */
export function setField<State>(field: NoInfer<keyof State>): Change<State> {
  return (state, payload) => ({ ...state, [field]: payload });
}

/** The given fields are set, whatever the payload. */
export function setTo<State>(values: NoInfer<Partial<State>>): Change<State> {
  return (state) => ({ ...state, ...values });
}

/** The payload takes the place of the whole state: fields that it lacks are gone. */
export function replaceState<State>(): Change<State> {
  return (_state, payload: State) => payload;
}
