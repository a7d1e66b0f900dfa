import type { ViewStyle } from 'react-native';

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
