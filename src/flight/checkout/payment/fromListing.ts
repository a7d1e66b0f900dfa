import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/actionTypes/payment';
import { type AirPayment, initialState } from '../../store/payment';
import type { Payment } from '../../store/payment/payment';
import type { Contract, Criteria } from '../../store/types';

/** What the listing knows of a chosen fare. */
export type ChosenFareSeed = {
  ContractDetail: Contract;
  BrandOrder: number;
  Criteria?: Criteria | null;
  VerificationStatus: Payment['verificationStatus'];
  discount?: number;
  isSponsored?: boolean;
  RecommendedContractIndex?: number;
  IsAnchorSearchFare?: boolean;
  toggleValue?: unknown;
  noOfReturnFlight?: string | null;
  isEachWay?: string | null;
  boundType?: string;
  searchkey?: string;
};

export type ChosenFareIds = { sid: number; xmlid: number; contractLocatorKey: string; cntIndex: number };

/** The checkout of a fare that was just chosen, as it stands until the payment service has answered. */
export function updatePaymenFromListing(seed: ChosenFareSeed, ids: ChosenFareIds) {
  const { ContractDetail } = seed;
  const payload: AirPayment = {
    ...initialState,
    payment: {
      ...initialState.payment,
      sid: ids.sid,
      cid: ids.xmlid,
      locatorkey: ids.contractLocatorKey,
      cntIndex: ids.cntIndex,
      brandOrder: seed.BrandOrder,
      isPaymentData: false,
      verificationStatus: seed.VerificationStatus,
      isFromListing: true,
      discount: seed.discount,
      isSponsored: seed.isSponsored,
      RecommendedContractIndex:
        seed.RecommendedContractIndex ?? initialState.payment.RecommendedContractIndex,
      IsAnchorSearchFare: seed.IsAnchorSearchFare,
      toggleValue: seed.toggleValue,
      noOfReturnFlight: seed.noOfReturnFlight,
      selectedEachWay: seed.isEachWay,
      boundType: seed.boundType,
      searchkey: seed.searchkey,
    },
    upsellDetails: {
      ...initialState.upsellDetails,
      contractDetail: ContractDetail,
      listOfFlights: ContractDetail.trips.flatMap(({ ListOfFlight }) => ListOfFlight),
    },
  };
  return { type: T.UPDATE_PAYMENT, payload };
}

export const updatePaymentData =
  (seed: ChosenFareSeed, ids: ChosenFareIds): FlightThunk =>
  (dispatch) => {
    dispatch(updatePaymenFromListing(seed, ids));
  };
