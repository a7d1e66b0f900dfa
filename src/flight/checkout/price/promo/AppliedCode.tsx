import { StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { useColors } from '../../../../common/ui/colors';
import { LiveRegion } from '../../../../common/ui/LiveRegion';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { addBridgeAttribute } from '../../../analytics/logEvent';
import type { FlightState } from '../../../store';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { Amount, sheet } from '../panel/PriceRow';
import { createPriceErrorHandler } from '../serverPrice';
import { isCodeShown, REMOVE } from './promoCodeRules';
import { managePromoGiftCode } from './tryPromoCode';

/** Returns the message about the applied code in two lines. In the texts, "-" separates them. */
function appliedCodeLines(price: FlightPrice): string[] {
  const { CodeAppliedCongratulations, GiftCardAppliedCongratulations, PromoCodePlaceholder2 } =
    globalThis.iLn.PaymentResources;
  const { couponlocatorKey, promoCode, giftCardAmount, giftCardCode } = price;
  if (couponlocatorKey)
    return `${promoCode || PromoCodePlaceholder2} ${CodeAppliedCongratulations}`.split('-');
  return giftCardAmount && giftCardCode ? GiftCardAppliedCongratulations.split('-') : [];
}

/** Returns how much the applied code takes off the price. The amount of a gift card is in a separate field. */
export const appliedCodeAmount = ({ promoDiscount, giftCardAmount, giftCardCode }: FlightPrice): number =>
  promoDiscount === 0 && giftCardCode ? giftCardAmount : 0 - promoDiscount;

export const selectIsCodeSaving = (state: FlightState): boolean => {
  const { flightPrice, totalPrice, totalPriceWithDisount } = selectPriceDetails(state);
  return isCodeShown(flightPrice) && totalPrice > totalPriceWithDisount;
};

type AppliedCodeProps = {
  /** True if the code cannot be removed here. */
  isReadOnly?: boolean;
  onRemove?: () => void;
};

export function AppliedCode({ isReadOnly, onRemove }: AppliedCodeProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const shared = sheet(colors);
  const { flightPrice } = useAppSelector(selectPriceDetails);
  const isSaving = useAppSelector(selectIsCodeSaving);
  const texts = globalThis.iLn.PaymentResources;
  const [first, second] = isSaving ? appliedCodeLines(flightPrice) : [];
  const text = [shared.text, styles.text, { color: colors.textSoft }];

  const remove = () => {
    onRemove?.();
    addBridgeAttribute('promocode_applied', false);
    dispatch(managePromoGiftCode(REMOVE, texts)).catch(dispatch(createPriceErrorHandler()));
  };
  const row = (
    <View style={[shared.row, styles.part, { borderLeftColor: colors.success }]} testID="applied-code">
      <View style={styles.left}>
        {first !== undefined && (
          <>
            <Text style={text}>{`${first.trimEnd()} - `}</Text>
            <View style={shared.inLine}>
              <Text style={[text, styles.shrinks]}>{second?.trim()}</Text>
              {!isReadOnly && (
                <PressArea
                  style={[shared.press, shared.inLine]}
                  onPress={remove}
                  accessibilityLabel={`${withColon(texts.Remove)} ${flightPrice.promoCode || texts.GiftCard}`}
                >
                  <Mark name="cross" size={14} color={colors.link} />
                  <Text style={[styles.remove, { color: colors.link }]}>{texts.Remove}</Text>
                </PressArea>
              )}
            </View>
          </>
        )}
      </View>
      <View style={[shared.inLine, styles.right]}>
        <Text style={text}>{texts.Minus}</Text>
        <Amount value={appliedCodeAmount(flightPrice)} color={colors.textSoft} size={12} supSize={9} />
      </View>
    </View>
  );
  return (
    // Mounted before any code is applied: only then do screen readers announce the code when it is applied, and not on
    // each new page.
    <LiveRegion role="status" announcement={first && `${first.trimEnd()} - ${second?.trim() ?? ''}`}>
      {isSaving && row}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  part: { marginLeft: 4, paddingLeft: 10, borderLeftWidth: 2 },
  text: { fontSize: 12 },
  shrinks: { flexShrink: 1 },
  left: { width: '70%' },
  right: { flex: 1, justifyContent: 'flex-end' },
  remove: { fontSize: 12 },
});
