/*
 * Sends requests to the service and checks that it complains about the wrong ones and stays silent
 * about the correct ones. Small builders produce a valid request and let a test change one part of
 * it. The table runs each request against a new trip, and the tests after it cover what needs
 * several calls: the age of a token, overlapping purchases, finished trips and the pages.
 */
import { bookedTrip, validPurchases } from '../../test/bookedTrip';
import type { Body } from '../../test/bookingTraveller';

type Trip = ReturnType<typeof bookedTrip>;
/**
 * A request without a body is sent as GET, one with a body as POST.
 */
type Sent = { url: string; body?: Body; headers?: Record<string, string> };

const credentials = { UserName: '', Password: '' };
const confirmation = '/confirmationapi/api';
/**
 * Works in two steps because the id of the trip is known only when the test runs. The changes are
 * spread last, so `undefined` removes a default value.
 */
const details =
  (body: Body = {}) =>
  (trip: Trip) => ({
    url: `${confirmation}/Confirmationbooking/GetDetails`,
    body: { BookingGuid: trip.guid, ClientCredentials: credentials, ...body },
  });
/**
 * The booking number is fixed and matches the default trip. Traveller 0 of that trip is Sam, so a
 * different first name is a fault.
 */
const services = (body: Body) => () => ({
  url: `${confirmation}/confirmation/SendSSRRequestApi`,
  body: {
    TransactionId: 4_102_801,
    paxOrder: 0,
    firstName: 'Sam',
    lastName: 'Rivera',
    sSRRequestTypeList: [1, 3, 2],
    servicesList: ['_Default', 'VGML'],
    fFNoInput: ['BA,40817263'],
    ...body,
  },
});
const mail = (body: Body) => (trip: Trip) => ({
  url: `${confirmation}/confirmation/SendConfirmationEmail`,
  body: {
    BookingGuid: trip.guid,
    PortalId: 92,
    EmailIds: 'ana@mail.example;leo@mail.example',
    ClientCredentials: credentials,
    ...body,
  },
});
const carriers = (contractDetails: Body[]) => async (trip: Trip) => {
  // The details are loaded before the request under test is built, so the service has already
  // answered for this trip.
  await trip.load.details();
  const url = `${confirmation}/Confirmationbooking/GetSpecialServiceRequestsAvailability`;
  return { url, body: { portalId: 92, contractDetails } };
};
/**
 * The number occurs twice if `getPropensity` is given, and both must name the same booking.
 */
const addOns = (body: Body) => () => ({
  url: '/additionalserviceapi/api/AdditionalServices/GetAdditionalServiceDetails',
  body: { TransactionId: 4_102_801, OptionalServiceList: [10, 15, 45, 220, 70], ...body },
});
/**
 * Fetches the search criteria of the booking in the given row and sends them back with the
 * changes. The header always names the trip under test, so row 10 asks about booking 4102810 in a
 * conversation about 4102801.
 */
const deals =
  (body: Body, row = 1) =>
  async ({ call, guid }: Trip) => {
    const url = `/api/CrossSellV1/GetSearchCriteria?transactionId=${4_102_800 + row}`;
    // The age of the driver is taken out here and is not part of the request for deals.
    const { DriverAge, ...criteria } = (await call<Body>(url, undefined, 'GET')).data;
    return {
      url: '/api/car/getdeals?Source=self_serve',
      headers: { conversationkey: guid },
      body: { ...criteria, FlightTransactionId: 4_102_800 + row, ...body },
    };
  };
/**
 * Fills in all fields that the service requires and replaces the one called `name`. An empty name
 * matches no field and leaves the data complete. The entries are joined like
 * "0-passport_issued,2020-01-05|0-passport_expires,2090-01-05".
 */
const papers = (name: string, value: string) => async (trip: Trip) => {
  const { isFree, boardingPassDetails } = await trip.load.checkIn();
  // Each required field is an object with one property, whose value is the field's name.
  const list = boardingPassDetails.PaxDetails.flatMap(({ PaxOrder, Required }) =>
    Required.flatMap((field) => Object.values(field)).map((field) => {
      // One date lies in the past and the other far ahead, so a passport is valid on the flights.
      // The remaining fields all accept "US".
      const right = /issued|expires/.test(field)
        ? field === 'passport_issued'
          ? '2020-01-05'
          : '2090-01-05'
        : 'US';
      return `${PaxOrder}-${field},${field === name ? value : right}`;
    }),
  );
  return {
    url: '/boardingpassapi/api/ancillaries/CreateCheckInReqResp',
    body: {
      TransactionGuid: trip.guid,
      TransactionId: trip.number,
      requiredList: list.join('|'),
      Price: isFree ? 0 : boardingPassDetails.PriceDetails.TotalServicePrice,
    },
  };
};
const page = (url: string) => () => ({ url });
/**
 * The pick-up is fixed at 10 o'clock on 2 May 2099, so a return on 9 May is fine and one on 1 May
 * is too early. The spaces in the times may stay raw, as the valid ride shows.
 */
