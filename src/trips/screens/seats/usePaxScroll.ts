import { useEffect, useRef, useState } from 'react';
import type { FlatList, ViewToken } from 'react-native';
import { normalizeWidth } from '../../../common/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { SeatMapPassenger } from '../../domain/records/seatMapResponse';
import { dispatchTrips } from '../../domain/state/tripsState';
import { setActivePax } from '../../services/seatMap/seatMapActions';

/** Beside the first passenger. */
export const LIST_EDGE = normalizeWidth(12);
const RETRY_AFTER_MS = 500;
/** How long the list may glide to a passenger. */
const REST_AFTER_MS = 800;

/**
 * The list of passengers follows whose turn it is, and a finger that moves it gives the turn to the first in sight. While
 * it glides by itself, whom it passes gets no turn.
 */
export function usePaxScroll(passengers: readonly SeatMapPassenger[]) {
  const list = useRef<FlatList<SeatMapPassenger>>(null);
  const shown = useRef(passengers);
  shown.current = passengers;

  const [scroll] = useState(() => {
    let awaited: number | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const release = () => {
      awaited = undefined;
      clearTimeout(timer);
    };
    return {
      release,
      /** Brings a passenger to the front of the list. */
      showPassenger(paxId: number, delay = 0): void {
        release();
        const isShown = () => shown.current.findIndex(({ PaxId }) => PaxId === paxId);
        awaited = paxId;
        timer = setTimeout(() => {
          const index = isShown();
          if (index >= 0) list.current?.scrollToIndex({ index, viewOffset: LIST_EDGE, animated: true });
          timer = setTimeout(release, REST_AFTER_MS);
        }, delay);
      },
      // The list takes only the handlers that it is first drawn with.
      props: {
        viewabilityConfig: { itemVisiblePercentThreshold: 80 },
        onViewableItemsChanged({ viewableItems }: { viewableItems: ViewToken<SeatMapPassenger>[] }) {
          const paxId = viewableItems[0]?.item.PaxId ?? -1;
          if (paxId < 0 || awaited !== undefined) return;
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
