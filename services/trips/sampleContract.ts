/*
 * Builds the contract behind a sample flight by the same steps as a sale: a search, trips for its
 * segments, a fare and the record of a checkout. searchOf turns the plan into a search, makeTrip
 * fills in the flights, and describe joins it all with a model fare. The random source is seeded
 * with the sample's number, so the number and the plan steer what is drawn.
 */
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { type Contract, describe } from '../offers/contract';
import { makeFares } from '../offers/fares';
import { kinds } from '../offers/kinds';
import type { FlightSearch } from '../offers/search';
import { makeTrip } from '../offers/ways';
import { seeded } from '../seeded';
import { dayAt } from './localTimes';
import { parties } from './people';
import type { FlightPlan, PlannedWay } from './samples';

const nothing = { name: '', amount: 0 };

/**
 * One way gives type 1, two give 2 and more give 4. The ends of a route are its first and last
 * three letters: 'LAX-ORD-JFK' flies from LAX to JFK. A family counts as two adults and a lap
 * infant.
 */
function searchOf(ways: PlannedWay[], party: keyof typeof parties): FlightSearch {
  return {
    tripType: ways.length > 2 ? 4 : ways.length,
    segments: ways.map(({ route, day: days }) => {
      const [from, to] = [route.slice(0, 3), route.slice(-3)];
      return { from, to, date: dayAt(from, days) };
    }),
    adults: party === 'one' ? 1 : 2,
    seniors: 0,
    children: 0,
    lapInfants: party === 'family' ? 1 : 0,
    seatInfants: 0,
    childAge: [],
    cabin: 1,
    airline: '',
    nonStop: false,
  };
}

/**
 * searchOf gets no ways here, so its type and segments are replaced by those of a fixed one-way
 * search.
 */
const anyFare = () =>
  makeFares(
    {
      ...searchOf([], 'one'),
      tripType: 1,
      segments: [{ from: 'LAX', to: 'JFK', date: '2099-11-15' }],
    },
    0,
  )[0]!;
/**
 * Made at the first call and then shared by all samples. Contracts must copy it, as the spread
 * below does, and not change it.
 */
let fareModel: ReturnType<typeof anyFare> | undefined;

/** Returns the contract behind a sample flight, as if the checkout had sold it. */
export function sampleContract(number: number, plan: FlightPlan, portal: number): Contract {
  const { airline, price, ways, party = 'two' } = plan;
  const search = searchOf(ways, party);
  // One source serves all ways in turn, so their order affects what each one draws.
  const random = seeded(`trip ${number}`);
  const trips = ways.map(({ route, hour }, index) => {
    // Airports between the ends: 'LAX-ORD-JFK' gives ORD, and a direct route gives an empty list.
    const over = route.split('-').slice(1, -1);
    const { trip } = makeTrip(random, search.segments[index]!, search.cabin, { airline, over, hour });
    return { ...trip, BoundType: index ? 1 : 2 };
  });
  fareModel ??= anyFare();
  const key = `T${number}`;
  const contract = describe({
    key,
    sid: number,
    XmlId: number,
    kind: kinds.codeshare,
    keptSearch: { search, listingRequests: 1, portal: String(portal), soldOut: [] },
    search,
    fare: {
      ...fareModel,
      XmlId: number,
      ContractLocatorKey: key,
      trips,
      airlineCode: airline,
      ValidatingCarrier: airline,
      IsLCCContract: false,
      PriceDetails: { ...fareModel.PriceDetails, DisplayPrice: cents(price * currencyOf(portal).ratio) },
    },
    kept: {
      verified: true,
      brandOrder: 0,
      priceChange: 0,
      code: nothing,
      giftCard: nothing,
      billing: { country: 'US', state: 'NY' },
      addOns: [],
      usedSwitches: [],
      paxinfo: parties[party],
    },
  });
  // Sample flights include a carry-on bag and can be changed for a fee.
  return { ...contract, brand: { ...contract.brand, attributes: contract.brands[1]!.attributes } };
}
