/** Whether the number is one of the agency's own co-brand card. */
export const isSynchronyCard = (cardNumber: string): boolean =>
  /^(41212|60459).{11}$/.test(cardNumber.replace(/[ -]/g, ''));
