import { useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';
import { screenWidth } from '../../../common/platformValues';
import { normalizeWidth } from '../../../common/ui/normalize';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { useTripsSelector } from '../../shell/store/hooks';
import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import {
  setCoachMarkPageUnderScroll,
  setCoachMarksDetails,
  setCoachMarksPageLoader,
} from '../../shell/tours/coachMarksActions';
import {
  getActiveCoachMarkIdSelector,
  getCoachMarksForcePageUpdateSelector,
  getCoachMarksPageSelector,
} from '../../shell/tours/coachMarksSelectors';
import { updateCoachMarkPageDetails, updateCoachMarkPositionsForPage } from '../../shell/tours/markAreas';
import { getSeatMapCoachMarkDetails } from '../../shell/tours/seatMapTour';
import { createSeatMapMarks } from './seatMapMarks';
import type { SegmentView } from './segmentView';

const PAGE = CoachMarkPage.SEAT_MAP;
const SEAT_WIDTH = 32;
/** Time for a scrolled map to settle before it is measured, in ms. */
const REST_AFTER_MS = 500;

/** Prepares the tour of the seat map: measures what it points at, and scrolls the first free seat into view. */
export function useSeatMapMarks(
  view: SegmentView,
  isOfferOpen?: boolean,
  canBeShown?: (can: boolean) => void,
) {
  const [marks] = useState(createSeatMapMarks);
  const rows = useRef<ScrollView>(null);
  const columns = useRef<ScrollView>(null);
  const root = useRef<View>(null);

  const page = useTripsSelector(getCoachMarksPageSelector);
  const markId = useTripsSelector(getActiveCoachMarkIdSelector);
  const forcePageUpdate = useTripsSelector(getCoachMarksForcePageUpdateSelector);
  const isAtSeat = markId === 'SELECT_SEAT';
  const seatTop = useTripsSelector(({ CoachMarksReducer }) =>
    isAtSeat ? (CoachMarksReducer?.coachMarksHighlightedAreaForSeatMap?.SELECT_SEAT?.top ?? 0) : 0,
  );

  const measureAll = () =>
    updateCoachMarkPositionsForPage(
      marks.coachMarkRefs,
      PAGE,
      marks.coachMarkDefaultValues,
      tripsState().CoachMarksReducer?.coachMarksHighlightedAreaForSeatMap,
    );
  // The overlay is rendered inside the seat map, so its positions are relative to the top of the map.
  const onSeatMapLayout = () =>
    root.current?.measure((_x, _y, _width, height, _pageX, top) =>
      updateCoachMarkPageDetails(PAGE, { top, height, addTop: -top }),
    );

  // biome-ignore lint/correctness/useExhaustiveDependencies: measures again when the offer above the map opens or closes
  useEffect(measureAll, [isOfferOpen]);

  const { isSeatMapAvailableForSegment, seated, tabs, seatMap } = view;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the tour reaches this page, or when the map has loaded
  useEffect(() => {
    canBeShown?.(isSeatMapAvailableForSegment);
    if (page !== PAGE) return;
    dispatchTrips(
      setCoachMarksDetails(
        getSeatMapCoachMarkDetails({
          totalPassengers: seated.length,
          totalSegments: tabs.length,
          totalColumns: seatMap.SeatColumns?.length ?? 0,
        }),
      ),
    );
    for (const scroll of [rows, columns]) scroll.current?.scrollTo({ x: 0, y: 0, animated: false });
    if (forcePageUpdate) measureAll();
    onSeatMapLayout();
  }, [isSeatMapAvailableForSegment, page]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the screen closes
  useEffect(() => () => canBeShown?.(false), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the seat has moved
  useEffect(() => {
    if (!isAtSeat || page !== PAGE) return;
    const { coachMarksHighlightedAreaForSeatMap: areas, coachMarksPageDetails } =
      tripsState().CoachMarksReducer ?? {};
    const { left = 0, top = 0, height = 0, width } = areas?.SELECT_SEAT ?? {};
    if (!width) return;
    const map = coachMarksPageDetails?.[PAGE];
    const titles = areas?.VIEW_ALL_SEATS;
    const isPastRightEdge = left >= screenWidth - normalizeWidth(SEAT_WIDTH);
    const isBelow = top + height + (map?.top ?? 0) > (map?.height ?? 0);
    if (isPastRightEdge || isBelow) {
      dispatchTrips(setCoachMarkPageUnderScroll(true));
      columns.current?.scrollTo({ x: left, animated: true });
      rows.current?.scrollTo({ y: top - ((titles?.top ?? 0) + (titles?.height ?? 0)), animated: true });
    }
    dispatchTrips(setCoachMarksPageLoader(false));
    const timer = setTimeout(() => {
      measureAll();
      dispatchTrips(setCoachMarkPageUnderScroll(false));
    }, REST_AFTER_MS);
    return () => clearTimeout(timer);
  }, [seatTop, isAtSeat, page]);

  return {
    marks,
    rows,
    columns,
    root,
    onSeatMapLayout,
    scrollDisabled: page === PAGE && Boolean(markId),
    onScrollEnd: () => dispatchTrips(setCoachMarkPageUnderScroll(false)),
  };
}
