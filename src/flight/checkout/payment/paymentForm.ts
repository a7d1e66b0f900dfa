import { perStore } from '../../store/perStore';

/** State of the payment page that is not in the store. */
export type PaymentForm = {
  /** Saves the values of the open payment form to the store. Set while the payment page is open. */
  saveTypedValues: (() => void) | null;
  /** Email address typed on the payment page in place of the first traveller's one. Valid for one fare only. */
  typedEmail: { email: string; replacedEmail: string; locatorkey: unknown } | null;
  /** Member and contract for which the saved cards were last requested. */
  cardsRequestKey: string;
};

export const paymentForm = perStore<PaymentForm>(() => ({
  saveTypedValues: null,
  typedEmail: null,
  cardsRequestKey: '',
}));
