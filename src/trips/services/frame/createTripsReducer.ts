import type { Reducer, UnknownAction } from 'redux';

/**
 * Returns the state fields that an action changes. The payload has no type, because each action creator makes its own.
 */
// biome-ignore lint/suspicious/noExplicitAny: the rows of one table take payloads of different kinds
type Changes<State> = (payload: any, state: State) => Partial<State>;

export type ChangeTable<State> = Record<string, Changes<State>>;

/**
 * Creates a reducer from a table that maps action types to the changed fields. All other actions return the same state
 * object.
 */
export function createTripsReducer<State extends object>(
  initialState: State,
  table: ChangeTable<State>,
): Reducer<State, UnknownAction> {
  return (state = initialState, { type, payload }: UnknownAction) => {
    const changes = Object.hasOwn(table, type) ? table[type]?.(payload ?? {}, state) : undefined;
    return changes ? { ...state, ...changes } : state;
  };
}

type RequestFields<State> = { result: keyof State; loader: keyof State; error: keyof State };
type RequestTypes = { started: string; succeeded: string; failed: string };
type RequestHabits<State> = {
  /** Payload field with the response, if its name differs from that of the state field. */
  from?: string;
  /** Clears the previous result when a request starts. */
  clearsAtStart?: boolean;
  /** Keeps the previous result when a request fails. */
  keepsOnFailure?: boolean;
  empty?: State[keyof State];
};

/**
 * Returns the table rows for the start, success and failure of a request, which set a result, a loader and an error
 * field.
 */
export function requestFields<State extends object>(
  { result, loader, error }: RequestFields<State>,
  { started, succeeded, failed }: RequestTypes,
  { from = String(result), clearsAtStart, keepsOnFailure, empty }: RequestHabits<State> = {},
): ChangeTable<State> {
  const changes = (values: object) => values as Partial<State>;
  const without = { [result]: empty };
  return {
    [started]: () => changes({ ...(clearsAtStart ? without : {}), [loader]: true, [error]: undefined }),
    [succeeded]: (payload) => changes({ [result]: payload[from], [loader]: false, [error]: undefined }),
    [failed]: (payload) =>
      changes({ ...(keepsOnFailure ? {} : without), [loader]: false, [error]: payload.error }),
  };
}
