import type { ViewStyle } from 'react-native';
import { screenWidth } from '../../../common/platformValues';
import { seatNumber } from '../../../common/seats/cabin';
import type { SeatPress } from '../../../common/seats/SeatCell';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { impactFeedback } from '../../../platform/haptics';
import type { Seat, SeatRow } from '../../domain/records/seatMapResponse';
import { tripsState } from '../../domain/state/tripsState';
import type { SeatTooltip } from './SegmentSeatMap';
import type { SeatChoice } from './seatChoice';

export type TooltipPlace = Pick<ViewStyle, 'left' | 'right'>;

/** How near to the edge of the screen, in its points, a seat's note no longer stands over the middle of the seat. */
const NEAR = 12;
const NEARBY = 40;

/** Keeps the note over a seat on the screen. Takes the seat's left edge there. */
export function tooltipPlace(left: number, seatWidth: number, screenWidth: number): TooltipPlace {
  const room = screenWidth - left - seatWidth;
  if (left < NEAR) return { left: 0 };
  if (left > NEAR && left < NEARBY) return { left: -NEAR };
  return room < NEARBY ? { right: -room } : {};
}

/** Of the drawing in its place. */
const SEAT_WIDTH = 35;

/** Hands on which seat was pressed, and where its note finds room on the screen. */
export const seatPress =
  (does: SeatChoice, guid: () => string): SeatPress<Seat, SeatRow> =>
  (seat, row, anchor) => {
    void impactFeedback();
    const { seatMapTooltipVisible, seatMapTooltipPayload } = tripsState().SeatMapReducer ?? {};
    const values = {
      seat,
      rowIndex: row.RowIndex,
      previousTooltipOpen: seatMapTooltipVisible,
      previousTooltipSeatNumber: (seatMapTooltipPayload as SeatTooltip | undefined)?.seatNumber,
    };
    logEvent(EventNames.SEAT_PRESS, { ...values, guid: guid() }, values);
    const place = anchor?.getBoundingClientRect?.();
    const position = place
      ? tooltipPlace(place.left + (place.width - SEAT_WIDTH) / 2, SEAT_WIDTH, screenWidth)
      : {};
    does.onSeatSelection(seat, row.RowIndex, seat.ColumnName ?? '', seatNumber(row, seat), position);
  };
