import { useFormContext, useWatch } from 'react-hook-form';
import { Text, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { useAppSelector } from '../../../../store/hooks';
import { selectPayment } from '../../../../store/payment/selectors';
import { FormField } from '../../../form/FormField';
import type { FieldDescription } from '../../../form/fieldTypes';
import { normalizeAlphaNumericWithSpace, normalizeName, normalizeNumeric } from '../../../form/normalisers';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentPanelProps } from '../paymentPanel';
import { type PaymentTexts, paymentTexts } from '../paymentTexts';
import type { PaymentFormValues } from '../usePaymentForm';
import { AccountPasswordField } from './AccountPasswordField';
import { AddressErrors } from './AddressErrors';
import { AddressField } from './AddressField';
import {
  hideZipCodeElement,
  validateCity,
  validateEmail,
  validatePhoneNumber,
  validateZipCode,
} from './billingFieldRules';
import { BoughtProtection, ExcludedProtection } from './insuranceNotices';
import { MobileConsent } from './MobileConsent';
import { StateField } from './StateField';
import { useBillingChanges } from './useBillingChanges';

type BillingFieldsProps = Pick<PaymentPanelProps, 'isCapture' | 'isCcdOnApps' | 'paymentSettings'> & {
  /** Why a method of paying later refuses the address: the middle of a sentence. */
  affirmErrorMessage?: string;
};

export const BillingField = (field: FieldDescription) => (
  <View>
    <FormField {...field} />
  </View>
);

/** Some languages have nothing but the full stop after the middle. */
const refusalOf = (middle = '', { AffirmIs, residents }: PaymentTexts): string =>
  `${AffirmIs} ${middle.trim()} ${residents}`.replace(' .', '.');

const withLetters = ['CA', 'GB'];

/** Billing address and contact, inside the form of a method of payment (`usePaymentForm`). */
export function BillingFields({ isCapture, isCcdOnApps, paymentSettings, ...props }: BillingFieldsProps) {
  const { enableZipCodeHide, zipCodeHiddenForCountry, showAccountCreation } = paymentSettings;
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const { control, getValues } = useFormContext<PaymentFormValues>();
  const [country = 'US', state = ''] = useWatch({
    control,
    name: ['billingInfo.country', 'billingInfo.state'],
  });
  const excludedCities = useAppSelector((store) => selectPayment(store).ExcludeBillingCity);
  const excludedCountries = useAppSelector((store) => selectPayment(store).ExcludeBillingCityCountry);
  const { onCountryChange, validateAndCallNoteAPI, updatePrice } = useBillingChanges();
  const countryNow = () => getValues('billingInfo.country') || 'US';

  return (
    <>
      <Text accessibilityRole="header" style={styles.informationTitle}>
        {texts.BillingInformation}
      </Text>
      <BoughtProtection />
      {Boolean(props.affirmErrorMessage) && (
        <NoticeBox kind="error" title={refusalOf(props.affirmErrorMessage, texts)}>
          {texts.PleaseChooseAnotherFormOfPaymentToContinue}
        </NoticeBox>
      )}
      <BillingField
        name="billingInfo.country"
        fieldType="select"
        label={texts.CountryLabel}
        isCapture={isCapture}
        meta={{ options: paymentSettings.billingCountries, onChange: onCountryChange }}
      />
      <AddressField
        preFieldName="billingInfo"
        selectedCountry={country}
        selectedState={state}
        isCapture={isCapture}
        updatePriceForAdditionalServices={updatePrice}
      />
      <View style={styles.columns}>
        <View style={styles.column}>
          <BillingField
            name="billingInfo.city"
            fieldType="input"
            label={texts.City}
            isNarrow
            hideErrorMessage
            isCapture={isCapture}
            validate={(city: string) =>
              validateCity(city, texts, excludedCities, excludedCountries, countryNow())
            }
            meta={{ normalize: normalizeName }}
          />
        </View>
        <View style={styles.column}>
          <StateField
            // A picker and a line of text are not the same field.
            key={country}
            billingCountry={country}
            isStateMandatory={enableZipCodeHide}
            updatePriceForAdditionalServices={updatePrice}
          />
        </View>
        {!hideZipCodeElement(enableZipCodeHide, country, zipCodeHiddenForCountry) && (
          <View style={styles.wideColumn}>
            <BillingField
              name="billingInfo.postalCode"
              fieldType="input"
              label={country === 'US' ? texts.ZipCode : texts.PostalCode}
              isNarrow
              hideErrorMessage
              isCapture={isCapture}
              validate={(code: string) =>
                validateZipCode(code, enableZipCodeHide, countryNow(), zipCodeHiddenForCountry, texts)
              }
              meta={{
                autoComplete: 'postal-code',
                normalize: normalizeAlphaNumericWithSpace,
                autoCapitalize: 'characters',
                keyboardType: withLetters.includes(country) ? 'default' : 'numeric',
              }}
            />
          </View>
        )}
      </View>
      <AddressErrors />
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
