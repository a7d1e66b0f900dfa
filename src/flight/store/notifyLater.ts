import type { StoreEnhancer } from 'redux';

/**
 * Tells subscribers once about a run of dispatches, on a timer after the last of them, so that the screens redraw
 * once. The state itself is never late.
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
