/*
 * Draws the line with the booking number on a trip card: the label and the bold number at one end,
 * and whatever the caller passes as children at the other. `BookingText` is exported so that
 * callers can give those extras the same size and colour as the label.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../common/ui/normalize';
import { ResponsiveText } from '../../kit/text/ResponsiveText';
import { useKitColors } from '../../kit/theme/look';

export const BookingText = ({ children }: { children: ReactNode }) => (
  <ResponsiveText style={[styles.text, { color: useKitColors().Text.Secondary }]}>{children}</ResponsiveText>
);

/** Booking number. `children`, such as the number of travellers, appear at the other end of the line. */
export function BookingLine({ number, children }: { number?: number | string; children?: ReactNode }) {
  return (
    <View style={styles.line}>
      <BookingText>
        {globalThis.iLn.SelfServeResources.CommonBookingNumberLabel}
        <ResponsiveText style={[styles.text, styles.number]}>{number}</ResponsiveText>
      </BookingText>
      <View style={styles.counts}>{children}</View>
    </View>
  );
}

/**
 * If the number and the counts do not fit side by side, `flexWrap` moves the counts to a second
 * row.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: normalizeHeight(8),
  },
  text: { fontSize: 12, lineHeight: 16 },
  number: { fontWeight: '700' },
  counts: { flexDirection: 'row', alignItems: 'center' },
});
