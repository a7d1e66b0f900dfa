import Svg, { Line } from 'react-native-svg';
import { normalizeHeight } from '../../../../common/ui/normalize';

export const DividerIcon = () => (
  <Svg width="100%" height={1.5} style={{ marginVertical: normalizeHeight(8) }} aria-hidden>
    <Line x1="0" y1="0.75" x2="100%" y2="0.75" stroke="#CACFDD" strokeWidth={1.5} strokeDasharray="2 2" />
  </Svg>
);
