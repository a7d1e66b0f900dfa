import { startTrips } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import type { BookingData, ConfirmationTrip, LoungeInfo } from '../../domain/records/confirmationTrip';
import { contract, flight, trip } from '../../domain/samples/sampleFlights';
import { purchaseLoungeAccess } from './loungeActions';
import { clearSelectedLoungeAccessForLeg, updateSelectedLoungeForPax } from './loungeCalls';
import {
  getFirstSegmentWithUnPurchasedLounge,
  getIsAllLoungesPurchased,
  getLoungeDetails,
} from './loungeDetails';
import { LoungeSaga } from './loungeEffects';
import { getPriceDetailsForBookLounge, getSelectedLoungeAccessTotalPrice } from './loungePurchase';
import { LoungeAccessReducer } from './loungeReducer';

const flights = [
  flight(0, 'JFK-ORD', '2099-05-04T08:00:00', '2099-05-04T09:45:00', 165),
  flight(1, 'ORD-LAX', '2099-05-04T11:10:00', '2099-05-04T13:50:00', 220),
].map((one, place) => ({ ...one, flightNumber: `F${place}` }));

const onFlight = (flightNumber: string, purchasedLounge = ' '): LoungeInfo => ({
  flightNumber,
  purchasedLounge,
  availableLounge: [{ text: 'Sky Lounge', totalFare: 25 }],
});

const booking = (isLoungePurchased: boolean, ...lounges: LoungeInfo[][]): ConfirmationTrip => {
  const data: BookingData = {
    contract: contract(trip('OUTBOUND', 470, flights)),
    invoice: {
      paymentDetails: { listOfPayments: [{ paidFor: 'MAINBOOKING', paymentMethod: 'CREDITCARD' }] },
    },
    lounge: {
      isLoungeAvailable: true,
      isLoungePurchased,
      passengerInfo: lounges.map((loungeDetails, paxId) => ({ paxId, loungeDetails })),
    },
  };
  return { bookings: [{ flowType: 1, data }] };
};

test('lounges are grouped by flight, in the order of the first passenger', () => {
  const trip = booking(false, [onFlight('F1'), onFlight('F0')], [onFlight('F0'), onFlight('F9')]);
  const { loungeDetails, segmentsForTabbar } = getLoungeDetails(trip, '', true);
  expect(loungeDetails.map(({ paxLoungeDetails }) => paxLoungeDetails.length)).toEqual([1, 2]);
  expect(segmentsForTabbar).toEqual([
    { id: 1, title: 'ORD - LAX' },
    { id: 0, title: 'JFK - ORD' },
  ]);
});

test('two flights with the same number keep their own lounges', () => {
  const booked = booking(
    true,
    [onFlight('F0'), onFlight('F0', 'Sky Lounge')],
    [onFlight('F0'), onFlight('F0')],
  );
  const flown = flights.map((one) => ({ ...one, flightNumber: 'F0' }));
  booked.bookings![0]!.data!.contract = contract(trip('OUTBOUND', 470, flown));
  const { loungeDetails } = getLoungeDetails(booked);
  expect(
    loungeDetails.map(({ flight: { orderID }, paxLoungeDetails }) => [
      orderID,
      ...paxLoungeDetails.map(({ loungeInfo }) => loungeInfo.purchasedLounge?.trim()),
    ]),
  ).toEqual([
    [0, '', ''],
    [1, 'Sky Lounge', ''],
  ]);
});

test('the lounge purchase starts at the first flight that still has a lounge on sale', () => {
  const half = booking(true, [onFlight('F0', 'Sky Lounge'), onFlight('F1')]);
  const all = booking(true, [onFlight('F0', 'Sky Lounge'), onFlight('F1', 'Sky Lounge')]);
  const last = booking(true, [{ flightNumber: 'F0' }, onFlight('F1', 'Sky Lounge')]);
  const firstOf = (trip: ConfirmationTrip) =>
    getFirstSegmentWithUnPurchasedLounge(getLoungeDetails(trip).loungeDetails);
  expect([half, all, last].map(firstOf)).toEqual([1, 0, 1]);
  expect([getIsAllLoungesPurchased(half), getIsAllLoungesPurchased(all)]).toEqual([false, true]);
});

test.each([
  ['a regular booking', {}, true],
  ['a booking in pesos', { dLocalCurrencyInfo: { chargeCurrency: 'MXN' } }, false],
])(
  'the lounge option is hidden only for charges in a local currency: %s (invoice: %p)',
  (_, invoice, shown) => {
    const trip = booking(false, [onFlight('F0')]);
    const { data } = trip.bookings![0]!;
    data!.invoice = { ...data!.invoice, ...invoice };
    expect(getLoungeDetails(trip, '', true).showLoungeOption).toBe(shown);
    expect(getLoungeDetails(trip, '').showLoungeOption).toBe(false);
  },
);

test('a passenger has one lounge per flight, and choosing it again removes it', () => {
  const { store } = startTrips({ LoungeAccessReducer }, [LoungeSaga], () => [200]);
  const chosen = () =>
    store
      .getState()
      .LoungeAccessReducer?.selectedLoungeAccess.map(
        ({ id, loungeDetails }) => `${id} ${loungeDetails?.text}`,
      );
  updateSelectedLoungeForPax('0-BA-0', { text: 'Sky', segment: 0 });
  updateSelectedLoungeForPax('0-BA-1', { text: 'Sky', segment: 0 });
  updateSelectedLoungeForPax('0-BA-0', { text: 'Sea', segment: 0 });
  expect(chosen()).toEqual(['0-BA-1 Sky', '0-BA-0 Sea']);
  updateSelectedLoungeForPax('0-BA-0', { text: 'Sea', segment: 0 });
  expect(chosen()).toEqual(['0-BA-1 Sky']);
  clearSelectedLoungeAccessForLeg(0);
  expect(chosen()).toEqual([]);
});

test('the purchase request contains the chosen lounge', async () => {
  const lounge = {
    text: 'Sky',
    totalFare: 25,
    baseFare: 20,
    tax: 5,
    paxId: 1,
    segment: 0,
    airlineCode: 'BA',
  };
  const selection = [
    { id: 'a', loungeDetails: lounge },
    { id: 'b', loungeDetails: { text: '', totalFare: 30 } },
  ];
  expect(getSelectedLoungeAccessTotalPrice(selection, 5)).toEqual({ subTotal: 60 });
  const { store, requests } = startTrips({ LoungeAccessReducer }, [LoungeSaga], () => [500, {}]);
  store.dispatch(purchaseLoungeAccess({ transactionId: 8, ...getPriceDetailsForBookLounge(8, selection) }));
  await settled();
  expect(requests[0]?.body).toMatchObject({
    RequestSource: '14',
    lstLounggeInfo: [{ TransactionId: 8, OrderId: 0, PaxOrder: 1, LoungeInfo: 'Sky' }],
    lstPriceDetailAOSInfo: [{ Base: 20, Tax: 5, TotalAmount: 25, AOSCode: 2, ValidatingCarrier: 'BA' }],
  });
  expect(store.getState().LoungeAccessReducer).toMatchObject({
    purchaseResult: undefined,
    purchaseLoader: false,
  });
  expect(store.getState().LoungeAccessReducer?.purchaseError).toBeTruthy();
});
