import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../../../test/waiting';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { openCheckout } from '../../checkout.fixture';
import { updateBillingInfo } from '../../paymentActions';
import { CaptureScreen } from './CaptureScreen';

beforeEach(stopClock);

test('the pictures that go to the agency show no passport, birth date, address or flyer number', async () => {
  const { ready, state, dispatch, store } = await openCheckout();
  await ready();
  const { airPayment } = state();
  const travelerList = airPayment.travelerData.travelerList!.map((one) => ({
    ...one,
    FirstName: 'Ada',
    LastName: 'Byron',
    BirthDate: '05/12/1981',
    Email: 'ada.byron@mail.example',
    PassportDetails: {
      Number: 'X7654321',
      IssueDate: '01/02/2020',
      ExpiryDate: '01/02/2035',
      IssueCountry: 'US',
    },
    FrequentFlyerDetails: {
      frequentFlyerNumbers: [{ Airline: 'DL', FrequentFlyerNumber: 'F8880002' }],
    },
  }));
  const travelerData = { ...airPayment.travelerData, travelerList, isPassportRequired: true };
  dispatch({ type: T.UPDATE_PAYMENT, payload: { ...airPayment, travelerData } });
  dispatch(
    updateBillingInfo({
      address1: '77 Ocean Lane',
      billingPhone: '2125559876',
      city: 'Santa Monica',
      country: 'US',
      email: 'ada.byron@mail.example',
      postalCode: '90405',
      state: 'CA',
      countryIsdCode: '1',
    }),
  );
  render(
    <Provider store={store}>
      <CaptureScreen />
    </Provider>,
  );
  await act(async () => void (await pause()));
  const drawn = JSON.stringify(screen.toJSON());
  expect(drawn).toContain('Ada Byron');
  const secrets = [
    'X7654321',
    'F8880002',
    '1981',
    '2020',
    '2035',
    'ada.byron',
    '77 Ocean',
    '2125559876',
    'Monica',
    '90405',
  ];
  expect(secrets.filter((secret) => drawn.includes(secret))).toEqual([]);
});
