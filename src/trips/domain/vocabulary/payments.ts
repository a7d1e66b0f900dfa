const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Own in Name]: Own };

export const paidFor = named('ADDITIONALSERVICES', 'MCO', 'MAINBOOKING');

/** As numbered by the purchase services. 3, 6, 11 and 16 do not exist. */
export const PaymentPaidForInt = {
  NONE: 0,
  MAINBOOKING: 1,
  MCO: 2,
  SERVICEFEE: 4,
  MISC: 5,
  CANCELLATION_AND_REFUND_FEE: 7,
  ORIGINALSERVICE_FEE: 8,
  SUPPLIER_FEE: 9,
  ADDITIONALSERVICES: 10,
  OVERCHARGE: 12,
  SHIPPING_FEE: 13,
  CANCELLATION_REFUND_EXCHANGE_FEE: 14,
  SUPPLIER_EXCHANGE_FEE: 15,
  GIFTCARDSALE: 17,
} as const;

export const PaymentPaidForStr = named(
  ...(Object.keys(PaymentPaidForInt) as (keyof typeof PaymentPaidForInt)[]),
);

/** Payment methods other than a plain card. */
export const PaymentMethodStr = {
  AFFIRM: 'AFFIRM',
  PAY_BRIGHT: 'PayBright',
  BRAIN_TREE: 'BrainTree',
  BRAIN_TREE_PAYPAL: 'BrainTreePayPal',
  GOOGLE_WALLET: 'GOOGLEWALLET',
  PAYPAL_EXPRESS: 'PAYPALEXPRESS',
  PAYPAL_CREDIT: 'PAYPALCREDIT',
  ANDROID_PAY: 'ANDROIDPAY',
  APPLE_PAY: 'APPLEPAY',
  GIFTCARD: 'GIFTCARD',
  PAZE: 'Paze',
} as const;

/** Passenger types in the price lines of a fare. */
export const FlightPricePaxs = {
  SENIOR: 'senior',
  ADULT: 'adult',
  YOUTH: 'youth',
  CHILDREN: 'child',
  KID: 'kid',
  INFANT_ON_SEAT: 'infantonseat',
  INFANT_IN_LAP: 'infantinlap',
} as const;

/** Styles of a line in the receipt. */
export const TransactionType = named('NORMAL', 'SUBTITLE', 'EMPHASIZE', 'TITLE', 'LINK');
export type TransactionType = keyof typeof TransactionType;

/** What the link in a receipt line opens: a web page, or the notes on taxes. */
export const TransactionLinkType = named('IN_APP_BROWSER', 'TAXES_AND_SURCHARGES_DISCLAIMER');
export type TransactionLinkType = keyof typeof TransactionLinkType;

export const PaymentTypeSelection = { SAVED_CARD: 1, NEW_CARD: 2 } as const;

/** Origin of a purchase made after the booking. The Trips app is `SERVICE_MODE_PAGE`. */
export const ANCILLARY_BOOKING_MEDIUM = {
  NONE: 0,
  PAYMENT_PAGE: 1,
  CONFIRMATION_PAGE: 2,
  BOOKING_NEXT_PAGE: 3,
  EMAIL: 4,
  CROSS_SELL_PAGE: 5,
  PAYMENT_STEP_ONE: 6,
  PAYMENT_STEP_TWO: 7,
  PAYMENT_STEP_THREE: 8,
  TMS_ADS_POPUP: 9,
  MY_BOOKING_SECTION: 10,
  OBE_COMMON_PAYMENT_PAGE: 11,
  PCC_LMS_PAGE: 12,
  IMPORTED: 13,
  SERVICE_MODE_PAGE: 14,
  SERVICE_MODE_NEXT_PAGE: 15,
} as const;
