import { useCallback, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { measureAndScroll, scrollToPosition } from '../../../../common/ui/scrolling';

/** How the parts of the payment page bring something into view. Nothing happens while it is not laid out. */
export function useBookScroll() {
  const scroll = useRef<ScrollView>(null);
  const scrollTo = useCallback((target: View | null, offset = 0) => {
    if (target) measureAndScroll({ current: target }, scroll, offset);
  }, []);
  const scrollToTop = useCallback(() => scrollToPosition(scroll, 0), []);
  return { scroll, scrollTo, scrollToTop };
}
