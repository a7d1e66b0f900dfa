import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { stopClock, until } from '../../../../../test/waiting';
import { LOGIN_USER, LOGOUT_USER } from '../../../store/session';
import { openCheckout } from '../../checkout.fixture';
import { PriceDetails } from '../panel/PriceDetails';

beforeEach(stopClock);

test('an extra paid with points leaves the price at sign-out and can be added again', async () => {
  const { dispatch, state, open, store } = await openCheckout();
  globalThis.pguid = 'ab-12';
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } });
  await open('review');
  await until(() => Boolean(state().airListing.rewardPoints.irPopUpInfo.type));
  const panel = (isClean = false) => (
    <Provider store={store}>
      <PriceDetails step="review" IsCleanCheckoutActive={isClean} />
    </Provider>
  );
  render(panel());
  await screen.findByLabelText('add now: Flexible ticket');
  // The experiment that removes the points from this page may answer late. The extra must still be offered.
  screen.rerender(panel(true));
  expect(screen.getByLabelText('Add now: Flexible ticket')).toBeTruthy();
  screen.rerender(panel());
  fireEvent.press(screen.getByLabelText('add now: Flexible ticket'));
  fireEvent.press(await screen.findByText('+ Use points'));
  expect(await screen.findByText(/points redeemed/)).toBeTruthy();

  // Redeemed points stay visible and can be taken back, even if the agency stops offering points.
  const { torvikSetting } = globalThis;
  globalThis.torvikSetting = { ...torvikSetting, SubscriptionSettings: {} };
  screen.rerender(panel());
  expect(screen.getByText(/points redeemed/)).toBeTruthy();
  globalThis.torvikSetting = torvikSetting;

  dispatch({ type: LOGOUT_USER });
  expect(await screen.findByLabelText('Add now: Flexible ticket')).toBeTruthy();
  expect(screen.getAllByText('Flexible ticket')).toHaveLength(1);
});

test('an extra that costs more than the points can pay is listed once in the price', async () => {
  const { Ombrix } = globalThis;
  globalThis.Ombrix = { assignToTest: async () => ({ variation: 'variation' }) };
  const { dispatch, state, open, store } = await openCheckout({
    intercept: ({ path }, answer) => {
      if (path.endsWith('redemption/get'))
        (answer as { data: { availablePoints: number } }).data.availablePoints = 10;
      return undefined;
    },
  });
  globalThis.pguid = 'ab-13';
  dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-13', Email: 'sam@mail.example' } });
  await open('review');
  render(
    <Provider store={store}>
      <PriceDetails step="review" />
    </Provider>,
  );
  await until(() => state().userActivity.showIRTop);
  globalThis.Ombrix = Ombrix;
  fireEvent.press(await screen.findByLabelText('Add now: Flexible ticket'));
  expect(await screen.findByText('Added')).toBeTruthy();
  expect(screen.getAllByText('Flexible ticket')).toHaveLength(1);
});
