import { useEffect, useRef } from 'react';
import { FormField } from '../../../../../common/form/FormField';
import { paymentTexts } from '../../../paymentTexts';
import { validateAddress } from './billingFieldRules';

type AddressFieldProps = {
  preFieldName: string;
  selectedCountry: string;
  selectedState: string;
  isCapture?: boolean;
  updatePriceForAdditionalServices?: (state: string, country: string) => void;
};

/** Updates the prices when the country changes, because the extras on offer depend on it. */
export function AddressField(props: AddressFieldProps) {
  const { preFieldName, selectedCountry, isCapture, updatePriceForAdditionalServices: update } = props;
  const texts = paymentTexts();
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    const { selectedState, updatePriceForAdditionalServices } = latest.current;
    if (!isCapture) updatePriceForAdditionalServices?.(selectedState, selectedCountry);
  }, [selectedCountry, isCapture]);
  return (
    <FormField
      name={`${preFieldName}.address1`}
      fieldType="address"
      label={texts.AddressLabel}
      validate={(address: string) => validateAddress(address, texts)}
      isCapture={isCapture}
      selectedCountry={selectedCountry}
      updatePriceForAdditionalServices={(state, country = selectedCountry) => update?.(state, country)}
    />
  );
}
