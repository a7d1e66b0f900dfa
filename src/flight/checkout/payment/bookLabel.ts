import type { PaymentMethod } from '../../store/payment/records';
import { isLender } from './lenders';

export type BookButtonPlace = {
  method: PaymentMethod;
  /** The new card replaces a declined one. */
  isCardChange?: boolean;
  /** The card of an earlier attempt is charged, whatever method is chosen now. */
  isRecommended?: boolean;
};

export function bookLabel({ method, isCardChange, isRecommended }: BookButtonPlace): string {
  const { BookWithAffirm, CcdButtonText, ConfirmAndBook } = globalThis.iLn.PaymentResources;
  if (!isRecommended && isLender(method)) return BookWithAffirm;
  return isCardChange ? CcdButtonText : ConfirmAndBook;
}
