import { useFormContext, useFormState, useWatch } from 'react-hook-form';
import { FormError } from '../../../../../common/form/FieldFrame';
import { useColors } from '../../../../../common/ui/colors';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentFormValues } from '../usePaymentForm';
import { regionWords } from './regionWords';

const fields = ['city', 'state', 'postalCode'] as const;

/** Common error line for city, state and postal code, whose fields are too narrow for messages of their own. */
export function AddressErrors() {
  const { control } = useFormContext<PaymentFormValues>();
  const { errors } = useFormState({
    control,
    name: ['billingInfo.city', 'billingInfo.state', 'billingInfo.postalCode'],
  });
  const country = useWatch({ control, name: 'billingInfo.country' }) || 'US';
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const regionTexts = regionWords(country, texts);
  const wrong = regionTexts.wrong.filter((_, index) => errors.billingInfo?.[fields[index]!]?.message);
  if (wrong.length === 0) return null;
  const hasForeignLetters = errors.billingInfo?.city?.message === texts.InvalidAddressMsg;
  const wrongFieldsText =
    wrong.length === 3
      ? regionTexts.allWrong
      : `${texts.BillingAddressError1}${wrong.join(texts.AndBetween)}.`;
  return (
    <FormError
      style={styles.errorLine}
      message={` ${wrongFieldsText}${hasForeignLetters ? `\n ${texts.InvalidAddressMsg}` : ''}`}
    />
  );
}
