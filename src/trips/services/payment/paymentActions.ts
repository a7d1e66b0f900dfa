import { named } from '../../../common/records/named';
import type { PaymentLine } from '../../domain/records/invoice';
import type { NewCardDetails, SavedCardDetails } from '../purchase/purchaseRecords';

export const PaymentActionTypes = named(
  'UPDATE_NEW_CARD_DETAILS',
  'UPDATE_CARD_TYPE',
  'RESET_NEW_CARD_DETAILS',
  'UPDATE_EXISTING_CARDS',
  'RESET_EXISTING_CARDS',
  'UPDATE_SELECTED_EXISTING_CARD',
  'RESET_SELECTED_EXISTING_CARD',
  'UPDATE_PAYMENT_TYPE_SELECTED',
  'RESET_PAYMENT_TYPE_SELECTED',
);
const types = PaymentActionTypes;

export type NewCardForm = NewCardDetails & { isErrorPresent?: boolean; allDetailsFilled?: boolean };
export type SavedCard = SavedCardDetails & PaymentLine;

export const updateNewCardDetails = (payload: { newCardDetails: NewCardForm }) => ({
  type: types.UPDATE_NEW_CARD_DETAILS,
  payload,
});
export const updateCardType = (payload: { cardType?: string }) => ({ type: types.UPDATE_CARD_TYPE, payload });
export const resetNewCardDetails = () => ({ type: types.RESET_NEW_CARD_DETAILS, payload: {} });

export const updateExistingCards = (payload: { cardDetailsList?: SavedCard[] }) => ({
  type: types.UPDATE_EXISTING_CARDS,
  payload,
});
export const resetExistingCards = () => ({ type: types.RESET_EXISTING_CARDS, payload: {} });

export const updateSelectedExistingCard = (payload: { selectedExistingCardDetails?: SavedCard }) => ({
  type: types.UPDATE_SELECTED_EXISTING_CARD,
  payload,
});
export const resetSelectedExistingCard = () => ({ type: types.RESET_SELECTED_EXISTING_CARD, payload: {} });

/** `paymentTypeSelected` is one of `PaymentTypeSelection`. */
export const updatePaymentTypeSelected = (payload: { paymentTypeSelected?: number }) => ({
  type: types.UPDATE_PAYMENT_TYPE_SELECTED,
  payload,
});
export const resetPaymentTypeSelected = () => ({ type: types.RESET_PAYMENT_TYPE_SELECTED, payload: {} });
