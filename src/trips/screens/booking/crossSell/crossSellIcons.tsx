import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { lineDrawing } from '../../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../../kit/theme/look';

type IconProps = { height?: number; width?: number; testID?: string };

const BLUE = '#006EE3';
const Hotel = lineDrawing(
  'M3 19V5M3 16H21M21 19V12A3 3 0 0 0 18 9H11V16M7 9.5A1.7 1.7 0 1 0 7 13A1.7 1.7 0 1 0 7 9.5',
  BLUE,
  1.6,
);
const Car = lineDrawing(
  'M4 11.5L6 6.5H18L20 11.5V18H17.5V16H6.5V18H4ZM4 11.5H20M7 13.8H8.5M15.5 13.8H17',
  BLUE,
  1.6,
);
const Taxi = lineDrawing(
  'M9.5 6.5V4H14.5V6.5M4 11.5L6 6.5H18L20 11.5V18H17.5V16H6.5V18H4ZM4 11.5H20M7 13.8H8.5M15.5 13.8H17',
  BLUE,
  1.6,
);
const Suitcase = lineDrawing('M4 8H20V20H4ZM9 8V4.5H15V8M12 11.5V16.5M9.5 14H14.5', BLUE, 1.8);

export const HotelIcon = ({ width = 24, height = 24 }: IconProps) => (
  <Hotel
    width={normalizeHeight(width)}
    height={normalizeHeight(height)}
    color={useKitColors().Primary}
    testID="hotel-icon"
  />
);

export const CarIconV2 = ({ width = 24, height = 24 }: IconProps) => (
  <Car
    width={normalizeHeight(width)}
    height={normalizeHeight(height)}
    color={useKitColors().Primary}
    testID="car-icon"
  />
);

export const TaxiIconV2 = ({ width = 24, height = 24, testID = 'taxi-icon' }: IconProps) => (
  <Taxi
    width={normalizeWidth(width)}
    height={normalizeHeight(height)}
    color={useKitColors().Primary}
    testID={testID}
  />
);

export const CompleteTripIcon = () => (
  <Suitcase width={normalize(22)} height={normalize(22)} color={useKitColors().Primary} />
);
