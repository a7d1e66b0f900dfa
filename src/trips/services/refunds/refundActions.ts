import { named } from '../../../common/records/named';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';

export const RefundDetailsActionTypes = named(
  'REFUND_DETAILS',
  'REFUND_DETAILS_REQUEST',
  'REFUND_DETAILS_SUCCESS',
  'REFUND_DETAILS_FAILURE',
);

export type RefundLine = {
  product?: string;
  amount_charge?: number;
  refund_amount?: number | string;
  /** One of the texts of `RefundStatus`. */
  refund_status?: string;
  refundPaymentMethod?: string;
};
export type RefundDetails = {
  transaction_id?: number | string;
  booking_details?: { currency?: string };
  credit_refund_details?: RefundLine[];
};
export type NeedHelpAction = { action_type_detail?: string; refund_request_detail?: RefundDetails };

export const getRefundDetails = (payload: { guid?: string }, callback?: AnswerCallback<NeedHelpAction[]>) =>
  requestAction(RefundDetailsActionTypes.REFUND_DETAILS, payload, callback);
