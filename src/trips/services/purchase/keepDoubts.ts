import { call, put, select, takeEvery } from 'redux-saga/effects';
import { logFailure } from '../../../common/safeLog';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../domain/state/tripsStorage';
import { getPaymentDoubtsSelector, type PaymentDoubt } from './paymentDoubts';
import { paymentInDoubt, PurchaseActionTypes as types } from './purchaseActions';

/** It names neither a person nor a card. */
const KEY = 'PaymentDoubts';
/** By then the booking shows what was bought, or it never will. */
const LONGEST_MS = 2 * 60 * 60_000;

const readKept = () =>
  getDataFromLocalStorage<PaymentDoubt[]>(KEY).catch((error) => {
    logFailure('The device does not tell what may have been bought', error);
    return null;
  });

function* keep(): Generator<unknown, void, PaymentDoubt[]> {
  const doubts = yield select(getPaymentDoubtsSelector);
  yield call(saveInLocalStorage, KEY, doubts.length ? doubts : undefined);
}

/** Whoever starts the app anew after a payment without an answer, or before the answer, does not pay again unwarned. */
export function* keepDoubts(): Generator<unknown, void, PaymentDoubt[] | null> {
  yield takeEvery([types.PAYMENT_IN_DOUBT, types.PAYMENT_DOUBT_DROPPED], keep);
  for (const { guid, goods, since } of (yield call(readKept)) ?? [])
    if (Math.abs(Date.now() - since) < LONGEST_MS) yield put(paymentInDoubt({ guid, goods, since }));
}
