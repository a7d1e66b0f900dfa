/**
 * Creates a small record that belongs to one store but to none of its slices, so that no action replaces it. Every
 * store has a record of its own. Pass the `getState` that a thunk receives, which stays the same for the store's whole
 * life.
 */
export function perStore<Value extends object>(initial: () => Value) {
  const values = new WeakMap<() => unknown, Value>();
  return (getState: () => unknown): Value => {
    let value = values.get(getState);
    if (!value) values.set(getState, (value = initial()));
    return value;
  };
}
