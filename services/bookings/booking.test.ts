/*
 * Runs bookings against the service and checks both its answers and its complaints. One helper
 * assembles a complete, valid request with a total of 654, and a table of wrong requests alters it
 * one aspect at a time, so a complaint can be traced to its change. Further tables cover calls
 * made while a price question is open and requests that are refused with an error code. A fare has
 * to be verified and have travellers before it can be booked, and the outcome is read after that.
 */
import {
  type Body,
  book,
  pay,
  prepareBooking,
  sam,
  type Traveller,
  traveller,
  withCard,
} from '../../test/bookingTraveller';
import { callService } from '../index';
import type { AddOn } from '../offers/addOns';
import type { baggageSegments } from '../offers/bags';
import { kinds } from '../offers/kinds';
import type { SeatSegment } from '../offers/seatMap';
import type { BookRequest } from './purchase';

/** Two adults and a lap infant with a promo code, seats, a bag, insurance and a car. */
async function everything() {
  const { person } = await prepareBooking({ headers: sam });
  const { call, kept } = person;
  const { PriceDetails } = (await person.load()).data.Data;
  // The average listing price is moved to exactly 250 by adding the difference, so that the totals
  // below stay fixed. It must be read before the change is set.
  kept().priceChange = 250 - PriceDetails.ListingAvgPriceWithoutAncillary;
  await call(`${pay}/payment/applypromocodeorgiftcard`, { Code: 'WELCOME20' });

  const seats = (await call<{ SeatMapSegment: SeatSegment[] }>('/seatapi/api/Availability')).data
    .SeatMapSegment;
  const row = seats[0]!.SeatMap.SeatRows.find(
    ({ RowIndex, Seats }) =>
      RowIndex > 13 && Seats.filter((seat) => seat.CssClass.includes('avail')).length > 2,
  )!;
  // The index becomes the PaxId, so the first free seat goes to traveller 0 and the second to
  // traveller 1, the two adults. The lap infant, traveller 2, gets none.
  const SeatList = row.Seats.filter((seat) => seat.CssClass.includes('avail'))
    .slice(0, 2)
    .map((seat, PaxId) => {
      const { SeatPriceDetail, OfferItemRefID } = seat.SeatPaxPriceDetails[PaxId]!;
      const { BasePrice, Tax } = SeatPriceDetail;
      const { OfferID, PaxSegmentRefID } = seat;
      const SeatNumber = `${row.RowIndex}${seat.ColumnName}`;
      return { SegmentID: 0, PaxId, SeatNumber, BasePrice, Tax, OfferID, PaxSegmentRefID, OfferItemRefID };
    });
  type Bags = { BaggageSegments: ReturnType<typeof baggageSegments> };
  const bags = (await call<Bags>('/baggageapi/payment/GetBaggageData')).data.BaggageSegments;
  const [bag] = bags[0]!.PassengerBaggage[0]!.BaggageOptionData.CheckedBaggageOptions;
  const addOns = (
    await call<{ OptionalServices: AddOn[] }>(
      '/additionalserviceapi/api/AdditionalServices/GetAdditionalServices',
      { billingCountry: 'US', optionalServiceList: ['Insurance', 'FlexibleTicket'] },
    )
  ).data.OptionalServices;
  const carId = `C${0}-0`;
  // The car must be verified before the booking, because `checkCar` compares the request with the
  // car kept on the contract. The request repeats the ConversationID of this answer, which must
  // match the booked fare.
  const { data: car } = await callService<{
    ConversationID: string;
    CarDetails: { CarBillingDetail: { PriceDetail: { CarPriceSpecification: Body } } };
  }>('POST', '/tavo/api/car/VerifyCar?Source=trip_attach', {
    state: person.state,
    headers: { conversationkey: `${person.key}-0` },
    body: { CarID: carId },
  });
  // The total of 654 includes 24 for the seats and 50 for the car. An add-on's name and its price
  // record must be sent together and in the same order.
  const request: BookRequest = {
    ...withCard(654),
    preBookingSeats: [{ SeatList, SegmentOrder: 0 }],
    bookBaggageSelections: bag!.BookBaggageSelections,
    selectedAncillaryItems: ['Insurance'],
    selectedAncillaryList: [addOns[0]!.BookingPriceDetails],
    CouponLocatorKey: 'CPN-WELCOME20',
    CouponCode: 'WELCOME20',
    SelectedCarDetails: {
      ...car.CarDetails.CarBillingDetail.PriceDetail.CarPriceSpecification,
      ConversationId: car.ConversationID,
      VehicleId: carId,
    },
  };
  return { person, request, SeatList };
}

