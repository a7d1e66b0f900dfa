/*
 * Tests purchases for a booking through the requests that a client would send. The first test
 * makes one purchase of each kind, checks the reloaded booking and then repeats them. The tables
 * spoil one aspect of a valid purchase at a time, or use another sample booking, and look for the
 * matching complaint. The last test checks where a card number may appear. The small helpers in
 * the middle build the changes for the first table.
 */
import { bookedTrip, newCard, type Purchase, validPurchases } from '../../test/bookedTrip';
import type { Body } from '../../test/bookingTraveller';

/**
 * Also the order of the purchases in the first test, and its length gives the number of payments
 * expected there.
 */
const kinds = ['bags', 'addOns', 'seats', 'extras', 'lounges', 'checkIn'] as const;
type Kind = (typeof kinds)[number];

it('each purchase is accepted once and appears when the trip is loaded again', async () => {
  const trip = bookedTrip();
  // Loaded before anything is bought, so the test can compare the difference in price and need not
  // know the price of the trip.
  const { data: before } = (await trip.load.details()).bookings[0]!;
  // Prepared once and used in both loops, so the second loop sends exactly what was accepted in
  // the first.
  const right = await validPurchases(trip);
  for (const kind of kinds) {
    // The kind is part of the compared value, so a failure shows which purchase it was.
    expect([kind, (await trip.buy(right[kind])).complaints]).toEqual([kind, []]);
  }
  const { invoice, ...data } = (await trip.load.details()).bookings[0]!.data;
  // Two seats at 36 with a fee of 15, a bag at 45 with a fee of 5, insurance at 48, a lounge at 40 with a fee of 5,
  // both extras at a 20% discount, and the check-in.
  expect(invoice.totalPrice - before.invoice.totalPrice).toBeCloseTo(87 + 50 + 48 + 45 + 24.8 + 15.8);
  // One payment for the booking itself and one for each purchase.
  expect(invoice.paymentDetails.listOfPayments).toHaveLength(1 + kinds.length);
  // toMatchObject ignores further fields but compares the length of arrays. There must be exactly
  // three seats, one bag entry and two extras.
  expect(data).toMatchObject({
    seatInfo: { bookedSeats: [{ seatNumber: '07C' }, { segmentId: 2, paxId: 0 }, { paxId: 1 }] },
    baggageInfo: { baggageDetails: [{ segmentId: 0, paxId: 0, baggageType: 'Checked', baggageNo: 1 }] },
    tripAddInfo: { offers: [{ productCategory: 'ESIM' }, { productCategory: 'SmartDelay' }] },
  });
  // Sends the same purchases again. The kinds word their refusal differently, hence the
  // alternatives in the pattern.
  for (const kind of kinds) {
    const { complaints } = await trip.buy(right[kind]);
    expect([kind, complaints.join()]).toEqual([kind, expect.stringMatching(/already|was not offered|offer/)]);
  }
});

/**
 * Returns only the fields to replace. The test lays them over the valid body, so the rest of the
 * purchase stays right.
 */
type Change = (right: Body) => Body;
const list = (right: Body, name: string) => right[name] as Body[];
/**
 * Changes the line at index 0 and keeps the others, so the list has its full length and a single
 * wrong entry.
 */
const first =
  (name: string, change: Body): Change =>
  (right) => ({ [name]: list(right, name).map((one, index) => (index ? one : { ...one, ...change })) });
/**
 * Changes the first seat of the first segment. The result holds that segment alone, with its other
 * seats as they were.
 */
const seat = (change: Body): Change => {
  return ({ BookSeatList }) => {
    const [segment] = BookSeatList as { SeatList: Body[] }[];
    const [one, ...others] = segment!.SeatList;
    return { BookSeatList: [{ ...segment, SeatList: [{ ...one, ...change }, ...others] }] };
  };
};
/**
 * `change` goes to the bundle itself and `product` to each of its products, so a case can spoil
 * either level.
 */
const bundle =
  (change: Body, product: Body = {}): Change =>
  ({ Bundles }) => {
    const { Products, ...rest } = Bundles as { Products: Body[] };
    return { Bundles: { ...rest, ...change, Products: Products.map((one) => ({ ...one, ...product })) } };
  };
/**
 * 48 is what the valid add-on purchase charges, so a case that changes another field of the card
 * does not fail on the amount as well.
 */
const card =
  (change: Body, amount = 48): Change =>
  () => ({ CCDetails: newCard(amount, change) });
/**
 * Gives the first passenger a single travel document. `change` comes last, so it can also replace
 * the number 'X1' by an empty one.
 */
const papers = (change: Body): Change =>
  first('Passengers', { TravelDocuments: [{ Number: 'X1', ...change }] });

