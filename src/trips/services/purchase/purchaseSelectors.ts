import { fieldsOf } from '../../domain/state/tripsSelectors';

const purchase = fieldsOf('PurchaseReducer');
export const getPurchaseResultSelector = purchase('purchaseResult');
export const getPurchaseLoaderSelector = purchase('purchaseLoader');
export const getPurchaseErrorSelector = purchase('purchaseError');
export const getPurchaseRefusalsSelector = purchase('refusals');
