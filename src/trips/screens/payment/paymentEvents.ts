import { quietly } from '../../../common/reportEvent';

type PaymentEvent = { Category: string; Action: string; Label: string };

export const airPayment = 'air_payment';
const event = (Action: string, Label = '', Category = airPayment): PaymentEvent => ({
  Category,
  Action,
  Label,
});

/** Events of card payments, in the format of the host's payment SDK. */
const paymentEvents = {
  paymentmethodfill: event('paymentmethod'),
  paymentCardNotSupport: event('payment_card_notsupported'),
  paymentbillingfill: event('paymentbilling'),
  paymentOptionSelect: event('payment_option_select'),
  paymentGetSettingApi: event('getsettingapi'),
  applyPayEvent: event('applepay'),
  paymentmethodSdk: event('sdk_paymentmethod'),
  paymentBillingCountriesEvent: event('billingCountries'),
  addNewCardDataMissing: event('addnewcard', 'datamissing'),
  affirmBookingEvent: event('booking'),
  affirmBillingValidation: event('booking', 'validation'),
  formSubmit: event('booking', 'initiated'),
  paybrightBillingValidation: event('booking', 'validation', 'paybright'),
  applePaySucceeded: event('success', 'applepay'),
  applePayFailure: event('error', 'applepay'),
  billingResubmit: event('billingresubmit'),
  billingsubmitError: event('billingsubmiterror'),
};

type Sdk = { addAttribute?(name: string, value: string): void; logEvent?(event: PaymentEvent): void };
const sdk = () => (globalThis.paymentSdk ?? {}) as Sdk;

declare global {
  /** Which errors of a typed card were already reported. Each is reported only once while the app runs. */
  var isCardnumRequired: boolean | undefined;
  var isCardnum: boolean | undefined;
  var isExpiryRequire: boolean | undefined;
  var isExpiry: boolean | undefined;
  var IsCardNameRequired: boolean | undefined;
  var IsCardName: boolean | undefined;
  var IsCvvRequired: boolean | undefined;
  var IsCvv: boolean | undefined;
}
type Flag =
  | 'isCardnumRequired'
  | 'isCardnum'
  | 'isExpiryRequire'
  | 'isExpiry'
  | 'IsCardNameRequired'
  | 'IsCardName'
  | 'IsCvvRequired'
  | 'IsCvv';

/** Reports which field stops the traveller, but never what was typed. */
export function reportOnce(flag: Flag, field: string, Label: string): void {
  if (globalThis[flag]) return;
  globalThis[flag] = true;
  quietly(() => {
    sdk().addAttribute?.(`${field}_error`, field);
    sdk().logEvent?.({ ...paymentEvents.paymentmethodfill, Label });
  });
}

/** Reports a valid card that is not accepted or whose type is unknown. Unlike `reportOnce`, reports it every time. */
export function trackingEvent(cardType: string, airlineCodes?: readonly string[]): void {
  quietly(() => {
    sdk().addAttribute?.('cardnotsupportedtype', cardType);
    if (airlineCodes) sdk().addAttribute?.('airlinecodes', airlineCodes.join(', '));
    sdk().logEvent?.({ ...paymentEvents.paymentCardNotSupport });
  });
}
