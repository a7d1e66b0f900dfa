import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { SavedCard as SavedCardRecord } from '../../services/payment/paymentActions';
import { Radio } from '../kit/Radio';

const SHOWN_DIGITS = 4;

/** Returns the last digits of a card number, whether or not the service has masked the others. */
export const shownCardNumber = (cardNumber = ''): string =>
  cardNumber.replace(/\D/g, '').slice(-SHOWN_DIGITS);

/** The card that the booking was paid with. */
export function SavedCard({ cardsList }: { cardsList?: readonly SavedCardRecord[] }) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.list}>
      {cardsList?.map(({ paymentID, cardNumber }) => (
        <View key={`${paymentID}-${cardNumber}`} style={styles.row} accessible accessibilityRole="text">
          <Radio selected />
          <ResponsiveText style={styles.text}>
            {globalThis.iLn.SelfServeResources.CardEndingWith}
            <ResponsiveText style={styles.number}> {shownCardNumber(cardNumber)}</ResponsiveText>
          </ResponsiveText>
        </View>
      ))}
    </View>
  );
}

const sheet = kitThemed(({ Text }) =>
  StyleSheet.create({
    list: { gap: normalizeHeight(12) },
    row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    text: { flex: 1, minWidth: 0, fontSize: 14, color: Text.Primary },
    number: { fontSize: 14, fontWeight: '700', color: Text.Primary },
  }),
);
