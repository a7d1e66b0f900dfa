import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState, TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { pause } from '../../../../test/waiting';
import { PressArea } from '../../../common/ui/PressArea';
import { Sheet } from '../../../common/ui/Sheet';
import { airHistory } from '../../config/airHistory';
import { openListing } from '../../listing/listing.fixture';
import { setSignInPurpose } from '../../signIn/signInPurpose';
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

/** Renders a step that contains the form, or other content, while the checkout is at `page`. */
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

test('text typed into a page stays when the traveller signs in, and is cleared at a sign-out', async () => {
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
  'signing in for %s offers points, and redeems them only if that was the purpose',
  async (_, purpose, source, isPaid) => {
    globalThis.pguid = undefined;
    const { dispatch, state } = await openStep('pax', 'pax');
    const wallet = () => state().userActivity.redemptionPointData;
    await act(pause);
    expect(wallet().isDisplayPaymentRedeemBanner).toBeFalsy();
    setSignInPurpose(purpose);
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
  ['a reopened payment page offers to refresh the search', 'book' as const, true],
  ['the declined-card page stays open', 'ccdpayment' as const, false],
])('after a long idle time, %s', async (_name, step, isLedBack) => {
  const listeners = jest.spyOn(AppState, 'addEventListener');
  const { dispatch, reopen } = await openStep(step, 'book');
  act(() => void dispatch({ type: 'UPDATE_USER_TOUCH', payload: 0 }));
  if (isLedBack) reopen();
  for (const [, listener] of listeners.mock.calls) act(() => listener('active'));
  expect(Boolean(screen.queryByRole('header', { name: 'Refresh and get deals' }))).toBe(isLedBack);
});

test('a page is locked only while its booking is being sent, and a sheet above it is never locked', async () => {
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
  // As while a lender is asked for approval: the button is busy, but no booking has been sent yet.
  act(() => void dispatch(setLoadingClassLoader(true)));
  expect(changed()).toEqual(['page', 'sheet']);
  let whileSent: string[] = [];
  options.intercept = ({ path }) => {
    if (path.endsWith('book/book')) whileSent = changed();
  };
  options.cases = 'status500';
  await act(payWithCard);
  expect([whileSent, changed()]).toEqual([['sheet'], ['page', 'sheet']]);
});

test('the back arrow leads to the results even before the fare is loaded', async () => {
  const { store, listing } = await openListing();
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
