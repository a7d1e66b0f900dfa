import { getDataFromSessionStorage } from '../../config/airStorage';
import type { Criteria } from '../../store/types';
import { openCheckout } from '../checkout.fixture';
import { selectLedger } from '../price/ledger';
import type { HotelChoice } from './hotelChoice';
import { getHotelAddonAvailabilty } from './hotelOffer';
import { createHotelRequest, GetHotelAddonObject, hotelReviewSummaryObject } from './hotelParams';
import { AddHotel, isValidAgeForHotel, removeHotel } from './siteRooms';

const HotelPriceSummary = { TotalPrice: 320, ResortFee: 15, SubTotal: 280, Tax: 40 };
const choice = {
  hotelID: 71,
  RoomCode: 'DBL',
  RoomName: 'Double room',
  ImageUrl: '',
  verifyResponse: {
    HotelVerifcationResponse: {
      Rating: 4,
      RoomPriceVerifiedResponse: { HotelRoomsToBook: [{ RoomContainerReference: { HotelPriceSummary } }] },
    },
  },
} as HotelChoice;

async function inCheckout() {
  const checkout = await openCheckout();
  await checkout.ready();
  const { state } = checkout;
  const contract = state().airPayment.upsellDetails.contractDetail!;
  return {
    ...checkout,
    contract,
    criteria: state().airPayment.payment.criteria!,
    hotelPrice: () => selectLedger(state()).hotel,
    room: () => getDataFromSessionStorage('selectedHotel'),
  };
}

test('hotels are offered only if experiment and service allow it, and an old choice is removed', async () => {
  const { dispatch, state, options, callsOf, contract, criteria, hotelPrice, room } = await inCheckout();
  const answer = { ContractDetail: contract, Criteria: criteria, Airlines: ['AA'], Engine: '12' };
  await dispatch(AddHotel(choice));
  expect(hotelPrice()).toBe(320);
  await dispatch(getHotelAddonAvailabilty(answer, 'CrossSellInPath'));
  expect(callsOf('/inpath/api/Availability')).toHaveLength(0);
  expect([hotelPrice(), await room(), state().hotel.selectedHotel]).toEqual([0, null, -1]);

  globalThis.Ombrix = { assignToTest: async () => ({ variation: 'true' }) };
  options.intercept = () => ({ Data: { Packages: [{}] } });
  await dispatch(getHotelAddonAvailabilty(answer, 'VacationInPath'));
  expect(state().hotel).toMatchObject({ IsAddon: true, SearchKey: '' });
  const [request] = callsOf('/inpath/api/Availability');
  expect(request?.body).toMatchObject({
    SearchType: 'VacationInPath',
    Data: { BookingSource: '0', CID: '0', ToLocation: 'JFK', ReturnDate: '2099-11-22', ChildAges: '' },
  });
  globalThis.Ombrix = undefined;
});

test('a hotel room without a price or with an unsuitable age is removed, but only in its own checkout', async () => {
  const { dispatch, hotelPrice, room } = await inCheckout();
  await dispatch(AddHotel(choice));
  await dispatch(isValidAgeForHotel(true));
  expect(hotelPrice()).toBe(320);
  await dispatch(isValidAgeForHotel(false));
  expect([hotelPrice(), await room()]).toEqual([0, null]);

  await dispatch(AddHotel(choice));
  const other = await inCheckout();
  await other.dispatch(removeHotel('user'));
  expect(await room()).not.toBeNull();
  await dispatch(AddHotel({ ...choice, verifyResponse: undefined }));
  expect([hotelPrice(), await room()]).toEqual([0, null]);
});

test.each([
  [undefined, 0, ''],
  [undefined, 2, '7,7'],
  [[5, 9], 2, '5,9'],
])('child ages %s of %d children are sent as "%s"', async (childAge, children, told) => {
  const { dispatch, contract, criteria } = await inCheckout();
  const [flight] = criteria.flights;
  const asked: Criteria = {
    ...criteria,
    numTravelers: { ...criteria.numTravelers, childAge, children },
    flights: [{ ...flight!, destinationCity: '' }],
  };
  const currency = globalThis.appSettings.selectedCurrency;
  const params = dispatch(createHotelRequest(contract, asked, 12, ['AA'], null, undefined, currency));
  expect(params).toMatchObject({ requestObj: { Data: { ChildAges: told, DestinationCity: 'NA' } } });
});

test('hotel texts name the current brand, and the summary appears only with a room or on request', async () => {
  const { dispatch, contract } = await inCheckout();
  expect(dispatch(GetHotelAddonObject(contract))).toEqual({});
  expect(dispatch(hotelReviewSummaryObject(false, 'Zentaro'))).toEqual({});
  globalThis.PORTAL_ID = 95;
  dispatch({ type: 'UPDATE_HOTEL_ADDON', payload: { IsAddon: true, SearchKey: 'S' } });
  expect(dispatch(GetHotelAddonObject(contract))).toMatchObject({
    SearchKey: 'S',
    Resources: {
      RULES_CANCELATION_POLICY: 'Halvora Rules and Cancellation Policy',
      HOLTEL_CANCELATION_POLICY_LIST: expect.stringContaining('<b>Halvora</b>'),
    },
    LinksHelper: { T_AND_S: expect.stringMatching(/^www\.zentaro\.example\/info\//) },
  });
  expect(dispatch(hotelReviewSummaryObject(true, 'Halvora'))).toMatchObject({
    ShowSummary: false,
    Resources: { READ_AND_ACCEPT: expect.stringMatching(/accept Halvora $/) },
  });
  globalThis.PORTAL_ID = 92;
});
