import { SITE } from './ProfileSettings';

/** Only plain cards can be charged a second time, not loans, wallets or vouchers; a new card can always pay. */
const paymentRule = {
  restrictedPaymentMethods: [
    'AFFIRM',
    'PayBright',
    'BrainTree',
    'BrainTreePayPal',
    'GOOGLEWALLET',
    'PAYPALEXPRESS',
    'PAYPALCREDIT',
    'ANDROIDPAY',
    'APPLEPAY',
    'GIFTCARD',
    'Paze',
  ],
  newCardPaymentAllowed: true,
};

export const ServiceModeConfigurationSettings = {
  /** Where a traveller whose card was declined pays with another; "{guid}" stands for the booking. */
  ccdUrl: `${SITE}/ccdv1/?guid={guid}`,
  /** Who is signed in sees a new booking in the Trips app instead of on the site's page. */
  EnableRedirectionAfterBookingCompletion: false,
  EnableRedirectionAfterCCDAtBookingCompletion: false,
  /** The Trips screens report to page analytics too. */
  EnableGAEventsLogging: true,
  /** Extra bags cost a service fee each. */
  EnableBaggageFeePerBaggage: true,
  /** The strip of an opened booking tells of a schedule change by its scenario. */
  EnableScheduleChangeMessaging: true,
  /** Which cards may pay for what is bought after the booking, as JSON. */
  ServiceModePaymentMethodsAllowedConfig: JSON.stringify({
    addOns: paymentRule,
    seat: paymentRule,
    baggage: paymentRule,
    boardingPass: paymentRule,
  }),
  /** Protection of connections is sold. */
  ShowPellmoraAddon: true,
  /** The boarding-pass partner's key and our id there, sent with the settings. */
  WendrelApiKey: '',
  WendrelClientId: '',
};
