import { useCallback, useEffect, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import { useAppDispatch, useAppStore } from '../../store/hooks';
import { selectContracts } from '../../store/listing/listingSelectors';
import { offerMoreAgain } from '../../ui/tellFailure';
import { cardsFrom } from '../cards/cardHeights';
import { getMoreContracts } from '../list/paging';
import { providePageScroll } from '../pageScroll';
import { holdCard } from './holdCard';
import { listingScrollEventsHandler } from './listingScrollEvents';

const NEAR_END = 20;
const NEXT_PAGE_AFTER_MS = 1000;
const GIVE_UP_AFTER_MS = 3000;

/** The results' own scrolling: where they stand, the way to their top, and the next page at their end. */
export function usePageScroll(isEnhanced: boolean) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const list = useRef<FlatList>(null);
  const [showScrollIcon, setShowScrollIcon] = useState(false);
  const page = useRef({
    offset: 0,
    askedAt: Number.NEGATIVE_INFINITY,
    wanted: undefined as number | undefined,
    isTaken: false,
  }).current;

  const scrollTo = useCallback(
    (offset: number, animated: boolean) => {
      page.wanted = undefined;
      list.current?.scrollToOffset({ offset, animated });
    },
    [page],
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const top = () => (list.current?.getNativeScrollRef() as View | null)?.getBoundingClientRect?.().top ?? 0;
    // At its top the page is being looked at as a whole: there the new results may show.
    const isRead = () => page.offset >= 1 && page.wanted === undefined;
    const leave = providePageScroll({
      offset: () => page.offset,
      cardInView: () => (isRead() ? cardsFrom(top())[0]?.key : undefined),
      holdCard() {
        if (!isRead()) return () => {};
        page.isTaken = false;
        return holdCard({
          top,
          contracts: () => selectContracts(store.getState()),
          isTaken: () => page.isTaken,
          moveBy(distance) {
            page.offset = Math.max(0, page.offset + distance);
            list.current?.scrollToOffset({ offset: page.offset, animated: false });
          },
        });
      },
      scrollTo(offset) {
        scrollTo(offset, false);
        // The rows on the way are drawn while the list passes them, so the place may need several moves.
        page.wanted = offset;
        clearTimeout(timer);
        timer = setTimeout(() => {
          page.wanted = undefined;
        }, GIVE_UP_AFTER_MS);
      },
    });
    return () => {
      leave();
      clearTimeout(timer);
    };
  }, [page, scrollTo, store]);

  const onContentSizeChange = useCallback(
    (_width: number, height: number) => {
      const { wanted, offset } = page;
      if (wanted === undefined) return;
      list.current?.scrollToOffset({ offset: wanted, animated: false });
      if (height > wanted && Math.abs(offset - wanted) < 1) page.wanted = undefined;
    },
    [page],
  );

  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
      const { y } = contentOffset;
      page.offset = y;
      if (page.wanted !== undefined && Math.abs(y - page.wanted) < 1) page.wanted = undefined;
      listingScrollEventsHandler.raiseEvent(y);
      const threshold = layoutMeasurement.height * (isEnhanced ? 0.5 : 1);
      if (y !== threshold) setShowScrollIcon(y > threshold);

      const rest = contentSize.height - (y + layoutMeasurement.height);
      // On the way back to a place the list may still be short.
      if (rest >= NEAR_END || page.wanted !== undefined) return;
      const now = performance.now();
      if (now - page.askedAt < NEXT_PAGE_AFTER_MS) return;
      page.askedAt = now;
      const ask = (): Promise<unknown> => dispatch(getMoreContracts()).catch(offerMoreAgain(ask));
      void ask();
    },
    [dispatch, page, isEnhanced],
  );
  /** The traveller takes over. */
  const onScrollBeginDrag = useCallback(() => {
    page.wanted = undefined;
    page.isTaken = true;
  }, [page]);

  const goToTop = useCallback((isInstant?: boolean) => scrollTo(0, !isInstant), [scrollTo]);
  return { list, showScrollIcon, goToTop, scrolling: { onScroll, onScrollBeginDrag, onContentSizeChange } };
}
