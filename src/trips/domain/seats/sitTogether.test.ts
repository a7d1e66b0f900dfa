import type { SeatMapSegment } from '../records/seatMapResponse';
import { cabin, seatMapSegment, seatPrice } from '../samples/sampleSeatMap';
import { PaxType } from '../vocabulary/passengerTypes';
import { checkNoThanksForSitTogetherModal, setNoThanksForSitTogetherModal } from './declinedSitTogether';
import { checkForSitTogetherInAnySegment, getSitTogetherForSeatMap } from './seatsTogether';

const party = (...types: string[]) => types.map((type, PaxId) => ({ PaxId, PaxType: type }));
const [adult, child, lap, infant] = ['ADULT', 'CHILD', 'INFANTINLAP', 'INFANTONSEAT'];
const couple = party(adult, adult);
const parentAndChild = party(adult, child);

const search = (Passengers: SeatMapSegment['Passengers'], rows: string[], more?: Partial<SeatMapSegment>) =>
  getSitTogetherForSeatMap({
    SeatMapSegment: [seatMapSegment(0, 'JFK-ORD', { Passengers, SeatMap: cabin(rows), ...more })],
  })[0]!;
const seats = (found: ReturnType<typeof search>) =>
  found.data ? found.data.map(({ seatNumber }) => seatNumber).join(' ') : false;

test.each([
  ['seats between window and aisle', party(adult, adult, child), ['......', '......'], '1A 1B 1C'],
  ['seats across the aisle', party(adult, adult, adult, child), ['......'], '1A 1B 1C 1D'],
  ['seats beside an occupied column', parentAndChild, ['x.....', 'x.....'], '1B 1C'],
  ['the first seats of a later row', party(adult, adult, child), ['..x...', '......'], '2A 2B 2C'],
  ['nothing if no row is wide enough', party(adult, adult, child), ['.x.x.x', 'x.x.x.'], false],
  ['paid seats for adults although free ones are available', couple, ['......', '$$$$$$'], '2A 2B'],
  ['free seats for adults if there are no paid ones', couple, ['xx..xx'], '1C 1D'],
  ['free seats for a family although paid ones come first', parentAndChild, ['$$$$$$', '......'], '2A 2B'],
  ['paid seats for a family if the free ones are apart', parentAndChild, ['.x.x.x', '$$$$$$'], '2A 2B'],
  ['paid seats in a row that also has a free one', couple, ['$$$$$$', '.xx$$$'], '2D 2E'],
  ['seats after a gap in the row', couple, [' .....'], '1B 1C'],
])('the search for a block of seats finds %s', (_, passengers, rows, expected) => {
  const found = search(passengers, rows);
  expect(seats(found)).toBe(expected);
  expect(found.isSitTogetherPossible).toBe(Boolean(expected));
});

test('each seat of a block is assigned to one passenger with its price', () => {
  const { data } = search(party(adult, lap, adult), ['$$$$$$']);
  expect(data).toMatchObject([
    { rowIndex: 1, columnName: 'A', paxId: 0, totalPrice: 18, pax: couple[0] },
    { rowIndex: 1, columnName: 'B', paxId: 2, totalPrice: 18, pax: { PaxId: 2 } },
  ]);
});

test('a family that the airline does not seat together is offered paid seats', () => {
  const SeatMap = { ...cabin(['......', '$$$$$$']), IsEligibleForSitTogether: false };
  expect(seats(search(parentAndChild, [], { SeatMap }))).toBe('2A 2B');
});

const refusesInfants = cabin(['......']);
refusesInfants.SeatRows![0]!.Seats![5]!.SeatPaxPriceDetails!.push({
  ...seatPrice(1, 0),
  SeatPaxDetail: { PaxId: 1, PaxType: PaxType.INFANT_ON_SEAT, SeatEligibleForPax: false },
});

test.each<[string, SeatMapSegment['Passengers'], Partial<SeatMapSegment>]>([
  ['a passenger already has a seat', couple, { BookedSeats: [{ PaxId: 0, SegmentID: 0 }] }],
  ['no seat can be booked', couple, { AnySeatAvailableToBook: false }],
  ['there is no seat map', couple, { SeatMap: undefined }],
  ['there is only one passenger', party(adult), {}],
  ['a seat refuses an infant', party(adult, infant), { SeatMap: refusesInfants }],
])('no block of seats is searched for when %s', (_, passengers, more) => {
  expect(search(passengers, ['......'], more)).toEqual({ isSitTogetherPossible: false });
});

test.each<[string, SeatMapSegment['Passengers'], Partial<SeatMapSegment>]>([
  ['for one adult with a lap infant', party(adult, lap), {}],
  [
    'in a seat map with a row that has no seats',
    couple,
    {
      SeatMap: { ...cabin(['......']), SeatRows: [...cabin(['......']).SeatRows!, { RowIndex: 2 }] },
    },
  ],
])('no block of seats is found %s', (_, passengers, more) => {
  const found = search(passengers, ['......'], more);
  expect(found).toEqual({ isSitTogetherPossible: false, data: false });
  expect(checkForSitTogetherInAnySegment({ 0: found })).toBe(false);
});

test('declining to sit together is remembered for each booking', async () => {
  expect(await checkNoThanksForSitTogetherModal('guid-1')).toBe(false);
  expect(await setNoThanksForSitTogetherModal('guid-1')).toBe(true);
  expect(await setNoThanksForSitTogetherModal('guid-2')).toBe(true);
  expect(await checkNoThanksForSitTogetherModal('guid-1')).toBe(true);
  expect(await checkNoThanksForSitTogetherModal('guid-3')).toBe(false);
});
