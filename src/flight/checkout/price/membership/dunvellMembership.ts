import type { AxiosResponse } from 'axios';
import { getExactKeyValQueryString } from '../../../../common/links/siteQuery';
import { logFailure } from '../../../../common/safeLog';
import { airHistory } from '../../../config/airHistory';
import { dunvellMembershipApi } from '../../../config/apiClients';
import type { FlightThunk } from '../../../store';
import type { DunvellPurchase } from '../../../store/payment/payment';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { createPriceErrorHandler, updatePriceDetails } from '../serverPrice';

type MembershipAnswer = {
  /** True if the membership is valid for this flight, or was bought with it. */
  memberStatus?: boolean;
  isDunvellMemberAlreadyExists?: boolean;
  isDunvellNewMembershipSubscriptionRequired?: boolean;
  priceDetails?: Partial<FlightPrice>;
} | null;

/** Receives the service's response, or false if there is none. */
type Done = (answer: AxiosResponse<MembershipAnswer> | false) => void;

function contract() {
  const { cid, locatorkey } = getExactKeyValQueryString(airHistory.location.search);
  return { XmlId: cid, LocatorKey: locatorkey };
}

const postRequest = (path: string, record?: object) =>
  dunvellMembershipApi().post<MembershipAnswer>(path, { ...record, ...contract() });

const setApplied = (payload: boolean | undefined) => ({ type: T.SET_DUNVELLMEMBERSHIP_APPLIED, payload });
const setPurchased = (payload: DunvellPurchase) => ({ type: T.SET_DUNVELLMEMBERSHIP_PURCHASED, payload });

const applyPrice =
  (price: Partial<FlightPrice> | undefined): FlightThunk =>
  (dispatch) => {
    if (!price) return;
    dispatch(updatePriceDetails(price)).catch(dispatch(createPriceErrorHandler()));
  };

/** Sends a traveller's record. Calls `done` exactly once, after the response was processed. */
const createRecordRequest =
  (path: string, handleAnswer: (answer: NonNullable<MembershipAnswer>) => FlightThunk) =>
  (record: object | null | undefined, done: Done): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    let outcome: Parameters<Done>[0] = false;
    try {
      if (record) {
        const answer = await postRequest(path, record);
        if (answer.data) dispatch(handleAnswer(answer.data));
        outcome = answer;
      }
    } catch (error) {
      logFailure('The membership service did not answer', error);
    }
    done(outcome);
  };

/** Buys the saver membership together with the flight. */
export const subscribeDunvellMembership = createRecordRequest('AddMembership', (answer) => (dispatch) => {
  if (answer.isDunvellMemberAlreadyExists) dispatch(setApplied(true));
  else if (answer.isDunvellNewMembershipSubscriptionRequired) {
    dispatch(setPurchased({ isDunvellMembershipPurchased: true, dunvellMembershipRequired: true }));
  } else dispatch(setPurchased({ isDunvellMembershipPurchased: answer.memberStatus }));
  dispatch(applyPrice(answer.priceDetails));
});

export const validateDunvellMembership = createRecordRequest('ValidateMembership', (answer) => (dispatch) => {
  dispatch(setApplied(answer.memberStatus));
});

export const removeDunvellMembership = (): FlightThunk<Promise<boolean>> => async (dispatch) => {
  try {
    const { data } = await postRequest('RemoveMembership');
    if (!data) return false;
    dispatch(setPurchased({ isDunvellMembershipPurchased: false, dunvellMembershipRequired: false }));
    dispatch(setApplied(false));
    dispatch(applyPrice(data.priceDetails));
    return true;
  } catch (error) {
    logFailure('The membership was not removed', error);
    return false;
  }
};
