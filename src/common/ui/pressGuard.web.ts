import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

const stop = (event: Event) => event.stopPropagation();

/** While on, nothing inside the view can be pressed, but it still scrolls. */
export function usePressGuard(isOn: boolean): { ref: RefObject<View | null> } {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!isOn) return;
    element?.addEventListener('click', stop, true);
    return () => element?.removeEventListener('click', stop, true);
  }, [isOn]);
  return { ref: view };
}
