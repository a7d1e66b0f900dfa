import type { ReactNode } from 'react';
import Svg, { Circle, Rect, Text } from 'react-native-svg';

export const cardWord = (text: string, fill: string, fontSize = 10) => (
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

export type CardLogo = { name: string; sign: ReactNode };

/** Logos of the card types, by the codes of the payment services. */
export const cardLogos: Readonly<Partial<Record<string, CardLogo>>> = {
  VI: { name: 'Visa', sign: cardWord('VISA', '#1a1f71', 12) },
  CA: { name: 'Mastercard', sign: circles('#eb001b', '#f79e1b') },
  AX: { name: 'American Express', sign: cardWord('AMEX', '#016fd0') },
  DS: { name: 'Discover', sign: cardWord('DISC', '#c55300') },
  DC: { name: 'Diners Club', sign: cardWord('DINERS', '#004a97', 8) },
  CB: { name: 'Carte Blanche', sign: cardWord('CB', '#1b3d6d', 12) },
  UP: { name: 'UnionPay', sign: cardWord('UP', '#b00020', 12) },
};

export const CardSign = ({ name, sign }: CardLogo) => (
  <Svg width={36} height={22} viewBox="0 0 36 22" role="img" accessibilityLabel={name}>
    <Rect width={36} height={22} rx={3} fill="#fff" />
    {sign}
  </Svg>
);
