import cloneDeep from 'lodash/cloneDeep';
import { latestOnly } from '../../../common/async/latestOnly';
import { isEmailExist } from '../../analytics/profileClient';
import { apiClients } from '../../config/apiClients';
import { alertRoute, subscribe, TRAVELLER_STEP } from '../../fareAlert/fareAlertSignUp';
import type { FlightState, FlightThunk } from '../../store';
import { listingActionTypes } from '../../store/listing/listingActionTypes';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import {
  selectPayment,
  selectPaymentMethods,
  selectTravelerData,
} from '../../store/payment/paymentSelectors';
import type { CubaDestinationDetail, Traveler } from '../../store/payment/records';
import { perStore } from '../../store/perStore';
import { selectUser } from '../../store/session';
import type { Travelers } from '../../store/types';
import { postponeTimeout } from '../../timeout/idle';
import { currentContractName } from '../contractNames';
import { ownersByContract } from '../ownersByContract';
import { updateSeatmapSDKRequest } from '../seatmap/seatSdk';
import { fullName } from './blankTravelers';
import type { Passengers } from './formValues';

/** Who sent the travellers of each contract. Needed because the service returns them to anyone who opens the fare. */
export const travellersOwners = ownersByContract('travellersOwners');

/** Returns the names in plain lower-case letters, to compare them however the service writes them. */
export const comparableNames = (travelers: readonly Traveler[]): string =>
  travelers
    .map((one) =>
      fullName(one)
        .toLowerCase()
        .replace(/[^a-z]/g, ''),
    )
    .join();

type Save = {
  sending: ReturnType<typeof latestOnly>;
  send: () => Promise<unknown>;
  answer: Promise<unknown>;
};

/** The latest save of each contract's travellers, and how to repeat it. */
const saves = perStore(() => new Map<string, Save>());

export const updateTravelers = (travelerList: Traveler[], isTravelerValidated: boolean) => ({
  type: T.UPDATE_TRAVELER_DATA,
  payload: { travelerList, isTravelerValidated },
});

export const updateTravelerEmail = (travelerEmail: Pick<Traveler, 'Email' | 'IsDealAlert'>) => ({
  type: T.UPDATE_TRAVELER_EMAIL_ISDEALALERT,
  payload: { travelerEmail },
});

const lastLookedUp = perStore(() => ({ email: '' }));

/** Stores whether an e-mail address belongs to a member. With `offersAccount`, offers an account if it does not. */
export const checkIsEmailExist =
  (email: string, offersAccount = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const last = lastLookedUp(getState);
    last.email = email;
    const isMember = await isEmailExist(email);
    // Another address has been typed since.
    if (last.email !== email) return;
    dispatch({ type: listingActionTypes.UPDATE_IS_EMAIL_EXIST, payload: isMember });
    if (offersAccount) dispatch({ type: T.SHOW_ACCOUNT_CREATION, payload: !isMember });
  };

/** Looks up the e-mail address of a guest. Members already have an account. */
export const checkEmailExist =
  (email: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectUser(getState())) await dispatch(checkIsEmailExist(email, true));
  };

/** Stores what was typed but not sent. It must be confirmed before the payment. */
export const storeUnsentTravelers =
  ({ travelers, cubaDestinationDetail }: Passengers): FlightThunk =>
  (dispatch) => {
    dispatch(updateTravelers(travelers, false));
    dispatch({ type: T.UPDATE_CUBA_DETAILS, payload: cubaDestinationDetail });
  };

/** Updates the store first, so that the next step need not wait for the service. */
export const savePaxInfo =
  (travelers: Traveler[], cubaDestinationDetail: CubaDestinationDetail | null): FlightThunk<Promise<true>> =>
  async (dispatch, getState) => {
    const state = getState();
    const contract = currentContractName(state);
    const { cid, locatorkey, loadSeatmapSDK } = selectPayment(state);
    const request = {
      contractLocatorKey: locatorkey,
      xmlId: Number.parseInt(String(cid), 10),
      isTitleRequired: selectTravelerData(state).isTitleMandatory,
      paxinfo: cloneDeep(travelers),
      cubaDestinationDetail,
      isUmnrBooking: selectPaymentMethods(state).isUmnrBooking,
    };
    travellersOwners(getState).note(contract, comparableNames(travelers));
    dispatch(postponeTimeout());
    dispatch(updateTravelers(travelers, true));
    dispatch({ type: T.UPDATE_CUBA_DETAILS, payload: cubaDestinationDetail });
    if (loadSeatmapSDK) void dispatch(updateSeatmapSDKRequest());
    globalThis.PaxMissingError = false;
    if (globalThis.forcefailpax) return true;
    // Cancels an earlier save that is still on its way. If it arrived after this one, the ticket would show a name that
    // has since been corrected.
    const sending = saves(getState).get(contract)?.sending ?? latestOnly();
    const send = () =>
      apiClients.paxApi().post('/savepax', request, { showLoader: true, signal: sending.start().signal });
    const save = { sending, send, answer: send() };
    saves(getState).set(contract, save);
    await save.answer;
    return true;
  };

/**
 * Waits until the service has saved the travellers of the current contract, and repeats a failed save. Resolves to
 * whether they are saved.
 */
export const ensureTravelersSaved = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const contract = currentContractName(getState());
  const save = saves(getState).get(contract);
  if (!save) return true;
  const isSaved = () =>
    save.answer.then(
      () => true,
      () => false,
    );
  if (await isSaved()) return true;
  // The travellers have been saved again since.
  if (saves(getState).get(contract) !== save) return dispatch(ensureTravelersSaved());
  save.answer = save.send();
  return isSaved();
};

/**
 * Cancels all saves, so that what a former member typed is neither sent again nor arrives after the next member's data.
 */
export function cancelTravelerSaves(getState: () => FlightState): void {
  for (const { sending } of saves(getState).values()) sending.cancel();
  saves(getState).clear();
}

export type PartyAnswer = {
  Data?: { VerificationStatus?: string; ContractLocatorKey?: string; XmlId?: number | string };
};

export const checkPaxAvailability =
  (party: Travelers): FlightThunk<Promise<PartyAnswer | null | undefined>> =>
  async (_dispatch, getState) => {
    const { cid, locatorkey } = selectPayment(getState());
    const request = { ContractLocatorKey: locatorkey, XmlId: cid, Travelers: party };
    const { data } = await apiClients
      .paxApi()
      .post<PartyAnswer | null>('/verifypaxavailability', request, { showLoader: false, shape: 'data' });
    return data;
  };

/** Signs the contact up for the newsletter, where that is offered with a booking. */
export const fareAlertDeal =
  (
    email: string,
    isDealAlert: boolean,
    reportsToProfile: boolean,
    formValues: unknown,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!email || !globalThis.torvikSetting.FareAlertSettings?.EnableSignupOnBooking) return;
    const { criteria } = selectPayment(getState());
    if (!criteria?.flights?.length) return;
    await dispatch(
      subscribe({
        email,
        type: TRAVELLER_STEP,
        route: alertRoute(criteria),
        IsActive: isDealAlert,
        newsletterOnly: true,
        reportsToProfile,
        formValues,
      }),
    );
  };
