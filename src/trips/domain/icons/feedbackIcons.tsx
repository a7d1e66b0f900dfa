import Svg, { Circle, Path } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Colors } from '../../../kit/theme/palette';

type IconSize = { height?: number; width?: number; testID?: string };

/** Hidden from screen readers, because the text beside the icon has the same meaning. */
const Mark = ({
  height = 39,
  width = 39,
  testID,
  path,
  color,
}: IconSize & { path: string; color: string }) => (
  <Svg
    height={normalizeHeight(height)}
    width={normalizeWidth(width)}
    viewBox="0 0 40 40"
    fill="none"
    aria-hidden
    testID={testID}
  >
    <Circle cx={20} cy={20} r={19} fill={color} />
    <Path d={path} stroke="#FFFFFF" strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

export const ConfirmIcon = (size: IconSize) => (
  <Mark {...size} path="M11 21L17.5 27.5L29.5 14" color="#008A04" />
);

export const CancelledIcon = (size: IconSize) => (
  <Mark {...size} path="M13.5 13.5L26.5 26.5M26.5 13.5L13.5 26.5" color="#B01010" />
);

/** Clock, for something that is still pending. */
export const UnConfirmedIcon = (size: IconSize) => (
  <Mark {...size} path="M20 11V21L26.5 25" color={Colors.Text.Warning} />
);

export const FailureIcon = (size: IconSize) => <CancelledIcon testID="failure-icon" {...size} />;
