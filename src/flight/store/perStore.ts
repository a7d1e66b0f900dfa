/**
 * A small record that belongs to one store but to none of its slices, so that no action replaces it. Another store
 * starts afresh. Thunks hand over the `getState` that they are given, which is the same for the store's whole life.
 */
export function perStore<Value extends object>(initial: () => Value) {
  const values = new WeakMap<() => unknown, Value>();
  return (getState: () => unknown): Value => {
    let value = values.get(getState);
    if (!value) values.set(getState, (value = initial()));
    return value;
  };
}
