import { openCheckout } from '../checkout.fixture';
import { getAncillaryData } from './getAncillaryData';
import { getProfileData } from './getProfileData';
import { updatePriceForAdditionalServices } from './methods';

const card = { CardType: 'VI', IsDefault: true };

test('who signs in at the book step gets his cards and keeps his travellers; who signs out leaves none', async () => {
  const { ready, dispatch, state, callsOf, options } = await openCheckout();
  await ready();
  options.meanwhile = ({ path }) =>
    path.endsWith('getprofiledatav2')
      ? { Data: { profileCardsList: [card], travelerList: [{ FirstName: 'Other' }], savedTravelerList: [] } }
      : undefined;
  const { travelerList } = state().airPayment.travelerData;
  dispatch({ type: 'LOGIN_USER', userLogin: { PersonId: 7 } });
  await Promise.all([dispatch(getProfileData()), dispatch(getProfileData())]);
  const methods = () => state().airPayment.paymentMethods;
  expect(methods()).toMatchObject({ selectedPaymentMethod: 'savecard', profileCreditCardList: [card] });
  expect(state().airPayment.travelerData.travelerList).toEqual(travelerList);
  expect(callsOf('getprofiledatav2')).toHaveLength(1);

  options.cases = 'noAnswer';
  dispatch({ type: 'LOGOUT_USER' });
  await dispatch(getProfileData());
  expect(methods()).toMatchObject({ selectedPaymentMethod: 'cardpay', profileCreditCardList: null });
});

type Leg = { departureAirport: string; arrivalAirport: string };
type AddOnRequest = { billingState: string; flightRequest: { tripDays: number; trips: { flight: Leg[] }[] } };

test('the same question about add-ons is sent once, another state asks anew', async () => {
  const { ready, dispatch, callsOf, state } = await openCheckout();
  await ready();
  await dispatch(getAncillaryData());
  const before = callsOf('GetAdditionalServices').length;
  await dispatch(getAncillaryData());
  await dispatch(getAncillaryData());
  expect(callsOf('GetAdditionalServices')).toHaveLength(before);
  await dispatch(updatePriceForAdditionalServices('TX', 'US'));
  const asked = callsOf('GetAdditionalServices').at(-1)!.body as unknown as AddOnRequest;
  expect(callsOf('GetAdditionalServices')).toHaveLength(before + 1);
  expect(asked).toMatchObject({ billingState: 'TX', flightRequest: { tripDays: 8 } });

  // A plane that only lands to refuel makes one way of two.
  const { contractDetail } = state().airPayment.upsellDetails;
  const [trip] = contractDetail!.trips;
  const [first] = trip!.ListOfFlight;
  const legs = [
    { ...first!, DepartureAirport: 'AAA', ArrivalAirport: 'BBB', IsTechnicalStop: true },
    { ...first!, DepartureAirport: 'BBB', ArrivalAirport: 'CCC' },
  ];
  const changed = { ...contractDetail!, trips: [{ ...trip!, ListOfFlight: legs }] };
  dispatch({ type: 'UPDATE_CONTRACT_DETAILS', payload: { contractDetail: changed } });
  await dispatch(getAncillaryData());
  const { trips } = (callsOf('GetAdditionalServices').at(-1)!.body as unknown as AddOnRequest).flightRequest;
  expect(trips[0]?.flight).toEqual([
    expect.objectContaining({ departureAirport: 'AAA', arrivalAirport: 'CCC' }),
  ]);
});
