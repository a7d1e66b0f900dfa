import { useRef } from 'react';

type Functions = Record<string, (...values: unknown[]) => unknown>;

/**
 * Returns the props with each function wrapped in one that never changes and calls the latest version. Memoised
 * components then re-render only when a value changes.
 */
export function useLatestFunctions<Props extends object>(props: Props): Props {
  const latest = useRef<Functions>({});
  latest.current = props as unknown as Functions;
  const lasting = useRef<Functions>({}).current;
  return Object.fromEntries(
    Object.entries(props).map(([name, value]) => {
      if (typeof value !== 'function') return [name, value];
      lasting[name] ??= (...values) => latest.current[name]?.(...values);
      return [name, lasting[name]];
    }),
  ) as Props;
}
