import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../../test/waiting';
import { openCheckout } from '../../checkout.fixture';
import { manageOptionalService } from '../../extras/chooseExtra';
import { useOfferedProtection } from './useOfferedProtection';

beforeEach(stopClock);

/** Opens the payment page of a fare that is sold with every protection. */
async function opened() {
  const { ready, state, store, dispatch } = await openCheckout({ XmlId: 7 });
  await ready();
  await until(() => Boolean(state().airPayment.optionalServices && state().airPayment.payment.showPellmora));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return {
    choose: async (types: string[], isChosen: boolean) => {
      for (const type of types) await dispatch(manageOptionalService(type, isChosen, 'book'));
      await pause();
    },
    draw: () => renderHook(useOfferedProtection, { wrapper }).result,
  };
}

test('protection chosen on the payment page can be removed even if no experiment offers it any more', async () => {
  const { choose, draw } = await opened();
  const types = ['PellmoraService', 'CancelAnytime'];
  await choose(types, true);
  const offers = draw();
  await pause();
  expect(offers.current).toMatchObject({ showsPellmora: true, cancelAnytime: { Selected: true } });
  await choose(types, false);
  expect(offers.current).toMatchObject({ showsPellmora: false, cancelAnytime: null });
});

test('travel protection chosen before an experiment responds can still be removed', async () => {
  const { Ombrix } = globalThis;
  let answer = () => {};
  const asked = new Promise<{ variation: string }>((resolve) => {
    answer = () => resolve({ variation: 'variation' });
  });
  globalThis.Ombrix = { assignToTest: () => asked };
  const { choose, draw } = await opened();
  const offers = draw();
  await choose(['Insurance'], true);
  answer();
  await until(() => offers.current.showsPellmora);
  expect(offers.current.showsInsurance).toBe(true);
  await choose(['Insurance'], false);
  expect(offers.current.showsInsurance).toBe(false);
  globalThis.Ombrix = Ombrix;
});
