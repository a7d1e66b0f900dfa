/*
 * Tests booked trips from the outside, by sending requests through `bookedTrip` and looking at the
 * answers. The first tests read the sample trips and their lists; the later ones buy, check in or
 * change something and then load the trip again to see the effect. A test that needs several steps
 * keeps using one trip or one state, since the changes are stored there.
 */
import { bookedTrip, validPurchases } from '../../test/bookedTrip';
import { type Body, book, prepareBooking, sam, withCard } from '../../test/bookingTraveller';
import { ServiceState } from '../index';
import { sumOf } from '../money';

/**
 * The numbers 1 to 14, which are the keys of the samples.
 */
const rows = Array.from({ length: 14 }, (_, index) => index + 1);

it.each(rows)('every request for the trip of row %i succeeds, and its invoice adds up', async (row) => {
  const trip = bookedTrip({ row });
  const { guid, number, call, load } = trip;
  const front = await call<Body>(`/kestrova/api/v1/Trips/GetBookingFromGuid?guid=${guid}`, {}, 'GET');
  const { bookings } = await load.details();
  // The cast tells the compiler that there is a first booking, so that it can be taken apart
  // directly.
  const [{ data }] = bookings as [(typeof bookings)[number]];
  expect(front.data).toMatchObject({
    TransactionId: number,
    TransactionGuid: guid,
    PNR: data.transaction.pnr,
  });

  const { priceLines, taxes, soldAdditionalServices, soldAncillaries, discount, totalPrice } = data.invoice;
  const lines = [priceLines, taxes, soldAdditionalServices, soldAncillaries].flat();
  // The discount is added, so a reduction has to be a negative amount. The comparison allows for
  // rounding errors of floating-point sums.
  expect(sumOf(lines, ({ amount }) => amount) + discount).toBeCloseTo(totalPrice, 5);

  const answers = [
    front,
    await call('/seatapi/api/PostBook/PostBookingAvailability', { Guid: guid }),
    await call('/baggageapi/postBooking/GetBaggageData', { TransactionGuid: guid }),
    await call('/additionalserviceapi/api/AdditionalServices/Ancillary/GetTripAdd', {
      TransactionGuid: guid,
    }),
    await call('/boardingpassapi/api/ancillaries/boardingpassavailability', { bGuid: guid }),
    await call('/boardingpassapi/api/ancillaries/getboardingpass', { transactionID: number }),
    await call(`/kestrova/api/v1/Trips/DownloadInvoice?bookingNumber=${number}`, { bookingNumber: number }),
    await call(`/confirmationemail/print?guid=${guid}`, undefined, 'GET'),
  ];
  // Comparing whole lists shows in a failure which of the requests went wrong, and with what
  // complaints.
  expect(answers.map(({ status, complaints }) => [status, complaints])).toEqual(answers.map(() => [200, []]));
});

it('the flights of a booking have unique flight numbers and consecutive order ids', async () => {
  // These trips have several flights. Row 1 flies JFK-LHR-ATH and back, which makes four flights
  // with the ids 0 to 3: the count goes on in the second direction instead of starting again.
  for (const row of [1, 8, 12, 14]) {
    const { contract } = (await bookedTrip({ row }).load.details()).bookings[0]!.data as unknown as {
      contract: { trips: { flights: { flightNumber: string; orderID: number }[] }[] };
    };
    const flights = contract.trips.flatMap((one) => one.flights);
    expect(flights.map(({ orderID }) => orderID)).toEqual(flights.map((_, index) => index));
    expect(new Set(flights.map(({ flightNumber }) => flightNumber)).size).toBe(flights.length);
  }
});

const numbers = async (cases: string, url = '/kestrova/api/v1/trips/upcoming?PageSize=100') => {
  // Noon in America. At night its coasts have different dates, and the dates of the samples depend on today's.
  jest.spyOn(Date, 'now').mockReturnValue(new Date().setUTCHours(18, 0, 0, 0));
  const { data } = await bookedTrip({ cases }).call<{ Trips: { TransactionId: number }[] }>(url);
  // Turns the booking numbers back into sample numbers: 4102814 becomes 14.
  return data.Trips.map(({ TransactionId }) => TransactionId - 4_102_800);
};
// Without this the fixed time would stay in force for the tests that follow.
afterEach(() => jest.restoreAllMocks());
/**
 * The list of portals is "92,93" when decoded. Sample 13 belongs to portal 93 and appears only in
 * lists that ask for it.
 */
const regional = '/kestrova/api/v1/Trips/GetAllUpcomingBookingsPaginated?PageSize=100&PortalList=92%2C93';

// The order is that of the departure days: sample 1 leaves on day 1, 14 on day 2, 2 on day 20, 9
// on day 25. Samples 6 and 7 are missing because they are a credit and a cancellation, and 8
// because it is in the past. Page 2 with three trips per page skips 1, 14 and 2. With "trips=8"
// the list is cut before it is paged, so page 2 of five holds only the last three.
it.each<[string, number[], string?]>([
  ['', [1, 14, 2, 9, 3, 5, 4, 10, 11, 12]],
  ['', [1, 14, 2, 9, 3, 5, 4, 10, 11, 12, 13], regional],
  ['otherPortal=201', [1, 14, 2, 9, 3, 5, 4, 10, 11, 12, 13], regional],
  ['', [9, 3, 5], '/kestrova/api/v1/trips/upcoming?PageSize=3&PageNumber=2'],
  ['only=3', [3]],
  ['trips=2', [1, 14]],
  ['trips=8', [5, 4, 10], '/kestrova/api/v1/trips/upcoming?PageSize=5&PageNumber=2'],
  ['trips=0', []],
  ['days=70', []],
])('the list of upcoming trips follows case "%s"', async (cases, expected, url = undefined) =>
  expect(await numbers(cases, url)).toEqual(expected),
);

