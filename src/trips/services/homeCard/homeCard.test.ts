import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { personLeft } from '../../../common/person';
import { guids, hotelBooking, roundTrip } from '../../domain/samples/sampleTrips';
import { AncillarySaga } from '../ancillaries/ancillaryEffects';
import { BaggageSaga } from '../baggage/baggageEffects';
import { BaggageReducer } from '../baggage/baggageReducer';
import { BoardingPassSaga } from '../boardingPass/boardingPassEffects';
import { BoardingPassReducer } from '../boardingPass/boardingPassReducer';
import { ConfirmationTripSaga } from '../confirmation/confirmationEffects';
import { ConfirmationReducer } from '../confirmation/confirmationReducer';
import { SeatMapSaga } from '../seatMap/seatMapEffects';
import { callUpcomingBookingConfirmation } from './homeCardCalls';
import { UpcomingBookingCardReducer } from './homeCardReducer';

const slices = { UpcomingBookingCardReducer, ConfirmationReducer, BaggageReducer };
const watchers = [ConfirmationTripSaga, AncillarySaga, BaggageSaga, SeatMapSaga, BoardingPassSaga];

const answerFor = (guid: unknown): TripsAnswer => [
  200,
  { data: guid === guids.hotel ? hotelBooking : roundTrip },
];
const guidIn = (body?: Record<string, unknown>) => body?.BookingGuid;

test('the home card loads its own booking and bags without changing the open booking', async () => {
  const { store, urls } = startTrips({ ...slices }, watchers, ({ url, body }) =>
    url.endsWith('/GetDetails') ? answerFor(guidIn(body)) : [200, { IsBaggageAvailable: true }],
  );
  callUpcomingBookingConfirmation(guids.roundTrip, 92, 2);
  await settled();
  expect(
    urls()
      .map((url) => url.replace(/\?.*/, '').split('/').at(-1))
      .sort(),
  ).toEqual([
    'GetAdditionalServiceDetails',
    'GetBaggageData',
    'GetDetails',
    'PostBookingAvailability',
    'boardingpassavailability',
  ]);
  const {
    UpcomingBookingCardReducer: card,
    ConfirmationReducer: open,
    BaggageReducer: bags,
  } = store.getState();
  expect(card).toMatchObject({
    upcomingConfirmationTrip: roundTrip,
    upcomingBaggageData: { IsBaggageAvailable: true, transactionGUID: guids.roundTrip },
  });
  expect([open?.confirmationTrip, bags?.baggageData]).toEqual([{}, undefined]);
});

test('a late response for the previous home card triggers no further requests', async () => {
  let release = () => {};
  const { urls, store } = startTrips({ ...slices }, watchers, ({ url, body }) => {
    if (!url.endsWith('/GetDetails')) return [200, {}];
    const answer = answerFor(guidIn(body));
    if (guidIn(body) !== guids.roundTrip) return answer;
    return new Promise((resolve) => {
      release = () => resolve(answer);
    });
  });
  callUpcomingBookingConfirmation(guids.roundTrip, 92, 2);
  await settled();
  callUpcomingBookingConfirmation(guids.hotel, 92, 0);
  await settled();
  release();
  await settled();
  expect(urls().filter((url) => url.endsWith('GetBaggageData'))).toHaveLength(0);
  expect(store.getState().UpcomingBookingCardReducer?.upcomingConfirmationTrip).toBe(hotelBooking);
});

test('late boarding pass data is not stored after its traveller has signed out', async () => {
  let release = () => {};
  const { store } = startTrips({ ...slices, BoardingPassReducer }, watchers, ({ url, body }) => {
    if (url.endsWith('/GetDetails')) return answerFor(guidIn(body));
    if (!url.includes('boardingpassavailability')) return [200, {}];
    return new Promise((resolve) => {
      release = () => resolve([200, { boardingPassAvailability: [{ isFree: true }] }]);
    });
  });
  callUpcomingBookingConfirmation(guids.roundTrip, 92, 2);
  await settled();
  store.dispatch(personLeft());
  release();
  await settled();
  expect(store.getState().BoardingPassReducer?.upcomingAvailability).toBeUndefined();
});
