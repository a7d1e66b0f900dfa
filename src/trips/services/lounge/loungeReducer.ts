import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type SelectedLounge, LoungeAccessActionTypes as types } from './loungeActions';

export type LoungeAccessState = {
  /** Selected, but not bought yet. */
  selectedLoungeAccess: SelectedLounge[];
  purchaseLoader: boolean;
  purchaseError?: string;
  purchaseResult?: unknown;
};

export const LoungeAccessReducer = createTripsReducer<LoungeAccessState>(
  { selectedLoungeAccess: [], purchaseLoader: false, purchaseError: undefined, purchaseResult: undefined },
  {
    ...requestFields<LoungeAccessState>(
      { result: 'purchaseResult', loader: 'purchaseLoader', error: 'purchaseError' },
      {
        started: types.PURCHASE_LOUNGE_ACCESS_REQUEST,
        succeeded: types.PURCHASE_LOUNGE_ACCESS_SUCCESS,
        failed: types.PURCHASE_LOUNGE_ACCESS_FAILED,
      },
      { from: 'purchaseLoungeResponse', clearsAtStart: true },
    ),
    [types.UPDATE_SELECTED_LOUNGE_ACCESS]: ({ payload }) => ({
      selectedLoungeAccess: payload?.selectedLoungeAccess ?? [],
    }),
  },
);
