import { fieldsOf } from '../../domain/state/tripsSelectors';

const lounge = fieldsOf('LoungeAccessReducer');
export const getSelectedLoungeAccessSelector = lounge('selectedLoungeAccess');
export const getLoungePurchaseLoaderSelector = lounge('purchaseLoader');
