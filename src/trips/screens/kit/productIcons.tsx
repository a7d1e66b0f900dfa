import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing, shapeDrawing } from '../../../kit/controls/controlDrawings';

type IconProps = { height?: number; width?: number; fill?: string; testID?: string };

const GRAY = '#808CA6';

export const PLANE =
  'M21.5 15.5v-2L13.5 8.5V3.2a1.5 1.5 0 0 0-3 0V8.5L2.5 13.5v2L10.5 13v5.3L8.3 20v1.5L12 20.4l3.7 1.1V20l-2.2-1.7V13Z';
const Flight = shapeDrawing(PLANE, GRAY);
const Buildings = lineDrawing(
  'M4 21V5H13V21M13 10H20V21M2.5 21H21.5M7 9H10M7 13H10M7 17H10M16 14H17M16 17H17',
  GRAY,
  1.6,
);
const Car = shapeDrawing(
  'M5.2 5.5L3 11.3V19h3v-2h12v2h3V11.3L18.8 5.5ZM6.6 7.3H17.4L18.7 11H5.3ZM6.8 12.6a1.4 1.4 0 1 0 0 2.8a1.4 1.4 0 0 0 0-2.8M17.2 12.6a1.4 1.4 0 1 0 0 2.8a1.4 1.4 0 0 0 0-2.8',
  GRAY,
);
const Taxi = shapeDrawing(
  'M9 3.2V5.5H5.2L3 11.3V19h3v-2h12v2h3V11.3L18.8 5.5H15V3.2ZM6.6 7.3H17.4L18.7 11H5.3ZM6.8 12.6a1.4 1.4 0 1 0 0 2.8a1.4 1.4 0 0 0 0-2.8M17.2 12.6a1.4 1.4 0 1 0 0 2.8a1.4 1.4 0 0 0 0-2.8M10 13.2h4v1.6h-4Z',
  GRAY,
);

export const FlightIcon = ({ height = 19.602, width = 18.02, fill }: IconProps) => (
  <Flight height={normalizeHeight(height)} width={normalizeWidth(width)} color={fill} />
);

export const BuildingsIcon = ({ height = 28, width = 28, fill }: IconProps) => (
  <Buildings height={normalizeHeight(height)} width={normalizeWidth(width)} color={fill} />
);

export const CarIcon = ({ height = 20, width = 20, fill }: IconProps) => (
  <Car height={normalize(height)} width={normalize(width)} color={fill} />
);

export const TaxiIcon = ({ height = 27, width = 27, fill, testID = 'taxi-icon' }: IconProps) => (
  <Taxi height={normalize(height)} width={normalize(width)} color={fill} testID={testID} />
);
