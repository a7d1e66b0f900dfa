import { View } from 'react-native';
import Svg, { Text } from 'react-native-svg';
import { useColors } from '../../../../common/ui/colors';
import { paymentOptionStyles } from '../page/paymentOptionStyles';

const logos = {
  affirm: { text: 'affirm', color: '#101820', width: 42 },
  paybright: { text: 'PayBright', color: '#0b3c5d', width: 60 },
  paypal: { text: 'PayPal', color: '#003087', width: 44 },
  venmo: { text: 'venmo', color: '#0074de', width: 42 },
  applePay: { text: 'Pay', color: '#000000', width: 28 },
} as const;

/** Hidden from screen readers, which read the row's label instead. */
export function MethodLogo({ of }: { of: keyof typeof logos }) {
  const { text, color, width } = logos[of];
  return (
    <View aria-hidden style={paymentOptionStyles(useColors()).logo}>
      <Svg width={width} height={16} viewBox={`0 0 ${width} 16`}>
        <Text
          x={width / 2}
          y={12}
          textAnchor="middle"
          fontFamily="sans-serif"
          fontSize={12}
          fontWeight="700"
          fill={color}
        >
          {text}
        </Text>
      </Svg>
    </View>
  );
}
