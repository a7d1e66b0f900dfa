import { useFormContext, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { FieldColumn } from '../../../form/FieldColumn';
import { FormField } from '../../../form/FormField';
import { normalizeExpiryDate, normalizeName, normalizeNumeric } from '../../../form/normalisers';
import { paymentOptionStyles } from '../paymentOptionStyles';
import { paymentTexts } from '../paymentTexts';
import type { PaymentFormValues } from '../usePaymentForm';
import { CardNumberField } from './CardNumberField';
import { CvvHelp } from './CvvHelp';
import {
  type CardFeeList,
  cvvLength,
  validateCardHolderName,
  validateCVV,
  validateExpiryDate,
} from './cardFieldRules';

type SingleCardProps = { cardIndex: number; cardFeeList: CardFeeList; isCapture?: boolean };

/** The fields of one card. */
export function SingleCard({ cardIndex, cardFeeList, isCapture }: SingleCardProps) {
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const card = `cardsInfo.${cardIndex}` as const;
  const { control, getValues } = useFormContext<PaymentFormValues>();
  const cardType = useWatch({ control, name: `${card}.cardType` }) ?? '';
  return (
    <>
      <CardNumberField cardIndex={cardIndex} cardFeeList={cardFeeList} isCapture={isCapture} />
      <FormField
        name={`${card}.accountHolder`}
        fieldType="input"
        label={`${texts.NameOnCard} *`}
        validate={(value: string) => validateCardHolderName(value, texts)}
        isCapture={isCapture}
        meta={{
          autoComplete: 'cc-name',
          normalize: normalizeName,
          // The name tells a picture whose card was charged.
          ...(isCapture && { value: getValues(`${card}.accountHolder`) }),
        }}
      />
      <View style={styles.columns}>
        <FieldColumn width={140}>
          <FormField
            name={`${card}.expiryDate`}
            fieldType="exp"
            label={`${texts.ExpiryDate} (MM/YY) *`}
            validate={(value: string) => validateExpiryDate(value, texts)}
            isCapture={isCapture}
            meta={{
              keyboardType: 'numeric',
              returnKeyType: 'done',
              autoComplete: 'cc-exp',
              maxLength: 5,
              normalize: normalizeExpiryDate,
            }}
          />
        </FieldColumn>
        <FieldColumn width={140}>
          <FormField
            name={`${card}.cvvNumber`}
            fieldType="input"
            label={texts.CVV}
            // The type is that of the number at the moment of the check.
            validate={(value: string) => validateCVV(value, getValues(`${card}.cardType`), texts)}
            isCapture={isCapture}
            hideValidation
            trailing={<CvvHelp cardType={cardType} />}
            meta={{
              keyboardType: 'numeric',
              returnKeyType: 'done',
              autoComplete: 'cc-csc',
              secureTextEntry: true,
              maxLength: cvvLength(cardType),
              normalize: normalizeNumeric,
            }}
          />
        </FieldColumn>
      </View>
    </>
  );
}
