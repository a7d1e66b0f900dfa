import { useEffect, useRef, useState } from 'react';
import type { FlatList, ViewToken } from 'react-native';
import { normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { SeatMapPassenger } from '../../domain/records/seatMapResponse';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setActivePax } from '../../services/seatMap/seatMapActions';

/** Margin beside the first passenger. */
export const LIST_EDGE = normalizeWidth(12);
const RETRY_AFTER_MS = 500;
/** Time for the list to finish scrolling to a passenger, in ms. */
const REST_AFTER_MS = 800;

/**
 * Scrolls the list of passengers to the active one. If the traveller scrolls the list, the first visible passenger
 * becomes active. While the list scrolls by itself, passengers that move past do not become active.
 */
export function usePaxScroll(passengers: readonly SeatMapPassenger[]) {
  const list = useRef<FlatList<SeatMapPassenger>>(null);
  const latestPassengers = useRef(passengers);
  latestPassengers.current = passengers;

  const [scroll] = useState(() => {
    let targetPaxId: number | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const release = () => {
      targetPaxId = undefined;
      clearTimeout(timer);
    };
    return {
      release,
      /** Scrolls a passenger to the start of the list. */
      showPassenger(paxId: number, delay = 0): void {
        release();
        const indexOfPax = () => latestPassengers.current.findIndex(({ PaxId }) => PaxId === paxId);
        targetPaxId = paxId;
        timer = setTimeout(() => {
          const index = indexOfPax();
          if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: LIST_EDGE, animated: true });
          timer = setTimeout(release, REST_AFTER_MS);
        }, delay);
      },
      // `FlatList` only uses the handlers of its first render, so they must not change.
      props: {
        viewabilityConfig: { itemVisiblePercentThreshold: 80 },
        onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken<SeatMapPassenger>[] }) {
          const paxId = viewableItems[0]?.item.PaxId ?? -1;
          if (paxId < 0 || targetPaxId !== undefined) return;
          logEvent(EventNames.SEATMAP_PAX_UPDATED_ON_SCROLL, { paxId }, { paxId });
          dispatchTrips(setActivePax(paxId));
        },
        onScrollToIndexFailed({ index }: { index: number }) {
          setTimeout(
            () => list.current?.scrollToIndex({ index, viewOffset: LIST_EDGE, animated: true }),
            RETRY_AFTER_MS,
          );
        },
        onScrollBeginDrag: release,
        onTouchStart: release,
      },
    };
  });
  useEffect(() => scroll.release, [scroll]);
  return { list, ...scroll };
}

export type PaxScroll = ReturnType<typeof usePaxScroll>;
