import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { airHistory } from '../../../../config/airHistory';
import type { FlightState } from '../../../../store';
import { selectPaymentMethods, selectTravelers } from '../../../../store/payment/paymentSelectors';
import type { BillingInfo } from '../../../../store/payment/records';
import { billingToSend } from '../../../billing';
import { inProviderCurrency, selectProviderCurrency } from '../../../price/ledger';
import { toAmount } from '../../../price/money';

export type PayBrightFields = Record<string, string>;

/** The lender returns to this address and appends its result to the query. */
export const completionAddress = (isRebook: boolean): string =>
  `${globalThis.DOMAIN}/air/book${airHistory.location.search}${isRebook ? '&x_isrebook=true' : ''}`;

function interestFreePlan(): PayBrightFields {
  const { ApplicationSettings, NativeSettings } = globalThis.torvikSetting;
  const isOn = ApplicationSettings.EnabledOmbrixCodes?.includes('affirm_zero_apr');
  return isOn && NativeSettings.AffirmCheckoutCode ? { x_plan_id: NativeSettings.AffirmCheckoutCode } : {};
}

type Loan = {
  amount: number;
  reference: string;
  /** True if the loan pays the new price of a booking that was already sent. */
  isRebook?: boolean;
};

/** The order of the fields matters for the signature. */
export function payBrightFields(
  state: FlightState,
  typed: BillingInfo,
  { amount, reference, isRebook = false }: Loan,
): PayBrightFields {
  const { PayBrightAccountId, PayBrightAuthUrl = '' } =
    selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting ?? {};
  const contact = selectTravelers(state)?.[0];
  const billing = billingToSend(typed);
  const returnUrl = completionAddress(isRebook);
  const fields = {
    x_account_id: PayBrightAccountId,
    x_amount: toAmount(inProviderCurrency(state, amount)),
    x_currency: selectProviderCurrency(state)?.code ?? globalThis.appSettings.DefaultCurrency,
    x_customer_billing_address1: billing.address1,
    x_customer_billing_city: billing.city,
    x_customer_billing_country: billing.country,
    x_customer_billing_phone: billing.billingPhone,
    x_customer_billing_state: billing.state,
    x_customer_billing_zip: billing.postalCode,
    x_customer_email: billing.email,
    x_customer_first_name: contact?.FirstName,
    x_customer_last_name: contact?.LastName,
    x_customer_phone: billing.billingPhone,
    x_customer_shipping_address1: billing.address1,
    x_customer_shipping_city: billing.city,
    x_customer_shipping_country: billing.country,
    x_customer_shipping_first_name: contact?.FirstName,
    x_customer_shipping_last_name: contact?.LastName,
    x_customer_shipping_phone: billing.billingPhone,
    x_customer_shipping_state: billing.state,
    x_customer_shipping_zip: billing.postalCode,
    x_reference: reference,
    x_shop_country: 'CA',
    x_shop_name: globalThis.torvikSetting.ProfileSettings.DomainId,
    x_test: PayBrightAuthUrl.includes('sandbox'),
    x_url_callback: `${returnUrl}&x_callback=true`,
    x_url_cancel: `${returnUrl}&x_cancle=true`,
    x_url_complete: returnUrl,
    ...interestFreePlan(),
  };
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value ?? '')]));
}

/** Signs the names and values of all non-empty fields, joined in order without separators. */
export function signatureOf(fields: PayBrightFields, key: string): string {
  const message = Object.entries(fields)
    .filter(([, value]) => value !== '')
    .flat()
    .join('');
  return bytesToHex(hmac(sha256, utf8ToBytes(key), utf8ToBytes(message)));
}
