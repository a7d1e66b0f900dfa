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

/** The kinds that are sold after the booking: as the cart, their offer and the record of the booking name them. */
export const soldBagKinds = [
  { type: 'CHECKED_BAG', options: 'CheckedBaggageOptions', bought: 'Checked' },
  { type: 'CARRYON_BAG', options: 'CarryOnBaggageOptions', bought: 'CarryOn' },
] as const;

/** Groups of services of a fare brand. */
export const BrandGroupType = {
  BRANDED_FARES: { groupCode: 'BF', groupName: 'Branded Fares' },
  BAGGAGE: { groupCode: 'BG', groupName: 'Baggage' },
  SEATS: { groupCode: 'SA', groupName: 'Seats' },
  TRAVEL_SERVICES: { groupCode: 'TS', groupName: 'Travel Services' },
} as const;

/** Whether a bought bag is paid, as the services write it. */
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
