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
 * Brings a list back to where it stood when one of its trips was opened, also when it was loaded anew meanwhile and
 * trips have gone or grown. It ends when the traveller scrolls.
 */
export function createKeptPlace() {
  let list: List | null = null;
  let offset = 0;
  let wanted = 0;
  /** It was loaded anew since the trip was opened, and does not stand at its place yet. */
  let isAnew = false;
  /** How far below the beginning of the list each trip stands. */
  const places = new Map<string, number>();
  /** How far below the top of the screen each of them stood: first the trip that was opened, then its neighbours. */
  let kept: { guid: string; top: number }[] = [];

  function bringBack(): void {
    const trip = kept.find(({ guid }) => places.has(guid));
    if (!trip) return;
    wanted = Math.max(0, places.get(trip.guid)! - trip.top);
    if (Math.abs(wanted - offset) > 1) list?.getScrollResponder()?.scrollTo({ y: wanted, animated: false });
    else if (trip === kept[0]) isAnew = false;
  }

  return {
    ref(given: List | null): void {
      list = given;
      isAnew = true;
      offset = 0;
      places.clear();
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
      if (!nativeEvent.layoutMeasurement.height) return;
      offset = nativeEvent.contentOffset.y;
      if (Math.abs(offset - wanted) > 1) kept = [];
    },
    onRowLayout(guid: string, y: number): void {
      if (guid) places.set(guid, y);
      bringBack();
    },
    /** Called as the trip is opened. */
    keep(guid: string): void {
      const place = places.get(guid) ?? 0;
      const distance = (other: number) => Math.abs(other - place);
      kept = [...places]
        .sort(([, one], [, other]) => distance(one) - distance(other))
        .map(([id, at]) => ({ guid: id, top: at - offset }));
      wanted = offset;
      isAnew = false;
    },
    letGo(): void {
      kept = [];
    },
    /** So many trips a list that was loaded anew needs to reach its place. */
    rows: () => (isAnew ? kept.filter(({ top }) => top < screenHeight).length : 0),
  };
}

export const KeptPlace = createContext<ReturnType<typeof createKeptPlace> | null>(null);

/** A row of the list, as the list wraps it by itself, which tells its place. */
export function KeptRow({ item, cellKey: _, index: __, onLayout, ...row }: CellRendererProps<TripListItem>) {
  const place = useContext(KeptPlace);
  return (
    <View
      {...row}
      onLayout={(event) => {
        const { y, width } = event.nativeEvent.layout;
        // Behind another screen a browser lays nothing out, from which the list would work out wrong places.
        if (!width) return;
        onLayout?.(event);
        place?.onRowLayout(getTransactionGuidFromTrip(item), y);
      }}
    />
  );
}
