import { perStore } from '../../store/perStore';

/** What the payment page holds beside the store. */
export type PaymentForm = {
  /** Stores what is typed into the open payment form; set by the page that holds the forms while it is open. */
  keepTyped: (() => void) | null;
  /** What was typed into a payment form in place of the first traveller's e-mail address, for one fare. */
  typedEmail: { email: string; insteadOf: string; locatorkey: unknown } | null;
  /** For whom and for which contract saved cards were asked last. */
  cardsAskedFor: string;
};

export const paymentForm = perStore<PaymentForm>(() => ({
  keepTyped: null,
  typedEmail: null,
  cardsAskedFor: '',
}));
