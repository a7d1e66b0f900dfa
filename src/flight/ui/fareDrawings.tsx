import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { drawingSet } from '../../common/ui/drawingSet';

const drawings = {
  arrow: 'M8.6 5.4L10 4l8 8-8 8-1.4-1.4 6.6-6.6z',
  rewards:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 4l1.9 3.9 4.2.6-3 3 .7 4.2L12 15.7l-3.8 2 .7-4.2-3-3 4.2-.6z',
  clock:
    'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm0 2a8 8 0 1 1 0 16 8 8 0 0 1 0-16zm-1 3v6l5 3 1-1.7-4-2.4V7z',
  bag: 'M9 3h6v3h3a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h3zm2 2v1h2V5zM8 9v9h2V9zm6 0v9h2V9z',
  passport:
    'M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zm6 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM8 17v2h8v-2z',
  personalItem: 'M9 7V6a3 3 0 0 1 6 0v1h3l1 13H5L6 7zm2 0h2V6a1 1 0 0 0-2 0z',
  carryOn: 'M9 2h6v4h2v14h-1v2h-2v-2h-4v2H8v-2H7V6h2zm2 2v2h2V4z',
  shield:
    'M12 2l8 3v6c0 5-3.4 9.3-8 11-4.600-1.700-8-6-8-11V5zm-1.200 13.700l6-6-1.400-1.400-4.600 4.600-2.200-2.200-1.400 1.400z',
} as const;

export type DrawingName = keyof typeof drawings;
export const Drawing = drawingSet(drawings, 16);

type SignProps = { color: ColorValue; style?: StyleProp<ViewStyle> };
export const PriceArrow = ({ color, style }: SignProps) => (
  <Drawing name="arrow" color={color} style={[styles.arrow, style]} />
);
export const RewardsIcon = ({ color, style }: SignProps) => (
  <Drawing name="rewards" color={color} style={style} />
);

const styles = StyleSheet.create({ arrow: { marginRight: -4 } });
