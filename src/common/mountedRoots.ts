import { useEffect, useReducer } from 'react';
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
