import { createSelector } from '@reduxjs/toolkit';
import { countryChoices } from '../../../../common/tables/countries';
import { useAppSelector } from '../../../store/hooks';
import {
  selectPayment,
  selectPaymentMethods,
  selectPriceDetails,
  selectTravelerData,
} from '../../../store/payment/paymentSelectors';
import { selectIsSignedIn } from '../../../store/session';
import type { PaymentSettings } from './paymentPanel';

function billingCountries(): PaymentSettings['billingCountries'] {
  const excluded = (globalThis.torvikSetting.ApplicationSettings.ExcludeBillingCountry ?? '').split(',');
  return countryChoices().filter(({ value }) => !excluded.includes(value));
}

const selectPaymentSettings = createSelector(
  [
    (state) => selectPriceDetails(state).flightPrice.CardFeeList,
    (state) => selectPaymentMethods(state).paymentMethodSettings,
    (state) => selectPayment(state).ZipCodeHiddenForCountry,
    (state) => selectPayment(state).EnableZipCodeHide,
    (state) => selectTravelerData(state).travelerList?.[0]?.Email,
    // A traveller who has signed in since the lookup already has an account.
    (state) => selectTravelerData(state).showAccountCreation && !selectIsSignedIn(state),
    // Recomputes the country names when the language changes.
    () => globalThis.iLn.CountryNames,
  ],
  (cardFeeList, methods, zipCodeHiddenForCountry, enableZipCodeHide, email, showAccountCreation) =>
    ({
      cardFeeList: cardFeeList ?? [],
      isMultipleCardEnabled: Boolean(methods?.IsMultipleCardEnabled),
      zipCodeHiddenForCountry,
      enableZipCodeHide,
      email: email ?? '',
      paypalSetting: methods?.PaypalSetting,
      isAffirmEnabled: Boolean(methods?.AffirmSettings?.IsEnabled),
      billingCountries: billingCountries(),
      showAccountCreation,
    }) satisfies PaymentSettings,
);

export const usePaymentSettings = (): PaymentSettings => useAppSelector(selectPaymentSettings);
