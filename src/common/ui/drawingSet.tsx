import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type DrawingProps<Name> = { name: Name; color?: ColorValue; size?: number; style?: StyleProp<ViewStyle> };

/**
 * Returns a component that renders any of these icons by name. Outlines are filled, on a 24 by 24 grid. Icons are
 * hidden from screen readers, so the text or label around one must say what it means.
 */
export const drawingSet =
  <Name extends string>(
    outlines: Readonly<Record<Name, string>>,
    standardSize: number,
    standardColor?: ColorValue,
  ) =>
  ({ name, color = standardColor, size = standardSize, style }: DrawingProps<Name>) => {
    const drawing = (
      <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
        <Path d={outlines[name]} fill={color} fillRule="evenodd" />
      </Svg>
    );
    return style ? <View style={style}>{drawing}</View> : drawing;
  };