it('the service splits a price into fare, taxes and fee, and charges nothing for a lap infant', async () => {
  const person = await traveller();
  const { PriceDetails } = await person.verify();
  person.kept().priceChange = 250 - PriceDetails.ListingAvgPriceWithoutAncillary;
  const { PriceDetails: price } = (await person.load()).data.Data;
  // The parts add up to the total: 187.5 + 37.5 is 225 for each adult, 450 for both, and the fee
  // of 50 makes 500. That is an average of 250 for two paying travellers.
  expect(price).toMatchObject({
    priceBreakUp: [
      { pax: 2, travelerType: 'Adult', basePrice: 187.5, tax: 37.5 },
      { pax: 1, travelerType: 'Lap Infant', basePrice: 0, tax: 0 },
    ],
    agencyFee: 50,
    totalPrice: 500,
    totalPriceWithDisount: 500,
  });
});

it('the service accepts a booking for the total that was shown, and complains about a second one', async () => {
  const { person, request } = await everything();
  const first = await book(person, request);
  // The empty complaints are the baseline for the table of wrong requests below: the unchanged
  // request passes, so a complaint there comes from the change.
  expect(first).toMatchObject({ data: { IsSuccess: true, Error: '' }, complaints: [] });
  const second = await book(person, request);
  expect(second.data.IsSuccess).toBe(true);
  expect(second.complaints).toEqual([expect.stringContaining('booked twice')]);

  const added = {
    IsSeatAdded: true,
    IsBaggageAdded: true,
    IsInsuranceAdded: true,
    isPriceDropAssistanceAdded: false,
  };
  const { Message, Data } = await person.end();
  expect({ Message, Data }).toMatchObject({ Message: 'SUCCESS', Data: { ...added, isCcd: false } });
  expect(await person.told()).toMatchObject({ Message: 'COMPLETE', Data: { BookingGUID: Data.BookingGUID } });
  // What is stored must contain neither the card number nor the security code. The quotes around
  // 123 keep longer numbers with these digits from matching.
  expect(JSON.stringify([...person.state.map('bookings').values()])).not.toMatch(/4111.?1111|"123"/);
});

/**
 * A change returns only the fields to replace. They are spread over the right request one level
 * deep, so a change inside a nested object has to copy the rest of it.
 */
type Change = (right: BookRequest, seats: Body[]) => Partial<BookRequest>;
const details = ({ paymentDetails }: BookRequest, cardInfo: Body): Partial<BookRequest> => ({
  paymentDetails: { ...paymentDetails, cardInfo: { ...paymentDetails?.cardInfo, ...cardInfo } },
});
const withSeats = (SeatList: Body[]) => ({ preBookingSeats: [{ SeatList }] });
/**
 * Points travel as a string and must match the amount: at 100 points per unit, 10 needs '1000'. An
 * add-on is named by its family and its type, joined by an underscore.
 */
const points = (Amount: number, Points: string, ProductType = 'Air') => ({
  RedeemPoints: [{ ProductType, Amount, Points }],
});
/**
 * Each row holds the test's wording, the change and a part of the expected complaint. The wrong
 * totals follow from 654: without the seats' 24 it is 630, without the car's 50 it is 604. One
 * change may cause several complaints; the two rows with `isRecommend` send the same change and
 * look for different ones.
 */
