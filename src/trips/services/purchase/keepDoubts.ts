import { call, put, select } from 'redux-saga/effects';
import { logFailure } from '../../../common/safeLog';
import { mayStillRun } from '../../../common/unansweredPurchase';
import { takeEvery } from '../../../kit/store/guardedRuns';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../domain/state/tripsStorage';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { getPaidGoodsSelector, isRemembered, type PaidGood } from './paidGoods';
import { getPaymentDoubtsSelector, type PaymentDoubt } from './paymentDoubts';
import { goodsPaid, paymentInDoubt, PurchaseActionTypes as types } from './purchaseActions';

// They name neither a person nor a card.
const DOUBTS = 'PaymentDoubts';
const PAID = 'PaidGoods';

/** Entries of another shape would fail whatever asks about the booking. */
async function readKept<Kept>(key: string, isWhole: (entry: Partial<Kept>) => boolean): Promise<Kept[]> {
  try {
    const list = await getDataFromLocalStorage<(Partial<Kept> | null)[]>(key);
    return Array.isArray(list) ? list.filter((entry): entry is Kept => entry !== null && isWhole(entry)) : [];
  } catch (error) {
    logFailure('The device does not tell what may have been bought', error);
    return [];
  }
}

const isWholeDoubt = ({ goods }: Partial<PaymentDoubt>) => Array.isArray(goods);
const isWholeGood = ({ name, awaited }: Partial<PaidGood>) => Boolean(name && awaited);

function* keep(): Generator<unknown, void, readonly Partial<PaymentDoubt>[] | undefined> {
  for (const [key, selector] of [
    [DOUBTS, getPaymentDoubtsSelector],
    [PAID, getPaidGoodsSelector],
  ] as const) {
    const list = (yield select(selector))?.filter(({ isHeld }) => !isHeld);
    yield call(saveInLocalStorage, key, list?.length ? list : undefined);
  }
}

/**
 * Whoever starts the app anew after a payment without an answer, or before the answer, does not pay again unwarned. What
 * was paid for stays paid for.
 */
export function* keepDoubts() {
  const paid: PaidGood[] = yield call(readKept<PaidGood>, PAID, isWholeGood);
  const doubts: PaymentDoubt[] = yield call(readKept<PaymentDoubt>, DOUBTS, isWholeDoubt);
  yield takeEvery(
    [
      types.PAYMENT_IN_DOUBT,
      types.PAYMENT_DOUBT_DROPPED,
      types.GOODS_PAID,
      types.PAID_GOODS_SHOWN,
      // The record may tell of fewer losses than at the purchase.
      ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP,
    ],
    keep,
  );
  const remembered = paid.filter(isRemembered);
  if (remembered.length) yield put(goodsPaid(remembered));
  for (const { guid, goods, since } of doubts)
    if (mayStillRun(since)) yield put(paymentInDoubt({ guid, goods, since }));
}
