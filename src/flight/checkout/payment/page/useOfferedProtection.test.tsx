import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../../test/waiting';
import { openCheckout } from '../../checkout.fixture';
import { manageOptionalService } from '../../extras/chooseExtra';
import { useOfferedProtection } from './useOfferedProtection';

beforeEach(stopClock);

test('protection chosen on the payment page can be removed even if no experiment offers it any more', async () => {
  const { ready, state, store, dispatch } = await openCheckout({ XmlId: 7 });
  await ready();
  await until(() => Boolean(state().airPayment.optionalServices && state().airPayment.payment.showPellmora));
  const types = ['PellmoraService', 'CancelAnytime'];
  for (const type of types) await dispatch(manageOptionalService(type, true, 'book'));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(useOfferedProtection, { wrapper });
  await pause();
  expect(result.current).toMatchObject({ showsPellmora: true, cancelAnytime: { Selected: true } });
  for (const type of types) await dispatch(manageOptionalService(type, false, 'book'));
  await pause();
  expect(result.current).toMatchObject({ showsPellmora: false, cancelAnytime: null });
});
