/*
 * Draws the profile icon. The given props come after the defaults, so a caller can replace the
 * size and the fill, while color sets what currentColor means.
 */
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';

export function ProfileIcon(props: SvgProps) {
  return (
    <Svg width={34} height={34} viewBox="0 0 34 34" fill="currentColor" {...props}>
      <Path d="M12 5a12 12 0 1 0 0 24 12 12 0 0 0 0-24zm0 2a10 10 0 0 1 7.6 16.5c-1.8-2.2-4.6-3.5-7.6-3.5s-5.8 1.3-7.6 3.5A10 10 0 0 1 12 7z" />
      <Circle cx={12} cy={14} r={4} />
      <Path d="M26 11h7v2h-7zM26 16h7v2h-7zM26 21h7v2h-7z" />
    </Svg>
  );
}
