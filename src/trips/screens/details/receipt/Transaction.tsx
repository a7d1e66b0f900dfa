import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { openInAppBrowser } from '../../../../kit/links/openInAppBrowser';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { ReceiptLine } from '../../../domain/payments/receiptLines';
import { type ReceiptCurrency, receiptAmount } from './receiptCurrency';

type TransactionProps = {
  line: ReceiptLine;
  currency: ReceiptCurrency;
  /** Opens the notes on taxes. Only some bookings have such notes. */
  openTaxesAndFeesDisclaimer?: () => void;
};

/** Line of a receipt. */
export function Transaction({ line, currency, openTaxesAndFeesDisclaimer }: TransactionProps) {
  const { base, looks } = sheet(useKitColors());
  const { type, text, payload } = line;
  const openPage = () => void openInAppBrowser(payload?.url ?? '');
  const onLinkPress =
    payload?.linkType === 'TAXES_AND_SURCHARGES_DISCLAIMER' ? openTaxesAndFeesDisclaimer : openPage;
  const isLink = type === 'LINK' && Boolean(onLinkPress);
  return (
    <View style={styles.row}>
      <ResponsiveText
        style={[base.text, looks[type], styles.label]}
        link={isLink}
        onPress={isLink ? onLinkPress : undefined}
        testID="transaction-item-text"
      >
        {text}
      </ResponsiveText>
      <ResponsiveText style={[base.text, looks[type], styles.amount]} testID="transaction-item-value">
        {receiptAmount(line, currency)}
      </ResponsiveText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: normalizeWidth(10),
    paddingVertical: normalizeHeight(3),
  },
  label: { flexShrink: 1, maxWidth: '70%' },
  amount: { maxWidth: '50%', textAlign: 'right' },
});

const sheet = kitThemed(({ Text }) => ({
  base: StyleSheet.create({
    text: { fontSize: 12, lineHeight: 20, fontWeight: '400', color: Text.Secondary },
  }),
  looks: StyleSheet.create({
    NORMAL: {},
    LINK: {},
    SUBTITLE: { fontWeight: '500' },
    TITLE: { fontSize: 14, fontWeight: '600' },
    EMPHASIZE: { fontSize: 14 },
  }),
}));
