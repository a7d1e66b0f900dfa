import type { PaymentTexts } from '../../../paymentTexts';

/** English texts for callers without a text table of their own. */
export const cardValidation = {
  required: { cardNumber: 'Please provide valid card number.', cvvNumber: 'Invalid CVV.' },
  invalid: {
    cardNumber: 'Please provide valid card number.',
    supportedCardType: 'We accept only ### card types for this fare.',
    cvvNumber: 'Invalid CVV.',
    sixteenDigitsError: "We don't accept card numbers longer than 16 digits.",
    cardAmount: 'Please enter amount between $0.00 or $#totalamount#.',
  },
};

export function validateAmount(
  amount: string | number | null | undefined,
  total: string | number,
  texts: PaymentTexts,
): string | undefined {
  const isRight = Boolean(amount) && Number(amount) <= Number(total);
  return isRight ? undefined : texts.InvalidcardAmount.replace('#totalamount#', () => String(total));
}

/** True if a text is empty or contains anything but letters, digits and spaces. */
export const validateSpeicalCharacter = (text: string): boolean => !/^[a-zA-Z0-9 ]+$/.test(text);
