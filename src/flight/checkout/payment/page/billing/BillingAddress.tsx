import { useFormContext, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { FieldColumn } from '../../../../../common/form/FieldColumn';
import { FormField } from '../../../../../common/form/FormField';
import type { FieldDescription } from '../../../../../common/form/fieldTypes';
import { normalizeAlphaNumericWithSpace, normalizeSpacedName } from '../../../../../common/form/normalisers';
import { hasPostalLetters, writePostalCode } from '../../../../../common/tables/postalCodes';
import { useColors } from '../../../../../common/ui/colors';
import { useAppSelector } from '../../../../store/hooks';
import { selectPayment } from '../../../../store/payment/paymentSelectors';
import { paymentTexts } from '../../../paymentTexts';
import { paymentOptionStyles } from '../paymentOptionStyles';
import type { PaymentPanelProps } from '../paymentPanel';
import type { PaymentFormValues } from '../usePaymentForm';
import { AddressErrors } from './AddressErrors';
import { AddressField } from './AddressField';
import { hideZipCodeElement, validateCity, validateZipCode } from './billingFieldRules';
import { StateField } from './StateField';
import { useBillingChanges } from './useBillingChanges';

type BillingAddressProps = Pick<PaymentPanelProps, 'isCapture' | 'paymentSettings'> & {
  /** Updates the extras, which depend on the address. Omitted where the price is already fixed. */
  updatePrice?: (state: string, country: string) => void;
};

export const BillingField = (field: FieldDescription) => (
  <View>
    <FormField {...field} />
  </View>
);

/** Country and address fields, stored under `billingInfo` in the surrounding form. */
export function BillingAddress({ isCapture, paymentSettings, updatePrice }: BillingAddressProps) {
  const { enableZipCodeHide, zipCodeHiddenForCountry } = paymentSettings;
  const styles = paymentOptionStyles(useColors());
  const texts = paymentTexts();
  const { control, getValues } = useFormContext<PaymentFormValues>();
  const [country = 'US', state = ''] = useWatch({
    control,
    name: ['billingInfo.country', 'billingInfo.state'],
  });
  const excludedCities = useAppSelector((store) => selectPayment(store).ExcludeBillingCity);
  const excludedCountries = useAppSelector((store) => selectPayment(store).ExcludeBillingCityCountry);
  const { onCountryChange } = useBillingChanges();
  const countryNow = () => getValues('billingInfo.country') || 'US';
  return (
    <>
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
        {/* On a phone, this width gives the city a row of its own, because its name may be long. */}
        <FieldColumn width={300}>
          <BillingField
            name="billingInfo.city"
            fieldType="input"
            label={texts.City}
            hideErrorMessage
            isCapture={isCapture}
            validate={(city: string) =>
              validateCity(city, texts, excludedCities, excludedCountries, countryNow())
            }
            meta={{ normalize: normalizeSpacedName }}
          />
        </FieldColumn>
        <FieldColumn width={118} share={3}>
          <StateField
            // Remounts the field, which may change between a picker and a text input.
            key={country}
            billingCountry={country}
            isStateMandatory={enableZipCodeHide}
            updatePriceForAdditionalServices={updatePrice}
          />
        </FieldColumn>
        {!hideZipCodeElement(enableZipCodeHide, country, zipCodeHiddenForCountry) && (
          <FieldColumn width={144}>
            <BillingField
              name="billingInfo.postalCode"
              fieldType="input"
              label={country === 'US' ? texts.ZipCode : texts.PostalCode}
              hideErrorMessage
              isCapture={isCapture}
              validate={(typed: string) => {
                const code = writePostalCode(typed ?? '', countryNow());
                return validateZipCode(code, enableZipCodeHide, countryNow(), zipCodeHiddenForCountry, texts);
              }}
              meta={{
                autoComplete: 'postal-code',
                normalize: normalizeAlphaNumericWithSpace,
                autoCapitalize: 'characters',
                keyboardType: hasPostalLetters(country) ? 'default' : 'numeric',
              }}
            />
          </FieldColumn>
        )}
      </View>
      <AddressErrors />
    </>
  );
}
