import { listOfFlights } from '../../config/helpers/itinerary';
import type { FlightThunk } from '../../store';
import { type AirPayment, initialState } from '../../store/payment';
import type { Payment } from '../../store/payment/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { Contract } from '../../store/types';

/** A fare as the listing passes it to the checkout. */
export type ChosenFare = Pick<
  Payment,
  | 'discount'
  | 'isSponsored'
  | 'RecommendedContractIndex'
  | 'IsAnchorSearchFare'
  | 'toggleValue'
  | 'noOfReturnFlight'
  | 'boundType'
  | 'searchkey'
> & {
  ContractDetail: Contract;
  BrandOrder: number;
  VerificationStatus: 'INPROGRESS';
  isEachWay?: Payment['selectedEachWay'];
};
export type ChosenIds = { sid: number; xmlid: number; contractLocatorKey: string; cntIndex: number };

/**
 * Returns the action that fills the checkout until its first response: shows the fare, and marks it as coming from the
 * listing.
 */
export function updatePaymenFromListing(fare: ChosenFare, ids: ChosenIds) {
  const { ContractDetail, BrandOrder, VerificationStatus, isEachWay, ...more } = fare;
  const payload: AirPayment = {
    ...initialState,
    payment: {
      ...initialState.payment,
      ...more,
      sid: ids.sid,
      cid: ids.xmlid,
      locatorkey: ids.contractLocatorKey,
      cntIndex: ids.cntIndex,
      brandOrder: BrandOrder,
      isPaymentData: false,
      verificationStatus: VerificationStatus,
      isFromListing: true,
      selectedEachWay: isEachWay,
    },
    upsellDetails: {
      ...initialState.upsellDetails,
      contractDetail: ContractDetail,
      listOfFlights: listOfFlights(ContractDetail.trips) ?? null,
    },
  };
  return { type: T.UPDATE_PAYMENT, payload };
}

/** Stores the chosen fare for the checkout. Call this before the fare's first page opens. */
export const updatePaymentData =
  (fare: ChosenFare, ids: ChosenIds): FlightThunk =>
  (dispatch) => {
    dispatch(updatePaymenFromListing(fare, ids));
  };
