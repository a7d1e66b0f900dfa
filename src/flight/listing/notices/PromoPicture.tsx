import Svg, { Circle, Path } from 'react-native-svg';

/** Picture of a coupon with a plane on it. */
export const PromoPicture = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" aria-hidden>
    <Circle cx={24} cy={24} r={23} fill="#ffe9d6" />
    <Path d="M10 17h28v5a3 3 0 0 0 0 6v5H10v-5a3 3 0 0 0 0-6z" fill="#ff7a2f" />
    <Path d="M16 26l4-1 4-5h2l-2 5 4-1 1 2-13 3z" fill="white" />
  </Svg>
);
