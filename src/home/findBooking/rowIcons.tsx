import { lineDrawing, shapeDrawing } from '../../kit/controls/controlDrawings';

const GRAY = '#51555E';
export const OneWayArrow = lineDrawing('M3 12H20M14 6L20 12L14 18', GRAY);
export const RoundTripArrow = lineDrawing('M5 8H20M16 4L20 8L16 12M19 16H4M8 12L4 16L8 20', GRAY);
export const SendIcon = lineDrawing('M21 3L10 14M21 3L14 21L10 14L3 10Z', GRAY);
export const CarIcon = shapeDrawing(
  'M5 5.5L3 11.3V19H6V17H18V19H21V11.3L19 5.5ZM6.6 7.3H17.4L18.7 11H5.3Z',
  GRAY,
);
export const HotelIcon = lineDrawing(
  'M4 21V5H13V21M13 10H20V21M2.5 21H21.5M7 9H10M7 13H10M7 17H10M16 14H17',
  GRAY,
);
export const VacationIcon = lineDrawing('M4 8H20V20H4ZM9 8V5H15V8M4 13H20', GRAY);
