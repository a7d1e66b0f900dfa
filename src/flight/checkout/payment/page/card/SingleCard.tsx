import { useFormContext, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { CardNumberField } from '../../../../../common/cards/CardNumberField';
import { cvvLength } from '../../../../../common/cards/cardFaults';
import { FieldColumn } from '../../../../../common/form/FieldColumn';
import { FormField } from '../../../../../common/form/FormField';
import {
  CARD_EXPIRY_ROOM,
  normalizeCardExpiry,
  normalizeNumeric,
  normalizeSpacedName,
} from '../../../../../common/form/normalisers';
import { writeMask } from '../../../../../common/time/moments';
import { useColors } from '../../../../../common/ui/colors';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentFormValues } from '../usePaymentForm';
import { CvvHelp } from './CvvHelp';
import {
  type CardFeeList,
  validateCardHolderName,
  validateCardNumber,
  validateCVV,
  validateExpiryDate,
} from './cardFieldRules';

type SingleCardProps = { cardIndex: number; cardFeeList: CardFeeList; isCapture?: boolean };

export function SingleCard({ cardIndex, cardFeeList, isCapture }: SingleCardProps) {
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const card = `cardsInfo.${cardIndex}` as const;
  const { control, getValues } = useFormContext<PaymentFormValues>();
  const cardType = useWatch({ control, name: `${card}.cardType` }) ?? '';
  return (
    <>
      <CardNumberField
        name={`${card}.cardNumber`}
        label={texts.CardNumber}
        validate={(value, onValidity) => validateCardNumber(value, cardFeeList, texts, onValidity)}
        isCapture={isCapture}
      />
      <FormField
        name={`${card}.accountHolder`}
        fieldType="input"
        label={`${texts.NameOnCard} *`}
        validate={(value: string) => validateCardHolderName(value, texts)}
        isCapture={isCapture}
        meta={{
          // Android does not autofill a field named "cc-name".
          autoComplete: 'name',
          normalize: normalizeSpacedName,
          // In a screenshot of the page, the name stays readable, to show whose card was charged.
          ...(isCapture && { value: getValues(`${card}.accountHolder`) }),
        }}
      />
      <View style={styles.columns}>
        <FieldColumn width={172}>
          <FormField
            name={`${card}.expiryDate`}
            fieldType="exp"
            label={`${texts.ExpiryDate} (${writeMask('MM/YY')}) *`}
            validate={(value: string) => validateExpiryDate(value, texts)}
            isCapture={isCapture}
            meta={{
              keyboardType: 'numeric',
              returnKeyType: 'done',
              autoComplete: 'cc-exp',
              maxLength: CARD_EXPIRY_ROOM,
              normalize: normalizeCardExpiry,
            }}
          />
        </FieldColumn>
        {/* Roughly aligns the two fields with those for state and postal code. */}
        <FieldColumn width={128} share={12}>
          <FormField
            name={`${card}.cvvNumber`}
            fieldType="input"
            label={texts.CVV}
            // Read the card type at the time of the check, because it follows the card number.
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
