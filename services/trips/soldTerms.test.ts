/*
 * Books flights through the checkout, opens the result as a trip and checks that it still matches
 * what was sold. Both tables of cases go through `bookTrip`, which pays, insists on a booking
 * without complaints and returns the trip with its directions.
 */
import { bookedTrip } from '../../test/bookedTrip';
import { type Body, book, pay, prepareBooking, sam, withCard } from '../../test/bookingTraveller';

type Upgrade = { Data: { PriceDetail: { totalPriceWithDisount: number } } };
type Message = { Description: string; ServiceType: string; SubCodeDescription: string };
type Flight = { dbBrandMessage: string; sourceCity: string };
type Details = { contract: { trips: { bound: string; flights: Flight[] }[] } };

/** Books the flights of a search link and opens the trip. */
async function bookTrip({ segments = 'LAXJFK20991115', tripType = 1, brandOrder = 0 }) {
  const from = `/airsearchapi/deeplink/parsedeeplink?tripType=${tripType}&ad=1&class=1&segments=${segments}`;
  const { person, total } = await prepareBooking({ from, headers: sam });
  const upgrade = { value: 1, brandOrder };
  // Brand 0 is falsy, so no upgrade is requested and the first total is paid.
  const better = brandOrder
    ? await person.call<Upgrade>(`${pay}/payment/ManageAllAirlineUpSellService`, upgrade)
    : undefined;
  const sent = await book(person, withCard(better?.data.Data.PriceDetail.totalPriceWithDisount ?? total));
  expect(sent.complaints).toEqual([]);
  const { BookingGUID: guid, BookingNumber: number } = (await person.end()).Data as Body;
  // The trip needs the state in which the booking was made.
  const trip = bookedTrip({ guid: String(guid), number: Number(number), state: person.state });
  const { contract } = (await trip.load.details()).bookings[0]!.data as unknown as Details;
  return { trip, ways: contract.trips };
}

// Each row has the brand, its terms, and the numbers of carry-on and checked bag options. F means
// included, C sold and D not offered. With brand 2 the first checked bag is included, so two
// options remain instead of three.
it.each([
  [
    0,
    ['PERSONAL ITEM F', 'CARRY ON HAND BAGGAGE C', 'FIRST CHECKED BAG C', 'No refund D', 'No changes D'],
    1,
    3,
  ],
  [1, ['CARRY ON HAND BAGGAGE F', 'FIRST CHECKED BAG C', 'No refund D', 'Changes for a fee C'], 0, 3],
  [2, ['CARRY ON HAND BAGGAGE F', 'FIRST CHECKED BAG F', 'Refundable F', 'Free changes F'], 0, 2],
])(
  'a trip booked with brand %i keeps its terms, and no bag it includes is sold again',
  async (brandOrder, terms, carryOn, checked) => {
    const { trip, ways } = await bookTrip({ brandOrder });
    const messages: Message[] = JSON.parse(ways[0]!.flights[0]!.dbBrandMessage);
    expect(messages.map((one) => `${one.Description || one.SubCodeDescription} ${one.ServiceType}`)).toEqual(
      terms,
    );
    const [bags] = (await trip.load.bags()).BaggageSegments[0]!.PassengerBaggage;
    expect(bags!.BaggageOptionData).toMatchObject({
      CarryOnBaggageOptions: { length: carryOn },
      CheckedBaggageOptions: { length: checked },
    });
  },
);

// Every link is sent as type 4, yet the expected type follows from the route. In the last row the
// trip ends where it began, so its destination is CDG, the start of the last flight. Type 4 puts
// all flights into one direction, hence the single start.
it.each([
  ['LAXFCO20991115-CDGLAX20991125', 3, 'FCO', ['LAX', 'CDG']],
  ['LAXFCO20991115-FCOLAX20991125', 2, 'FCO', ['LAX', 'FCO']],
  ['LAXFCO20991115-CDGLHR20991125', 4, 'LHR', ['LAX']],
  ['LAXFCO20991115-FCOCDG20991120-CDGLAX20991125', 4, 'CDG', ['LAX']],
])(
  'a trip booked as "%s" has the right type, destination and flights',
  async (segments, TripType, ToCityCode, starts) => {
    const { trip, ways } = await bookTrip({ segments, tripType: 4 });
    const item = (await trip.load.upcoming()).find(({ TransactionGUID }) => TransactionGUID === trip.guid);
    expect(item).toMatchObject({ TripType, FromCityCode: 'LAX', ToCityCode });
    expect(ways.map(({ flights }) => flights[0]!.sourceCity)).toEqual(starts);
  },
);
