import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause } from '../../../../../test/waiting';
import { airRoutes } from '../../../../entry/routes';
import { CustomRouter } from '../../../app/CustomRouter';
import { provideRoutes } from '../../../config/airRoutes';
import { beginOnResults, openCheckout } from '../../checkout.fixture';
import { openWait } from '../../payment/askForBooking';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: () => null }));
provideRoutes(airRoutes);
beginOnResults();

test('who goes from the wait of one booking to that of another waits for that one', async () => {
  const { ready, payWithCard, dispatch, state, store, person } = await openCheckout();
  await ready();
  await payWithCard();
  render(
    <Provider store={store}>
      <CustomRouter />
    </Provider>,
  );
  await pause();
  expect(state().bookingMidScreenData.cid).toBe(0);
  act(() => dispatch(openWait(1, person.key.replace(/000$/, '001'))));
  await pause();
  expect(state().bookingMidScreenData.cid).toBe(1);
});
