import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { nativeStore } from '../../app/nativeStore';
import { updateCulture } from '../../config/startup';
import { initialState } from '../../store/payment';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { userActionTypes } from '../../store/session';
import { upperFirst } from '../../ui/PageLink';
import { RenderDVLAndCancellationMessage } from './CancellationMessage';

const texts = () => globalThis.iLn.PaymentResources;

function draw(CancellationAndDVLStatus: string, tier = 'Silver') {
  const { store } = nativeStore();
  const payment = { ...initialState.payment, CancellationAndDVLStatus };
  store.dispatch({ type: T.UPDATE_PAYMENT, payload: { ...initialState, payment } });
  store.dispatch({
    type: userActionTypes.LOGIN_USER,
    userLogin: { loyaltyData: { CurrentTierStatus: tier } },
  });
  render(
    <Provider store={store}>
      <RenderDVLAndCancellationMessage />
    </Provider>,
  );
}

afterEach(() => updateCulture('en-US'));

test.each([
  ['NudgesPriceAnd24CancellationAndDVL', '24HourClick1', 'DayCancellation'],
  ['24CancellationAndDVL', '24HourClick2', 'DayCancellation'],
  ['NudgesPriceAnd4HoursCancellation', 'np_4hours', 'FourHoursCancellation'],
  ['4HoursCancellation', '4hours', 'FourHoursCancellation'],
] as const)(
  'the notice for %s opens its terms, which close before the page about fees opens',
  (status, mark, title) => {
    jest.useFakeTimers();
    updateCulture('en-US');
    draw(status);
    const opened = jest.fn();
    globalThis.openURL = opened;
    fireEvent.press(screen.getByTestId(mark));
    expect(screen.getByText(upperFirst(texts()[title]))).toBeTruthy();
    fireEvent.press(screen.getByText(texts().AFee));
    expect(screen.queryByText('Ok')).toBeNull();
    expect(opened).not.toHaveBeenCalled();
    act(() => void jest.advanceTimersByTime(200));
    expect(opened).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  },
);

test.each(['en-US', 'fr-CA', 'es-US'])('gold members get their own cancellation terms in %s', (culture) => {
  updateCulture(culture);
  draw('24CancellationAndDVL', 'Gold');
  fireEvent.press(screen.getByTestId('24HourClick2'));
  expect(screen.getByText(texts().CancelationMsgForGoldOrPlatinumUser)).toBeTruthy();
});

test.each(['', 'NudgesPrice', 'NudgesPriceAnd'])('the status "%s" shows no cancellation notice', (status) => {
  draw(status);
  expect(screen.toJSON()).toBeNull();
});
