import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock, until } from '../../../../../test/waiting';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { openCheckout } from '../../checkout.fixture';
import { manageOptionalService } from '../../extras/chooseExtra';
import { PaymentOptions } from '../../payment/page/PaymentOptions';
import { useOfferedProtection } from '../../payment/page/useOfferedProtection';
import { usePaymentSettings } from '../../payment/page/usePaymentSettings';
import { CaptureScreen } from './CaptureScreen';

jest.mock('../../../../platform/WebPage', () => ({ WebPage: () => null }));

beforeEach(stopClock);

const email = 'ada.byron@mail.example';
const billingInfo = {
  address1: '77 Ocean Lane',
  billingPhone: '2125559876',
  city: 'Santa Monica',
  country: 'US',
  email,
  postalCode: '90405',
  state: 'CA',
  countryIsdCode: '1',
};
const wallet = { ...billingInfo, email: 'ada.byron@wallet.example' };
const passenger = {
  FirstName: 'Ada',
  LastName: 'Byron',
  BirthDate: '05/12/1981',
  Email: email,
  PassportDetails: {
    Number: 'X7654321',
    IssueDate: '01/02/2020',
    ExpiryDate: '01/02/2035',
    IssueCountry: 'US',
  },
  FrequentFlyerDetails: { frequentFlyerNumbers: [{ Airline: 'DL', FrequentFlyerNumber: 'F8880002' }] },
};
const card = {
  accountHolder: 'Ada Byron',
  cardNumber: '4111 1111 1111 1234',
  cvvNumber: '987',
  expiryDate: '05/90',
};
const savedCard = {
  CardId: 1,
  CardType: 'VI',
  CardNumber: '1234',
  FirstName: 'Ada',
  LastName: 'Byron',
  ExpirationDate: '05/2090',
  BillingPhone: billingInfo.billingPhone,
  Address1: billingInfo.address1,
  City: billingInfo.city,
  PostalCode: billingInfo.postalCode,
};
const secrets =
  /X7654321|F8880002|1981|2020|2035|ada\.byron|77 Ocean|2125559876|Monica|90405|"CA"|1111|987"|05\/90/;

/** Requests the protection offers, as the payment page does. */
function Offers() {
  useOfferedProtection();
  return <PaymentOptions paymentSettings={usePaymentSettings()} scrollTo={() => {}} />;
}

test.each([
  ['cardpay', 'Name on card', { cardInfo: [card] }],
  ['savecard', '1234', { profileCreditCardList: [savedCard] }],
  ['paypal', 'ad***@***let.example', { paypalInfo: { Status: 'Approve', billingInfo: wallet } }],
])(
  'screen captures of a booking paid with %s show travellers and choices, but no secrets',
  async (method, seen, more) => {
    globalThis.Ombrix = { assignToTest: async () => ({ variation: 'variation' }) };
    const { ready, state, dispatch, store } = await openCheckout();
    await ready();
    await until(() => Boolean(state().airPayment.optionalServices));
    await dispatch(manageOptionalService('CancelAnytime', true, 'book'));
    const { airPayment } = state();
    const travelerList = airPayment.travelerData.travelerList!.map((one) => ({ ...one, ...passenger }));
    const travelerData = { ...airPayment.travelerData, travelerList, isPassportRequired: true };
    const paymentMethods = {
      ...airPayment.paymentMethods,
      billingInfo,
      selectedPaymentMethod: method,
      ...more,
    };
    dispatch({ type: T.UPDATE_PAYMENT, payload: { ...airPayment, travelerData, paymentMethods } });
    const draw = async (page: React.ReactElement) => {
      render(<Provider store={store}>{page}</Provider>);
      await act(async () => void (await pause()));
    };
    await draw(<Offers />);
    screen.unmount();
    await draw(<CaptureScreen />);
    const drawn = JSON.stringify(screen.toJSON());
    expect(drawn).toContain('Ada Byron');
    expect(drawn).toContain(seen);
    expect(screen.getByTestId('cancel-anytime', { includeHiddenElements: true })).toBeTruthy();
    expect(secrets.exec(drawn)?.[0]).toBeUndefined();
  },
);
