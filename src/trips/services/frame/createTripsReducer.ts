import type { Reducer, UnknownAction } from 'redux';

/** What an action changes. The payload is what its creator made: each row names the fields that it reads. */
// biome-ignore lint/suspicious/noExplicitAny: the rows of one table take payloads of different kinds
type Changes<State> = (payload: any, state: State) => Partial<State>;

export type ChangeTable<State> = Record<string, Changes<State>>;

/** A slice as a table: action type → the fields that change. An action without a row gives back the same record. */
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
  /** The payload's field with the answer, when it is not named as the slice's. */
  from?: string;
  /** A started request takes away what is there. */
  clearsAtStart?: boolean;
  /** A failed one leaves what is there. */
  keepsOnFailure?: boolean;
  empty?: State[keyof State];
};

/** The three steps of a request that a slice keeps as result, loader and error. */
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
