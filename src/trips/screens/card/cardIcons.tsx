import Svg, { Circle, Path } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';

type IconProps = { height?: number; width?: number; color?: string };
const GREEN = '#008A04';
const BLUE = '#006EE3';

const Tick = ({ height, width, testID }: { height: number; width: number; testID?: string }) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" aria-hidden testID={testID}>
    <Circle cx={12} cy={12} r={11} fill={GREEN} stroke="#FFFFFF" strokeWidth={2} />
    <Path d="M7 12.5L10.5 16L17 8.5" stroke="#FFFFFF" strokeWidth={2.5} fill="none" />
  </Svg>
);

/** Marks what has already been bought. */
export const GreenTickIcon = ({ height = 12, width = 12 }: IconProps) => (
  <Tick height={normalizeHeight(height)} width={normalizeWidth(width)} testID="green-tick-icon" />
);
export const CheckIconV2 = ({ height = 12.43, width = 12.43 }: IconProps) => (
  <Tick height={normalize(height)} width={normalize(width)} />
);

const Included = lineDrawing('M5 12.5L10 17.5L19 7', GREEN, 3);
export const TickIcon = ({ height = 12, width = 12 }: IconProps) => (
  <Included height={normalizeHeight(height)} width={normalizeWidth(width)} />
);

const Email = lineDrawing('M3 5.5H21V18.5H3ZM3.5 6.5L12 13L20.5 6.5', '#FFFFFF', 1.75);
export const EmailIconV2 = ({ height = 25, width = 25, color }: IconProps) => (
  <Email height={normalizeHeight(height)} width={normalizeWidth(width)} color={color} />
);

export const ShareDrawing = lineDrawing('M12 15V3M7.5 7L12 2.5L16.5 7M8 10.5H5V21.5H19V10.5H16', '#FFFFFF');

const TakeOff = lineDrawing(
  'M3 20.5H21M3.5 11L5.5 10.4L7.8 12.2L11.3 11.2L7.2 5.2L9.4 4.6L15.8 9.9L19 9A1.7 1.7 0 0 1 19.9 12.3L6.3 16Z',
  '#313541',
  1.5,
);
export const FlightTakeOffIcon = ({ height = 12, width = 12, color }: IconProps) => (
  <TakeOff height={normalize(height)} width={normalize(width)} color={color} />
);

const feature = (path: string) => {
  const Drawing = lineDrawing(path, BLUE, 1.5);
  return ({ height = 25, width = 25 }: IconProps) => (
    <Drawing height={normalize(height)} width={normalize(width)} />
  );
};
export const RideTrackingIcon = feature(
  'M12 21.5C15.5 17 18.5 13.5 18.5 9.5A6.5 6.5 0 0 0 5.5 9.5C5.5 13.5 8.5 17 12 21.5M12 7A2.5 2.5 0 1 0 12 12A2.5 2.5 0 1 0 12 7',
);
export const FreeWaitIcon = feature('M12 3A9 9 0 1 0 12 21A9 9 0 1 0 12 3M12 7.5V12.5L15.5 14.5');
export const EnglishSpeakingDriverIcon = feature(
  'M9 11A3.5 3.5 0 1 0 9 4A3.5 3.5 0 1 0 9 11M2.5 20C2.5 16.5 5 14 9 14S15.5 16.5 15.5 20ZM15.5 4.5H21.5V9.5H19L17 11.5V9.5H15.5Z',
);