const wrong: [string, Change, string][] = [
  ['a total without the seats', () => ({ oldSelectedPrice: 630 }), 'seats (24) not counted'],
  ['a total without the car', () => ({ oldSelectedPrice: 604 }), 'car (50) not counted'],
  ['another amount on the card', (right) => details(right, { amount: '604.00' }), '604 was authorised'],
  [
    'an address with special characters',
    ({ paymentDetails: paid }) => ({
      paymentDetails: { ...paid, billingInfo: { ...paid?.billingInfo, address1: '1/2 Main St.' } },
    }),
    'that no bank takes',
  ],
  ['an old card', (right) => details(right, { expiryDate: '05/2020' }), 'expired'],
  [
    'another amount at the lender',
    () => ({ paymentMethod: 'affirmpay', affirmCheckoutToken: 'af-60400' }),
    '604 was authorised',
  ],
  ['a year of two digits', (right) => details(right, { expiryDate: '05/90' }), 'cannot expire'],
  ['PayPal with a card', () => ({ paymentMethod: 'paypal' }), 'must not contain a card'],
  ["another member's saved card", () => ({ paymentMethod: 'savecard' }), 'has no saved card'],
  [
    'one seat for two',
    (_, [one, two]) => withSeats([one!, { ...two, SeatNumber: one!.SeatNumber }]),
    'two travellers',
  ],
  ['two seats for one', (_, [one, two]) => withSeats([one!, { ...two, PaxId: 0 }]), 'second one'],
  ['a seat for the lap infant', (_, [one]) => withSeats([{ ...one, PaxId: 2 }]), 'not for this traveller'],
  ['a seat on another flight', (_, [one]) => withSeats([{ ...one, SegmentID: 1 }]), 'another flight'],
  ['a seat at another price', (_, [one]) => withSeats([{ ...one, BasePrice: 1 }]), 'BasePrice was 10, not 1'],
  [
    'a seat under an offer that was never made',
    (_, SeatList) => ({ preBookingSeats: [{ SeatList, ShoppingResponseRefID: 'SR-1' }] }),
    'nothing was offered under SR-1',
  ],
  ['a seat that does not exist', (_, [one]) => withSeats([{ ...one, SeatNumber: '99Z' }]), 'not free'],
  [
    'two checked options in one direction',
    ({ bookBaggageSelections }) => ({
      bookBaggageSelections: [...bookBaggageSelections!, ...bookBaggageSelections!],
    }),
    'second choice',
  ],
  [
    'a bag at another price',
    ({ bookBaggageSelections: [bag] = [] }) => ({ bookBaggageSelections: [{ ...bag, TotalPrice: 1 }] }),
    'not on sale for 1',
  ],
  [
    'an add-on that is not sold',
    () => ({ selectedAncillaryItems: ['PriceDrop'] }),
    'PriceDrop is not on sale',
  ],
  ['an add-on twice', () => ({ selectedAncillaryItems: ['Insurance', 'Insurance'] }), 'bought twice'],
  [
    'both support packages',
    () => ({ selectedAncillaryItems: ['SupportPackagePremium', 'SupportPackagePlatinum'] }),
    'both support packages',
  ],
  ['no price records of the add-ons', () => ({ selectedAncillaryList: [] }), 'price records'],
  ['an order of CancelAnytime', () => ({ refundOrderId: 1 }), 'CancelAnytime'],
  ['another code', () => ({ CouponCode: 'PC10' }), 'not "PC10"'],
  ['points beside a code', () => points(10, '1000'), 'beside a code'],
  ['too many points on the fare', () => points(60, '6000'), '50 is the most'],
  ['points at another rate', () => points(10, '10'), 'worth 1000 points'],
  [
    'more points than the add-on costs',
    () => points(80, '10000', 'AirAncillary_FlexibleTicket'),
    '72 is the most',
  ],
  [
    'another car',
    ({ SelectedCarDetails }) => ({ SelectedCarDetails: { ...SelectedCarDetails, VehicleId: 'X' } }),
    'not verified last',
  ],
  [
    'the car of another flight',
    ({ SelectedCarDetails }) => ({ SelectedCarDetails: { ...SelectedCarDetails, ConversationId: 'K1-1' } }),
    'belongs to K1-1',
  ],
  ['a hotel', () => ({ conversationKey: 'H' }), 'hotel'],
  [
    'a car at another price',
    ({ SelectedCarDetails }) => ({ SelectedCarDetails: { ...SelectedCarDetails, TotalCost: 1 } }),
    "the car's TotalCost",
  ],
  ['an unexpected rebook', () => ({ isRebook: true }), 'asked nothing'],
  ['a recommended fare without a sold-out one', () => ({ isRecommend: true }), 'did not end sold out'],
  ['a recommended fare with a card', () => ({ isRecommend: true }), 'its own card'],
];
it.each(wrong)('the service complains about %s in a booking request', async (_, change, complaint) => {
  const { person, request, SeatList } = await everything();
  const { complaints } = await book(person, { ...request, ...change(request, SeatList) });
  expect(complaints.join('\n')).toContain(complaint);
});

