import { useFormContext, useFormState } from 'react-hook-form';
import { Text } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentFormValues } from '../usePaymentForm';

const words = { city: 'WrongCity', state: 'WrongState', postalCode: 'WrongZip' } as const;

/** One line for the three narrow fields, which have no room for messages of their own. */
export function AddressErrors() {
  const { control } = useFormContext<PaymentFormValues>();
  const { errors } = useFormState({
    control,
    name: ['billingInfo.city', 'billingInfo.state', 'billingInfo.postalCode'],
  });
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const wrong = Object.entries(words).flatMap(([field, word]) =>
    errors.billingInfo?.[field as keyof typeof words]?.message ? [texts[word]] : [],
  );
  if (wrong.length === 0) return null;
  const isForeign = errors.billingInfo?.city?.message === texts.InvalidAddressMsg;
  return (
    <Text accessibilityLiveRegion="polite" style={styles.errorLine}>
      {` ${wrong.length === 3 ? texts.BillingAddressError : texts.BillingAddressError1 + wrong.join(texts.AndBetween)}`}
      {isForeign && `\n ${texts.InvalidAddressMsg}`}
    </Text>
  );
}
