import type { StoreEnhancer } from 'redux';

/**
 * Notifies subscribers only once after a series of dispatches, on a timer, so that the screens render once. The state
 * itself is updated immediately.
 */
export const notifyLater: StoreEnhancer = (createStore) => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  const subscriptions = new Set<{ listener: () => void }>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  store.subscribe(() => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      for (const { listener } of [...subscriptions]) listener();
    }, 0);
  });

  return {
    ...store,
    subscribe(listener) {
      const subscription = { listener };
      subscriptions.add(subscription);
      return () => void subscriptions.delete(subscription);
    },
  };
};
