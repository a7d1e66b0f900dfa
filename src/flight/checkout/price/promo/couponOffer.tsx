import { StyleSheet, Text, type TextStyle } from 'react-native';
import { actionText, useColors } from '../../../../common/ui/colors';
import { currentCulture, ENGLISH, textsIn } from '../../../listing/notices/promoContent';
import { useAppSelector } from '../../../store/hooks';
import { writePrice } from '../../../ui/Currency';

/** A promotion of the host, or the search's code of the month. */
export type Coupon = { code: string; amount: number; content?: unknown };

export const textsOfCoupon = ({ content }: Coupon) =>
  textsIn(content, currentCulture()) ?? textsIn(content, ENGLISH);

/**
 * Splits the text of an offer around its amount, which is marked with `##`. `containsAmount` is false if the text does not
 * contain the amount.
 */
function offerOf(coupon: Coupon): { before: string; after: string; containsAmount: boolean } {
  const { text = '', infoText } = textsOfCoupon(coupon) ?? {};
  const offer = infoText && infoText.indexOf('##') > 0 ? infoText : text;
  const [before = '', , after = ''] = offer.split('##');
  return { before, after, containsAmount: offer.includes('##') };
}

/** Amount within a sentence, highlighted and without cents. */
function CouponAmount({ amount }: Pick<Coupon, 'amount'>) {
  const { action } = useColors();
  const currency = useAppSelector((state) => state.currencyDetails.selectedCurrency);
  return <Text style={[styles.amount, { color: action }]}>{writePrice(amount, currency, true)}</Text>;
}

function Limit({ amount }: Pick<Coupon, 'amount'>) {
  const [before, after] = globalThis.iLn.PaymentResources.TakeUpTo.split('%s');
  return (
    <Text>
      {before}
      <CouponAmount amount={amount} />
      {after}
    </Text>
  );
}

type CouponOfferProps = {
  coupon: Coupon;
  style: TextStyle;
  lines?: number;
  /** Appends the amount if the text of the offer does not contain it. */
  hasLimit?: boolean;
};

export function CouponOffer({ coupon, style, lines, hasLimit }: CouponOfferProps) {
  const { before, after, containsAmount } = offerOf(coupon);
  return (
    <Text style={style} numberOfLines={lines}>
      {before}
      {containsAmount && <CouponAmount amount={coupon.amount} />}
      {after}
      {!containsAmount && hasLimit && (
        <Text>
          {'. '}
          <Limit amount={coupon.amount} />
        </Text>
      )}
    </Text>
  );
}

/** Amount on a line of its own, if the text of the offer does not contain it. */
export function CouponLimit({ coupon, style }: Pick<CouponOfferProps, 'coupon' | 'style'>) {
  if (offerOf(coupon).containsAmount) return null;
  return (
    <Text style={style}>
      <Limit amount={coupon.amount} />
    </Text>
  );
}

const styles = StyleSheet.create({ amount: { fontSize: actionText.fontSize, fontWeight: 'bold' } });
