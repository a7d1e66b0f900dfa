import Svg, { Path } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { useKitColors } from '../../../kit/theme/look';
import { INFO } from '../kit/tripIcons';

type IconProps = { height?: number; width?: number };

const branded = (path: string, size: Required<IconProps>, weight = 1.5) => {
  const Drawing = lineDrawing(path, '#006EE3', weight);
  return ({ height = size.height, width = size.width }: IconProps) => {
    const { Primary } = useKitColors();
    return <Drawing height={normalizeHeight(height)} width={normalizeWidth(width)} color={Primary} />;
  };
};

/** Icon of a covered dish, wider than the other icons. */
export function MealIcon({ height = 28.5, width = 40 }: IconProps) {
  const { Primary } = useKitColors();
  return (
    <Svg
      height={normalizeHeight(height)}
      width={normalizeWidth(width)}
      viewBox="0 0 34 24"
      fill="none"
      aria-hidden
    >
      <Path
        d="M6 17A11 11 0 0 1 28 17ZM3 20.5H31M17 6V3.5M15 3.5H19"
        stroke={Primary}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
export const WheelchairIcon = branded(
  'M10 3A1.6 1.6 0 1 0 10 6.2A1.6 1.6 0 1 0 10 3M10 8.5V14H15.5L17.8 19.5H20M10 11H15M7.5 11.6A5 5 0 1 0 14.2 17.6',
  { height: 28, width: 28 },
);
export const FrequentFlyerIcon = branded(
  'M3 5.5H21V18.5H3ZM8.5 8.5L9.6 10.9L12.2 11.2L10.3 13L10.8 15.5L8.5 14.2L6.2 15.5L6.7 13L4.8 11.2L7.4 10.9ZM15 10.5H18.5M15 13.5H18.5',
  { height: 28, width: 28 },
);
export const DiagonalArrowIcon = branded('M7 17L17 7M9 7H17V15', { height: 11, width: 11 }, 3);

const Pencil = lineDrawing('M4 20L5 15.5L16 4.5L19.5 8L8.5 19ZM13.5 7L17 10.5', '#006EE3', 1.8);
export const EditIcon = ({ height = 18, width = 18 }: IconProps) => {
  const { Primary } = useKitColors();
  return <Pencil height={normalize(height)} width={normalize(width)} color={Primary} />;
};

const Info = lineDrawing(INFO, '#51555E', 2);
export const InfoIconV3 = ({
  height = 16.67,
  width = 16.67,
  fill = '#51555E',
}: IconProps & { fill?: string }) => (
  <Info height={normalizeHeight(height)} width={normalizeWidth(width)} color={fill} testID="info-icon-v3" />
);
