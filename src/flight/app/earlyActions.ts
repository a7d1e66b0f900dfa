import type { UnknownAction } from 'redux';

let waiting: UnknownAction[] | undefined = [];

/** Keeps an action for the store that is still to be made. False once there is one. */
export function keepForStore(action: UnknownAction): boolean {
  waiting?.push(action);
  return waiting !== undefined;
}

/** What was told before the store was made, for the store itself. */
export function takeEarlyActions(): UnknownAction[] {
  const actions = waiting ?? [];
  waiting = undefined;
  return actions;
}
