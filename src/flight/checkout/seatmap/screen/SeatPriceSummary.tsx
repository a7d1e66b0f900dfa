import { StyleSheet, Text, View } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { themed, useColors } from '../../../../common/ui/colors';
import { tabStop } from '../../../../common/ui/keys';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { TapArea } from '../../../../common/ui/TapArea';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import type { SeatPriceSummary as SeatPrices } from '../../../store/payment/seatRecords';
import { Currency } from '../../../ui/Currency';
import { CustomPopover } from '../../../ui/CustomPopover';
import type { SeatPage } from './useSeatPage';

const texts = () => globalThis.iLn.PaymentResources;
const withTaxNote = (text: string) =>
  globalThis.PORTAL_ID === CANADIAN_PORTAL ? `${text} ${texts().InclTaxes}` : text;

/** Explains the fee. For one airline, adds that it may offer free seats itself. */
export function InfoPopup({ isB6 }: { isB6: boolean }) {
  const colors = useColors();
  const styles = summaryStyles(colors);
  return (
    <CustomPopover
      popoverLink={<Mark name="info" size={18} color={colors.link} />}
      popoverContent={
        <Text style={[styles.small, styles.explained]}>
          {texts().SelectSeatFaster}
          {isB6 && `\n${texts().SeatImportantNote} ${texts().JetblueDisclaimer}`}
        </Text>
      }
      closeLabel={texts().Close}
    />
  );
}

type SeatPriceSummaryProps = Pick<SeatPage, 'expandDetails' | 'toggleDetails'> & {
  seatPriceSummary: SeatPrices;
  isB6: boolean;
};

const Amount = ({ amount, isBold }: { amount: number; isBold?: boolean }) => (
  <Currency
    amount={amount}
    currencySize={14}
    currencySupSize={10}
    currencyColor={useColors().text}
    currencyBold={isBold}
  />
);

/** Price of the seats for the whole booking. */
export function SeatPriceSummary(props: SeatPriceSummaryProps) {
  const { expandDetails, toggleDetails, isB6, seatPriceSummary } = props;
  const { Subtotal, EsaTotal, Total } = seatPriceSummary;
  const colors = useColors();
  const styles = summaryStyles(colors);
  const isCrowded = useIsCrowded();
  if (!expandDetails) {
    return (
      <PressArea
        style={styles.folded}
        onPress={toggleDetails}
        aria-expanded={false}
        accessibilityHint={texts().ShowDetails}
        testID="seat-price"
      >
        <View style={isCrowded ? styles.wholeLine : styles.column}>
          <Text style={styles.bold}>{texts().SeatPrice}</Text>
          {!isCrowded && <Text style={styles.tiny}>{withTaxNote(texts().IncludeESAAssignmentFee)}</Text>}
          <Amount amount={Total} isBold />
        </View>
        <View style={styles.up}>
          <Mark name="down" size={18} color={colors.link} />
        </View>
      </PressArea>
    );
  }
  return (
    // Touch works anywhere in this area. Keyboards and screen readers use the button inside.
    <TapArea
      onPress={toggleDetails}
      accessible={false}
      {...tabStop(false)}
      style={styles.expanded}
      testID="seat-prices"
    >
      <PressArea style={styles.line} onPress={toggleDetails} aria-expanded>
        <Text style={styles.link}>{texts().Close}</Text>
        <Mark name="down" size={16} color={colors.link} />
      </PressArea>
      <View style={styles.line}>
        <Text style={styles.small}>{texts().PriceOfSeats}</Text>
        <Amount amount={Subtotal} />
      </View>
      <View style={styles.line}>
        <Text style={styles.small}>{withTaxNote(texts().EnhancedSeatAssignmentFee)}</Text>
        <InfoPopup isB6={isB6} />
        <Amount amount={EsaTotal} />
      </View>
      <View style={styles.line}>
        <Text style={styles.bold}>{texts().SeatPrice}</Text>
        <Amount amount={Total} isBold />
      </View>
    </TapArea>
  );
}

const summaryStyles = themed((colors) =>
  StyleSheet.create({
    folded: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 6 },
    // The padding is needed because the amount extends slightly beyond its own box.
    column: { flexShrink: 1, alignItems: 'flex-end', paddingBottom: 5 },
    wholeLine: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      alignItems: 'center',
      columnGap: 10,
      paddingBottom: 5,
    },
    up: { transform: [{ rotate: '180deg' }] },
    expanded: { flex: 1, alignItems: 'flex-end' },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 6,
      minHeight: 24,
    },
    small: { fontSize: 12, color: colors.text, flexShrink: 1, textAlign: 'right' },
    explained: { paddingLeft: 12, textAlign: 'left' },
    tiny: { fontSize: 11, color: colors.textSoft, textAlign: 'right' },
    link: { fontSize: 13, color: colors.link },
    bold: { fontSize: 13, fontWeight: 'bold', color: colors.text },
  }),
);
