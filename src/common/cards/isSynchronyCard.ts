/** True for numbers of the agency's own co-branded card. */
export const isSynchronyCard = (cardNumber: string): boolean =>
  /^(41212|60459).{11}$/.test(cardNumber.replace(/[ -]/g, ''));
