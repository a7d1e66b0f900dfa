import { Alert } from 'react-native';
import { until } from '../../../../test/waiting';
import { getDataFromLocalStorage } from '../../config/airStorage';
import { selectTravelers } from '../../store/payment/paymentSelectors';
import { openCheckout, path, startTestsOnResults } from '../checkout.fixture';
import type { PaymentResponse } from './paymentResponse';
import type { PaymentReply } from './readPayment';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
startTestsOnResults();
beforeEach(() => alert.mockClear());

type Reply = PaymentReply & { Data: PaymentResponse };

/** Opens the checkout of a fare. `leaveOut` removes something from its payment data. */
const openWithout = (leaveOut: (reply: Reply) => void) =>
  openCheckout({
    intercept: ({ path: asked }, answer) => {
      if (!asked.endsWith('getpayment')) return undefined;
      const reply = structuredClone(answer) as Reply;
      leaveOut(reply);
      return reply;
    },
  });
const nothing = null as never;

test('a fare can be booked although its response lacks parts of the search and of the travellers', async () => {
  const { ready, payWithCard, bookings, state } = await openWithout((reply) => {
    reply.RedirectURL = null;
    reply.Data.Criteria!.flights[0] = nothing;
    Object.assign(reply.Data.ContractDetail!.trips[0]!.ListOfFlight[0]!, { Equipment: 738 });
    reply.Data.PriceDetails.CardFeeList.unshift(nothing);
    if (!reply.Data.PaxData.isTravelerValidated) reply.Data.PaxData.travelers[2] = nothing;
  });
  await ready();
  expect(selectTravelers(state())?.map(({ Type }) => Type)).toEqual(['ADULT', 'ADULT', 'INFANTINLAP']);
  await payWithCard();
  expect(bookings()).toBe(1);
});

test('the link back to a fare contains travellers and dates even if the response omits them', async () => {
  const link = () => getDataFromLocalStorage<string>('payment_deeplink');
  const whole = await openCheckout();
  await whole.ready();
  const wanted = await link();
  const { ready } = await openWithout(({ Data }) => {
    Data.Criteria!.numTravelers = nothing;
    for (const flight of Data.Criteria!.flights) flight.flightDate = nothing;
  });
  await ready();
  expect([wanted, await link()]).toEqual([expect.stringContaining('ad='), wanted]);
});

test.each<[string, (data: PaymentResponse) => void]>([
  ['contract details', (data) => Object.assign(data, { ContractDetail: null })],
  ['its outbound trip', (data) => data.ContractDetail!.trips.splice(0, 1, nothing)],
  [
    'a departure date',
    (data) => Object.assign(data.ContractDetail!.trips[0]!.ListOfFlight[0]!, { departDate: null }),
  ],
  ['one of its flights', (data) => data.ContractDetail!.trips[0]!.ListOfFlight.splice(0, 1, nothing)],
  ['a total', (data) => Object.assign(data.PriceDetails, { totalPriceWithDisount: null })],
])('a fare without %s leads back to the results with a message', async (_, leaveOut) => {
  const { open } = await openWithout(({ Data }) => leaveOut(Data));
  await open('review');
  await until(() => path() === '/air/listing');
  expect(alert.mock.calls).toEqual([['', globalThis.iLn.PaymentResources.FareNotLoaded]]);
});
