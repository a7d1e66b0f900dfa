/*
 * Runs the seat actions against a store while a fake axios adapter stands in for the network, and
 * checks both the requests that leave and the state that results. `connect` records and answers
 * requests, `open` builds a store from partial state, and `openBooking` adds a page address, seat
 * maps and a booking to it. The adapter and `airHistory` are shared by the tests, so what one test
 * sets stays in place until something replaces it.
 */
import axios from 'axios';
import { nativeStore } from '../../app/nativeStore';
import { airHistory } from '../../config/airHistory';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightDispatch, FlightState } from '../../store';
import { initialState as noBooking } from '../../store/bookingNext';
import { initialState } from '../../store/payment';
import type { Traveler } from '../../store/payment/records';
import type { SeatMapSegment, SeatSelection } from '../../store/payment/seatRecords';
import type { Contract } from '../../store/types';
import { confirmGenericSeatMapSelectionPreBook, UpdateGenericSeatmapSelection } from './genericSeats';
import { updateSeatMap } from './loadSeatMaps';
import { manageBookingNextSeats } from './manageBookingNextSeats';
import { updateSeatmapSDKRequest } from './seatSdk';
import { passengers, row, segment } from './seats.fixture';

/**
 * One recorded request: the path after `seatapi/api/`, the `source` header as a number, and the
 * parsed JSON body.
 */
type Sent = { path: string; source: number; body: Record<string, unknown> };

/** Mocks services that the app does not use on any page yet. The stand-in services do not include them. */
function connect(answer: () => unknown): Sent[] {
  const sent: Sent[] = [];
  // The adapter replaces only the last step of axios, so the building of the URL, headers and body
  // is tested too. A later `connect` replaces it, and the older list then stops growing.
  axios.defaults.adapter = async (config) => {
    const path = axios.getUri(config).replace(/^.*\/seatapi\/api\/+/, '');
    // Recorded before `answer` runs, so a request that is refused still counts. `JSON.parse`
    // throws without a body, so only requests with a JSON body can be answered here.
    sent.push({ path, source: Number(config.headers.source), body: JSON.parse(config.data) });
    return { data: await answer(), status: 200, statusText: '', headers: {}, config };
  };
  return sent;
}

function open(airPayment: Partial<FlightState['airPayment']> = {}, booking = {}) {
  // The fields of `payment` are merged one by one, but another slice, such as `seatMapData`,
  // replaces the initial one as a whole. Tests therefore spread the initial slice themselves.
  const payment = { ...initialState.payment, cid: 1, locatorkey: 'K1', ...airPayment.payment };
  const { store } = nativeStore({
    airPayment: { ...initialState, ...airPayment, payment },
    bookingNext: { ...noBooking, ...booking },
  });
  const dispatch = store.dispatch as FlightDispatch;
  // `state` is a function because a stored snapshot would not show later dispatches.
  return { dispatch, state: () => store.getState() as FlightState };
}

test('an external seat map gets the trip and the names that are saved while it loads', async () => {
  const flight = { AirlineCode: 'UA', IsTechnicalStop: false };
  // The second flight is a technical stop. The request below must list only the first, as
  // `toMatchObject` ignores extra fields but compares the length of arrays.
  const trips = [{ stops: 1, ListOfFlight: [flight, { ...flight, IsTechnicalStop: true }] }];
  const travelerList = [{ Type: 'ADULT', BirthDate: '05/12/1988' }, { Type: 'CHILD' }] as Traveler[];
  const { dispatch, state } = open({
    payment: { ...initialState.payment, loadSeatmapSDK: true, engine: '3,7' },
    upsellDetails: { ...initialState.upsellDetails, contractDetail: { trips } as unknown as Contract },
    travelerData: { ...initialState.travelerData, travelerList },
  });
  // The answer waits for this dispatch, so the details are saved while the request is still open.
  // Exactly one request is expected, so the dispatch must not send another through axios.
  const sent = connect(async () => {
    await dispatch(updateSeatmapSDKRequest());
    return { IsSeatMapAvailable: true };
  });
  await dispatch(updateSeatMap(0, true));
  expect(sent).toMatchObject([
    {
      path: 'v2/Availability',
      source: 1,
      body: {
        PassengerDetails: [{ PaxId: 0, DateOfBirth: '05/12/1988' }, { DateOfBirth: '' }],
        BookContract: { SelectedContract: { Engine: 82, Trips: [{ Flights: [flight] }] } },
      },
    },
  ]);
  const { isSeatMapAvailable, isSeatMapLoadCompleted } = state().airPayment.seatMapData;
  expect([isSeatMapAvailable, isSeatMapLoadCompleted]).toEqual([true, true]);
});

