import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { pause } from '../../../../test/waiting';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { airHistory } from '../../config/airHistory';
import { listed } from '../../listing/listed.fixture';
import { signInFor } from '../../signIn/signInPurpose';
import { LOGIN_USER, LOGOUT_USER } from '../../store/session';
import { openCheckout } from '../checkout.fixture';
import { setLoadingClassLoader } from '../paymentActions';
import { getRedemptionData } from '../price/points/pointsOffered';
import { PaymentStep } from './PaymentStep';

function Form() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="Security code" value={text} onChangeText={setText} />;
}

type Step = Parameters<typeof PaymentStep>[1];

/** A step that holds the form, or other content, at a page of a checkout. */
async function openStep(step: Step, page: 'review' | 'pax' | 'book', Content = Form) {
  const Page = PaymentStep(Content, step);
  const checkout = await openCheckout();
  await checkout.ready();
  await checkout.open(page);
  const draw = () =>
    render(
      <Provider store={checkout.store}>
        <Page />
      </Provider>,
    );
  draw();
  const reopen = () => {
    screen.unmount();
    draw();
  };
  return { ...checkout, reopen };
}

test('what is typed into an open page goes with whoever typed it, and stays when he signs in', async () => {
  const { dispatch } = await openStep('review', 'review');
  const typed = () => screen.getByLabelText('Security code').props.value;
  fireEvent.changeText(screen.getByLabelText('Security code'), '123');
  act(() => void dispatch({ type: LOGIN_USER, userLogin: { PersonId: 7 } }));
  expect(typed()).toBe('123');
  act(() => void dispatch({ type: LOGOUT_USER }));
  await waitFor(() => expect(typed()).toBe(''));
});

test.each([
  ['a faster checkout', undefined, '', false],
  ['points', 'points' as const, 'IRPopup', true],
])(
  'who signs in for %s is offered his points, and keeps what he gets by it',
  async (_, purpose, source, isPaid) => {
    globalThis.pguid = undefined;
    const { dispatch, state } = await openStep('pax', 'pax');
    const wallet = () => state().userActivity.redemptionPointData;
    await act(pause);
    expect(wallet().isDisplayPaymentRedeemBanner).toBeFalsy();
    signInFor(purpose);
    globalThis.pguid = 'ab-12';
    act(() => {
      dispatch({ type: LOGIN_USER, userLogin: { Pguid: 'ab-12', Email: 'sam@mail.example' } });
      void dispatch(getRedemptionData('ab-12', source));
    });
    await act(pause);
    await act(pause);
    const { redeemAmount } = state().airPayment.priceDetails.irPrice;
    expect([wallet().isDisplayPaymentRedeemBanner, Boolean(redeemAmount?.Air)]).toEqual([true, isPaid]);
  },
);

test.each([
  ['payment page that is opened again leads back into the search', 'book' as const, true],
  ['page of a declined card stays: its booking is made', 'ccdpayment' as const, false],
])('an old %s', async (_name, step, isLedBack) => {
  const listeners = jest.spyOn(AppState, 'addEventListener');
  const { dispatch, reopen } = await openStep(step, 'book');
  act(() => void dispatch({ type: 'UPDATE_USER_TOUCH', payload: 0 }));
  if (isLedBack) reopen();
  for (const [, listener] of listeners.mock.calls) act(() => listener('active'));
  expect(Boolean(screen.queryByRole('header', { name: 'Refresh and get deals' }))).toBe(isLedBack);
});

test('what is on a page can be changed until its booking is sent, and once that is answered; a sheet above it always', async () => {
  const pressed = jest.fn();
  const { payWithCard, options, dispatch } = await openStep('book', 'book', () => (
    <>
      <PressArea testID="change" onPress={() => pressed('page')} />
      <Sheet title="Points" place="screen" onRequestClose={() => {}}>
        <PressArea testID="change" onPress={() => pressed('sheet')} />
      </Sheet>
    </>
  ));
  const changed = () => {
    pressed.mockClear();
    for (const control of screen.getAllByTestId('change')) fireEvent.press(control);
    return pressed.mock.calls.flat();
  };
  // So it is while a lender is asked.
  act(() => void dispatch(setLoadingClassLoader(true)));
  expect(changed()).toEqual(['page', 'sheet']);
  let whileSent: string[] = [];
  options.meanwhile = ({ path }) => {
    if (path.endsWith('book/book')) whileSent = changed();
  };
  options.cases = 'status500';
  await act(payWithCard);
  expect([whileSent, changed()]).toEqual([['sheet'], ['page', 'sheet']]);
});

test('the arrow leads back to the results, also before the fare is loaded', async () => {
  const { store, listing } = await listed();
  const Page = PaymentStep(Form, 'review');
  airHistory.push({ pathname: '/air/review', search: 'locatorkey=K1000&cid=0' });
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText(globalThis.iLn.PaymentResources.BackToPreviousStep));
  const { search } = listing().listing;
  expect(airHistory.location).toMatchObject({ pathname: '/air/listing', search: `?${search}` });
});
