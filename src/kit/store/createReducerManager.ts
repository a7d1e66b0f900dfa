import { combineReducers, type Reducer, type UnknownAction } from 'redux';

export type ReducerMap = Record<string, Reducer>;
type State = Record<string, unknown>;

export function createReducerManager(initialReducers: ReducerMap) {
  const reducers = { ...initialReducers };
  let combined = combineReducers(reducers);
  let removed: string[] = [];

  return {
    getReducerMap: (): ReducerMap => reducers,
    reduce(state: State | undefined, action: UnknownAction): State {
      let remainingState = state;
      if (removed.length) {
        remainingState = Object.fromEntries(
          Object.entries(state ?? {}).filter(([key]) => !removed.includes(key)),
        );
        removed = [];
      }
      return combined(remainingState, action);
    },
    add(key: string | undefined, reducer: Reducer): void {
      if (!key || reducers[key]) return;
      reducers[key] = reducer;
      combined = combineReducers(reducers);
    },
    remove(key: string | undefined): void {
      if (!key || !reducers[key]) return;
      delete reducers[key];
      removed.push(key);
      combined = combineReducers(reducers);
    },
  };
}
export type ReducerManager = ReturnType<typeof createReducerManager>;