test('choosing a type of seat costs only the fee, until the choice is removed', async () => {
  const { dispatch, state } = open({ seatMapData: { ...initialState.seatMapData, esaTotal: 7 } });
  const total = () => state().airPayment.seatMapData.seatPriceSummary?.Total;
  const choose = async (kind: number) => [
    await dispatch(UpdateGenericSeatmapSelection(0, { Number: kind, Type: 'Window' })),
    total(),
  ];
  // The calls run in order, each on the state left by the one before. Type 4 replaces type 3, so
  // the total stays 7 instead of rising to 14. Choosing type 4 again removes it and gives 0.
  expect([await choose(3), await choose(4), await choose(4)]).toEqual([
    [true, 7],
    [true, 7],
    [false, 0],
  ]);
  const choice = { SegmentId: 0, PaxId: 0, GenericSeatNo: 3, GenericSeatType: 'Window' };
  // The total is 0 by now, so the 7 expected below has to come from the choice passed in here and
  // the fee.
  await dispatch(confirmGenericSeatMapSelectionPreBook([choice]));
  expect(state().airPayment.priceDetails.seatPrice).toMatchObject({ totalPrice: 7, isSeatSelected: true });
});

const seat = { SegmentID: 0, SeatNumber: '14C', RowNumber: 14, BasePrice: 10, Tax: 2 } as SeatSelection;
/**
 * Already paid for, so a later purchase must leave it out.
 */
const bought = { ...seat, PaxId: 1, SeatNumber: '14D', BookedOnPayment: true };
/**
 * A booking numbers its travellers in `Order`, the fixture in `PaxId`. The infant on a lap is
 * there to prove that no seat is requested for it.
 */
const PaxList = passengers('ADULT', 'ADULT', 'INFANTINLAP').map(({ PaxId: Order, ...one }) => ({
  ...one,
  Order,
}));

/**
 * Builds two flights with one row each. `seats` belong to flight 0, and flight 1 starts empty.
 * `kinds` lists the flights with a chosen seat type, and a list that is not empty also allows such
 * choices.
 */
function openBooking(page: string, seats: SeatSelection[], kinds: number[] = []) {
  airHistory.push(`/air/${page}?guid=G1&source=Email`);
  const maps: SeatMapSegment[] = [0, 1].map((id) => segment(id, [row(14, 'ABCDEF')]));
  const totalSelectedSeats = maps.map((map, at) => ({
    ...map,
    SeatPriceSummary: initialState.seatMapData.seatPriceSummary!,
    SelectedSeats: at ? [] : seats,
  }));
  const seatMapData = {
    ...initialState.seatMapData,
    SeatMapsList: maps,
    totalSelectedSeats,
    isGenericSeatSelectionAllowed: kinds.length > 0,
    genericSeatmapSelection: kinds.map((segmentId) => ({
      segmentId,
      genericSeatNo: 3,
      genericSeatType: 'Window',
    })),
  };
  return open({ seatMapData }, { bookingNextData: { PaxList, BookingNumber: 'B1' } });
}

/**
 * Shortens the seat lists of a request, one per flight, for comparison. The row is kept as sent,
 * so the text '14' and the number 14 differ.
 */
const names = (lists: unknown) =>
  (lists as { SeatList: SeatSelection[] }[]).map(({ SeatList }) =>
    SeatList.map(({ SeatNumber, RowNumber, IsGenericSeat, PaxId }) =>
      IsGenericSeat ? `kind for ${PaxId}` : [SeatNumber, RowNumber],
    ),
  );

test('buying seats for a booking also sends a seat type for each traveller who needs a seat', async () => {
  const { dispatch, state } = openBooking('bookingnext', [seat], [1]);
  const sent = connect(() => ({}));
  await dispatch(manageBookingNextSeats());
  expect(sent).toMatchObject([{ path: 'BookSeats', source: 4 }]);
  // Flight 0 sends its real seat, with the row as text although the store holds a number. Flight 1
  // sends the seat type for travellers 0 and 1.
  expect(names(sent[0]!.body.SeatList)).toEqual([[['14C', '14']], ['kind for 0', 'kind for 1']]);
  expect(state().bookingNext.purchaseoptionalServicesList).toEqual(['seats']);
});

test('a later seat purchase sends only seats that are not bought yet, and closes its page on success', async () => {
  const { dispatch } = openBooking('confirmationseatmap', [seat, bought]);
  connect(() => Promise.reject(new Error('refused')));
  await expect(dispatch(manageBookingNextSeats())).rejects.toThrow('refused');
  expect(airHistory.location.pathname).toBe('/air/confirmationseatmap');

  // The same store is used again, so this also shows that the refused purchase left the chosen
  // seat ready for another try.
  const sent = connect(() => ({}));
  await dispatch(manageBookingNextSeats());
  // 14D is left out because it is bought. Flight 1 keeps its place as an empty list.
  expect(names(sent[0]!.body.BookSeatList)).toEqual([[['14C', '14']], []]);
  expect(airHistory.location).toMatchObject({ pathname: '/confirmationnext', search: '?guid=G1' });
});

test('no seats are bought without a choice, or without the references of an external seat map', async () => {
  const sent = connect(() => ({}));
  expect(await openBooking('bookingnext', []).dispatch(manageBookingNextSeats())).toBeNull();
  // The key ends in the guid of the address that `openBooking` pushed just before. `open` pushes
  // no address, so that one still applies below.
  await saveInSessionStorage('selected_seats_G1', [[seat]]);
  const { dispatch } = open({}, { loadSeatmapSDK: true });
  await expect(dispatch(manageBookingNextSeats())).rejects.toThrow();
  expect(sent).toEqual([]);
});
