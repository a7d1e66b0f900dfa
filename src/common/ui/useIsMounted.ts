import { useCallback, useEffect, useRef } from 'react';

/** For responses that may arrive after the component has gone. */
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
