import { StyleSheet } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { LiveText } from '../../../../common/ui/LiveRegion';
import { useAppSelector } from '../../../store/hooks';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../../store/payment/priceDetails';

const hasNoFee = ({ IsHaveFee, agencyFee }: FlightPrice) => !IsHaveFee || agencyFee === 0;

/**
 * True if a code was refused because the fare is already the best deal. Codes only reduce the agency's fee, so none can
 * lower a fare without one. If there are no other coupons to offer (`hasOthers` is false), every invalid code counts as
 * refused for this reason.
 */
export const isBestDeal = (message: string, price: FlightPrice, hasOthers = true): boolean =>
  /You already have our|Ya tienes nuestro/.test(message) ||
  (message.includes('Invalid promo code') && (!hasOthers || hasNoFee(price)));

export function PromocodeError({ isUnanswered }: { isUnanswered: boolean }) {
  const { error, success } = useColors();
  const { promoErrorMessage } = useAppSelector(selectPromo);
  const { flightPrice } = useAppSelector(selectPriceDetails);
  const { BestDeal, PromoCodeNotValidMessage, CodeNotChecked } = globalThis.iLn.PaymentResources;
  const message = isUnanswered ? CodeNotChecked : promoErrorMessage;
  if (!message) return null;

  const isGood = isBestDeal(message, flightPrice);
  let text = message;
  if (isGood) text = BestDeal;
  else if (text.includes('Invalid promo code'))
    text = text.replace(/Invalid promo code.*/s, `${PromoCodeNotValidMessage.split('.')[0]}.`);
  else if (flightPrice.couponlocatorKey && flightPrice.giftCardAmount) return null;
  return (
    <LiveText role="alert" style={[styles.text, { color: isGood ? success : error }]}>
      {text}
    </LiveText>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 13, lineHeight: 18, paddingTop: 6 } });
