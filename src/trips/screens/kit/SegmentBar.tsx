import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getFlights } from '../../domain/booking/tripFlights';
import { getConfirmationSelector } from '../../domain/state/tripsSelectors';
import { getModifiedDateTime, TimeFormat } from '../../services/frame/tripDates';
import { Tabbar } from '../../shell/header/Tabbar';
import { useTripsSelector } from '../../shell/store/hooks';

type SegmentBarProps = {
  /** The id of a tab is the position of its flight in the trip. Not every flight has a tab. */
  tabs: readonly { id: number; title: string }[];
  activeId: number;
  onPress: (id: number) => void;
  /** Returns whether nothing is left to do for a flight. */
  isDone?: (id: number) => boolean;
};

/** Returns the tabs with distinct titles: if two flights have the same route, their titles include the date. */
function useFlightNames(tabs: SegmentBarProps['tabs']) {
  const flights = getFlights(useTripsSelector(getConfirmationSelector));
  return tabs.map(({ id, title }) => {
    const day = flights[id]?.departureDateTime;
    const isTwice = tabs.some((other) => other.id !== id && other.title === title);
    return {
      id: String(id),
      title:
        isTwice && day ? `${title}, ${getModifiedDateTime(day, TimeFormat.TRIP_CARD_DATE_MONTH)}` : title,
    };
  });
}

/** Delay before the first scroll, in ms, until the layout around the bar has settled. */
const FIRST_SCROLL_AFTER_MS = 1000;
const EDGE = normalizeWidth(16);

/** Tabs for the flights of a trip. */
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
      tabs={useFlightNames(tabs)}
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

/** `SegmentBar` with a shadow over the content that scrolls below it. */
export function SegmentStrip(props: SegmentBarProps) {
  const { strip } = sheet(useKitColors());
  if (!props.tabs.length) return null;
  return (
    <View style={strip}>
      <SegmentBar {...props} />
    </View>
  );
}

const sheet = kitThemed(({ Light, Shadow }) =>
  StyleSheet.create({
    strip: {
      zIndex: 1,
      paddingBottom: normalizeHeight(12),
      backgroundColor: Light,
      shadowColor: Shadow,
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.4,
      shadowRadius: 4,
      elevation: 4,
    },
  }),
);
