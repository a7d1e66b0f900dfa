export const BaggageType = {
  PERSONAL_ITEMS: 'PERSONAL_ITEMS',
  CARRYON_BAG: 'CARRYON_BAG',
  CHECKED_BAG: 'CHECKED_BAG',
  FIRST_CHECKED_BAG: 'FIRST_CHECKED_BAG',
  SECOND_CHECKED_BAG: 'SECOND_CHECKED_BAG',
  NONE: 'NONE',
} as const;
export type BaggageType = keyof typeof BaggageType;

export const CheckedBaggageCategory: readonly unknown[] = [
  BaggageType.CHECKED_BAG,
  BaggageType.FIRST_CHECKED_BAG,
  BaggageType.SECOND_CHECKED_BAG,
];

/** Kinds of bags sold after the booking, as named in the cart, in the offer and in the booking's record. */
export const soldBagKinds = [
  { type: 'CHECKED_BAG', options: 'CheckedBaggageOptions', bought: 'Checked' },
  { type: 'CARRYON_BAG', options: 'CarryOnBaggageOptions', bought: 'CarryOn' },
] as const;

export const BrandGroupType = {
  BRANDED_FARES: { groupCode: 'BF', groupName: 'Branded Fares' },
  BAGGAGE: { groupCode: 'BG', groupName: 'Baggage' },
  SEATS: { groupCode: 'SA', groupName: 'Seats' },
  TRAVEL_SERVICES: { groupCode: 'TS', groupName: 'Travel Services' },
} as const;

/** Payment status of a bought bag, as the services send it. */
export const BaggageStatus = {
  PAYMENT_PENDING: 'PAYMENTPENDING',
  CONFIRMED: 'CONFIRMED',
  REFUND: 'REFUND',
  PENDING_FOR_REFUND: 'PENDING_FOR_REFUND',
  PENDING_FOR_EXCHANGE: 'PENDING_FOR_EXCHANGE',
  CREDIT_CARD_DECLINE: 'CREDIT_CARD_DECLINE',
} as const;

/** The page of the bags screens that holds their data. */
export const BaggageDataPageNo = 2;
