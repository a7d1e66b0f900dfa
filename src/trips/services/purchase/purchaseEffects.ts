import { call, fork, put } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/apiRequest';
import { countDepartures } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { takeEvery, takeLatest, takeLeading } from '../../../kit/store/guardedRuns';
import { isOffline } from '../../../platform/networkState';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { AncillaryActionTypes } from '../ancillaries/ancillaryActions';
import { BaggageActionTypes } from '../baggage/baggageActions';
import { BoardingPassActionTypes } from '../boardingPass/boardingPassActions';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { authHeader } from '../frame/authHeader';
import { RequestFailure } from '../frame/createRequestEffect';
import { notSent } from '../frame/notSent';
import { readAnswer } from '../frame/readAnswer';
import { cardToForget } from '../payment/forgettingCard';
import { SeatMapActionTypes } from '../seatMap/seatMapActions';
import { bringBack } from './backAfterSignIn';
import { dropBought } from './cartAfterReload';
import { keepDoubts } from './keepDoubts';
import { isAddOnAnswer } from './lostAnswer';
import { type PurchaseCallback, type PurchaseStep, PurchaseActionTypes as types } from './purchaseActions';
import { type Purchase, purchasesOf } from './purchaseBodies';
import type { CartPurchaseRequest, CartPurchaseResults, SoldAddOn } from './purchaseRecords';

type Action = {
  type?: string;
  payload?: { payload?: CartPurchaseRequest; callback?: PurchaseCallback; onStep?: PurchaseStep };
};

const nothing: CartPurchaseResults = {
  baggageResult: {},
  ancillaryResult: {},
  seatSelectionResult: {},
  tripAddResult: {},
};

/** The session had ended: nothing was bought, whatever the answer says beside that. */
const notSignedIn = { statusCode: 401, message: '', response: null };

function tell(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    // What was bought is bought.
    logFailure('The callback of a purchase failed', error);
  }
}

/** One after the other, so that a card is not charged four times at once. A refused one does not keep the others back. */
async function buyAll(request: CartPurchaseRequest, onStep?: PurchaseStep): Promise<CartPurchaseResults> {
  const { baggage, addOns, seats, extras, purchasedAsBundle } = purchasesOf(request);
  const departures = countDepartures();
  // Once for all: what fails here fails before anything is bought.
  const known = Object.entries(await authHeader()).filter(([, value]) => value !== undefined);
  const headers = Object.fromEntries(known) as Record<string, string>;

  const buy = async <Answer>(
    kind: keyof CartPurchaseResults,
    { url, data }: Purchase,
  ): Promise<Partial<HttpResult<Answer>>> => {
    if (!data) return {};
    // Nobody pays with the session of whoever signs in meanwhile.
    if (departures !== countDepartures()) return notSignedIn;
    if (await isOffline()) return notSent;
    tell(() => onStep?.(kind));
    const answer = await apiRequest<Answer>(url, { method: 'POST', responseType: 'json', headers, data });
    // Null fields are dropped, as for lounges: beside them a lone message would pass for a confirmation.
    answer.response = readAnswer(answer.response);
    if (kind === 'ancillaryResult' && !isAddOnAnswer(answer.response)) answer.response = null;
    const result = answer.statusCode === notSignedIn.statusCode ? notSignedIn : answer;
    tell(() => onStep?.(kind, { ...nothing, [kind]: result }));
    return result;
  };
  const baggageResult = await buy('baggageResult', baggage);
  const ancillaryResult = await buy<SoldAddOn[]>('ancillaryResult', addOns);
  const seatSelectionResult = await buy('seatSelectionResult', seats);
  const tripAddResult = await buy('tripAddResult', extras);
  return {
    baggageResult,
    ancillaryResult,
    seatSelectionResult,
    tripAddResult: extras.data ? { ...tripAddResult, purchasedAsBundle } : {},
  };
}

/** The same of a request that failed before any of it was sent. */
function unsent(request: CartPurchaseRequest): CartPurchaseResults {
  const when = (isWanted: unknown) => (isWanted ? notSent : {});
  return {
    baggageResult: when(request.bookBaggageSelectionList?.length),
    ancillaryResult: when(request.bookingPriceDetails?.length),
    seatSelectionResult: when(request.bookSeatsList?.length),
    tripAddResult: when(request.tripAddExtrasAdded),
  };
}

const NO_CONTENT = 204;

function reasonOf({ baggageResult, ancillaryResult, seatSelectionResult }: CartPurchaseResults): string {
  if (seatSelectionResult.statusCode === NO_CONTENT) return 'Not getting response from Post Book Seat API.';
  return (
    seatSelectionResult.message ||
    ancillaryResult.message ||
    baggageResult.message ||
    'BookBaggage or PurchaseAdditionalServices API failure.'
  );
}

/** Buys what lies in the cart. Each purchase is asked for once, whatever becomes of it. */
export function* PurchaseFromCart({ payload }: Action): Generator<unknown, void, CartPurchaseResults> {
  const { payload: request = {}, callback, onStep } = payload ?? {};
  const { transactionGUID, transactionId, newCardDetails } = request;
  const { paymentTypeSelected = PaymentTypeSelection.SAVED_CARD } = request;
  const forgetCard = cardToForget();
  let isTold = false;
  yield put({ type: types.PURCHASE_FROM_CART_REQUEST, payload: {} });
  try {
    if (!transactionGUID || !transactionId) throw new RequestFailure();
    const results = yield call(buyAll, request, onStep);
    isTold = true;
    tell(() => callback?.(results));
    const card = { paymentTypeSelected, cardType: newCardDetails?.cardType ?? '' };
    logEvent(EventNames.PURCHASE_API_RESULT, results, card);
    forgetCard();

    const { baggageResult, ancillaryResult, seatSelectionResult, tripAddResult } = results;
    const answers = {
      baggageResponse: baggageResult.response,
      ancillaryResponse: ancillaryResult.response,
      seatBookResponse: seatSelectionResult.response,
      tripAddResponse: tripAddResult.response,
    };
    if (!Object.values(answers).some(Boolean)) throw new RequestFailure(reasonOf(results));
    yield put({ type: types.PURCHASE_FROM_CART_SUCCESS, payload: answers });
  } catch (error) {
    if (!isTold) tell(() => callback?.(unsent(request)));
    const errorMessage = error instanceof Error ? error.message : String(error ?? '');
    logEvent(EventNames.PURCHASE_API_ERROR, { errorMessage });
    const text = errorMessage || 'SeatBook or BookBaggage or PurchaseAdditionalServices API failure.';
    yield put({ type: types.PURCHASE_FROM_CART_FAILED, payload: { error: text } });
  }
}

/** Each of them tells what the booking has by now, or lets what was told in the meantime count. */
const loads = [
  AncillaryActionTypes.UPDATE_ANCILLARIES,
  BaggageActionTypes.UPDATE_BAGGAGE_DATA,
  BoardingPassActionTypes.UPDATE_BOARDING_PASS_AVAILABILITY,
  ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP,
  SeatMapActionTypes.UPDATE_SEAT_MAP,
  types.PURCHASE_FROM_CART_SUCCESS,
  types.PURCHASE_FROM_CART_FAILED,
];

export function* CartSaga() {
  // A second press while one is paid for buys nothing.
  yield takeLeading(types.PURCHASE_FROM_CART, PurchaseFromCart);
  yield takeEvery(loads, dropBought);
  yield takeLatest(types.BUYER_LEFT, bringBack);
  yield fork(keepDoubts);
}
