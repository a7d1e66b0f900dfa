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
import type { SeatMapHandlers } from './seatMapHandlers';

export type TooltipPlace = Pick<ViewStyle, 'left' | 'right'>;

/** Distances from the edge of the screen, in points, within which a tooltip is no longer centred above its seat. */
const NEAR = 12;
const NEARBY = 40;

/**
 * Returns the position that keeps a seat's tooltip on the screen. `left` is the left edge of the seat on the screen.
 */
export function tooltipPlace(left: number, seatWidth: number, screenWidth: number): TooltipPlace {
  const room = screenWidth - left - seatWidth;
  if (left < NEAR) return { left: 0 };
  if (left > NEAR && left < NEARBY) return { left: -NEAR };
  return room < NEARBY ? { right: -room } : {};
}

/** Width of the drawing, which is centred in the place of its seat. */
const SEAT_WIDTH = 35;

/** Returns the handler for presses on seats. It also calculates where the tooltip fits on the screen. */
export const seatPress =
  (handlers: SeatMapHandlers, guid: () => string): SeatPress<Seat, SeatRow> =>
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
    handlers.onSeatSelection(seat, row.RowIndex, seat.ColumnName ?? '', seatNumber(row, seat), position);
  };
