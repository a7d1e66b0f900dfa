import { mockTripsApp } from '../../../../test/mockTripsApp';
import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { countryChoices } from '../../../common/tables/countries';
import { boardingPass, boardingPassAvailability } from '../../domain/samples/sampleBoardingPass';
import { guids, roundTrip } from '../../domain/samples/sampleTrips';
import { setActiveScreen } from '../../shell/global/globalActions';
import { GlobalReducer } from '../../shell/global/globalReducer';
import { CoachMarksReducer } from '../../shell/tours/coachMarksReducer';
import { ConfirmationReducer } from '../confirmation/confirmationReducer';
import { setOpenedBooking } from '../frame/bookingInFront';
import { setFrontBooking } from '../lists/frontBookingActions';
import { FrontBookingReducer } from '../lists/frontBookingReducer';
import { createCheckInReqResp, getBoardingPass, getBoardingPassAvailability } from './boardingPassActions';
import {
  boardingPassAvailablityCallback,
  createCheckInCallback,
  createCheckInReqRespCallback,
} from './boardingPassCalls';
import { BoardingPassSaga } from './boardingPassEffects';
import { BoardingPassReducer } from './boardingPassReducer';

const slices = {
  BoardingPassReducer,
  ConfirmationReducer,
  CoachMarksReducer,
  FrontBookingReducer,
  GlobalReducer,
};

let events: string[];
beforeEach(() => {
  events = [];
  mockTripsApp();
  globalThis.ombrixManger = { logEvent: (name) => void events.push(name.replace('self_serve_', '')) };
});
afterEach(() => {
  globalThis.ombrixManger = undefined;
  globalThis.selfServeDebugOptions = undefined;
});

const start = (answer: TripsAnswer = [200, boardingPass]) =>
  startTrips({ ...slices }, [BoardingPassSaga], () => answer);

const [offer] = boardingPassAvailability.boardingPassAvailability!;
const available = (IsAvailable: boolean, IsBoardingpassApplied: boolean) => ({
  boardingPassAvailability: [
    { ...offer, boardingPassDetails: { ...offer?.boardingPassDetails, IsAvailable, IsBoardingpassApplied } },
  ],
});
const answered = (response: object, statusCode = 200) => ({ statusCode, message: '', response });

test.each([
  ['on sale', undefined, available(true, false), true, 0, 'none'],
  ['bought', undefined, available(true, true), true, 1, 'passes'],
  ['not on sale', undefined, available(false, false), false, 0, 'none'],
  ['set to available in the debug options', 'AVAILABLE', available(false, false), true, 0, 'passes'],
  ['set to purchased in the debug options', 'PURCHASED', available(true, true), false, 0, 'none'],
] as const)(
  'the events and boarding passes are correct for check-in that is %s',
  async (_, boardingPassTestState, response, isShown, requests, passes) => {
    const trips = start();
    globalThis.selfServeDebugOptions = { boardingPassTestState };
    boardingPassAvailablityCallback(812, guids.roundTrip, roundTrip, false, answered(response));
    await settled();
    expect([events.includes('boarding_pass_shown'), trips.requests.length]).toEqual([isShown, requests]);
    expect(trips.store.getState().BoardingPassReducer?.boardingPass?.success).toBe(
      passes === 'passes' || undefined,
    );
  },
);

test.each<[string, TripsAnswer, unknown]>([
  [
    'the response that boarding passes are not ready yet counts even with status 404',
    [404, { success: false }],
    { success: false },
  ],
  [
    'the error message of a failed request does not count as boarding passes',
    [500, { Message: 'Down' }],
    null,
  ],
])('%s', async (_, answer, expected) => {
  const { store } = start(answer);
  store.dispatch(getBoardingPass({ transactionId: 812 }));
  await settled();
  expect(store.getState().BoardingPassReducer?.boardingPass).toEqual(expected);
});

test('a trip option is logged as shown only once for a booking', () => {
  start();
  const tell = () =>
    boardingPassAvailablityCallback(812, '', roundTrip, false, answered(available(true, false)));
  tell();
  tell();
  const count = (name: string) => events.filter((event) => event === name).length;
  expect([count('seats_trip_option_shown'), count('trip_card_icons_shown_variation')]).toEqual([1, 2]);
});

