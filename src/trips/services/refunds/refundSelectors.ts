import { fieldsOf } from '../../domain/state/tripsSelectors';

const refunds = fieldsOf('RefundDetailsReducer');
export const getRefundDetailsSelector = refunds('refundDetails');
export const getRefundDetailsLoaderSelector = refunds('refundDetailsLoader');
export const getRefundDetailsErrorSelector = refunds('refundDetailsError');