// The columns are the kind of purchase, the words for the test's title, the change and a part of
// the expected complaint.
it.each<[Kind, string, Change, string]>([
  ['addOns', 'no guid', () => ({ TransactionGUID: undefined }), 'guid of the booking is missing'],
  ['bags', 'no number', () => ({ TransactionId: '' }), 'number of the booking is missing'],
  ['seats', 'the number of another booking', () => ({ TransactionId: '4102810' }), 'two bookings'],
  ['lounges', 'an unknown booking number', () => ({ TransactionId: 7 }), 'no booking "7"'],

  ['addOns', 'a card that is not a record', () => ({ CCDetails: 'abc' }), 'no card record'],
  ['addOns', 'a card number with spaces', card({ CardNumber: '4111 1111 1111 1111' }), 'other signs'],
  ['addOns', 'another type of card', card({ CardType: 'AX' }), 'none of the type "AX"'],
  ['addOns', 'a card that expires in mid-month', card({ ExpirationDate: '2090-05-31T00:00Z' }), 'cannot'],
  ['addOns', 'an old card', card({ ExpirationDate: '2020-05-01T00:00:00.000Z' }), 'expired'],
  ['addOns', 'a card that expires in 2131', card({ ExpirationDate: '2131-07-01T00:00Z' }), 'lasts until'],
  ['addOns', "another member's e-mail address", card({ Email: 'ada@mail.example' }), 'e-mail is ada'],
  ['addOns', 'another amount on the card', card({}, 24), '24 was authorised, 48 is charged'],
  ['addOns', 'a card without a holder', card({ AccountHolder: undefined }), 'lacks AccountHolder'],
  ['addOns', 'a local currency', () => ({ DLocalCurrencyInfo: {} }), 'in its own currency'],

  ['addOns', 'an empty line', () => ({ BookingPriceDetails: [null] }), 'not offered: null'],
  [
    'addOns',
    'another price',
    first('BookingPriceDetails', { TotalAmount: 1 }),
    'not bought as it was offered',
  ],
  [
    'addOns',
    'the same line twice',
    ({ BookingPriceDetails: lines }) => ({ BookingPriceDetails: [lines, lines].flat() }),
    'twice at once',
  ],
  ['addOns', 'another portal', () => ({ PortalId: 93 }), 'PortalId is 92'],
  ['bags', 'a bag at another price', first('BookBaggageSelectionList', { TotalPrice: 1 }), 'not an option'],
  [
    'bags',
    'two options of a kind',
    ({ BookBaggageSelectionList: bags }) => ({ BookBaggageSelectionList: [bags, bags].flat() }),
    'more than one of a kind',
  ],
  ['bags', 'other passengers', () => ({ PaxList: [] }), 'not the PassengerList'],
  ['seats', 'a seat at another price', seat({ BasePrice: 1 }), 'BasePrice was 30, not 1'],
  ['seats', 'another seat fee', seat({ EsaTotal: 0 }), 'the seat fee on flight 2 is 15, not 0'],
  ['seats', 'a seat for the lap infant', seat({ PaxId: 2 }), 'not for this traveller'],
  ['seats', 'a seat that does not exist', seat({ SeatNumber: '99Z' }), 'not free'],
  ['seats', 'a number that is not a text', () => ({ TransactionId: 4_102_801 }), 'no text'],
  ['seats', 'other passengers', () => ({ PaxList: [] }), 'not the Passengers'],
  ['extras', 'the offer of another booking', bundle({ BundleId: 'B-1' }), 'not B-1'],
  ['extras', 'a wrong value of IsBundle', bundle({ IsBundle: false }), 'IsBundle is true'],
  ['extras', 'a product without an id', bundle({}, { ProductId: undefined }), 'no product "undefined"'],
  ['extras', 'passengers as numbers', bundle({}, { PaxIds: [0, 1, 2] }), 'as texts'],
  ['lounges', 'a lounge of another airport', first('lstLounggeInfo', { LoungeInfo: 'X' }), 'not offered'],
  [
    'lounges',
    'prices of another passenger',
    first('lstPriceDetailAOSInfo', { PaxOrder: 1 }),
    'the same travellers',
  ],
  ['checkIn', 'no passport number', papers({ Number: '' }), 'lacks passport_number'],
  ['checkIn', 'an old passport', papers({ Expires: '2021-01-01' }), 'before the last flight lands'],
])('the service complains about a purchase of %s with %s', async (kind, _, change, complaint) => {
  // Each case starts with its own booking, and its valid purchase is worked out from that booking.
  const trip = bookedTrip();
  const right: Purchase = (await validPurchases(trip))[kind];
  // The change is spread last and wins. A value of undefined wins too, which is how a case takes a
  // field away.
  const { complaints } = await trip.buy({ ...right, body: { ...right.body, ...change(right.body) } });
  // Looks for the text anywhere in the joined complaints, so a change may cause further complaints
  // without failing the test.
  expect(complaints.join('\n')).toContain(complaint);
});

// The first column chooses the sample booking. Most cases send the valid purchase unchanged,
// because the state of the booking is the reason to complain. The fourth column is for a case that
// needs another body.
it.each<[number, Kind, string, Body?]>([
  [9, 'addOns', 'refused or not verified'],
  [12, 'seats', 'refused or not verified'],
  [11, 'bags', 'no seats, no bags'],
  [11, 'addOns', 'DLocalCurrencyInfo is not {COP, 3950}'],
  [11, 'addOns', 'no new card', { CCDetails: newCard(24) }],
  [14, 'extras', 'no card can be charged'],
])(
  'for the booking of row %i, a purchase of %s gets the complaint "%s"',
  async (row, kind, complaint, change = {}) => {
    const trip = bookedTrip({ row });
    const right: Purchase = (await validPurchases(trip))[kind];
    const { complaints } = await trip.buy({ ...right, body: { ...right.body, ...change } });
    expect(complaints.join('\n')).toContain(complaint);
  },
);

it("the service complains about a new card's number in any request but a purchase", async () => {
  const trip = bookedTrip();
  const { addOns } = await validPurchases(trip);
  const body = { ...addOns.body, CCDetails: newCard(48) };
  // Shows first that this card is accepted within a purchase. The complaint below then comes from
  // where the number stands and not from the card.
  expect((await trip.buy({ ...addOns, body })).complaints).toEqual([]);
  const { complaints } = await trip.call('/seatapi/api/PostBook/PostBookingAvailability', {
    Guid: trip.guid,
    note: '4111 1111 1111 1111',
  });
  // The array must match as a whole, so the request gets this complaint and no other.
  expect(complaints).toEqual([expect.stringContaining('card number')]);
});
