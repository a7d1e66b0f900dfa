import Svg, { Path } from 'react-native-svg';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing, shapeDrawing } from '../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../kit/theme/look';
import { BaggageType } from '../../domain/baggage/baggageKinds';
import { bagDrawing } from '../kit/bagDrawings';

type IconProps = { height?: number; width?: number; color?: string };

const SMALL_BAG_PATH = bagDrawing(BaggageType.CARRYON_BAG)?.path ?? '';

/** Green if the traveller has such a bag. */
export function BaggageIconV3({
  type,
  isIncluded,
  height = 20,
  width = 20,
}: IconProps & { type: string; isIncluded?: boolean }) {
  const { Success, Gray } = useKitColors();
  return (
    <Svg
      height={normalizeHeight(height)}
      width={normalizeWidth(width)}
      viewBox="0 0 24 24"
      aria-hidden
      style={{ flexShrink: 0 }}
    >
      <Path
        d={bagDrawing(type)?.path ?? SMALL_BAG_PATH}
        fill={isIncluded ? Success : Gray}
        fillRule="evenodd"
        testID="baggage-icon-v3"
      />
    </Svg>
  );
}

const SmallBag = shapeDrawing(SMALL_BAG_PATH, '#51555E');
export const SmallBagIcon = () => <SmallBag height={normalizeHeight(12)} width={normalizeWidth(10)} />;

const Link = lineDrawing('M18 13.5V20H4V6H10.5M14 4H20V10M20 4L10.5 13.5', '#006EE3', 2.25);

export function LinkIcon({ height = 14, width = 13, color }: IconProps) {
  const { Primary } = useKitColors();
  return <Link height={normalizeHeight(height)} width={normalizeWidth(width)} color={color ?? Primary} />;
}

const Suitcase = lineDrawing(
  'M4 8H20V20H4ZM9 8V4.5H15V8M12 11V17M9 14H15M7 20V21.5M17 20V21.5',
  '#004266',
  1.5,
);
export const NudgeIcon = ({ color }: { color: string }) => (
  <Suitcase height={normalizeHeight(34)} width={normalizeWidth(33)} color={color} />
);
