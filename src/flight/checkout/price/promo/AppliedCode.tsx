import { StyleSheet, Text, View } from 'react-native';
import { logFailure } from '../../../../common/safeLog';
import { useColors } from '../../../../common/ui/colors';
import { Mark } from '../../../../common/ui/Mark';
import { PressArea } from '../../../../common/ui/PressArea';
import { addAttribute } from '../../../analytics/logEvent';
import type { FlightState } from '../../../store';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { Amount, sheet } from '../panel/PriceRow';
import { isCodeShown, REMOVE } from '../promoCodeRules';
import { managePromoGiftCode } from '../promoCodes';

/** What is said of the applied code, in two lines: the texts hold a "-" where the second begins. */
function appliedCodeLines(price: FlightPrice): string[] {
  const { CodeAppliedCongratulations, GiftCardAppliedCongratulations } = globalThis.iLn.PaymentResources;
  const { couponlocatorKey, promoCode, giftCardAmount, giftCardCode } = price;
  if (couponlocatorKey) return `${promoCode} ${CodeAppliedCongratulations}`.split('-');
  return giftCardAmount && giftCardCode ? GiftCardAppliedCongratulations.split('-') : [];
}

/** What the applied code takes off; a gift card has an amount of its own. */
export const appliedCodeAmount = ({ promoDiscount, giftCardAmount, giftCardCode }: FlightPrice): number =>
  promoDiscount === 0 && giftCardCode ? giftCardAmount : 0 - promoDiscount;

/** Whether a code is applied and makes the trip cheaper. */
export const selectIsCodeSaving = (state: FlightState): boolean => {
  const { flightPrice, totalPrice, totalPriceWithDisount } = selectPriceDetails(state);
  return isCodeShown(flightPrice) && totalPrice > totalPriceWithDisount;
};

type AppliedCodeProps = {
  /** Everything is bought already. */
  isFinal?: boolean;
  onRemove?: () => void;
};

/** The applied code, and how to take it off. */
export function AppliedCode({ isFinal, onRemove }: AppliedCodeProps) {
  const dispatch = useAppDispatch();
  const colors = useColors();
  const shared = sheet(colors);
  const { flightPrice } = useAppSelector(selectPriceDetails);
  if (!useAppSelector(selectIsCodeSaving)) return null;
  const texts = globalThis.iLn.PaymentResources;
  const [first, second] = appliedCodeLines(flightPrice);
  const color = colors.success;

  const remove = () => {
    onRemove?.();
    addAttribute('promocode_applied', false);
    dispatch(managePromoGiftCode(REMOVE, texts)).catch((error) =>
      logFailure('The code was not removed', error),
    );
  };
  return (
    <View style={shared.row} testID="applied-code">
      <View style={styles.left}>
        {first !== undefined && (
          <>
            <Text style={[shared.text, { color }]}>{`${first.trimEnd()} - `}</Text>
            <View style={shared.inLine}>
              <Text style={[shared.text, { color, flexShrink: 1 }]}>{second?.trim()}</Text>
              {!isFinal && (
                <PressArea
                  style={[shared.press, shared.inLine]}
                  onPress={remove}
                  accessibilityLabel={`${texts.Remove}: ${flightPrice.promoCode || flightPrice.giftCardCode}`}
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
        <Text style={[shared.text, { color }]}>{texts.Minus}</Text>
        <Amount value={appliedCodeAmount(flightPrice)} color={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  left: { width: '70%' },
  right: { flex: 1, justifyContent: 'flex-end' },
  remove: { fontSize: 12 },
});
