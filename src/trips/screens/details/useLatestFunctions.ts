import { useRef } from 'react';

type Functions = Record<string, (...values: unknown[]) => unknown>;

/**
 * The same record, its functions behind ones that never change and call the last given. So what takes them draws anew
 * only when a value changes, and still reaches what its owner can do now.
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
