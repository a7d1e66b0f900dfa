/** A list of functions that are all called when something is raised. */
export function createListeners<Values extends unknown[]>() {
  type Listener = (...values: Values) => void;
  const listeners = new Set<Listener>();
  const remove = (listener: Listener): void => {
    listeners.delete(listener);
  };

  return {
    /** Adds a listener and returns the function that removes it again. */
    add(listener: Listener): () => void {
      listeners.add(listener);
      return () => remove(listener);
    },
    remove,
    raise(...values: Values): void {
      // A copy, because a listener may add or remove others while it runs.
      for (const listener of [...listeners]) listener(...values);
    },
  };
}

/** The page spinners of one sub-app, which are all switched on and off together. */
export function createSpinnerRegistry() {
  const { add, remove, raise } = createListeners<[show: boolean]>();
  return { add, remove, toggleAnimation: raise };
}