/**
 * These fields are sent twice, with and without an underscore, and both must agree. A rebook type
 * of 3 beside 0 is what makes a request contradict itself.
 */
const accepted = { isAccepted_: true, isAccepted: true, reBookType_: 0, reBookType: 0 };
const others: [string, (person: Traveller) => Promise<{ complaints: string[] }>, string][] = [
  [
    'a doubled field with two values',
    ({ call }) => call(`${pay}/book/rebook`, { ...accepted, reBookType_: 3 }),
    'contradicts itself',
  ],
  [
    'other add-ons than before',
    ({ call }) => call(`${pay}/book/rebook`, { ...accepted, selectedAncillaryList: [{}] }),
    'other add-ons',
  ],
  ['a missing passport', ({ savePax }) => savePax(), 'traveller 0 has no passport'],
  [
    'a minor alone on a flight with stops',
    ({ savePax }) => savePax({ isUmnrBooking: true }),
    'does not take minors alone',
  ],
  [
    'the id of another contract',
    ({ call }) => call(`${pay}/payment/getflightbookingstatus`, { xmlid: 3 }),
    'has the id 7, not 3',
  ],
];
it.each(others)(
  "the service complains about %s while a new price is waiting for the traveller's answer",
  async (_, ask, complaint) => {
    // The search has a single traveller, which the case of the minor flying alone depends on.
    const from = '/airsearchapi/deeplink/parsedeeplink?tripType=1&ad=1&class=1&segments=JFKLHR20991115';
    const { person, total } = await prepareBooking({ cases: 'priceUp', from, XmlId: kinds.overnight });
    await book(person, withCard(total));
    // `ask` runs only after the booking has reached its outcome, the raised price; before that
    // there is no question to answer.
    await person.end();
    expect((await ask(person)).complaints.join('\n')).toContain(complaint);
  },
);

/**
 * Each row holds the error code, the test's wording and the change. 5000 points match an amount of
 * 50, so it is the balance that refuses them; 4000 are accepted in the last test.
 */
const refused: [string, string, (right: BookRequest) => Partial<BookRequest>][] = [
  ['CARD_DETAILS_MISSING', 'a card without a number', (right) => details(right, { cardNumber: '' })],
  ['CARD_CVV_MISSING', 'a card without a code', (right) => details(right, { cvvNumber: '' })],
  ['INSUFFICIENT_POINTS', 'more points than there are', () => points(50, '5000')],
];
it.each(refused)('the service answers %s to %s, and books nothing', async (refusal, _, change) => {
  const { person, total } = await prepareBooking({ headers: sam });
  const right = withCard(total);
  // `toEqual` also rules out further fields, so a refusal carries no booking number or GUID.
  expect((await book(person, { ...right, ...change(right) })).data).toEqual({
    IsSuccess: false,
    Error: refusal,
  });
  expect((await book(person, right)).data.IsSuccess).toBe(true);
});

it('the service refuses to book a fare that was not verified or has no travellers', async () => {
  const person = await traveller();
  expect(await book(person, withCard(1))).toMatchObject({
    data: { Error: 'CONTRACTNOTFOUND' },
    complaints: ['the fare was never verified'],
  });
  const { PriceDetails } = await person.verify();
  // The total is right this time, so the complaints stay empty and the missing travellers are the
  // only reason for the refusal.
  expect(await book(person, withCard(PriceDetails.totalPriceWithDisount))).toMatchObject({
    data: { Error: 'PAX_DETAILS_MISSING' },
    complaints: [],
  });
});

it('a lower price keeps the points of the attempt before it', async () => {
  const { person } = await prepareBooking({ headers: sam, cases: 'priceDown' });
  const { ListingAvgPriceWithoutAncillary } = (await person.load()).data.Data.PriceDetails;
  person.kept().priceChange = 200 - ListingAvgPriceWithoutAncillary;
  const total = (await person.load()).data.Data.PriceDetails.totalPriceWithDisount;
  const paid = points(40, '4000');
  await book(person, { ...withCard(total - 40), ...paid });
  const { Message, Errors } = await person.end();
  // The first error holds the new total. The points stay at 40 even if the lower price allows
  // fewer; `checkPoints` accepts that only for a rebook with the same product type and amount.
  const again = { ...withCard(Number(Errors[0]) - 40), ...paid, isRebook: true };
  expect([Message, (await book(person, again)).complaints]).toEqual(['CHANGEPRICE', []]);
});
