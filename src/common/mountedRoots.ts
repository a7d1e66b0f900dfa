import { createContext, useContext, useEffect, useReducer } from 'react';
import { createListeners } from './listeners';

const { add, raise } = createListeners<[]>();

/** Asks every mounted root to draw itself anew; the whole app knows it as `refreshApp`. */
export const refreshRoots = (): void => raise();

/** For the component that a host mounts: grows, and so draws it anew, whenever the app is asked to refresh. */
export function useRefreshCount(): number {
  const [count, refresh] = useReducer((before: number) => before + 1, 0);
  useEffect(() => add(refresh), []);
  return count;
}

const RefreshContext = createContext(0);

/** Hands a root's count down to what it draws. */
export const RefreshProvider = RefreshContext.Provider;

/**
 * Draws a component again with its root, though it is memoised or stands behind a navigator. What it holds, such as a
 * form that is half filled in, stays.
 */
export const useRefresh = (): number => useContext(RefreshContext);
