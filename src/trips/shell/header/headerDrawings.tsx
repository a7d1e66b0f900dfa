/*
 * Defines the header's line drawings as SVG paths, each with a default colour and, for the bell, a
 * thinner line.
 */
import { lineDrawing } from '../../../kit/controls/controlDrawings';

const LIGHT = '#FFFFFF';

export const MinimizeDrawing = lineDrawing('M5 9L12 16L19 9', LIGHT);
export const BellDrawing = lineDrawing('M18 16V11a6 6 0 0 0-12 0v5L4 18h16ZM10 21h4', LIGHT, 1.75);
export const MenuDrawing = lineDrawing('M4 7H20M4 12H20M4 17H20', LIGHT);
export const SearchDrawing = lineDrawing('M11 4a7 7 0 1 1 0 14a7 7 0 0 1 0-14M16 16L20.5 20.5', LIGHT);

export const ChatDrawing = lineDrawing('M4 5H20V16H11L6 20V16H4Z', '#006EE3');
/**
 * The last three segments are only 0.01 long and mark three dots inside the bubble, at x 8, 12 and
 * 16.
 */
export const ChatDrawingV3 = lineDrawing(
  'M12 4c-5 0-9 3.2-9 7.4c0 2.3 1.2 4.3 3 5.6V20.5L9.5 18.5c.8.2 1.6.3 2.5.3c5 0 9-3.2 9-7.4S17 4 12 4M8 11.4v.01M12 11.4v.01M16 11.4v.01',
  '#006EE3',
);
