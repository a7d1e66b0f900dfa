import { named } from '../../../common/records/named';
import type { LoungeOffer } from '../../domain/records/confirmationTrip';
import { type AnswerCallback, requestAction } from '../frame/createRequestEffect';
import type { LoungePriceDetail, LoungePurchaseLine } from './loungePurchase';

export const LoungeAccessActionTypes = named(
  'UPDATE_SELECTED_LOUNGE_ACCESS',
  'PURCHASE_LOUNGE_ACCESS',
  'PURCHASE_LOUNGE_ACCESS_REQUEST',
  'PURCHASE_LOUNGE_ACCESS_SUCCESS',
  'PURCHASE_LOUNGE_ACCESS_FAILED',
);
const types = LoungeAccessActionTypes;

export type SelectedLounge = {
  /** Flight, airline and passenger, such as "0-BA-0". */
  id: string;
  loungeDetails?: LoungeOffer & {
    paxId?: number;
    /** The flight's `orderID`. */
    segment?: number;
    airlineCode?: string;
  };
};

export type LoungePurchaseRequest = {
  transactionId?: string | number;
  supplierCode?: string;
  engine?: string | number;
  lstLounggeInfo?: LoungePurchaseLine[];
  lstPriceDetailAOSInfo?: LoungePriceDetail[];
  portal?: number;
};

export const updateSelectedLoungeAccess = (payload: { selectedLoungeAccess?: SelectedLounge[] }) => ({
  type: types.UPDATE_SELECTED_LOUNGE_ACCESS,
  payload: { payload },
});
export const purchaseLoungeAccess = (payload: LoungePurchaseRequest, callback?: AnswerCallback) =>
  requestAction(types.PURCHASE_LOUNGE_ACCESS, payload, callback);
