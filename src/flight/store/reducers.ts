import isEqual from 'lodash/isEqual';
import { shallowEqual } from 'react-redux';
import type { UnknownAction } from 'redux';

/**
 * Change that an action makes to a slice. Each change declares the type of its own payload. The method syntax allows
 * changes with different payloads in one table.
 */
export type Change<State> = { change(state: State, payload: unknown): State }['change'];

export type SliceReducer<State> = (state: State | undefined, action: UnknownAction) => State;

type ReducerOptions<State> = {
  /** Returns the payload of an action. If the values are beside the type, this is the action itself. */
  payloadOf?(action: UnknownAction): unknown;
  /** Handles all other actions. By default, the state stays unchanged. */
  otherwise?(state: State, action: UnknownAction): State;
  /**
   * Compares the old and the new state by content. By default, each field must hold the very same value. Use this for a
   * small record whose changes create new lists or objects.
   */
  comparesContent?: boolean;
};

/** Returns `before` if both values are the same, otherwise `after`. */
export const keepSame = <Value>(
  before: Value,
  after: Value,
  isSame: (before: Value, after: Value) => boolean = shallowEqual,
): Value => (isSame(before, after) ? before : after);

/**
 * Creates a reducer from a table of action types and changes. An action that changes nothing returns the same state
 * object, so that no screen re-renders.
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

/** Wraps a change that reads fields of its payload. A missing payload counts as an empty record. */
export function fromRecord<State, Payload>(change: (state: State, payload: Payload) => State): Change<State> {
  return (state, payload) => change(state, (payload ?? {}) as Payload);
}

/** Copies the named fields from the payload. Fields that the payload lacks become undefined. */
export function takeFields<State>(...fields: NoInfer<keyof State>[]): Change<State> {
  return fromRecord((state, payload: Partial<State>) => {
    const next = { ...state };
    for (const field of fields) next[field] = payload[field] as State[keyof State];
    return next;
  });
}

export function setField<State>(field: NoInfer<keyof State>): Change<State> {
  return (state, payload) => ({ ...state, [field]: payload });
}

export function setTo<State>(values: NoInfer<Partial<State>>): Change<State> {
  return (state) => ({ ...state, ...values });
}

/** Fields that the payload lacks are lost. */
export function replaceState<State>(): Change<State> {
  return (_state, payload: State) => payload;
}