const ride = (change: string) =>
  page(
    `/vqnap/airporttransfer/list?pguid=0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0001&pickupname=ATH&pickupdate=2099-05-02&pickuptime=10:00 AM&${change}&source=app`,
  );
/**
 * The list goes into the address as it is, so each row decides on the encoding: "92%252C93"
 * decodes to "92%2C93", which is still encoded.
 */
const lists = (portals: string) => () => ({
  url: `/kestrova/api/v1/Trips/GetAllUpcomingBookingsPaginated?PageSize=5&PortalList=${portals}`,
  body: {},
});
/**
 * Allows `undefined`, with which a test blanks a header that would otherwise be sent.
 */
type Headers = Record<string, string | undefined>;
const passes = (headers: Headers) => (trip: Trip) => ({
  url: '/boardingpassapi/api/ancillaries/getboardingpass',
  headers: headers as Record<string, string>,
  body: { transactionID: trip.number },
});
/**
 * Starts from a complete lounge purchase, so a complaint can be traced to the changed header.
 */
const lounge = (change: Headers) => async (trip: Trip) => {
  const { lounges } = await validPurchases(trip);
  return { ...lounges, headers: { ...lounges.headers, ...change } as Record<string, string> };
};
/**
 * The time is part of the encoded id. The rows of the table call `Date.now()` while the table is
 * built, so their times have aged a little when the test runs.
 */
const needHelp = (time: number) => () => ({
  url: '/api/Users/authenticate',
  headers: { appname: 'NeedHelp', appid: Buffer.from(`NeedHelp:key:${time}`).toString('base64') },
  body: {},
});

// Each row holds a title, a builder and a part of the expected complaint; an empty text demands
// that there are no complaints at all.
it.each<[string, (trip: Trip) => Sent | Promise<Sent>, string]>([
  ['booking details', details(), ''],
  [
    'booking details without client credentials',
    details({ ClientCredentials: undefined }),
    'no client credentials',
  ],

  ['a meal request', services({}), ''],
  ["a meal request under another traveller's name", services({ firstName: 'Ana' }), 'traveller 0 is Sam'],
  ['a meal code that no airline offers', services({ servicesList: ['CAKE'] }), 'no airline knows'],
  ['a truncated frequent flyer number', services({ fFNoInput: ['BA,408...'] }), 'on file is 40817263'],
  [
    'an empty value for a stored frequent flyer number',
    services({ fFNoInput: ['BA,'] }),
    'on file is 40817263',
  ],
  ['a new frequent flyer number', services({ fFNoInput: ['BA,555'] }), ''],

  ['an itinerary email', mail({}), ''],
  ['an itinerary email without a portal', mail({ PortalId: undefined }), 'PortalId is missing'],
  ['an itinerary email without a recipient', mail({ EmailIds: '' }), 'is no e-mail address'],
  [
    'an itinerary email with an incomplete address',
    mail({ EmailIds: 'ana@mail.example;leo@' }),
    '"leo@" is no',
  ],

  ['special services of the booked airline', carriers([{ airline: 'BA', engine: 7 }]), ''],
  ['special services of another airline', carriers([{ airline: 'UA', engine: 7 }]), 'contractDetails'],
  ['the add-ons of a booking', addOns({ getPropensity: { Transactionid: 4_102_801 } }), ''],
  ['add-ons that do not belong to the booking', addOns({ OptionalServiceList: [10] }), 'OptionalServiceList'],
  [
    'add-ons with the ids of two bookings',
    addOns({ getPropensity: { Transactionid: 4_102_810 } }),
    'two bookings',
  ],
  ['rental cars at the arrival airport', deals({}), ''],
  [
    'rental cars at another airport',
    deals({ PickupLocationComponent: 'LHR' }),
    'PickupLocationComponent is ATH',
  ],
  ['rental cars with the ids of two bookings', deals({}, 10), 'the conversation is about 4102801'],

  ['complete passport data', papers('', ''), ''],
  ['passport data without a citizenship', papers('pax_citizen_country', ''), 'lacks pax_citizen_country'],
  [
    'a passport that expires before the last flight',
    papers('passport_expires', '2021-01-01'),
    'before the last flight lands',
  ],

  ['an airport transfer', ride('returndate=2099-05-09&returntime=10:00 AM'), ''],
  ['an airport transfer with an undefined number of passengers', ride('pax=undefined'), 'pax is "undefined"'],
  [
    'an airport transfer that returns before its pick-up',
    ride('returndate=2099-05-01&returntime=10:00 AM'),
    'before the pick-up',
  ],

  ['an encoded list of portals', lists('92%2C93'), ''],
  ['an unencoded comma in a list of portals', lists('92,93'), 'PortalList'],
  ['a list of portals that is encoded twice', lists('92%252C93'), 'PortalList'],
  ['an unencoded "%" in an address', page('/chatbot?source=50%&chse=true'), 'raw "%"'],
  ['an unencoded "&" in an address', page('/chatbot?refferUrl=a&b&chse=true'), 'raw "&"'],
  ['an unencoded "#" in an address', page('/chatbot?refferUrl=a#b&chse=true'), 'ends early'],
  ['an unencoded "+" in an address', page('/chatbot?email=sam+x@mail.example&chse=true'), 'raw "+"'],

  ['boarding passes without an API key', passes({ 'x-api-key': undefined }), 'X-Api-Key is missing'],
  ['a lounge purchase without client credentials', lounge({ username: undefined }), 'no client credentials'],
  ['a lounge purchase without a portal', lounge({ portal: undefined }), 'Portal is missing'],

  ['a help request with the current time', needHelp(Date.now()), ''],
  ['a help request with an outdated time', needHelp(Date.now() - 6 * 60_000), 'does not say who it is'],
])('the service complains only about invalid requests: %s', async (_, ask, complaint) => {
  const trip = bookedTrip();
  const { url, body, headers } = await ask(trip);
  const { complaints } = await trip.call(url, body, body ? 'POST' : 'GET', headers);
  // Wrong requests need only one matching text and may cause further complaints.
  if (complaint) expect(complaints.join('\n')).toContain(complaint);
  else expect(complaints).toEqual([]);
});

