import { Alert } from 'react-native';
import { guidOf, openTrip, samsProfile } from '../../../../test/openTrip';
import { chooseSeats, freshCart, holdResponses, putSeatsInCart } from '../../../../test/tripCart';
import { settled, until } from '../../../../test/waiting';
import { setSignedInPerson } from '../../../common/person';
import type { ConfirmationTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { configureStore } from '../../shell/store/tripsStore';
import { updateUser } from '../../shell/user/userActions';
import { updateSelectedLoungeForPax } from '../lounge/loungeCalls';
import { nameOf } from '../purchase/paymentDoubts';
import { dropPaymentDoubt, paymentInDoubt } from '../purchase/purchaseActions';
import { callBooking, resetBooking } from './openBookingCalls';

beforeEach(freshCart);

const load = async (row: number) => {
  callBooking(guidOf(row));
  await settled();
};

const chosen = () => {
  const { SeatMapReducer: seats, LoungeAccessReducer: lounges } = tripsState();
  return [
    ...(seats?.seatsAddedIntoCart ?? []).map(({ SeatNumber }) => SeatNumber),
    ...(lounges?.selectedLoungeAccess ?? []).map(
      ({ loungeDetails }) => `${loungeDetails?.text} ${loungeDetails?.totalFare}`,
    ),
  ];
};

const CLUB = { text: 'The Club JFK', totalFare: 40, segment: 0, paxId: 0, airlineCode: 'BA' };

function choose() {
  const seats = chooseSeats();
  putSeatsInCart(seats);
  updateSelectedLoungeForPax('0-BA-0', CLUB);
  return seats[0]!;
}

test('each trip restores its own chosen seats and lounges when it is reopened', async () => {
  await openTrip(1);
  const seat = choose();
  const ofFirst = [seat.SeatNumber, 'The Club JFK 40'];
  expect(chosen()).toEqual(ofFirst);

  callBooking(guidOf(10));
  expect(chosen()).toEqual([]);
  await settled();
  expect(chosen()).toEqual([]);
  const [other] = chooseSeats();
  putSeatsInCart([other!]);

  // The home screen's card resets the open booking before it opens its own.
  resetBooking();
  await load(1);
  expect(chosen()).toEqual(ofFirst);
  await load(1);
  putSeatsInCart([]);
  updateSelectedLoungeForPax('0-BA-0', CLUB);

  await load(10);
  expect(chosen()).toEqual([other!.SeatNumber]);
  await load(1);
  expect(chosen()).toEqual([]);
});

function sellAllSeats({ SeatMapSegment }: SeatMapResponse) {
  for (const { SeatMap } of SeatMapSegment ?? [])
    for (const { Seats } of SeatMap?.SeatRows ?? [])
      for (const seat of Seats ?? []) seat.IsSeatAvailableToBook = false;
}

test("a restored lounge has today's price, and a seat that was lost is reported", async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { options } = await openTrip(1, {});
  const { SeatNumber } = choose();
  await load(10);
  options.intercept = ({ path }, answer) => {
    sellAllSeats(answer as SeatMapResponse);
    if (!path.endsWith('GetDetails')) return answer;
    const trip = structuredClone(answer) as { data: ConfirmationTrip };
    for (const { loungeDetails } of trip.data.bookings?.[0]?.data?.lounge?.passengerInfo ?? [])
      for (const { availableLounge } of loungeDetails ?? [])
        for (const lounge of availableLounge ?? []) lounge.totalFare = 44;
    return trip;
  };
  await load(1);
  expect(chosen()).toEqual(['The Club JFK 44']);
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([expect.stringContaining(SeatNumber)]);
});

test('seats that were being paid for when the trip closed are not restored', async () => {
  await openTrip(1);
  const { SegmentID, PaxId } = choose();
  const paid = { guid: guidOf(1), goods: [nameOf.seat(SegmentID, PaxId)] };
  dispatchTrips(paymentInDoubt({ ...paid, since: Date.now(), isUnderWay: true }));
  await load(10);
  dispatchTrips(dropPaymentDoubt(paid));
  await load(1);
  expect(chosen()).toEqual(['The Club JFK 40']);
});

test('a late seat map does not change the seats of the trip opened since', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { options, callsOf } = await openTrip(1, {});
  const { SeatNumber } = choose();
  const answerLate = holdResponses(options, /PostBookingAvailability/);
  const wait = options.intercept;
  options.intercept = (request, answer) => {
    if (request.path.endsWith('PostBookingAvailability') && request.body.Guid === guidOf(10))
      sellAllSeats(answer as SeatMapResponse);
    return wait?.(request, answer);
  };
  for (const [row, calls] of [
    [10, 2],
    [1, 3],
  ] as const) {
    callBooking(guidOf(row));
    await until(() => callsOf('PostBookingAvailability').length === calls);
  }
  answerLate();
  await settled();
  expect(chosen()).toEqual([SeatNumber, 'The Club JFK 40']);
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['closed', 10, { PersonId: 8 }],
  ['open', 1, null],
])(
  'chosen seats are hidden from the next traveller and restored for their owner (trip is %s)',
  async (_, last, next) => {
    await openTrip(1);
    const [seat] = chooseSeats();
    configureStore();
    dispatchTrips(updateUser(samsProfile));
    callBooking(guidOf(1));
    putSeatsInCart([seat!]);
    callBooking(guidOf(10));
    callBooking(guidOf(1));
    expect(chosen()).toEqual([seat!.SeatNumber]);
    callBooking(guidOf(last));
    setSignedInPerson(next);
    callBooking(guidOf(1));
    expect(chosen()).toEqual([]);
    setSignedInPerson(samsProfile);
    expect(chosen()).toEqual([]);
    callBooking(guidOf(1));
    expect(chosen()).toEqual([seat!.SeatNumber]);
  },
);
