import { createContext, useContext } from 'react';
import {
  type CellRendererProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type SectionList,
  View,
} from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { TripListItem } from '../../domain/records/tripListItem';

type List = Pick<SectionList, 'getScrollResponder'>;

/**
 * Restores the scroll position that a list had when one of its trips was opened, even if the list was reloaded since
 * and trips have disappeared or changed their height. Stops when the traveller scrolls.
 */
export function createScrollRestorer() {
  let list: List | null = null;
  let offset = 0;
  let targetOffset = 0;
  /** True from when the list is mounted until its position is restored or a trip is opened. */
  let needsRestore = false;
  /** Distance of each trip from the start of the list. */
  const places = new Map<string, number>();
  /**
   * Distance of each trip from the top of the visible part of the list when a trip was opened. The opened trip comes
   * first, then its neighbours.
   */
  let savedPositions: { guid: string; top: number }[] = [];

  function restoreScroll(): void {
    const trip = savedPositions.find(({ guid }) => places.has(guid));
    if (!trip) return;
    targetOffset = Math.max(0, places.get(trip.guid)! - trip.top);
    if (Math.abs(targetOffset - offset) > 1)
      list?.getScrollResponder()?.scrollTo({ y: targetOffset, animated: false });
    else if (trip === savedPositions[0]) needsRestore = false;
  }

  return {
    ref(newList: List | null): void {
      list = newList;
      needsRestore = true;
      offset = 0;
      places.clear();
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
      if (!nativeEvent.layoutMeasurement.height) return;
      offset = nativeEvent.contentOffset.y;
      if (Math.abs(offset - targetOffset) > 1) savedPositions = [];
    },
    onRowLayout(guid: string, y: number): void {
      if (guid) places.set(guid, y);
      restoreScroll();
    },
    /** Called when a trip is opened. */
    keep(guid: string): void {
      const place = places.get(guid) ?? 0;
      const distance = (other: number) => Math.abs(other - place);
      savedPositions = [...places]
        .sort(([, one], [, other]) => distance(one) - distance(other))
        .map(([id, at]) => ({ guid: id, top: at - offset }));
      targetOffset = offset;
      needsRestore = false;
    },
    letGo(): void {
      savedPositions = [];
    },
    /**
     * Number of trips that a newly mounted list needs to reach its previous position. 0 once the position is restored.
     */
    rows: () => (needsRestore ? savedPositions.filter(({ top }) => top < screenHeight).length : 0),
  };
}

export const ScrollRestorerContext = createContext<ReturnType<typeof createScrollRestorer> | null>(null);

/** Wrapper around each row of the list that reports the row's position. */
export function MeasuredRow({
  item,
  cellKey: _,
  index: __,
  onLayout,
  ...row
}: CellRendererProps<TripListItem>) {
  const place = useContext(ScrollRestorerContext);
  return (
    <View
      {...row}
      onLayout={(event) => {
        const { y, width } = event.nativeEvent.layout;
        // In a browser, rows behind another screen have no size, from which the list would calculate wrong positions.
        if (!width) return;
        onLayout?.(event);
        place?.onRowLayout(getTransactionGuidFromTrip(item), y);
      }}
    />
  );
}
