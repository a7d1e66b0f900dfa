import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import { tripCardStyles } from './tripCardStyles';

type TripCardDividerProps = {
  ellipseLeftStyle?: StyleProp<ViewStyle>;
  ellipseRightStyle?: StyleProp<ViewStyle>;
};

/** A dashed line with a notch at each end, as on a ticket. */
export const TripCardDivider = memo(function TripCardDivider({
  ellipseLeftStyle,
  ellipseRightStyle,
}: TripCardDividerProps) {
  useRefresh();
  const looks = tripCardStyles();
  const width = normalizeWidth(290);
  return (
    <View style={[looks.divider, styles.divider]} aria-hidden>
      <View style={[looks.ellipse, looks.ellipseLeft, ellipseLeftStyle]} />
      <Svg width={width} height={2}>
        <Line x1={0} y1={1} x2={width} y2={1} stroke="#C9D1E4" strokeWidth={1.5} strokeDasharray="6 6" />
      </Svg>
      <View style={[looks.ellipse, looks.ellipseRight, ellipseRightStyle]} />
    </View>
  );
});

const styles = StyleSheet.create({ divider: { height: normalize(18) } });
