import { useCallback, useEffect, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import { useAppDispatch, useAppStore } from '../../store/hooks';
import { selectContracts } from '../../store/listing/listingSelectors';
import { offerToRetryLoading } from '../../ui/showFailure';
import { cardsFrom } from '../cards/cardHeights';
import { getMoreContracts } from '../list/paging';
import { providePageScroll } from '../pageScroll';
import { holdCard } from './holdCard';
import { listingScrollEventsHandler } from './listingScrollEvents';

const NEAR_END = 20;
const NEXT_PAGE_AFTER_MS = 1000;
const GIVE_UP_AFTER_MS = 3000;

/** Scrolling of the results: the current offset, the way back to the top, and loading the next page at the end. */
export function usePageScroll(isEnhanced: boolean) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const list = useRef<FlatList>(null);
  const [showScrollIcon, setShowScrollIcon] = useState(false);
  const page = useRef({
    offset: 0,
    askedAt: Number.NEGATIVE_INFINITY,
    targetOffset: undefined as number | undefined,
    isTaken: false,
  }).current;

  const scrollTo = useCallback(
    (offset: number, animated: boolean) => {
      page.targetOffset = undefined;
      list.current?.scrollToOffset({ offset, animated });
    },
    [page],
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const top = () => (list.current?.getNativeScrollRef() as View | null)?.getBoundingClientRect?.().top ?? 0;
    // At the top of the page no card counts as being read, so new results may appear there.
    const isReading = () => page.offset >= 1 && page.targetOffset === undefined;
    const unregister = providePageScroll({
      offset: () => page.offset,
      cardInView: () => (isReading() ? cardsFrom(top())[0]?.key : undefined),
      holdCard() {
        if (!isReading()) return () => {};
        page.isTaken = false;
        return holdCard({
          top,
          contracts: () => selectContracts(store.getState()),
          isUserScrolling: () => page.isTaken,
          moveBy(distance) {
            page.offset = Math.max(0, page.offset + distance);
            list.current?.scrollToOffset({ offset: page.offset, animated: false });
          },
        });
      },
      scrollTo(offset) {
        scrollTo(offset, false);
        // Rows are rendered only as the list passes them, so reaching the offset may take several moves.
        page.targetOffset = offset;
        clearTimeout(timer);
        timer = setTimeout(() => {
          page.targetOffset = undefined;
        }, GIVE_UP_AFTER_MS);
      },
    });
    return () => {
      unregister();
      clearTimeout(timer);
    };
  }, [page, scrollTo, store]);

  const onContentSizeChange = useCallback(
    (_width: number, height: number) => {
      const { targetOffset, offset } = page;
      if (targetOffset === undefined) return;
      list.current?.scrollToOffset({ offset: targetOffset, animated: false });
      if (height > targetOffset && Math.abs(offset - targetOffset) < 1) page.targetOffset = undefined;
    },
    [page],
  );

  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
      const { y } = contentOffset;
      page.offset = y;
      if (page.targetOffset !== undefined && Math.abs(y - page.targetOffset) < 1)
        page.targetOffset = undefined;
      listingScrollEventsHandler.raiseEvent(y);
      const threshold = layoutMeasurement.height * (isEnhanced ? 0.5 : 1);
      if (y !== threshold) setShowScrollIcon(y > threshold);

      const distanceToEnd = contentSize.height - (y + layoutMeasurement.height);
      // While the page scrolls back to an offset, the list may still be short. Reaching its end must not load more
      // fares then.
      if (distanceToEnd >= NEAR_END || page.targetOffset !== undefined) return;
      const now = performance.now();
      if (now - page.askedAt < NEXT_PAGE_AFTER_MS) return;
      page.askedAt = now;
      const loadMore = (): Promise<unknown> =>
        dispatch(getMoreContracts()).catch(offerToRetryLoading(loadMore));
      void loadMore();
    },
    [dispatch, page, isEnhanced],
  );
  /** The traveller scrolls now, so automatic scrolling stops. */
  const onScrollBeginDrag = useCallback(() => {
    page.targetOffset = undefined;
    page.isTaken = true;
  }, [page]);

  const goToTop = useCallback((isInstant?: boolean) => scrollTo(0, !isInstant), [scrollTo]);
  return { list, showScrollIcon, goToTop, scrolling: { onScroll, onScrollBeginDrag, onContentSizeChange } };
}
