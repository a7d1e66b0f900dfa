import { connectServices } from '../../../../test/standIn';
import { pause } from '../../../../test/waiting';
import { nativeStore } from '../../app/nativeStore';
import type { FlightDispatch } from '../../store';
import { checkEmailExist } from './passengerRequests';

test('an account is still offered if a second lookup of the email address gets no response', async () => {
  const answers: (() => void)[] = [];
  connectServices({
    intercept: () =>
      new Promise((resolve, reject) => answers.push(answers.length ? reject : () => resolve({}))),
  });
  const { store } = nativeStore();
  for (let look = 0; look < 2; look++) {
    (store.dispatch as FlightDispatch)(checkEmailExist('guest@mail.example')).catch(() => {});
    await pause();
  }
  for (const answer of answers.reverse()) {
    answer();
    await pause();
  }
  expect(store.getState().airPayment.travelerData.showAccountCreation).toBe(true);
});

test('the offer of an account follows the last email address typed, whichever response comes first', async () => {
  const answers: ((AlreadyRegistered: boolean) => void)[] = [];
  connectServices({
    intercept: () =>
      new Promise((resolve) => answers.push((AlreadyRegistered) => resolve({ AlreadyRegistered }))),
  });
  const { store } = nativeStore();
  for (const name of ['guest', 'member']) {
    void (store.dispatch as FlightDispatch)(checkEmailExist(`${name}@mail.example`));
    await pause();
  }
  answers[1]!(true);
  await pause();
  answers[0]!(false);
  await pause();
  expect(store.getState().airPayment.travelerData.showAccountCreation).toBe(false);
});
