import { connectServices } from '../../../../test/standIn';
import { pause } from '../../../../test/waiting';
import { nativeStore } from '../../app/nativeStore';
import type { FlightDispatch } from '../../store';
import { checkEmailExist } from './passengerRequests';

test('an account is offered for the address that was typed last, whichever answer comes first', async () => {
  const answers: ((AlreadyRegistered: boolean) => void)[] = [];
  connectServices({
    meanwhile: () =>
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
