import cloneDeep from 'lodash/cloneDeep';
import { latestOnly } from '../../../common/latestOnly';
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
import { keepAwake } from '../../timeout/idle';
import { presentContract } from '../contractNames';
import { ownersByContract } from '../ownersByContract';
import { updateSeatmapSDKRequest } from '../seatmap/seatKit';
import { fullName } from './emptyPlaces';
import type { Passengers } from './formValues';

/** Who sent the travellers of a contract: the service shows them to anybody who opens the fare. */
export const travellersOwners = ownersByContract('travellersOwners');

/** However the service writes them. */
export const namesOf = (travelers: readonly Traveler[]): string =>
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

/** The last save of each contract's travellers, and how to make it again. */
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

/** Notes whether an address belongs to a member; `offersAccount` offers an account to one that does not. */
export const checkIsEmailExist =
  (email: string, offersAccount = false): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const last = lastLookedUp(getState);
    last.email = email;
    const isKnown = await isEmailExist(email);
    // Another address has been typed since.
    if (last.email !== email) return;
    dispatch({ type: listingActionTypes.UPDATE_IS_EMAIL_EXIST, payload: isKnown });
    if (offersAccount) dispatch({ type: T.SHOW_ACCOUNT_CREATION, payload: !isKnown });
  };

/** For guests: a member has an account. */
export const checkEmailExist =
  (email: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectUser(getState())) await dispatch(checkIsEmailExist(email, true));
  };

/** Keeps what was typed but not sent. It has to be confirmed before the payment. */
export const keepUnsent =
  ({ travelers, cubaDestinationDetail }: Passengers): FlightThunk =>
  (dispatch) => {
    dispatch(updateTravelers(travelers, false));
    dispatch({ type: T.UPDATE_CUBA_DETAILS, payload: cubaDestinationDetail });
  };

/**
 * Keeps the travellers and sends them to the service. The store has them before the request leaves, so that the next
 * step need not wait.
 */
export const savePaxInfo =
  (travelers: Traveler[], cubaDestinationDetail: CubaDestinationDetail | null): FlightThunk<Promise<true>> =>
  async (dispatch, getState) => {
    const state = getState();
    const contract = presentContract(state);
    const { cid, locatorkey, loadSeatmapSDK } = selectPayment(state);
    const request = {
      contractLocatorKey: locatorkey,
      xmlId: Number.parseInt(String(cid), 10),
      isTitleRequired: selectTravelerData(state).isTitleMandatory,
      paxinfo: cloneDeep(travelers),
      cubaDestinationDetail,
      isUmnrBooking: selectPaymentMethods(state).isUmnrBooking,
    };
    travellersOwners(getState).note(contract, namesOf(travelers));
    dispatch(keepAwake());
    dispatch(updateTravelers(travelers, true));
    dispatch({ type: T.UPDATE_CUBA_DETAILS, payload: cubaDestinationDetail });
    if (loadSeatmapSDK) void dispatch(updateSeatmapSDKRequest());
    globalThis.PaxMissingError = false;
    if (globalThis.forcefailpax) return true;
    // An earlier save that is held up on its way must not arrive after this one: he would fly under the name that he has mended.
    const sending = saves(getState).get(contract)?.sending ?? latestOnly();
    const send = () =>
      apiClients.paxApi().post('/savepax', request, { showLoader: true, signal: sending.start().signal });
    const save = { sending, send, answer: send() };
    saves(getState).set(contract, save);
    await save.answer;
    return true;
  };

/**
 * Waits until the service has the travellers of the present contract as they were typed; a failed save is made again.
 * Tells whether it has them.
 */
export const finishSaving = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const contract = presentContract(getState());
  const save = saves(getState).get(contract);
  if (!save) return true;
  const isSaved = () =>
    save.answer.then(
      () => true,
      () => false,
    );
  if (await isSaved()) return true;
  // Others have been typed since.
  if (saves(getState).get(contract) !== save) return dispatch(finishSaving());
  save.answer = save.send();
  return isSaved();
};

/** What a former member has typed is not sent again, nor does it arrive after what the next one types. */
export function forgetSaves(getState: () => FlightState): void {
  for (const { sending } of saves(getState).values()) sending.cancel();
  saves(getState).clear();
}

export type PartyAnswer = {
  Data?: { VerificationStatus?: string; ContractLocatorKey?: string; XmlId?: number | string };
};

/** Asks whether the chosen fare is there for another party. */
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
    noteAfter: boolean,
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
        noteAfter,
        formValues,
      }),
    );
  };
