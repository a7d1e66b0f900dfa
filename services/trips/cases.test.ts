/*
 * Checks that each named case changes the answers of the trips services as intended. A table pairs
 * a case and a sample row with a request and the part of the answer that matters. `bookedTrip`
 * supplies the booking with its loaders, its purchases and a general `call`. Two further tests
 * follow a purchase whose answer gets lost and a refund that needs a token, where the order of
 * calls matters.
 */
import { bookedTrip, validPurchases } from '../../test/bookedTrip';
import type { Body } from '../../test/bookingTraveller';
import { ServiceState } from '../index';

type Trip = ReturnType<typeof bookedTrip>;
/**
 * The valid purchase is prepared through a second trip that shares the state but has no cases.
 * That way the case under test affects the purchase itself and not its preparation.
 */
const buy = (kind: 'addOns' | 'seats' | 'checkIn') => async (trip: Trip) =>
  (await trip.buy((await validPurchases(bookedTrip({ state: trip.state })))[kind])).data;
const get = (url: string) => async (trip: Trip) => (await trip.call(url, undefined, 'GET')).data;
const hotel = '/api/hotel/RecommendedAvailability?CheckIn=2099-01-01&CheckOut=2099-01-03&AirportCityCode=ATH';
const confirmation = '/confirmationapi/api';
const chat = '/chatbot?guid=0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0001&chse=true';
const actions = '/api/Actions/812393ba-d32f-4cbd-9c92-b5178465a1f9';

// Each row has the case, the sample row it applies to, the request and the expected part of the
// answer. An empty object in an expected list only requires that an entry exists there.
it.each<[string, number, (trip: Trip) => Promise<unknown>, object]>([
  ['noSeatMap', 1, ({ load }) => load.seats(), { IsSeatMapAvailable: false }],
  ['noBags', 1, ({ load }) => load.bags(), { IsBaggageAvailable: false }],
  ['noAddOns', 1, ({ load }) => load.addOns(), []],
  ['noExtras', 1, ({ load }) => load.extras(), { Products: [] }],
  ['noHotels', 1, get(hotel), { hotelToBook: [], errorMessage: expect.any(String) }],
  [
    'noTerminals',
    1,
    async ({ call, guid }) =>
      (await call(`/kestrova/api/v1/trips/terminal?TransactionGuid=${guid}&FromCity=JFK&ToCity=ATH`)).data,
    [],
  ],
  ['scenario=7', 10, ({ load }) => load.details(), { scheduleChange: { scenario: 7 } }],
  [
    'upperGuid',
    1,
    ({ load }) => load.details(),
    { bookings: [{ data: { transaction: { transactionGUID: expect.stringContaining('0B6F2D1E') } } }] },
  ],
  ['addOnRefused', 1, buy('addOns'), [{ Type: 'Insurance_Basic', Purchased: false }]],
  ['addOnRefused=45', 1, buy('addOns'), [{ Type: 'Insurance_Basic', Purchased: true }]],
  [
    'seatDeclined',
    1,
    async (trip) => {
      // The answer to the purchase is ignored, because the declined seat is checked in the booking
      // details that are loaded afterwards.
      await buy('seats')(trip);
      return ((await trip.load.details()).bookings[0]!.data as Body).seatInfo;
    },
    { bookedSeatDetailsList: [{ emdDocumentNumber: '', verificationStatus: 10 }, {}] },
  ],
  [
    'twoSeatFees',
    1,
    ({ load }) => load.seats(),
    { SeatMapSegment: [{ EsaTotal: 15 }, { EsaTotal: 20 }, {}, {}] },
  ],
  ['freeCheckIn', 1, ({ load }) => load.checkIn(), { isFree: true }],
  [
    'checkInRefused',
    1,
    buy('checkIn'),
    { success: false, errorMessage: expect.stringContaining('passport') },
  ],
  [
    'checkInLags',
    1,
    async (trip) => {
      // The order matters here. The check-in is bought, then the details are loaded before each
      // look at the boarding passes. The first look must still find them not applied, and the
      // second must find them applied.
      await buy('checkIn')(trip);
      await trip.load.details();
      const before = (await trip.load.checkIn()).boardingPassDetails;
      await trip.load.details();
      return [before, (await trip.load.checkIn()).boardingPassDetails];
    },
    [{ IsBoardingpassApplied: false }, { IsBoardingpassApplied: true }],
  ],
  ['noPasses', 14, ({ load }) => load.passes(), { success: false, boardingPassDetails: [] }],
  [
    'emptyFile',
    14,
    async ({ call, number }) => {
      // The file itself is the answer, so the expected `length` of 0 means an empty file and not
      // an error message.
      const pass = { transactionID: number, passengerLegId: `${number}-0-0`, format: 'pdf' };
      return (await call('/boardingpassapi/api/ancillaries/getboardingpassdata', pass)).data;
    },
    { length: 0 },
  ],
  [
    'cancelFails',
    1,
    async (trip) => /data-intent="CancellationStatus"[^>]*/.exec(String(await get(chat)(trip))),
    { 0: expect.stringContaining('data-said="Failure" data-what=""') },
  ],
  [
    'noDetails',
    1,
    async ({ call, guid }) => {
      // An expected empty object would match any object. Returning the keys and comparing them
      // with an empty list proves that there are no details.
      const { data } = await call(`${confirmation}/Confirmationbooking/GetDetails`, { BookingGuid: guid });
      return Object.keys(data as object);
    },
    [],
  ],
  [
    'noBookings',
    1,
    async ({ call }) =>
      (await call(`${confirmation}/Email/GetBookingsByEmail`, { email: 'sam.rivera@mail.example' })).data,
    { flightBookings: [], hotelBookings: [], carBookings: [], vacationBookings: [] },
  ],
  [
    'needHelpDown',
    6,
    async ({ call }) => (await call('/api/Users/authenticate')).data,
    { Message: expect.any(String) },
  ],
  ['noRefund', 6, (trip) => get(`${actions}/${trip.guid}`)(trip), [{ action_type_detail: 'OTHER' }]],
])('the trips service sends the response that belongs to case "%s"', async (cases, row, ask, answer) => {
  // Only the listed properties are compared, so answers may contain more. Lists, however, must
  // have the expected number of entries.
  expect(await ask(bookedTrip({ row, cases }))).toMatchObject(answer);
});

