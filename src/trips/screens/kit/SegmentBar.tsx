import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { normalizeWidth } from '../../../common/normalize';
import { Tabbar } from '../../shell/header/Tabbar';

type SegmentBarProps = {
  /** A tab's id is its flight's place in the trip. Not every flight has a tab. */
  tabs: readonly { id: number; title: string }[];
  activeId: number;
  onPress: (id: number) => void;
  /** Whether nothing is left to do for a flight. */
  isDone?: (id: number) => boolean;
};

/** When the bar first shows, the tabs around it have to come to rest. */
const FIRST_SCROLL_AFTER_MS = 1000;
const EDGE = normalizeWidth(16);

/** The flights of a trip. The one in front is kept in sight. */
export function SegmentBar({ tabs, activeId, onPress, isDone }: SegmentBarProps) {
  const bar = useRef<ScrollView>(null);
  const offsets = useRef<number[]>([]).current;
  const hasShown = useRef(false);
  const place = tabs.findIndex(({ id }) => id === activeId);
  useEffect(() => {
    const show = () => {
      hasShown.current = true;
      const x = offsets[place] ?? -1;
      if (x >= 0) bar.current?.scrollTo({ x: Math.max(0, x - EDGE), y: 0, animated: true });
    };
    if (hasShown.current) return show();
    const timer = setTimeout(show, FIRST_SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [place, offsets]);

  return (
    <Tabbar
      tabs={tabs.map(({ id, title }) => ({ id: String(id), title }))}
      keyExtractor={({ id }) => Number(id)}
      activeTabId={activeId}
      onTabPress={(id) => onPress(Number(id))}
      onCheckVerification={isDone && ((id) => isDone(Number(id)))}
      scrollable
      centerAligned
      style={styles.tabs}
      tabbarRef={bar}
      dataSourceCords={offsets}
      accessibilityLabel={globalThis.iLn.SelfServeResources.SeatMapFlights}
      testID="segment-bar"
    />
  );
}

const styles = StyleSheet.create({ tabs: { paddingHorizontal: EDGE } });
