/** Creates a list of functions that `raise` calls one after another. */
export function createListeners<Values extends unknown[]>() {
  type Listener = (...values: Values) => void;
  const listeners = new Set<Listener>();
  const remove = (listener: Listener): void => {
    listeners.delete(listener);
  };

  return {
    add(listener: Listener): () => void {
      listeners.add(listener);
      return () => remove(listener);
    },
    remove,
    raise(...values: Values): void {
      // Iterates over a copy, since a listener may add or remove others.
      for (const listener of [...listeners]) listener(...values);
    },
  };
}

/** Creates a registry for the loading indicators of a sub-app, which are switched on and off together. */
export function createSpinnerRegistry() {
  const { add, remove, raise } = createListeners<[show: boolean]>();
  return { add, remove, toggleAnimation: raise };
}
