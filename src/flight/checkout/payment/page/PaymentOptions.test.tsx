import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openCheckout } from '../../checkout.fixture';
import { getProfileData } from '../getProfileData';
import { PaymentOptions } from './PaymentOptions';
import { usePaymentSettings } from './usePaymentSettings';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: () => null }));

const Options = () => <PaymentOptions paymentSettings={usePaymentSettings()} scrollTo={() => {}} />;

async function openOptions() {
  const checkout = await openCheckout();
  await checkout.ready();
  render(
    <Provider store={checkout.store}>
      <Options />
    </Provider>,
  );
  return checkout;
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const shown = (labels: string[]) =>
  Object.fromEntries(labels.map((label) => [label, screen.getByLabelText(label).props.value]));

test('billing details typed before and after changing the payment method are kept in its form', async () => {
  const { store } = await openOptions();
  const before = { 'City *': 'Boston', 'Email *': 'other@mail.example' };
  const after = { 'Address *': '41 Harbor Street', 'Phone *': '6175550123' };
  for (const [label, text] of Object.entries(before)) type(label, text);
  const screensAreTold = new Promise<void>((resolve) => void store.subscribe(resolve));
  fireEvent.press(screen.getByTestId('payment-option-affirmpay'));
  for (const [label, text] of Object.entries(after)) type(label, text);
  await act(() => screensAreTold);
  expect(screen.queryByLabelText('Card number *')).toBeNull();
  const typed = { ...before, ...after };
  expect(shown(Object.keys(typed))).toEqual(typed);
});

test("an email address typed for one fare is not in the next fare's form", async () => {
  const { store } = await openOptions();
  const email = () => screen.getByLabelText('Email *').props.value;
  const own = email();
  const reopen = () => {
    screen.unmount();
    render(
      <Provider store={store}>
        <Options />
      </Provider>,
    );
  };
  type('Email *', 'other@mail.example');
  reopen();
  expect(email()).toBe('other@mail.example');
  const { airPayment } = store.getState();
  const payload = { ...airPayment, payment: { ...airPayment.payment, locatorkey: 'next-fare' } };
  act(() => void store.dispatch({ type: 'UPDATE_PAYMENT', payload }));
  reopen();
  expect(email()).toBe(own);
});

test('signing out clears a card and address that were typed but not used', async () => {
  const { dispatch, state } = await openOptions();
  dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
  type('Card number *', '4111111111111111');
  type('City *', 'Boston');
  act(() => void dispatch({ type: 'LOGOUT_USER' }));
  screen.unmount();
  const { cardInfo, billingInfo } = state().airPayment.paymentMethods;
  expect([cardInfo, billingInfo]).toEqual([null, null]);
});

test('after a sign-out, the billing address is in the country of the site', async () => {
  const { store, state } = await openOptions();
  screen.unmount();
  const { payment, paymentMethods, ...others } = state().airPayment;
  const payload = {
    ...others,
    payment: { ...payment, DefaultCountryCode: 'CA' },
    paymentMethods: { ...paymentMethods, billingInfo: null },
  };
  store.dispatch({ type: 'UPDATE_PAYMENT', payload });
  render(
    <Provider store={store}>
      <Options />
    </Provider>,
  );
  type('Postal code *', 'H2X 1L4');
  screen.unmount();
  expect(state().airPayment.paymentMethods.billingInfo).toMatchObject({ country: 'CA' });
});

test('the details of a suggested address do not overwrite what was typed while they loaded', async () => {
  const { options } = await openOptions();
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  options.intercept = ({ path }) => (path.endsWith('details/json') ? held : undefined);
  type('Address *', '41 Har');
  fireEvent.press(await screen.findByText(/^41 Harbor Street/));
  type('City *', 'Trois-Rivières');
  release();
  await waitFor(() =>
    expect(shown(['Address *', 'City *', 'ZIP code *'])).toEqual({
      'Address *': '41 Harbor Street ',
      'City *': 'Trois Rivieres',
      'ZIP code *': '02110',
    }),
  );
});

test.each([
  ['a new card is being entered', () => type('Name on card *', 'Ada'), 'cardpay'],
  [
    'a lender was selected',
    () => fireEvent.press(screen.getByTestId('payment-option-affirmpay')),
    'affirmpay',
  ],
  ['no method is in use', () => {}, 'savecard'],
])(
  'saved cards that load late are selected only if no other method is in use: %s',
  async (_what, begin, method) => {
    const { dispatch, state, options } = await openOptions();
    const profileCardsList = [{ CardType: 'VI', IsDefault: true, CardId: 1 }];
    options.intercept = ({ path }) =>
      path.endsWith('getprofiledatav2') ? { Data: { profileCardsList } } : undefined;
    dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
    const loaded = dispatch(getProfileData());
    begin();
    await act(() => loaded);
    expect(await screen.findByTestId('payment-option-savecard')).toBeTruthy();
    expect(state().airPayment.paymentMethods.selectedPaymentMethod).toBe(method);
  },
);

test('a guest who signs in is no longer offered a new account', async () => {
  const { store } = await openOptions();
  store.dispatch({ type: 'SHOW_ACCOUNT_CREATION', payload: true });
  await screen.findByLabelText('Password');
  store.dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
  await waitFor(() => expect(screen.queryByLabelText('Password')).toBeNull());
  screen.unmount();
  store.dispatch({ type: 'LOGOUT_USER' });
});

test('a password that is not allowed for a new account is reported before the booking', async () => {
  const { store } = await openOptions();
  store.dispatch({ type: 'SHOW_ACCOUNT_CREATION', payload: true });
  await screen.findByLabelText('Password');
  const refusal = globalThis.iLn.PaymentResources.PasswordRefused;
  type('Password', 'short');
  expect(screen.queryByText(refusal)).toBeNull();
  screen.getByText(globalThis.iLn.PaymentResources.PasswordRestrictions);
  type('Password', 'secret12');
  expect(screen.queryByText(refusal)).toBeNull();
  type('Password', 'secret!12');
  screen.getByText(refusal);
});