// All purchases in this test share one state, because the second has to run into what the first
// one stored.
it('a purchase whose response is lost is still made, and a repeated one gets a complaint', async () => {
  const state = new ServiceState();
  const { bags } = await validPurchases(bookedTrip({ state }));
  // The case is limited to `BookBaggage`. The caller sees a failure, although the bags have been
  // booked by then.
  await expect(bookedTrip({ state, cases: 'lostAnswer@BookBaggage' }).buy(bags)).rejects.toThrow('noAnswer');
  // The same purchase without the case gets a complaint that contains "already", which proves that
  // the lost one was stored.
  expect((await bookedTrip({ state }).buy(bags)).complaints.join()).toContain('already');
  // A requested status 400 must come with a message in its data, not only with the status.
  const refused = await bookedTrip({ state, cases: 'status400@BookBaggage' }).buy(bags);
  expect(refused).toMatchObject({ status: 400, data: { Message: expect.any(String) } });
});

it('the refund of a cancelled flight can be loaded with a valid token', async () => {
  const { call, guid } = bookedTrip({ row: 6 });
  // The id is the Base64 form of the application name, a key and the current time in milliseconds,
  // so it has to be built when the test runs.
  const AppId = Buffer.from(`NeedHelp:key:${Date.now()}`).toString('base64');
  const { data, complaints } = await call<{ token: string }>('/api/Users/authenticate', {}, 'POST', {
    appname: 'NeedHelp',
    appid: AppId,
  });
  expect(complaints).toEqual([]);
  // The same request without a token gets exactly one complaint. This shows that the empty list of
  // complaints below is due to the token.
  expect((await call(`${actions}/${guid}`, {}, 'GET')).complaints).toHaveLength(1);
  // The token is followed by two bars and encoded once more before it goes into the header.
  const authorization = `Bearer ${Buffer.from(`${data.token}||`).toString('base64')}`;
  // The refund is in the second entry. The first only has to exist.
  expect(await call(`${actions}/${guid}`, {}, 'GET', { authorization })).toMatchObject({
    complaints: [],
    data: [
      {},
      {
        refund_request_detail: {
          transaction_id: 4_102_806,
          credit_refund_details: [{ refund_status: 'Processed' }, { refund_status: 'In Process' }],
        },
      },
    ],
  });
});
