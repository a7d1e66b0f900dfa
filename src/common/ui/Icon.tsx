import Svg, { Path } from 'react-native-svg';
import { iconSet } from './iconSet';

const glyphs = new Map(iconSet.icons.map((glyph) => [glyph.properties.name, glyph.icon]));

type IconProps = { iconName: string; iconSize?: number; iconColor?: string };

/** Icon of the app's icon font. Hidden from screen readers, so the text or label around it must say what it means. */
export function Icon({ iconName, iconSize = 12, iconColor = 'black' }: IconProps) {
  const glyph = glyphs.get(iconName);
  if (!glyph) return null;
  const width = glyph.width ?? iconSet.height;
  return (
    <Svg
      width={(iconSize * width) / iconSet.height}
      height={iconSize}
      viewBox={`0 0 ${width} ${iconSet.height}`}
      aria-hidden
    >
      {glyph.paths.map((path) => (
        <Path key={path} d={path} fill={iconColor} fillRule="evenodd" />
      ))}
    </Svg>
  );
}
