import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { themed, useColors } from './colors';
import { Mark } from './Mark';
import { PressArea } from './PressArea';

type CarouselProps = {
  /** Screen reader name of the carousel. */
  label: string;
  pages: readonly { key: string; content: ReactNode }[];
  /** Index of the page to show. Changing it scrolls to that page. */
  page?: number;
  onPageChange?: (page: number) => void;
  /** Height of the pages. Defaults to that of the tallest page. */
  height?: number;
  /** Adds buttons for the previous and next page, with these screen reader labels. */
  buttons?: { previous: string; next: string };
  dotColor?: string;
  /**
   * Interval in ms at which the pages turn by themselves, until the traveller touches them. Starts over after the last
   * page.
   */
  turnsAfterMs?: number;
};

export function Carousel({ label, pages, page = 0, onPageChange, height, buttons, ...props }: CarouselProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const scroll = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  const [currentPage, setCurrentPage] = useState(page);
  const [isTouched, setTouched] = useState(false);
  /** Target page of a programmatic scroll. Pages passed on the way are not reported. */
  const targetPage = useRef<number>(undefined);
  const last = pages.length - 1;

  const turnTo = useRef((_page: number) => {});
  turnTo.current = (next) => {
    if (next !== currentPage) targetPage.current = next;
    scroll.current?.scrollTo({ x: next * width, animated: next !== currentPage });
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / Math.max(width, 1));
    if (next === currentPage || (targetPage.current !== undefined && next !== targetPage.current)) return;
    targetPage.current = undefined;
    setCurrentPage(next);
    onPageChange?.(next);
  };
  useEffect(() => {
    if (width) turnTo.current(Math.max(Math.min(page, last), 0));
  }, [page, width, last]);

  const { turnsAfterMs } = props;
  useEffect(() => {
    if (!turnsAfterMs || isTouched || last < 1) return;
    const timer = setTimeout(() => turnTo.current(currentPage === last ? 0 : currentPage + 1), turnsAfterMs);
    return () => clearTimeout(timer);
  }, [turnsAfterMs, isTouched, last, currentPage]);

  const arrow = (step: 1 | -1, name: string) => {
    const disabled = step > 0 ? currentPage >= last : currentPage <= 0;
    return (
      <PressArea
        accessibilityLabel={name}
        disabled={disabled}
        onPress={() => {
          setTouched(true);
          turnTo.current(currentPage + step);
        }}
        style={[styles.arrow, disabled && styles.dimmed]}
      >
        <View style={{ transform: [{ rotate: step > 0 ? '-90deg' : '90deg' }] }}>
          <Mark name="down" color={colors.link} />
        </View>
      </PressArea>
    );
  };
  return (
    <View role="group" aria-label={`${label} ${currentPage + 1}/${pages.length}`}>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={onScroll}
        onTouchStart={() => {
          targetPage.current = undefined;
          setTouched(true);
        }}
        onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        style={{ height }}
      >
        {pages.map(({ key, content }) => (
          <View key={key} style={{ width }}>
            {content}
          </View>
        ))}
      </ScrollView>
      {last > 0 && (
        <View style={styles.foot}>
          {buttons && arrow(-1, buttons.previous)}
          {pages.map(({ key }, index) => (
            <View
              key={key}
              style={[
                styles.dot,
                index === currentPage && [styles.current, { backgroundColor: props.dotColor ?? colors.link }],
              ]}
            />
          ))}
          {buttons && arrow(1, buttons.next)}
        </View>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginTop: 8 },
    dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: colors.controlBorder },
    current: { width: 8, height: 8 },
    arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    dimmed: { opacity: 0.3 },
  }),
);
