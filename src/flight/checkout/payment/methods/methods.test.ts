import { DeviceEventEmitter } from 'react-native';
import { until } from '../../../../../test/waiting';
import { updateBookCount } from '../../../store/userActivityActions';
import { billing, openCheckout } from '../../checkout.fixture';
import { isPaying } from '../purchase';
import { payBrightFields, signatureOf } from './paybright/payBrightFields';
import { bookApproved, onPaypalAuthSucess, type PaypalPayload } from './paypal/approval';
import { payWithVenmo } from './venmo/payWithVenmo';

test("the lender's fields are signed in order, without the empty ones", () => {
  const fields = {
    x_account_id: 'A1',
    x_amount: '450.5',
    x_customer_billing_state: '',
    x_customer_email: 'a+b@x.com',
    x_customer_first_name: 'Ann Lee',
    x_test: 'true',
  };
  const signature = '22d8f7dfa25f98d6f6f154fac267e08875f91e9dfdd3068b47abbdb51795c203';
  expect(signatureOf(fields, 'k')).toBe(signature);
});

test('a loan is requested in whole cents', async () => {
  const { ready, state } = await openCheckout();
  await ready();
  const loan = { amount: 100.1 + 200.2, reference: 'now' };
  expect(payBrightFields(state(), billing, loan)).toMatchObject({ x_amount: '300.3', x_test: 'true' });
});

const payload = (nonce: string): PaypalPayload => ({
  nonce,
  details: {
    email: 'ann.lee@mail.example',
    firstName: 'Ann',
    lastName: 'Lee',
    payerId: 'P-1',
    phone: '310-555-0147',
    billingAddress: {
      line1: '2200 Ocean Avenue',
      line2: '',
      city: 'Santa Monica',
      state: 'CA',
      postalCode: '90405',
      countryCode: 'US',
    },
  },
});

test('a PayPal approval books only the total that it was given for', async () => {
  const { ready, dispatch, state, callsOf } = await openCheckout();
  await ready();
  const approved = () => state().airPayment.paymentMethods.paypalInfo;
  const total = state().airPayment.priceDetails.totalPriceWithDisount;

  dispatch(onPaypalAuthSucess(payload(''), total));
  expect(approved()).toEqual({ Status: 'Error' });

  // A press from before the approval must not book with it.
  dispatch(updateBookCount(1));
  dispatch(onPaypalAuthSucess(payload('pp-1'), total - 20));
  expect(state().userActivity.bookCount).toBe(0);
  expect(state().airPayment.paymentMethods.billingInfo).toMatchObject({ billingPhone: '3105550147' });
  expect([await dispatch(bookApproved(billing)), approved()]).toEqual([false, null]);

  dispatch(onPaypalAuthSucess(payload(`pp-USD-${Math.round(total * 100)}`), total));
  expect(await dispatch(bookApproved(billing))).toBe(true);
  await until(() => callsOf('book/book').length === 1);
  expect(callsOf('book/book')[0]!.body.paymentDetails).toMatchObject({
    paypalInfo: { UserName: 'Ann Lee', DeviceData: '', PayerId: 'P-1' },
  });
});

test("responses from Venmo are read as an object or as the phone's text", async () => {
  const { ready, dispatch, state, callsOf } = await openCheckout();
  await ready();
  globalThis.isHomeReactNative = true;
  globalThis.javaObjStringToJSON = (text) => JSON.parse(text);
  const failure = () => state().airPayment.paymentMethods.venmoError;
  const { VenmoErrorMsg, VenmoErrorMsgShort } = globalThis.iLn.PaymentResources;
  const ask = async (event: string, answer: unknown) => {
    globalThis.startVenmo = () => DeviceEventEmitter.emit(event, answer);
    await dispatch(payWithVenmo('merchant'));
  };

  await ask('venmoError', '{"error":"Payment canceled by user"}');
  expect(failure()).toBe(VenmoErrorMsg);
  await ask('venmoError', { error: 'NETWORK' });
  expect(failure()).toBe(VenmoErrorMsgShort);
  await ask('venmoSuccess', { response: {} });
  expect(failure()).toBe(VenmoErrorMsgShort);
  expect(callsOf('book/book')).toHaveLength(0);

  await ask('venmoSuccess', '{"nonce":"n-1"}');
  expect(failure()).toBe('');
  await until(() => callsOf('book/book').length === 1);
  expect(callsOf('book/book')[0]!.body.paymentDetails).toMatchObject({
    venmoInfo: { Nonce: 'n-1', UserName: '', DeviceData: '' },
  });
});

test.each([
  ['venmoSuccess', { response: {} }],
  ['venmoError', { response: {} }],
  // A phone may report a closed wallet without a reason.
  ['venmoError', ''],
])(
  'a wallet that ends without a payment (%s, %j) counts as closed, even if its fare was left',
  async (event, answer) => {
    const { ready, dispatch, store, open } = await openCheckout();
    await ready();
    globalThis.isHomeReactNative = true;
    globalThis.startVenmo = () => {};
    await dispatch(payWithVenmo('merchant'));
    await open('book', 1);
    expect(isPaying(store.getState)).toBe(true);
    DeviceEventEmitter.emit(event, answer);
    expect(isPaying(store.getState)).toBe(false);
  },
);
