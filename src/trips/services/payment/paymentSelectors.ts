import { fieldsOf } from '../../domain/state/tripsSelectors';

export const getNewCardDetails = fieldsOf('NewCardReducer')('newCardDetails');
export const getPaymentTypeSelected = fieldsOf('CommonPaymentReducer')('paymentTypeSelected');

const saved = fieldsOf('ExistingCardReducer');
export const getAllExistingCardDetailsList = saved('cardDetailsList');
export const getSelectedExistingCardDetails = saved('selectedExistingCardDetails');
