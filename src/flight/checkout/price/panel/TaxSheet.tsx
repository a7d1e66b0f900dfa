import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type Colors, themed, useColors } from '../../../../common/ui/colors';
import { Sheet } from '../../../../common/ui/Sheet';
import { useTextScale } from '../../../../platform/textScale';
import { travellerKind } from '../../travellerKinds';
import { Amount } from './PriceRow';
import { taxTable } from './taxTable';

/** Width of an amount column at the normal text size. */
const COLUMN_WIDTH = 70;

export function PriceBreakDownDetails({
  priceBreakDownInfo,
}: {
  priceBreakDownInfo: object | null | undefined;
}) {
  const styles = sheet(useColors());
  const cell = [styles.cell, { width: COLUMN_WIDTH * useTextScale() }];
  const { columns, rows } = taxTable(priceBreakDownInfo);
  return (
    <ScrollView horizontal overScrollMode="never" contentContainerStyle={styles.table}>
      <View role="table">
        <View role="row" style={styles.row}>
          <Text role="columnheader" style={[styles.first, styles.heading]}>
            {globalThis.iLn.PaymentResources.TaxesAndFee}
          </Text>
          {columns.map((kind) => (
            <Text key={kind} role="columnheader" style={[cell, styles.heading]}>
              {travellerKind(kind) ?? kind}
            </Text>
          ))}
        </View>
        {rows.map(({ title, amounts }) => (
          <View key={title} role="row" style={styles.row}>
            <Text role="cell" style={[styles.first, styles.text]}>
              {title}
            </Text>
            {amounts.map((amount, column) => (
              <View key={columns[column]} role="cell" style={cell}>
                {amount !== undefined && <Amount value={amount} />}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

type TaxSheetProps = { priceBreakDownInfo: object | null | undefined; visible: boolean; onClose: () => void };

export const TaxSheet = ({ priceBreakDownInfo, visible, onClose }: TaxSheetProps) => (
  <Sheet
    title={globalThis.iLn.PaymentResources.TaxesPage}
    place="page"
    scrolls
    visible={visible}
    onRequestClose={onClose}
  >
    <PriceBreakDownDetails priceBreakDownInfo={priceBreakDownInfo} />
  </Sheet>
);

const sheet = themed((colors: Colors) =>
  StyleSheet.create({
    table: { padding: 12 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    first: { width: 180, paddingVertical: 8, paddingRight: 8 },
    cell: { paddingVertical: 8 },
    text: { fontSize: 13, lineHeight: 18, color: colors.text },
    heading: { fontSize: 13, lineHeight: 18, fontWeight: 'bold', color: colors.text },
  }),
);
