import uniqBy from 'lodash/uniqBy';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Rect, Text } from 'react-native-svg';
import { useColors } from '../../../../../common/ui/colors';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { CardFeeList } from './cardFieldRules';

const word = (text: string, fill: string, fontSize = 10) => (
  <Text x={18} y={15} fontSize={fontSize} fontWeight="bold" fill={fill} textAnchor="middle">
    {text}
  </Text>
);
const circles = (left: string, right: string) => (
  <>
    <Circle cx={14} cy={11} r={7} fill={left} />
    <Circle cx={22} cy={11} r={7} fill={right} fillOpacity={0.85} />
  </>
);

type Logo = { name: string; sign: ReactNode };

const logos: Readonly<Partial<Record<string, Logo>>> = {
  VI: { name: 'Visa', sign: word('VISA', '#1a1f71', 12) },
  CA: { name: 'Mastercard', sign: circles('#eb001b', '#f79e1b') },
  AX: { name: 'American Express', sign: word('AMEX', '#016fd0') },
  DS: { name: 'Discover', sign: word('DISC', '#c55300') },
  DC: { name: 'Diners Club', sign: word('DINERS', '#004a97', 8) },
  CB: { name: 'Carte Blanche', sign: word('CB', '#1b3d6d', 12) },
  UP: { name: 'UnionPay', sign: word('UP', '#b00020', 12) },
};

function LogoSign({ name, sign }: Logo) {
  return (
    <Svg width={36} height={22} viewBox="0 0 36 22" role="img" accessibilityLabel={name}>
      <Rect width={36} height={22} rx={3} fill="#fff" />
      {sign}
    </Svg>
  );
}

type CardLogosProps = { cardFeeList: CardFeeList; higlightCard: readonly string[] };

/** The card types that the fare accepts; the one being typed is framed. */
export function CardLogos({ cardFeeList, higlightCard }: CardLogosProps) {
  const styles = paymentOptionStyles(useColors());
  return (
    <View style={styles.logos}>
      {uniqBy(cardFeeList, 'Value').map(({ Value }) => {
        const logo = logos[Value];
        const isTyped = higlightCard.includes(Value);
        return (
          logo && (
            <View
              key={Value}
              style={[styles.cardsBorder, isTyped && styles.cardsBorderSelected]}
              testID={`card-logo-${Value}`}
            >
              <LogoSign {...logo} />
            </View>
          )
        );
      })}
    </View>
  );
}

/** The logo beside a saved card; some types have none. */
export function getCardTypeCss(cardType: string): ReactNode {
  const logo = cardType === 'UP' ? undefined : logos[cardType];
  return logo ? <LogoSign {...logo} /> : null;
}
