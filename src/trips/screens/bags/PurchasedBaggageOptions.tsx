import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { OptionGroup } from '../../domain/baggage/bagsByTraveller';
import { getBaggageStatus, getPurchasedBaggageInfo } from '../../domain/baggage/boughtBags';
import type { BoughtBag } from '../../domain/records/confirmationTrip';
import { BaggageIconV3, SmallBagIcon } from './bagIcons';

function PurchasedBaggageOption({ type, title, options }: OptionGroup<BoughtBag>) {
  const styles = sheet(useKitColors());
  // The record with the most bags includes the others.
  const [most] = getPurchasedBaggageInfo(options);
  if (!most) return null;
  const { status, color } = getBaggageStatus(most.paymentStatus);
  return (
    <View style={styles.row} accessible>
      <View style={[styles.part, styles.kind]}>
        <BaggageIconV3 type={type} isIncluded />
        <ResponsiveText style={[styles.text, styles.title]}>{title}</ResponsiveText>
      </View>
      <View style={[styles.part, styles.count]}>
        <SmallBagIcon />
        <ResponsiveText style={styles.text}>{most.Title}</ResponsiveText>
      </View>
      <ResponsiveText style={[styles.text, styles.status, { color }]}>{status}</ResponsiveText>
    </View>
  );
}

type PurchasedBaggageOptionsProps = {
  purchasedCarryOnBaggageDetails: OptionGroup<BoughtBag>;
  purchasedCheckedBaggageDetails: OptionGroup<BoughtBag>;
};

export const PurchasedBaggageOptions = (props: PurchasedBaggageOptionsProps) => (
  <View style={{ gap: normalizeHeight(8) }} testID="purchased-baggage-options-root">
    <PurchasedBaggageOption {...props.purchasedCarryOnBaggageDetails} />
    <PurchasedBaggageOption {...props.purchasedCheckedBaggageDetails} />
  </View>
);

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
    part: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(5) },
    kind: { flex: 5 },
    count: { flex: 3 },
    text: { flexShrink: 1, fontSize: 12, color: Text.SecondaryHeading },
    title: { fontWeight: '600' },
    status: { flex: 4, fontWeight: '600', textAlign: 'right' },
  }),
);
