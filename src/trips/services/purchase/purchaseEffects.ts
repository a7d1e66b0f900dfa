import { call, fork, put } from 'redux-saga/effects';
import { apiRequest, type HttpResult } from '../../../common/http/apiRequest';
import { countSignOuts } from '../../../common/person';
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
import { prepareCardReset } from '../payment/clearCardAfter';
import { SeatMapActionTypes } from '../seatMap/seatMapActions';
import { removeBoughtFromCart } from './cartAfterReload';
import { isAddOnAnswer } from './lostAnswer';
import { persistDoubts } from './persistDoubts';
import { type PurchaseCallback, type PurchaseStep, PurchaseActionTypes as types } from './purchaseActions';
import { type Purchase, purchasesOf } from './purchaseBodies';
import type { CartPurchaseRequest, CartPurchaseResults, SoldAddOn } from './purchaseRecords';
import { reopenBookingAfterSignIn } from './reopenBookingAfterSignIn';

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

/** The session had expired, so nothing was bought, whatever else the response contains. */
const notSignedIn = { statusCode: 401, message: '', response: null };

function callSafely(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    // An error in the callback does not change the result of the purchase.
    logFailure('The callback of a purchase failed', error);
  }
}

/**
 * Sends the purchases one after the other, so that a card is not charged four times at once. A refused purchase does
 * not stop the next one.
 */
async function buyAll(request: CartPurchaseRequest, onStep?: PurchaseStep): Promise<CartPurchaseResults> {
  const { baggage, addOns, seats, extras, purchasedAsBundle } = purchasesOf(request);
  const signOuts = countSignOuts();
  // Created once for all purchases, so that an error occurs before anything is bought.
  const headerEntries = Object.entries(await authHeader()).filter(([, value]) => value !== undefined);
  const headers = Object.fromEntries(headerEntries) as Record<string, string>;

  const buy = async <Answer>(
    kind: keyof CartPurchaseResults,
    { url, data }: Purchase,
  ): Promise<Partial<HttpResult<Answer>>> => {
    if (!data) return {};
    // Another traveller may have signed in. Their session must not be used to pay.
    if (signOuts !== countSignOuts()) return notSignedIn;
    if (await isOffline()) return notSent;
    callSafely(() => onStep?.(kind));
    const answer = await apiRequest<Answer>(url, { method: 'POST', responseType: 'json', headers, data });
    // Removes null fields. Otherwise a response with nothing but an error message and null fields would pass for a
    // confirmation.
    answer.response = readAnswer(answer.response);
    if (kind === 'ancillaryResult' && !isAddOnAnswer(answer.response)) answer.response = null;
    const result = answer.statusCode === notSignedIn.statusCode ? notSignedIn : answer;
    callSafely(() => onStep?.(kind, { ...nothing, [kind]: result }));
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

/** Returns the results for a request that failed before anything was sent. */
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

/** Buys everything in the cart except lounges. Each purchase is sent only once, whatever its result. */
export function* PurchaseFromCart({ payload }: Action): Generator<unknown, void, CartPurchaseResults> {
  const { payload: request = {}, callback, onStep } = payload ?? {};
  const { transactionGUID, transactionId, newCardDetails } = request;
  const { paymentTypeSelected = PaymentTypeSelection.SAVED_CARD } = request;
  const clearCard = prepareCardReset();
  let isReported = false;
  yield put({ type: types.PURCHASE_FROM_CART_REQUEST, payload: {} });
  try {
    if (!transactionGUID || !transactionId) throw new RequestFailure();
    const results = yield call(buyAll, request, onStep);
    isReported = true;
    callSafely(() => callback?.(results));
    const card = { paymentTypeSelected, cardType: newCardDetails?.cardType ?? '' };
    logEvent(EventNames.PURCHASE_API_RESULT, results, card);
    clearCard();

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
    if (!isReported) callSafely(() => callback?.(unsent(request)));
    const errorMessage = error instanceof Error ? error.message : String(error ?? '');
    logEvent(EventNames.PURCHASE_API_ERROR, { errorMessage });
    const text = errorMessage || 'SeatBook or BookBaggage or PurchaseAdditionalServices API failure.';
    yield put({ type: types.PURCHASE_FROM_CART_FAILED, payload: { error: text } });
  }
}

/**
 * Actions after which `removeBoughtFromCart` runs. Each brings news about what the booking has, or ends a purchase
 * during which such news was ignored.
 */
const cartCheckTriggers = [
  AncillaryActionTypes.UPDATE_ANCILLARIES,
  BaggageActionTypes.UPDATE_BAGGAGE_DATA,
  BoardingPassActionTypes.UPDATE_BOARDING_PASS_AVAILABILITY,
  ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP,
  SeatMapActionTypes.UPDATE_SEAT_MAP,
  types.PURCHASE_FROM_CART_SUCCESS,
  types.PURCHASE_FROM_CART_FAILED,
];

export function* CartSaga() {
  // `takeLeading` ignores further presses while a purchase is running.
  yield takeLeading(types.PURCHASE_FROM_CART, PurchaseFromCart);
  yield takeEvery(cartCheckTriggers, removeBoughtFromCart);
  yield takeLatest(types.BUYER_LEFT, reopenBookingAfterSignIn);
  yield fork(persistDoubts);
}
