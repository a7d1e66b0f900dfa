import { call, put, select, takeEvery } from 'redux-saga/effects';
import { mayStillRun } from '../../../common/mayStillRun';
import { logFailure } from '../../../common/safeLog';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../domain/state/tripsStorage';
import { getPaymentDoubtsSelector, type PaymentDoubt } from './paymentDoubts';
import { paymentInDoubt, PurchaseActionTypes as types } from './purchaseActions';

/** It names neither a person nor a card. */
const KEY = 'PaymentDoubts';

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
    if (mayStillRun(since)) yield put(paymentInDoubt({ guid, goods, since }));
}
