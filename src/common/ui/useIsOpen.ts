import { useCallback, useEffect, useRef } from 'react';

/** Gives a function that tells whether the component is still there: an answer may come after it has gone. */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}
