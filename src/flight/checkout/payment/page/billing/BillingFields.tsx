import { useFormContext, useWatch } from 'react-hook-form';
import { Text } from 'react-native';
import { normalizeEmail, normalizeNumeric } from '../../../../../common/form/normalisers';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { type PaymentTexts, paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentPanelProps } from '../paymentPanel';
import type { PaymentFormValues } from '../usePaymentForm';
import { AccountPasswordField } from './AccountPasswordField';
import { BillingAddress, BillingField } from './BillingAddress';
import { validateEmail, validatePhoneNumber } from './billingFieldRules';
import { BoughtProtection, ExcludedProtection } from './insuranceNotices';
import { MobileConsent } from './MobileConsent';
import { useBillingChanges } from './useBillingChanges';

type BillingFieldsProps = Pick<PaymentPanelProps, 'isCapture' | 'isCcdOnApps' | 'paymentSettings'> & {
  /** Why a lender or a wallet refuses the address, as the middle of a sentence. */
  affirmErrorMessage?: string;
  /** Name of that payment method, which replaces "Affirm" in the text. */
  methodName?: string;
};

/** Returns the whole sentence. In some languages `residents` is only a full stop, which must follow without a space. */
const refusalOf = (middle: string, { AffirmIs, residents }: PaymentTexts, method = 'Affirm'): string =>
  `${AffirmIs.replace('Affirm', method)} ${middle.trim()} ${residents}`.replace(' .', '.');

/** Fields for billing address and contact, inside the form of a payment method (`usePaymentForm`). */
export function BillingFields({ isCapture, isCcdOnApps, paymentSettings, ...props }: BillingFieldsProps) {
  const { showAccountCreation } = paymentSettings;
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const { control, getValues } = useFormContext<PaymentFormValues>();
  const state = useWatch({ control, name: 'billingInfo.state' }) ?? '';
  const { validateAndCallNoteAPI, updatePrice } = useBillingChanges();

  return (
    <>
      <Text accessibilityRole="header" style={styles.informationTitle}>
        {texts.BillingInformation}
      </Text>
      <BoughtProtection />
      {props.affirmErrorMessage && (
        <NoticeBox kind="error" title={refusalOf(props.affirmErrorMessage, texts, props.methodName)}>
          {texts.PleaseChooseAnotherFormOfPaymentToContinue}
        </NoticeBox>
      )}
      <BillingAddress {...{ isCapture, paymentSettings }} updatePrice={updatePrice} />
      <ExcludedProtection state={state} />
      {showAccountCreation && (
        <Text accessibilityRole="header" style={styles.informationTitle}>
          {texts.ContactInformation}
        </Text>
      )}
      <BillingField
        name="billingInfo.billingPhone"
        fieldType="input"
        label={texts.Phone}
        isCapture={isCapture}
        maskType="phone"
        maskData={getValues('billingInfo.billingPhone')}
        validate={(phone: string) => validatePhoneNumber(phone, texts)}
        meta={{
          autoComplete: 'tel',
          normalize: normalizeNumeric,
          keyboardType: 'numeric',
          onFocusOut: (phone) => validateAndCallNoteAPI('phone', phone),
        }}
      />
      <MobileConsent isCcdOnApps={isCcdOnApps} />
      {isCcdOnApps ? (
        <Text style={styles.text}>{getValues('billingInfo.email')}</Text>
      ) : (
        <BillingField
          name="billingInfo.email"
          fieldType="input"
          label={texts.EmailLabel}
          isCapture={isCapture}
          maskType="email"
          maskData={getValues('billingInfo.email')}
          validate={(email: string) => validateEmail(email, texts)}
          meta={{
            autoComplete: 'email',
            keyboardType: 'email-address',
            normalize: normalizeEmail,
            onFocusOut: (email) => validateAndCallNoteAPI('email', email),
          }}
        />
      )}
      <Text style={styles.note}>{texts.BookingConfirmation}</Text>
      <AccountPasswordField
        preFieldName="billingInfo"
        showAccountCreation={showAccountCreation}
        isCapture={isCapture}
      />
    </>
  );
}
