import { createTripsReducer } from '../frame/createTripsReducer';
import { type NewCardForm, type SavedCard, PaymentActionTypes as types } from './paymentActions';

export type NewCardState = { newCardDetails?: NewCardForm };
export type ExistingCardState = { cardDetailsList?: SavedCard[]; selectedExistingCardDetails?: SavedCard };
export type CommonPaymentState = { paymentTypeSelected?: number };

const NewCardReducer = createTripsReducer<NewCardState>(
  {},
  {
    [types.UPDATE_NEW_CARD_DETAILS]: ({ newCardDetails }) => ({ newCardDetails }),
    [types.UPDATE_CARD_TYPE]: ({ cardType }, { newCardDetails }) => ({
      newCardDetails: { ...newCardDetails, cardType },
    }),
    [types.RESET_NEW_CARD_DETAILS]: () => ({ newCardDetails: undefined }),
  },
);

const ExistingCardReducer = createTripsReducer<ExistingCardState>(
  {},
  {
    [types.UPDATE_EXISTING_CARDS]: ({ cardDetailsList }) => ({ cardDetailsList }),
    [types.RESET_EXISTING_CARDS]: () => ({ cardDetailsList: undefined }),
    [types.UPDATE_SELECTED_EXISTING_CARD]: ({ selectedExistingCardDetails }) => ({
      selectedExistingCardDetails,
    }),
    [types.RESET_SELECTED_EXISTING_CARD]: () => ({ selectedExistingCardDetails: undefined }),
  },
);

const CommonPaymentReducer = createTripsReducer<CommonPaymentState>(
  {},
  {
    [types.UPDATE_PAYMENT_TYPE_SELECTED]: ({ paymentTypeSelected }) => ({ paymentTypeSelected }),
    [types.RESET_PAYMENT_TYPE_SELECTED]: () => ({ paymentTypeSelected: undefined }),
  },
);

export const PaymentOptionsReducers = { NewCardReducer, ExistingCardReducer, CommonPaymentReducer };
