import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getPriceDisplay, sumAsShown } from '../../../domain/prices/priceDisplay';
import type { RefundLine } from '../../../services/refunds/refundActions';
import {
  type getRefundDetailsObject,
  getTotalChargedAndRefundAmount,
  RefundStatusList,
} from '../../../services/refunds/refundRecords';
import { Disclaimer } from '../../kit/Disclaimer';
import { DividerIcon } from './DividerIcon';
import { ReceiptBillingDetails, type ReceiptBillingDetailsProps } from './ReceiptBillingDetails';

type ReceiptRefundDetailsProps = ReceiptBillingDetailsProps & {
  refundDetails: ReturnType<typeof getRefundDetailsObject>;
};

/** Progress of a refund, as a coloured dot that the legend explains. */
function RefundStatus({ color, status, label }: { color: string; status?: string; label?: string }) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.status} accessible={Boolean(label)} accessibilityLabel={label}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      {Boolean(status) && <ResponsiveText style={styles.statusText}>{status}</ResponsiveText>}
    </View>
  );
}

type RefundRowProps = {
  product?: string;
  chargedAmount: string;
  refundableAmount: string;
  refundStatus?: string;
};

function RefundRow({ product, chargedAmount, refundableAmount, refundStatus }: RefundRowProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const knownStatus = RefundStatusList().find(({ id }) => id === refundStatus);
  return (
    <View style={styles.row}>
      <ResponsiveText style={[styles.text, styles.product]}>{product}</ResponsiveText>
      <ResponsiveText style={[styles.text, styles.amount]}>{chargedAmount}</ResponsiveText>
      <ResponsiveText style={[styles.text, styles.amount]}>{refundableAmount}</ResponsiveText>
      <RefundStatus color={knownStatus?.color ?? colors.Light} label={knownStatus?.status} />
    </View>
  );
}

const refundOf = ({ refund_amount }: RefundLine) => Number(refund_amount ?? 0) || 0;

/** Shows the refund of a cancelled booking, product by product. Without a refund, shows the normal receipt. */
export function ReceiptRefundDetails({ refundDetails, ...receipt }: ReceiptRefundDetailsProps) {
  const styles = sheet(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const lines = refundDetails.creditRefundDetails.filter(Boolean);
  if (!lines.length) return <ReceiptBillingDetails {...receipt} />;
  const { totalCharged, totalRefundable } = getTotalChargedAndRefundAmount(lines);
  const charged = getPriceDisplay(
    sumAsShown(
      totalCharged,
      lines.map(({ amount_charge }) => amount_charge),
    ),
  );
  const refund = getPriceDisplay(sumAsShown(totalRefundable, lines.map(refundOf)));
  return (
    <View style={styles.block} testID={receipt.testID ?? 'receipt-refund-details'}>
      <ResponsiveText style={styles.heading} accessibilityRole="header">
        {texts.ReceiptRefundDetails}
      </ResponsiveText>
      <View style={styles.legend}>
        {RefundStatusList().map(({ id, status, color }) => (
          <RefundStatus key={id} color={color} status={status} />
        ))}
      </View>
      <View style={[styles.row, styles.columns]}>
        <View style={styles.product} />
        <ResponsiveText style={[styles.text, styles.amount]}>{texts.ReceiptCharged}</ResponsiveText>
        <ResponsiveText style={[styles.text, styles.amount]}>{texts.ReceiptRefundable}</ResponsiveText>
        <View style={styles.dot} />
      </View>
      {lines.map((line, index) => (
        <RefundRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a product may be listed twice, and the order never changes
          key={`${line.product}${index}`}
          product={line.product}
          chargedAmount={getPriceDisplay(line.amount_charge)}
          refundableAmount={getPriceDisplay(refundOf(line))}
          refundStatus={line.refund_status}
        />
      ))}
      <DividerIcon />
      <View style={styles.row}>
        <ResponsiveText style={[styles.text, styles.product, styles.bold]}>
          {texts.ReceiptTotal}
        </ResponsiveText>
        <ResponsiveText style={[styles.text, styles.amount]}>{charged}</ResponsiveText>
        <ResponsiveText style={[styles.text, styles.amount, styles.bold]}>{refund}</ResponsiveText>
        <View style={styles.dot} />
      </View>
      <DividerIcon />
      <View style={styles.footer}>
        <ResponsiveText style={styles.total}>{texts.ReceiptTotalRefundableAmount}</ResponsiveText>
        <ResponsiveText style={[styles.total, styles.refund]}>{refund}</ResponsiveText>
      </View>
      {receipt.showDisclaimer && (
        <View style={styles.note}>
          <Disclaimer
            disclaimer={texts.RefundDisclaimer}
            guid={receipt.guid}
            confirmationTrip={receipt.tripDetails}
          />
        </View>
      )}
    </View>
  );
}

const sheet = kitThemed(({ Text }) => {
  const total = { fontSize: 14, fontWeight: '700', color: Text.Primary } as const;
  return StyleSheet.create({
    block: { paddingVertical: normalizeHeight(12) },
    heading: { fontSize: 16, fontWeight: '700', color: Text.Primary },
    legend: { flexDirection: 'row', gap: normalizeWidth(24), paddingVertical: normalizeHeight(8) },
    status: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    dot: { width: normalize(6), height: normalize(6), borderRadius: normalize(3) },
    statusText: { fontSize: 11, lineHeight: 20, color: '#5F626B' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(6),
      paddingVertical: normalizeHeight(4),
    },
    columns: { backgroundColor: '#F3F4F6' },
    text: { fontSize: 12, fontWeight: '400', color: Text.Secondary },
    product: { flex: 130 },
    amount: { flex: 80, textAlign: 'right' },
    bold: { fontWeight: '700' },
    footer: { flexDirection: 'row', justifyContent: 'space-between' },
    total,
    refund: { ...total, color: '#3B7A3C' },
    note: { paddingVertical: normalizeHeight(10) },
  });
});
