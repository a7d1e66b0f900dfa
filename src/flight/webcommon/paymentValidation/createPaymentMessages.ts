import { mapObject } from '../helpers/text';
import { paymentMessageTexts } from './paymentMessageTexts';

type Groups = typeof paymentMessageTexts;
export type PaymentMessageTable = { [Group in keyof Groups]: { [Key in keyof Groups[Group]]: string } };
export type PaymentMessages = ReturnType<typeof createPaymentMessages>;

/** Creates a message table and its setter. Checks read the table when they fail, so new texts apply immediately. */
export function createPaymentMessages() {
  const globalPaymentMessage: PaymentMessageTable = {
    cardValidation: { ...paymentMessageTexts.cardValidation },
    billingValidation: { ...paymentMessageTexts.billingValidation },
    travelerValidation: { ...paymentMessageTexts.travelerValidation },
  };

  /** Fills empty entries with the given texts. With `force`, also replaces and adds entries. */
  function setPaymentValidationMessages(
    messages: { [Group in keyof Groups]?: Readonly<Record<string, string>> },
    force = false,
  ): void {
    mapObject(globalPaymentMessage.cardValidation, messages.cardValidation, force);
    mapObject(globalPaymentMessage.billingValidation, messages.billingValidation, force);
    mapObject(globalPaymentMessage.travelerValidation, messages.travelerValidation, force);
  }

  return { globalPaymentMessage, setPaymentValidationMessages };
}
