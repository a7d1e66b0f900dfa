import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { type Colors, themed, useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { Currency } from '../../../ui/Currency';
import { toAmountText } from '../money';
import type { PricePanel } from './usePricePanel';

/** A price extends below its box. This padding aligns it with the text next to it. */
const alignedWithText = { paddingBottom: 4 } as const;

type AmountProps = {
  value: number;
  color?: string;
  isBold?: boolean;
  size?: number;
  supSize?: number;
  isStruck?: boolean;
};

/** Amount, rounded to cents and shown in the traveller's currency. */
export function Amount({ value, color, isBold, size = 13, supSize = 10, isStruck }: AmountProps) {
  const { text } = useColors();
  return (
    <View style={alignedWithText}>
      <Currency
        amount={toAmountText(value)}
        currencyColor={color ?? text}
        currencyBold={isBold}
        currencySize={size}
        currencySupSize={supSize}
        currencyStrike={isStruck}
      />
    </View>
  );
}

type Cell = ReactNode;
type PriceRowProps = {
  panel: Pick<PricePanel, 'layout'>;
  label: ReactNode;
  /** Price per traveller. A compact panel shows it only if it has a unit column. */
  unit?: Cell;
  /** Content of the tax column, which a compact panel does not have. */
  middle?: Cell;
  /** Additional cell that compact panels show too. */
  note?: Cell;
  total: Cell;
  color?: string;
};

const isDash = (content: Cell) => typeof content === 'string' && content.trim() === '-';

/**
 * Row of the price panel: a label, and cells in columns of equal width. Numbers are shown as prices. If the columns do
 * not fit, the total stays next to the label and the other cells move below.
 */
export function PriceRow({ panel, label, unit, middle, note, total, color }: PriceRowProps) {
  const styles = sheet(useColors());
  const { isCompact, hasUnitColumn, isStacked } = panel.layout;
  const cells: [string, Cell][] = [];
  if (!isCompact || hasUnitColumn) cells.push(['unit', unit]);
  if (!isCompact) cells.push(['middle', middle]);
  if (note) cells.push(['note', note]);

  const look = color ? { color } : undefined;
  const title = typeof label === 'string' ? <Text style={[styles.text, look]}>{label}</Text> : label;
  const draw = (content: Cell) => {
    if (typeof content === 'number') return <Amount value={content} color={color} />;
    return typeof content === 'string' ? <Text style={[styles.small, look]}>{content}</Text> : content;
  };
  if (isStacked) {
    const others = cells.filter(([, content]) => content && content !== total && !isDash(content));
    const each = <Text style={styles.smallLabel}>{globalThis.iLn.PaymentResources.PerPerson}</Text>;
    return (
      <View>
        <View style={styles.row}>
          <View style={styles.sumLabel}>{title}</View>
          {draw(total)}
        </View>
        {others.map(([key, content]) =>
          typeof content === 'number' ? (
            <SumRow key={key} label={each} value={content} />
          ) : (
            <View key={key}>{draw(content)}</View>
          ),
        )}
      </View>
    );
  }
  return (
    <View style={styles.row}>
      <View style={isCompact ? styles.wideLabel : styles.label}>{title}</View>
      {[...cells, ['total', total] as const].map(([key, content]) => (
        <View key={key} style={styles.cell}>
          {draw(content)}
        </View>
      ))}
    </View>
  );
}

type SumRowProps = {
  label: ReactNode;
  value: number;
  color?: string;
  isBold?: boolean;
  isDeduction?: boolean;
};

export function SumRow({ label, value, color, isBold, isDeduction }: SumRowProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const look = color ?? colors.text;
  return (
    <View style={styles.row}>
      <View style={styles.sumLabel}>
        {typeof label === 'string' ? (
          <Text style={[styles.text, { color: look }, isBold && styles.bold]}>{label}</Text>
        ) : (
          label
        )}
      </View>
      {isDeduction && (
        <Text style={[styles.text, { color: look }]}>{`${globalThis.iLn.PaymentResources.Minus} `}</Text>
      )}
      <Amount value={value} color={look} isBold={isBold} size={isBold ? 16 : 13} />
    </View>
  );
}

export function RemoveCross({ label, onPress }: { label: string; onPress: () => void }) {
  const colors = useColors();
  return (
    <PressArea
      style={[sheet(colors).press, { minWidth: 44, alignItems: 'center' }]}
      onPress={onPress}
      accessibilityLabel={label}
    >
      <Mark name="cross" size={16} color={colors.link} />
    </PressArea>
  );
}

export const sheet = themed((colors: Colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', minHeight: 30, gap: 4 },
    label: { width: '35%' },
    wideLabel: { flex: 2 },
    sumLabel: { flex: 1 },
    cell: { flex: 1, alignItems: 'flex-end' },
    text: { fontSize: 13, lineHeight: 18, paddingVertical: 3, color: colors.text },
    small: { fontSize: 12, lineHeight: 16, color: colors.textSoft, textAlign: 'right' },
    smallLabel: { fontSize: 12, lineHeight: 16, color: colors.textSoft },
    bold: { fontWeight: 'bold' },
    link: { fontSize: 13, color: colors.link, textDecorationLine: 'underline' },
    press: { minHeight: 44, justifyContent: 'center' },
    inLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
  }),
);
