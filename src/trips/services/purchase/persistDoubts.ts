import { call, put, select } from 'redux-saga/effects';
import { logFailure } from '../../../common/safeLog';
import { mayStillRun } from '../../../common/unansweredPurchase';
import { takeEvery } from '../../../kit/store/guardedRuns';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../domain/state/tripsStorage';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { getPaidGoodsSelector, isRemembered, type PaidGood } from './paidGoods';
import { getPaymentDoubtsSelector, type PaymentDoubt } from './paymentDoubts';
import { goodsPaid, paymentInDoubt, PurchaseActionTypes as types } from './purchaseActions';

// Storage keys. The stored records contain neither personal data nor card data.
const DOUBTS = 'PaymentDoubts';
const PAID = 'PaidGoods';

/** Incomplete entries are dropped, because they would cause errors wherever the booking is checked. */
async function readStoredList<Kept>(
  key: string,
  isValid: (entry: Partial<Kept>) => boolean,
): Promise<Kept[]> {
  try {
    const list = await getDataFromLocalStorage<(Partial<Kept> | null)[]>(key);
    return Array.isArray(list) ? list.filter((entry): entry is Kept => entry !== null && isValid(entry)) : [];
  } catch (error) {
    logFailure('Failed to read the stored purchases from the device', error);
    return [];
  }
}

const isValidDoubt = ({ goods }: Partial<PaymentDoubt>) => Array.isArray(goods);
const isValidGood = ({ name, awaited }: Partial<PaidGood>) => Boolean(name && awaited);

function* saveToDevice(): Generator<unknown, void, readonly Partial<PaymentDoubt>[] | undefined> {
  for (const [key, selector] of [
    [DOUBTS, getPaymentDoubtsSelector],
    [PAID, getPaidGoodsSelector],
  ] as const) {
    const list = (yield select(selector))?.filter(({ isHeld }) => !isHeld);
    yield call(saveInLocalStorage, key, list?.length ? list : undefined);
  }
}

/**
 * Stores on the device what was paid for and which payments are in doubt. A traveller who restarts the app before a
 * payment is confirmed is then warned before paying again.
 */
export function* persistDoubts() {
  const paid: PaidGood[] = yield call(readStoredList<PaidGood>, PAID, isValidGood);
  const doubts: PaymentDoubt[] = yield call(readStoredList<PaymentDoubt>, DOUBTS, isValidDoubt);
  yield takeEvery(
    [
      types.PAYMENT_IN_DOUBT,
      types.PAYMENT_DOUBT_DROPPED,
      types.GOODS_PAID,
      types.PAID_GOODS_SHOWN,
      // A new record may list fewer losses than at the time of the purchase, which changes the stored goods.
      ConfirmationActionTypes.UPDATE_CONFIRMATION_TRIP,
    ],
    saveToDevice,
  );
  const remembered = paid.filter(isRemembered);
  if (remembered.length) yield put(goodsPaid(remembered));
  for (const { guid, goods, since } of doubts)
    if (mayStillRun(since)) yield put(paymentInDoubt({ guid, goods, since }));
}