// More trips than there are samples; the page size of 100 lets them all fit on one page.
it('case "trips=60" gives a list of 60 upcoming trips', async () =>
  expect(await numbers('trips=60')).toHaveLength(60));

it('an expired session gets status 401 and no trip data', async () => {
  const { call, load, guid } = bookedTrip({ cases: 'expired' });
  for (const url of ['/kestrova/api/v1/trips/upcoming', '/seatapi/api/PostBook/PostBookingBookSeat']) {
    expect(await call(url, { Guid: guid })).toMatchObject({
      status: 401,
      data: { Message: 'Session Expired.' },
    });
  }
  expect((await load.details())?.bookings).toBeUndefined();
});

it('boarding passes are available from the second load after the check-in', async () => {
  const trip = bookedTrip();
  // `IsAvailable` alone does not tell whether there are passes, since it is true before the
  // check-in as well. The number of passes makes the difference.
  const flags = async () => {
    const { IsAvailable, IsBoardingpassApplied } = (await trip.load.checkIn()).boardingPassDetails;
    return [IsAvailable, IsBoardingpassApplied, (await trip.load.passes()).boardingPassDetails.length];
  };
  expect(await flags()).toEqual([true, false, 0]);
  await trip.buy((await validPurchases(trip)).checkIn);
  await trip.load.details();
  expect(await flags()).toEqual([false, true, 0]);
  // This is the second load after the check-in, the one that brings the passes.
  await trip.load.details();
  // Two travellers with seats, on four flights each.
  expect(await flags()).toEqual([true, true, 8]);
});

it('a flight booked in the checkout appears as a trip, and a seat can be bought for it', async () => {
  const { person, total } = await prepareBooking({ headers: sam });
  await book(person, withCard(total));
  const { BookingGUID: guid, BookingNumber: number } = (await person.end()).Data as {
    BookingGUID: string;
    BookingNumber: number;
  };
  // The booking exists only in this person's state, so the trip has to be opened with it.
  const { state } = person;
  const trip = bookedTrip({ guid, number, state });
  const right = await validPurchases(trip);
  expect((await trip.buy(right.seats)).complaints).toEqual([]);
  expect(await trip.load.upcoming()).toContainEqual(expect.objectContaining({ TransactionGUID: guid }));
  const { invoice, ...data } = (await trip.load.details()).bookings[0]!.data;
  // Two seats at 36, with a fee of 15.
  expect(invoice.totalPrice).toBeCloseTo(total + 87);
  const [seat] = right.seats.body.BookSeatList[0]!.SeatList;
  // 45 is the status of bookings from the checkout. The empty object accepts any second seat, but
  // the list must have exactly two.
  expect(data).toMatchObject({
    transaction: { caStatus: 45 },
    seatInfo: { bookedSeats: [{ seatNumber: seat!.SeatNumber }, {}] },
  });
});

// Row 10 has a schedule change and row 9 a refused card, so accepting the one and replacing the
// other has a visible effect.
it.each<[string, Body, Body]>([
  ['cancel', { row: 10 }, { BookingType: 'Cancelled', CAStatus: 60 }],
  ['acceptChange', { row: 10 }, { ScheduleChangeStatusType: 0 }],
  ['card', { row: 9 }, { CCDFlag: false, CAStatus: 50 }],
  ['exchange', { row: 10 }, { BookingType: 'Upcoming', ScheduleChangeStatusType: 0 }],
])('the host\'s action "%s" changes the booking', async (what, { row }, expected) => {
  const { guid, call } = bookedTrip({ row: row as number });
  const { data } = await call<{ guid: string }>('/hostapi/trip', { guid, what });
  // Uses the guid from the answer, because an exchange creates a new booking and the other actions
  // keep the old one.
  const front = `/kestrova/api/v1/Trips/GetBookingFromGuid?guid=${data.guid}`;
  expect((await call(front, {}, 'GET')).data).toMatchObject(expected);
  expect(data.guid === guid).toBe(what !== 'exchange');
});

it('a taxi, hotel and car booked for a trip are loaded together with it', async () => {
  const state = new ServiceState();
  const { guid, call, load } = bookedTrip({ row: 10, state });
  for (const what of ['taxi', 'hotel', 'car']) await call('/hostapi/trip', { guid, what });
  // The flight comes first, then the additions in the order in which they were booked.
  expect((await load.details()).bookings.map(({ flowType }) => flowType)).toEqual([1, 14, 3, 2]);
  // Ten upcoming samples and the three new bookings.
  expect((await load.upcoming()).filter(({ BookedOn }) => BookedOn)).toHaveLength(13);
});
