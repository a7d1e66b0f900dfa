import { useCallback, useEffect, useRef } from 'react';

/** Returns a function that is true while the component is mounted, for responses that may arrive after it has gone. */
export function useIsMounted(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return useCallback(() => isOpen.current, []);
}
