import { createSelector } from 'reselect';
import { BILLING_COUNTRY } from '../../../../common/tables/countries';
import { useAppSelector } from '../../../store/hooks';
import {
  selectPayment,
  selectPaymentMethods,
  selectPriceDetails,
  selectTravelerData,
} from '../../../store/payment/paymentSelectors';
import type { PaymentSettings } from './paymentPanel';

/** The countries in which a card may be billed. */
function billingCountries(): PaymentSettings['billingCountries'] {
  const excluded = (globalThis.torvikSetting.ApplicationSettings.ExcludeBillingCountry ?? '').split(',');
  return Object.entries(BILLING_COUNTRY)
    .filter(([code]) => !excluded.includes(code))
    .map(([value, text]) => ({ value, text }));
}

const selectPaymentSettings = createSelector(
  [
    (state) => selectPriceDetails(state).flightPrice.CardFeeList,
    (state) => selectPaymentMethods(state).paymentMethodSettings,
    (state) => selectPayment(state).ZipCodeHiddenForCountry,
    (state) => selectPayment(state).EnableZipCodeHide,
    (state) => selectTravelerData(state).travelerList?.[0]?.Email,
    (state) => selectTravelerData(state).showAccountCreation,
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
