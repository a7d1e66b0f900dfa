import type { UnknownAction } from 'redux';

let waiting: UnknownAction[] | undefined = [];

/** Queues an action until the store is created. Returns false if the store already exists. */
export function queueEarlyAction(action: UnknownAction): boolean {
  waiting?.push(action);
  return waiting !== undefined;
}

/** Returns the queued actions for the new store, and ends the queue. */
export function takeEarlyActions(): UnknownAction[] {
  const actions = waiting ?? [];
  waiting = undefined;
  return actions;
}
