import { StyleSheet, Text, View } from 'react-native';
import { logFailure } from '../../../../common/safeLog';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { addAttribute } from '../../../analytics/logEvent';
import { useAppDispatch } from '../../../store/hooks';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { CheckoutBlock } from '../../frame/CheckoutBlock';
import { isCodeShown, REMOVE } from '../promoCodeRules';
import { managePromoGiftCode } from '../promoCodes';
import { AddOnsAfterPoints, AgencyFeeRow, BagRows, HotelRow, SeatRows } from './ExtraRows';
import { PointsDiscountRow, PointsEarnedRow } from './PointsRows';
import { PriceBreakup } from './PriceBreakup';
import { PayLater, PointsBlock } from './PriceDetails';
import { PriceDetailsFooterMessage } from './PriceFooter';
import { Amount, sheet } from './PriceRow';
import type { PanelProps } from './panelProps';
import { places } from './places';
import { ServiceRows } from './ServiceRows';
import { PayWithCredit, PriceMatchNotice, SubtotalRows, TotalRow } from './TotalRows';
import { type PricePanel, usePricePanel } from './usePricePanel';

const CONGRATULATE_AGAIN_MS = 2000;

/** What is said of the applied code, in two lines: the texts hold a "-" where the second begins. */
export function appliedCodeLines(price: FlightPrice): string[] {
  const { CodeAppliedCongratulations, GiftCardAppliedCongratulations } = globalThis.iLn.PaymentResources;
  const { couponlocatorKey, promoCode, giftCardAmount, giftCardCode } = price;
  if (couponlocatorKey) return `${promoCode} ${CodeAppliedCongratulations}`.split('-');
  return giftCardAmount && giftCardCode ? GiftCardAppliedCongratulations.split('-') : [];
}

/** What the applied code takes off; a gift card has an amount of its own. */
export const appliedCodeAmount = ({ promoDiscount, giftCardAmount, giftCardCode }: FlightPrice): number =>
  promoDiscount === 0 && giftCardCode ? giftCardAmount : 0 - promoDiscount;

/** The applied code, and how to take it off. */
export function PromoCodeSuccess({ panel }: { panel: PricePanel }) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const shared = sheet(colors);
  const { flightPrice, totalPrice, totalPriceWithDisount } = panel.prices;
  if (!isCodeShown(flightPrice) || !(totalPrice > totalPriceWithDisount)) return null;
  const { Remove, Minus } = globalThis.iLn.PaymentResources;
  const [first, second] = appliedCodeLines(flightPrice);
  const color = colors.success;

  const remove = () => {
    setTimeout(() => {
      globalThis.redeemPopShown = false;
    }, CONGRATULATE_AGAIN_MS);
    addAttribute('promocode_applied', false);
    dispatch(managePromoGiftCode(REMOVE, globalThis.iLn.PaymentResources)).catch((error) =>
      logFailure('The code was not removed', error),
    );
  };
  return (
    <View style={shared.row}>
      <View style={styles.left}>
        {first !== undefined && (
          <>
            <Text style={[shared.text, { color }]}>{`${first} - `}</Text>
            <View style={shared.inLine}>
              <Text style={[shared.text, { color, flexShrink: 1 }]}>{second?.trim()}</Text>
              <PressArea style={[shared.press, shared.inLine]} onPress={remove}>
                <Mark name="cross" size={14} color={colors.link} />
                <Text style={[styles.remove, { color: colors.link }]}>{Remove}</Text>
              </PressArea>
            </View>
          </>
        )}
      </View>
      <View style={[shared.inLine, styles.right]}>
        <Text style={[shared.text, { color }]}>{Minus}</Text>
        <Amount value={appliedCodeAmount(flightPrice)} color={color} />
      </View>
    </View>
  );
}

/** The price where codes are entered in a block of their own: it tells only which code is applied. */
export function PriceDetailsWithoutPromo(props: PanelProps) {
  const panel = usePricePanel(props, Boolean(places.InstantRedemptionAncillaries));
  const code = panel.currency?.code || globalThis.appSettings.DefaultCurrency;
  return (
    <CheckoutBlock
      title={`${globalThis.iLn.PaymentResources.PriceDetails} (${code})`}
      style={styles.content}
      testID="price-details"
    >
      <PriceMatchNotice panel={panel} />
      {panel.showIRTop && <PointsBlock panel={panel} />}
      <PriceBreakup panel={panel} />
      <AgencyFeeRow panel={panel} />
      <ServiceRows panel={panel} />
      <SeatRows panel={panel} />
      <HotelRow panel={panel} />
      <BagRows panel={panel} />
      <AddOnsAfterPoints panel={panel} />
      {!panel.showIRTop && <PointsBlock panel={panel} />}
      <PointsDiscountRow panel={panel} />
      <SubtotalRows panel={panel} />
      <PromoCodeSuccess panel={panel} />
      <PayWithCredit panel={panel} />
      <TotalRow total={panel.ledger.total} />
      <PayLater panel={panel} />
      <PointsEarnedRow panel={panel} />
      <PriceDetailsFooterMessage panel={panel} />
    </CheckoutBlock>
  );
}

export default PriceDetailsWithoutPromo;

const styles = StyleSheet.create({
  content: { paddingHorizontal: 12 },
  left: { width: '70%' },
  right: { flex: 1, justifyContent: 'flex-end' },
  remove: { fontSize: 12 },
});
