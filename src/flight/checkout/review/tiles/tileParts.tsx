/*
 * Building blocks that the review tiles put together: an intro row, a benefit list, a price column
 * with or without a switch, and an underlined link. Nothing here holds state, so amounts, choices
 * and handlers come in through props, and a switch or link only calls back. Each part asks for the
 * current colours while rendering and passes them to the shared style sheet at the end. Where a
 * price or two columns must fit side by side, the crowded state of the screen decides the layout.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { TapArea } from '../../../../common/ui/TapArea';
import { ToggleSwitch } from '../../../../common/ui/ToggleSwitch';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { Currency } from '../../../ui/Currency';
import { TileDrawing, type TileDrawingName } from './TileDrawing';

/**
 * This is a function, so the texts are looked up at each call and globalThis.iLn need not be
 * filled when the module loads.
 */
export const tileTexts = () => globalThis.iLn.PaymentResources;

type IntroProps = { drawing: TileDrawingName; children: ReactNode; right?: ReactNode };

export function TileIntro({ drawing, children, right }: IntroProps) {
  const styles = tileStyles(useColors());
  return (
    <View style={styles.row}>
      <TileDrawing name={drawing} />
      <Text style={[styles.text, styles.fill]}>{children}</Text>
      {right}
    </View>
  );
}

/** Places the price beside the content, or below it when text is large. */
export function Priced({ children, price }: { children: ReactNode; price: ReactNode }) {
  const styles = tileStyles(useColors());
  const isCrowded = useIsCrowded();
  // The content takes the remaining width only in the row. In the stacked layout the style is
  // false, which React Native ignores, so the content keeps its natural height.
  return (
    <View style={isCrowded ? styles.list : styles.row}>
      <View style={!isCrowded && styles.fill}>{children}</View>
      {price}
    </View>
  );
}

/**
 * The box is 20 high, the same as the line height of the benefit text, so the 16 high mark stays
 * centred on the first line when a benefit wraps. Change both together.
 */
export function Tick() {
  const colors = useColors();
  return (
    <View style={tileStyles(colors).tick}>
      <Mark name="tick" size={16} color={colors.success} />
    </View>
  );
}

type BenefitsProps = { items: readonly ReactNode[]; isInTwoColumns?: boolean };

export function Benefits({ items, ...props }: BenefitsProps) {
  const styles = tileStyles(useColors());
  const isCrowded = useIsCrowded();
  // A crowded screen overrides the caller's wish for two columns. A missing prop counts as one
  // column.
  const isInTwoColumns = props.isInTwoColumns && !isCrowded;
  return (
    <View role="list" style={isInTwoColumns ? styles.grid : styles.list}>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the benefits never change their order
        <View key={index} role="listitem" style={[styles.benefit, isInTwoColumns && styles.half]}>
          <Tick />
          <Text style={[styles.text, styles.fill]}>{item}</Text>
        </View>
      ))}
    </View>
  );
}

type PriceProps = {
  /** Price per traveller. */
  amount: number;
  size?: number;
  supSize?: number;
  isBold?: boolean;
  children?: ReactNode;
};

/**
 * Beside other content the column may take at most 40% of the width. When crowded the limit is
 * dropped, because the price then has a line of its own.
 */
export function TilePrice({ amount, size = 20, supSize = 12, isBold = true, children }: PriceProps) {
  const colors = useColors();
  const styles = tileStyles(colors);
  const isCrowded = useIsCrowded();
  return (
    <View style={[styles.price, !isCrowded && styles.narrow]}>
      <Currency
        amount={amount}
        currencySize={size}
        currencySupSize={supSize}
        currencyBold={isBold}
        currencyColor={colors.link}
      />
      <Text style={styles.small}>{tileTexts().PerPerson}</Text>
      {children}
    </View>
  );
}

/**
 * The children are left out because SwitchedPrice fills that slot itself with the tax note and the
 * switch.
 */
type SwitchedPriceProps = Omit<PriceProps, 'children'> & {
  isChosen: boolean;
  onToggle: () => void;
  /** Name of the switch for screen readers. */
  label: string;
};

export function SwitchedPrice({ isChosen, onToggle, label, ...price }: SwitchedPriceProps) {
  const colors = useColors();
  const styles = tileStyles(colors);
  return (
    <TilePrice {...price}>
      {globalThis.PORTAL_ID === CANADIAN_PORTAL && <Text style={styles.small}>{tileTexts().InclTaxes}</Text>}
      <ToggleSwitch isOn={isChosen} onToggle={onToggle} label={label} color={colors.switchedOn} />
    </TilePrice>
  );
}

/**
 * React Native adds hitSlop on every side, so a link area of the minimum height 28 can react over
 * up to 14 + 28 + 14 = 56.
 */
const REACH = 14;

export function TileLink({ text, onPress, testID }: { text: string; onPress: () => void; testID?: string }) {
  const styles = tileStyles(useColors());
  return (
    <TapArea role="link" onPress={onPress} hitSlop={REACH} style={styles.linkArea} testID={testID}>
      <Text style={styles.link}>{text}</Text>
    </TapArea>
  );
}

/**
 * The two-column grid gets its column spacing from the padding inside each half. A real column gap
 * would make 50% + 50% + gap wider than the row and wrap every item onto its own line.
 */
export const tileStyles = themed((colors) =>
  StyleSheet.create({
    tile: { padding: 12, gap: 12 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    fill: { flex: 1 },
    list: { gap: 8 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
    half: { width: '50%', paddingRight: 8 },
    benefit: { flexDirection: 'row', gap: 8 },
    tick: { height: 20, justifyContent: 'center' },
    price: { alignItems: 'flex-end', gap: 4 },
    narrow: { maxWidth: '40%' },
    text: { fontSize: 14, lineHeight: 20, color: colors.text },
    bold: { fontWeight: 'bold' },
    small: { fontSize: 12, lineHeight: 16, color: colors.textSoft },
    link: { fontSize: 14, lineHeight: 20, color: colors.link, textDecorationLine: 'underline' },
    linkArea: { alignSelf: 'flex-start', minHeight: 28, justifyContent: 'center' },
  }),
);
