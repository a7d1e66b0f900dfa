import { createContext, useContext, useEffect, useReducer } from 'react';
import { createListeners } from '../records/listeners';

const { add, raise } = createListeners<[]>();

/** Re-renders all mounted roots. Available globally as `refreshApp`. */
export const refreshRoots = (): void => raise();

/** For root components. Returns a number that increases, and so re-renders the root, whenever the app is refreshed. */
export function useRefreshCount(): number {
  const [count, refresh] = useReducer((before: number) => before + 1, 0);
  useEffect(() => add(refresh), []);
  return count;
}

const RefreshContext = createContext(0);

/** Passes the number from `useRefreshCount` down to all components of a root. */
export const RefreshProvider = RefreshContext.Provider;

/**
 * Re-renders a component when the app is refreshed, even if the component is memoised or behind a navigator. Its state,
 * such as a half-completed form, is kept.
 */
export const useRefresh = (): number => useContext(RefreshContext);
