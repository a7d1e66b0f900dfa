/** `code` is the payment services' name for a card type, `type` that of the card-number library. */
export const CARD_TYPES = [
  { code: 'VI', type: 'visa' },
  { code: 'CA', type: 'mastercard' },
  { code: 'AX', type: 'american-express' },
  { code: 'DS', type: 'discover' },
  { code: 'DC', type: 'diners-club' },
  { code: 'UP', type: 'unionpay' },
  { code: 'JCB', type: 'jcb' },
  { code: 'MA', type: 'maestro' },
] as const;

export type CardTypeCode = (typeof CARD_TYPES)[number]['code'];
