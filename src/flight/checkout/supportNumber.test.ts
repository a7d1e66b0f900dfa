import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { nativeStore } from '../app/nativeStore';
import type { FlightDispatch } from '../store';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { getSeniorPaxTollFreeNumber } from './supportNumber';

test('a late support number for seniors is not shown after the party has changed', async () => {
  const answers: ((answer: object) => void)[] = [];
  connectServices({ intercept: () => new Promise((resolve) => answers.push(resolve)) });
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  for (const seniors of [2, 1]) {
    const { payment, ...checkout } = store.getState().airPayment;
    const criteria = { numTravelers: { Total: 2, seniors } };
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...checkout, payment: { ...payment, criteria } } });
    void dispatch(getSeniorPaxTollFreeNumber());
    await pause();
  }
  for (const TollFreeNumber of ['for all', 'for seniors']) {
    answers.pop()!({ TollFreeNumber });
    await pause();
  }
  expect(globalThis.appSettings.dynamicPhoneNumber).toBe('for all');
});
