import Svg, { Path, Rect } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Colors } from '../../../kit/theme/palette';

type IconSize = { height?: number; width?: number };

/** Returns an icon of a boarding pass with a sign for its status. */
const pass =
  (sign: string, color: string) =>
  ({ height = 77, width = 91 }: IconSize) => (
    <Svg
      height={normalizeHeight(height)}
      width={normalizeWidth(width)}
      viewBox="0 0 91 77"
      fill="none"
      aria-hidden
    >
      <Rect x={4} y={14} width={72} height={46} rx={6} fill="#E7EFFF" stroke="#A6B2CC" strokeWidth={2} />
      <Path
        d="M56 15V59M13 26H34M13 34H46M13 42H40"
        stroke="#A6B2CC"
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeDasharray="4 4"
      />
      <Path d="M72 38a16 16 0 1 1 0 32a16 16 0 0 1 0-32" fill={color} stroke="#FFFFFF" strokeWidth={2} />
      <Path d={sign} stroke="#FFFFFF" strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );

export const BoardingPassPendingIcon = pass('M72 45V54L78 58', Colors.Text.Warning);
export const BoardingPassUnavailableIcon = pass('M66 48L78 60M78 48L66 60', '#63767E');
