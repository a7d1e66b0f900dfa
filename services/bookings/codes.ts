import type { Contract } from '../offers/contract';
import type { Person } from './member';

const coupons: Record<string, number> = { WELCOME20: 20, PC10: 10, APP10: 10 };
const GIFT = 25;
const nothing = { name: '', amount: 0 };

/**
 * Applies a promo code or gift card to the contract, or removes it. Returns the reason if the code is refused. Only one
 * code can be active.
 */
export function codeAnswer(
  { kept }: Contract,
  text: string,
  email: string,
  person?: Person,
  hasBooked = false,
): string {
  const code = text.trim().toUpperCase();
  const setCodes = (coupon = nothing, giftCard = nothing) => {
    kept.code = coupon;
    kept.giftCard = giftCard;
    return '';
  };
  if (code === 'REMOVE') return setCodes();
  if (code === 'APP10' && hasBooked) return 'This coupon code is only applicable for your 1st app booking';
  if (coupons[code]) return setCodes({ name: code, amount: coupons[code] });
  if (code === 'LOYAL10') {
    return person ? setCodes({ name: code, amount: 10 }) : 'Please sign in to apply this coupon';
  }
  if (code === 'ONCE20') return 'This coupon can be used only once per user';
  if (code === 'BEST10') return 'You already have our best price';
  if (code.startsWith('GC0')) return 'Invalid gift card';
  if (!code.startsWith('GC')) return 'Invalid promo code';
  return email
    ? setCodes(nothing, { name: code, amount: GIFT })
    : 'Enter the email address associated with this card';
}