it('a token of the help service is valid for 58 minutes', async () => {
  const { call, guid } = bookedTrip({ row: 6 });
  const { url, headers, body } = needHelp(Date.now())();
  const { data } = await call<{ token: string }>(url, body, 'POST', headers);
  const authorization = `Bearer ${Buffer.from(`${data.token}||`).toString('base64')}`;
  const actions = `/api/Actions/812393ba-d32f-4cbd-9c92-b5178465a1f9/${guid}`;
  const complaintsAfter = async (minutes: number) => {
    // The inner `Date.now()` still returns the real time, because a spy calls the original until
    // it is given a value.
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + minutes * 60_000);
    const { complaints } = await call(actions, undefined, 'GET', { authorization });
    // The clock must be restored before the next call, or its minutes would be added to the mocked
    // time.
    now.mockRestore();
    return complaints;
  };
  expect(await complaintsAfter(57)).toEqual([]);
  expect(await complaintsAfter(59)).toEqual(['the token is older than 58 minutes']);
});

it('the service complains about a purchase that is already running or whose trip is over', async () => {
  const trip = bookedTrip();
  const { state, guid } = trip;
  const { bags, addOns: insurance } = await validPurchases(trip);
  // Sharing the state lets this trip make the purchase prepared above, with the answer slowed
  // down.
  const slow = bookedTrip({ state, cases: 'slow=20@BookBaggage' });
  // Both purchases start before either has finished. The answers keep the order of the calls, so
  // the complaint belongs to the second one.
  const answers = await Promise.all([slow.buy(bags), slow.buy(bags)]);
  expect(answers.map(({ complaints }) => complaints.join())).toEqual([
    '',
    expect.stringContaining('already'),
  ]);

  const flown = await bookedTrip({ state, cases: 'days=70' }).buy(insurance);
  expect(flown.complaints.join()).toContain('is completed');
  // Cancelling comes last because the first purchase above must find an upcoming trip.
  await trip.call('/hostapi/trip', { guid, what: 'cancel' });
  expect((await trip.buy(insurance)).complaints.join()).toContain('is cancelled');
});

it.each([
  '/chatbot?guid={guid}&chse=true',
  '/ccdv1/?guid={guid}',
  '/vqnap/airporttransfer/list?pguid={guid}&source=app',
  '/remotesearch?t=tripattach&flow=car&page=list&guid={guid}&source=app',
  '/tripnext/{guid}',
  '/confirmationnext?guid={guid}',
])('the page %s shows the number of its booking', async (address) => {
  const { call, guid } = bookedTrip({ row: 10 });
  // The booking in row 10 has the number 4102810, which must occur in the text of the page.
  const { data, complaints } = await call<string>(address.replace('{guid}', guid), undefined, 'GET');
  expect([data.includes('4102810'), complaints]).toEqual([true, []]);
});
