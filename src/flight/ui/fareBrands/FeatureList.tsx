import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import type { FeatureGroup, FeatureRow, FeatureSign } from './features';
import { upsellPopupStyles } from './upsellPopupStyles';

type SignColors = { included?: string; missing?: string };
type SignProps = { sign?: FeatureSign; colors?: SignColors };

/** Sign that shows whether a brand includes a feature, sells it or lacks it. */
export function Sign({ sign, colors = {} }: SignProps) {
  const { textFaint: grey } = useColors();
  if (!sign) return null;
  const texts = globalThis.iLn.PaymentResources;
  const name = {
    included: texts.Included,
    missing: texts.NotIncluded,
    extra: texts.AvailableForAdditionalFee,
  }[sign];
  return (
    <View role="img" aria-label={name}>
      {sign === 'included' && <Mark name="tick" size={16} color={colors.included ?? grey} />}
      {sign === 'missing' && <Mark name="cross" size={16} color={colors.missing ?? grey} />}
      {sign === 'extra' && (
        <Text aria-hidden style={[upsellPopupStyles.dollarIcon, { color: grey }]}>
          $
        </Text>
      )}
    </View>
  );
}

function Row({ row, colors }: { row: FeatureRow; colors?: SignColors }) {
  const { text: color } = useColors();
  return (
    <View style={upsellPopupStyles.benfitsRow}>
      <View style={upsellPopupStyles.benfitsRowIcon}>
        <Sign sign={row.sign} colors={row.hasFee ? { ...colors, included: undefined } : colors} />
      </View>
      <Text style={[styles.text, { color }]}>
        {row.text}
        {row.note !== undefined && <Text style={styles.note}>{` ${row.note}`}</Text>}
      </Text>
    </View>
  );
}

type FeatureListProps = {
  groups: FeatureGroup[];
  /** Colours of the signs, grey by default. An included feature with a fee is always grey. */
  colors?: SignColors;
  /** True if there are more rows than the collapsed list shows. */
  isFoldable?: boolean;
  isOpen?: boolean;
  onToggle?: () => void;
};

export function FeatureList({ groups, colors, isFoldable, isOpen, onToggle }: FeatureListProps) {
  const sheet = headings(useColors());
  const texts = globalThis.iLn.ShellResources;
  return (
    <View style={styles.list}>
      {groups.map(({ name, rows }) => (
        <View key={name ?? ''} style={styles.list}>
          {name !== undefined && <Text style={sheet.heading}>{name}</Text>}
          {rows.map((row) => (
            <Row key={row.key} row={row} colors={colors} />
          ))}
        </View>
      ))}
      {isFoldable && (
        <PressArea onPress={onToggle} aria-expanded={Boolean(isOpen)} style={styles.more}>
          <Text style={sheet.link}>{isOpen ? texts.ShowLess : texts.ShowMore}</Text>
        </PressArea>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  note: { fontSize: 10, lineHeight: 12, verticalAlign: 'top' },
  more: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
});

const headings = themed((colors) =>
  StyleSheet.create({
    heading: { fontSize: 14, fontWeight: 'bold', color: colors.text, marginTop: 4 },
    link: { fontSize: 14, fontWeight: 'bold', color: colors.link },
  }),
);