test('the tour begins when a booking is seen for the first time, and only then', async () => {
  const { store } = start();
  store.dispatch(setFrontBooking({ TransactionId: '812' }));
  store.dispatch(setActiveScreen('Booking'));
  const see = async () => {
    boardingPassAvailablityCallback(812, '', roundTrip, true, answered({}, 500));
    await settled();
    const tour = store.getState().CoachMarksReducer;
    store.dispatch({ type: 'RESET_COACH_MARKS', payload: {} });
    return [tour?.showBookingDetailsCoachMarkIcon, tour?.coachMarksShown];
  };
  expect(await see()).toEqual([true, true]);
  expect(await see()).toEqual([true, false]);
  store.dispatch(setFrontBooking({ TransactionId: 813 }));
  expect(await see()).toEqual([false, false]);
});

describe('after check-in was purchased', () => {
  test.each([
    ['the screen is notified after the booking has reloaded', createCheckInCallback, { success: true }, 1],
    ['the screen is notified of a refusal at once', createCheckInCallback, { success: false }, 0],
    [
      'a boolean in place of the success text counts as a refusal',
      createCheckInReqRespCallback,
      { IsCheckInSuccess: true },
      0,
    ],
  ])('%s', async (_, finish, answer, loads) => {
    const { types } = start();
    setOpenedBooking(guids.roundTrip);
    const callback = jest.fn();
    const result = answered(answer);
    finish(812, guids.roundTrip, 92, callback, result);
    expect(callback).toHaveBeenCalledTimes(loads ? 0 : 1);
    await settled();
    expect(callback.mock.calls).toEqual([[result]]);
    expect(types().filter((type) => type === 'GET_CONFIRMATION_TRIP')).toHaveLength(loads);
  });

  test('another booking that was opened since is not reloaded', async () => {
    const { types } = start();
    setOpenedBooking(guids.hotel);
    const callback = jest.fn();
    createCheckInCallback(812, guids.roundTrip, 92, callback, answered({ success: true }));
    await settled();
    expect([callback.mock.calls.length, types().includes('GET_CONFIRMATION_TRIP')]).toEqual([1, false]);
  });
});

test.each<[string, object, object]>([
  ['a new card', { paymentTypeSelected: 2 }, { CCDetails: expect.any(String) }],
  ['the saved card', { paymentTypeSelected: 1 }, {}],
  [
    'a booking charged in a local currency',
    { isDLocalBooking: true, dLocalCurrencyInfo: { ChargeCurrency: 'COP' } },
    { DLocalCurrencyInfo: { ChargeCurrency: 'COP' } },
  ],
])('the check-in request contains the payment data for %s', async (_, request, extra) => {
  const { store, requests } = start([200, { IsCheckInSuccess: 'false', ErrorMessage: 'Too late' }]);
  store.dispatch(
    createCheckInReqResp({ transactionId: 8, guid: 'g', amount: 12, requiredList: '0-a,b', ...request }),
  );
  await settled();
  expect(requests[0]?.body).toEqual({
    SeatPreference: '',
    SeatLocation: '',
    AffliateCode: '',
    transactionid: 8,
    requiredList: '0-a,b',
    Guid: 'g',
    TabId: 144,
    AgentID: -1,
    rcp: false,
    Price: 12,
    ...extra,
  });
  expect(store.getState().BoardingPassReducer).toMatchObject({ error: 'Too late', isCheckInSuccess: false });
});

test('a forced debug state changes the store, but not the response passed to the callback', async () => {
  const { store, requests } = start([200, available(false, false)]);
  globalThis.selfServeDebugOptions = { boardingPassTestState: 'APPLICABLE' };
  const callback = jest.fn();
  store.dispatch(getBoardingPassAvailability({ bGuid: 'b', pGuid: 'p', portalId: 93 }, callback));
  await settled();
  expect(requests[0]).toMatchObject({
    body: { bGuid: 'b', pGuid: 'p', application_type: 4 },
    headers: { 'Portal-Id': '93' },
  });
  expect(callback.mock.calls[0][0].response).toEqual(available(false, false));
  const { availability } = store.getState().BoardingPassReducer!;
  expect(availability?.boardingPassAvailability?.[0]?.boardingPassDetails?.PaxDetails).toHaveLength(3);
});

test('each country is listed once', () => {
  const codes = countryChoices().map(({ value }) => value);
  expect([codes.length, new Set(codes).size]).toEqual([198, 198]);
});
