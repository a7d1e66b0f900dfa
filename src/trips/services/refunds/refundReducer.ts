import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type RefundDetails, RefundDetailsActionTypes as types } from './refundActions';

export type RefundDetailsState = {
  refundDetails?: RefundDetails;
  refundDetailsLoader?: boolean;
  refundDetailsError?: string;
};

export const RefundDetailsReducer = createTripsReducer<RefundDetailsState>(
  commonInitialState as object,
  requestFields<RefundDetailsState>(
    { result: 'refundDetails', loader: 'refundDetailsLoader', error: 'refundDetailsError' },
    {
      started: types.REFUND_DETAILS_REQUEST,
      succeeded: types.REFUND_DETAILS_SUCCESS,
      failed: types.REFUND_DETAILS_FAILURE,
    },
    { clearsAtStart: true },
  ),
);
