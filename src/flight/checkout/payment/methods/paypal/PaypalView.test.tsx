import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openCheckout } from '../../../checkout.fixture';
import { updateSeatPrice } from '../../../price/lines';
import { PaypalView, type PaypalViewProps } from './PaypalView';

jest.mock('../../../../../platform/WebPage', () => ({ WebPage: 'WebPage' }));

test('a total that changes while PayPal is open closes its window and rejects its approval', async () => {
  const { ready, dispatch, state, store } = await openCheckout();
  await ready();
  const props = { paymentSettings: {}, failure: '' } as PaypalViewProps;
  render(
    <Provider store={store}>
      <PaypalView {...props} onPaymentOptionChange={() => {}} />
    </Provider>,
  );
  const page = () => screen.UNSAFE_getByType('WebPage' as never);
  const tell = (from: ReturnType<typeof page>, msg: string, data?: object) =>
    fireEvent(from, 'message', { nativeEvent: { data: JSON.stringify({ msg, data }) } });
  const { PayPalNewTotal } = globalThis.iLn.PaymentResources;
  const before = page();
  tell(before, 'expand');
  const seat = { TotalSeatSelected: 1, EsaTotal: 0, Subtotal: 17, Total: 17, AnySeatSelectedSeg: true };
  await act(async () => void dispatch(updateSeatPrice(seat)));
  await screen.findByText(PayPalNewTotal);
  const details = { email: '', firstName: '', lastName: '', payerId: '' };
  tell(before, 'approve', { nonce: 'pp-1', details });
  expect(state().airPayment.paymentMethods.paypalInfo).toBeNull();
  tell(page(), 'approve', { nonce: 'pp-2', details });
  expect(state().airPayment.paymentMethods.paypalInfo?.Status).toBe('Approve');
});
