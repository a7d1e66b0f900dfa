import { type RefObject, useCallback, useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { scrollToPosition } from '../../common/ui/scrolling';

/** Tracks the month at the top of the list, and scrolls back to that month after the phone has been turned. */
export function useMonthInView(scroll: RefObject<ScrollView | null>, offsets: number[], start: number) {
  const view = useRef({ y: start, offsets });
  const monthInView = useCallback(() => {
    const { y, offsets: tops } = view.current;
    return Math.max(tops.filter((top) => top <= y).length - 1, 0);
  }, []);
  useLayoutEffect(() => {
    if (view.current.offsets === offsets) return;
    const y = offsets[monthInView()] ?? 0;
    view.current = { y, offsets };
    scrollToPosition(scroll, { y, animated: false });
  }, [offsets, scroll, monthInView]);
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    view.current.y = nativeEvent.contentOffset.y;
  }, []);
  return { monthInView, onScroll };
}
