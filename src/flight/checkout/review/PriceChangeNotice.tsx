import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { Mark } from '../../../common/ui/Mark';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { useAppSelector } from '../../store/hooks';
import { selectPayment, selectPriceDetails } from '../../store/payment/paymentSelectors';
import { selectCurrency } from '../../store/session';
import { Currency, spokenPrice } from '../../ui/Currency';
import { useSkin } from '../../ui/skins/airSkin';

type ChangePrice = { OldPrice?: number | null; NewPrice?: number | null };
const unchanged: ChangePrice = {};

/** Tells the traveller that the price changed when the fare was verified. Both prices are per traveller. */
export function PriceChangeView() {
  const colors = useColors();
  const styles = sheet(colors);
  const { priceChangeContainer, priceChangeColor } = useSkin();
  const isCrowded = useIsCrowded();
  const { OldPrice, NewPrice } = useAppSelector(
    (state) => (selectPayment(state).changePriceDetail as ChangePrice | null) ?? unchanged,
  );
  const { numberOfTraveller } = useAppSelector(selectPriceDetails).flightPrice;
  const currency = useAppSelector(selectCurrency);
  if (typeof OldPrice !== 'number' || typeof NewPrice !== 'number') return null;
  const { PriceChangedVerify, VerifyPriceChangeMessage, AvgPerPassenger, PerPassenger, OldFare, NewFare } =
    globalThis.iLn.PaymentResources;
  return (
    <LiveRegion
      role="alert"
      style={[styles.frame, !isCrowded && styles.row, priceChangeContainer]}
      testID="banner"
    >
      <View style={[styles.row, !isCrowded && styles.fill]}>
        <Mark name="info" size={18} color={priceChangeColor.color as string} />
        <View style={[styles.message, styles.fill]}>
          <Text role="heading" style={[styles.title, priceChangeColor]}>
            {PriceChangedVerify}
          </Text>
          <Text style={[styles.text, priceChangeColor]}>{VerifyPriceChangeMessage}</Text>
        </View>
      </View>
      <View style={[styles.prices, !isCrowded && styles.apart]}>
        {/* The strikethrough is only visible, so both prices have spoken labels. */}
        <View {...spokenPrice(OldFare, OldPrice, currency)}>
          <Currency
            amount={OldPrice}
            currencySize={12}
            currencySupSize={10}
            currencyColor={colors.textSoft}
            currencyStrike
          />
        </View>
        <View {...spokenPrice(NewFare, NewPrice, currency)}>
          <Currency
            amount={NewPrice}
            currencySize={16}
            currencySupSize={12}
            currencyColor={colors.link}
            currencyBold
          />
        </View>
        <Text style={styles.caption}>{numberOfTraveller > 1 ? AvgPerPassenger : PerPassenger}</Text>
      </View>
    </LiveRegion>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    frame: { gap: 8, margin: 12, padding: 10, borderWidth: 1, borderRadius: 4 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    fill: { flex: 1 },
    message: { gap: 2 },
    title: { fontSize: 14, fontWeight: 'bold' },
    text: { fontSize: 12, lineHeight: 16 },
    prices: { gap: 4, alignItems: 'flex-end' },
    apart: { paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: colors.border },
    caption: { fontSize: 11, color: colors.textSoft, marginTop: 2 },
  }),
);
