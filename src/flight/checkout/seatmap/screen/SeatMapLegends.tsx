import { StyleSheet, Text, View } from 'react-native';
import { Star, TwoStars } from '../../../../common/seats/SeatIcon';
import { themed, useColors } from '../../../../common/ui/colors';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { useAppSelector } from '../../../store/hooks';
import { selectSeatMap } from '../../../store/payment/paymentSelectors';

type Legends = { MCE?: unknown; AS?: unknown; PS?: unknown; SS?: unknown };

export function SeatFeeNote() {
  const styles = legendStyles(useColors());
  return <Text style={styles.note}>{globalThis.iLn.PaymentResources.EnhancedSeatFeeApplies}</Text>;
}

export function SeatMapLegends() {
  const colors = useColors();
  const styles = legendStyles(colors);
  const verbiage = useAppSelector((state) => selectSeatMap(state).seatMapVerbiage);
  const isCrowded = useIsCrowded();
  if (!verbiage) return null;
  const legends: Legends = verbiage.Legends ?? {};
  const signs = {
    MCE: <TwoStars size={8} color={colors.link} />,
    AS: <View style={styles.square} />,
    PS: <Star size={12} color={colors.link} />,
    SS: <View style={[styles.square, styles.chosen]} />,
  };
  return (
    <View style={[styles.column, !isCrowded && styles.beside]}>
      {(['MCE', 'AS', 'PS', 'SS'] as const).map((kind) => {
        const text = legends[kind];
        if (!text) return null;
        return (
          <View key={kind} style={styles.entry}>
            <View style={styles.sign}>{signs[kind]}</View>
            <Text style={styles.text}>{String(text)}</Text>
          </View>
        );
      })}
    </View>
  );
}

const legendStyles = themed((colors) =>
  StyleSheet.create({
    note: { fontSize: 12, lineHeight: 16, color: colors.textSoft },
    column: { gap: 3 },
    /** Leaves room for the price beside the legend. */
    beside: { width: '36%' },
    entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    sign: { width: 14, alignItems: 'center' },
    text: { flex: 1, fontSize: 11, color: colors.text },
    square: { width: 12, height: 12, borderRadius: 2, borderWidth: 1, borderColor: colors.link },
    chosen: { backgroundColor: colors.accent, borderColor: colors.accent },
  }),
);
