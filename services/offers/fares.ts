import { airlines } from '../data/airlines';
import { type Airport, airports, distance, findAirport } from '../data/airports';
import { cents } from '../money';
import { type Seeded, seeded } from '../seeded';
import { brandName } from './brands';
import { lowestPrice, moveDay } from './dayPrice';
import { isAlternate, isOrdinary, kindCount, kindOf, kinds } from './kinds';
import { agencyFee } from './price';
import { type FlightSearch, partyOf, type SearchSegment } from './search';
import { cabinNames, carriers, delayUntilAfter, makeTrip, type Trip, type Way } from './ways';

const fareCount = 144;
/** Opaque type of fares that hide nothing. Higher types hide part of the itinerary. */
export const OPEN_FARE = 2;
const shortDrive = 90;

type Offer = { XmlId: number; trips: Trip[]; cost: number };

const today = () => new Date().toISOString().slice(0, 10);

function segmentOf({ ListOfFlight }: Trip): SearchSegment {
  const [first, last] = [ListOfFlight[0]!, ListOfFlight.at(-1)!];
  return { from: first.DepartureAirport, to: last.ArrivalAirport, date: first.departDate.slice(0, 10) };
}

function neighbour(code: string): Airport | undefined {
  const airport = findAirport(code)!;
  return airports
    .filter((other) => other !== airport && distance(airport, other) < shortDrive)
    .sort((a, b) => distance(airport, a) - distance(airport, b))[0];
}

/**
 * Returns the cheaper of the two neighbouring days, unless the traveller would then depart after the return flight. Never
 * returns a past day.
 */
function otherDay(segment: SearchSegment, next?: SearchSegment): string {
  const [before, after] = [-1, 1].map((by) => moveDay(segment.date, by)) as [string, string];
  if (next && after > next.date && before >= today()) return before;
  const priceOn = (date: string) => lowestPrice({ segments: [{ ...segment, date }] });
  return before > today() && priceOn(before) < priceOn(after) ? before : after;
}

/**
 * Creates the departing flight of a fare, with the airports, date or connections that its kind requires. The other
 * parts of the trip are created in the same way for every kind.
 */
function wayOut(random: Seeded, search: FlightSearch, kind: number, airline: string): Way {
  const [segment, next] = search.segments as [SearchSegment, SearchSegment?];
  const { cabin, nonStop } = search;
  // A trip that returns on the same day departs in the morning.
  const isSameDay = next?.date === segment.date;
  const hour = isSameDay ? random.between(5, 8) : undefined;
  if (kind === kinds.nearbyAirport) {
    const [from, to] = [neighbour(segment.from)?.code, neighbour(segment.to)?.code];
    const changed = from && from !== segment.to ? { from } : to && to !== segment.from ? { to } : {};
    const way = makeTrip(random, { ...segment, ...changed }, cabin, { airline, nonStop, hour });
    const flags = { isNearByOrigin: 'from' in changed, isNearByDestination: 'to' in changed };
    return { ...way, trip: { ...way.trip, ...flags } };
  }
  if (kind === kinds.otherDate) {
    const way = makeTrip(random, { ...segment, date: otherDay(segment, next) }, cabin, { airline, nonStop });
    return { ...way, trip: { ...way.trip, IsAlternateDate: true } };
  }
  const overnight = kind === kinds.overnight && !nonStop && !isSameDay;
  return makeTrip(random, segment, cabin, { airline, nonStop, overnight, hour });
}

/** Moves each part of a trip so that it departs at least an hour after the previous one has landed. */
function inOrder(ways: Way[]): Way[] {
  const moved: Way[] = [];
  for (const way of ways) {
    const before = moved.at(-1)?.trip.ListOfFlight.at(-1);
    moved.push(before ? { ...way, trip: delayUntilAfter(way.trip, before.arrivalDate) } : way);
  }
  return moved;
}

function makeOffers(search: FlightSearch): Offer[] {
  const { segments, cabin, airline, nonStop, tripType } = search;
  const random = seeded(JSON.stringify([segments, cabin, airline, nonStop]));
  const [first, ...later] = segments as [SearchSegment, ...SearchSegment[]];
  const possible = carriers(findAirport(first.from)!, findAirport(first.to)!);
  const waysBack = (code: string) =>
    later.map((segment) => {
      const way = makeTrip(random, segment, cabin, { airline: code, nonStop });
      return { ...way, trip: { ...way.trip, BoundType: 1 } };
    });
  const offer = (XmlId: number, ways: Way[]): Offer => ({
    XmlId,
    trips: inOrder(ways).map((way) => way.trip),
    cost: ways.reduce((total, way) => total + way.cost, 0),
  });
  const carrier = () => (airline && airline in airlines ? airline : random.pick(possible));

  if (tripType !== 2) {
    return Array.from({ length: fareCount }, (_, XmlId) => {
      const code = carrier();
      return offer(XmlId, [wayOut(random, search, kindOf(XmlId), code), ...waysBack(code)]);
    });
  }
  // Each group combines three departing flights with three return flights of the same airline, so that selecting one
  // direction leaves a choice for the other.
  return Array.from({ length: fareCount / 9 }, (_, group) => {
    const code = carrier();
    const backs = [waysBack(code), waysBack(code), waysBack(code)];
    return [0, 1, 2].flatMap((place) => {
      const number = group * 3 + place;
      const kind = kindOf(number);
      const out = wayOut(random, search, kind, code);
      const turn = Math.floor(number / kindCount) * 3;
      return backs.map((back, index) => offer(kind + kindCount * (turn + index), [out, ...back]));
    });
  }).flat();
}

/**
 * Sets the prices. The cheapest ordinary fare costs exactly `lowestPrice`. The first fares for another date and with
 * another airport cost the `lowestPrice` of their own dates and route, which may be less. No other fare is cheaper than
 * the cheapest ordinary one, so that fares for the requested dates are never far down the list.
 */
function setPrices(offers: Offer[], search: FlightSearch, random: Seeded): Offer[] {
  const least = Math.min(...offers.filter(({ XmlId }) => isOrdinary(XmlId)).map(({ cost }) => cost));
  const lowest = lowestPrice(search);
  const lowestOf = ({ XmlId, trips }: Offer) =>
    isAlternate(XmlId) ? lowestPrice({ ...search, segments: trips.map(segmentOf) }) : lowest;
  return offers.map((offer) => {
    const ownLowest = lowestOf(offer);
    if (isAlternate(offer.XmlId) && offer.XmlId < kindCount) return { ...offer, cost: ownLowest };
    const floor = Math.max(ownLowest, lowest);
    const cost = (offer.cost / least) * lowest;
    const isPossible = isOrdinary(offer.XmlId) || cost > floor;
    return { ...offer, cost: isPossible ? cost : floor * (1.02 + random.next() * 0.2) };
  });
}

const remembered = new Map<string, Offer[]>();
const mostRemembered = 200;

function offersOf(search: FlightSearch): Offer[] {
  const { segments, cabin, airline, nonStop, tripType } = search;
  const key = JSON.stringify([segments, cabin, airline, nonStop, tripType]);
  let offers = remembered.get(key);
  if (!offers) {
    offers = setPrices(makeOffers(search), search, seeded(key)).sort((a, b) => a.cost - b.cost);
    if (remembered.size >= mostRemembered) remembered.delete(remembered.keys().next().value!);
    remembered.set(key, offers);
  }
  return offers;
}

const monthDay = (text: string) =>
  new Date(`${text.slice(0, 10)}T00:00:00Z`).toLocaleDateString('en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: 'UTC',
  });

function kindRecord(XmlId: number, trips: Trip[], saving: number, cabin: number) {
  const kind = kindOf(XmlId);
  const isNearby = trips.some((trip) => trip.isNearByOrigin || trip.isNearByDestination);
  const isOtherDate = trips.some((trip) => trip.IsAlternateDate);
  return {
    OpaqueType: kind === kinds.masked ? 3 + (Math.floor(XmlId / kindCount) % 2) : OPEN_FARE,
    IsFarefamilyPopupDisplay: kind === kinds.familyPopup,
    // Brands that the traveller compares among the results. The checkout does not offer them again.
    fareFamilies: kind === kinds.familyPopup ? [{ fareFamily: brandName(cabin, 1) }] : [],
    IsBrevassa: kind === kinds.brevassa,
    engine: kind === kinds.brevassa ? '3,7' : '7',
    IsNearByAirport: isNearby,
    IsAlternateDate: isOtherDate,
    alternateDate: isOtherDate
      ? trips.map((trip) => monthDay(trip.ListOfFlight[0]!.departDate)).join(' - ')
      : undefined,
    alternateMsgType: isNearby ? 'NEARBYAIRPORT' : isOtherDate ? 'ALTERNATEDATE' : undefined,
    savingAmount: isNearby || isOtherDate ? Math.max(0, saving) : 0,
  };
}

function tripsOf({ XmlId, trips }: Offer, cabin: number): Trip[] {
  const kind = kindOf(XmlId);
  const brand = { CurrentBrandName: brandName(cabin, 0), BrandId: '0' };
  const partner =
    kind === kinds.codeshare ? { OperatedBy: 'SkyLink Regional', OperatedByText: 'SkyLink Regional' } : {};
  return trips.map((trip) => ({
    ...trip,
    airlineCode: kind === kinds.masked ? 'gen' : trip.airlineCode,
    ListOfFlight: trip.ListOfFlight.map((flight) => ({
      ...flight,
      ...brand,
      ...partner,
      Engine: kind === kinds.brevassa ? '3,7' : '7',
    })),
  }));
}

export type Fare = ReturnType<typeof makeFares>[number];

export const keyOf = (sid: number, XmlId: number) => `K${sid}${String(XmlId).padStart(3, '0')}`;

/** Returns the fares of a search, cheapest first. The same search always finds the same fares, whatever its party. */
export function makeFares(search: FlightSearch, sid: number, { rate = 1 } = {}) {
  const offers = offersOf(search);
  const { cabin } = search;
  const { seated } = partyOf(search);
  const ordinary = offers.filter(({ XmlId }) => isOrdinary(XmlId));
  // The recommended fare is nonstop if possible and never the cheapest, so that every list shows both labels.
  const [cheapest, ...dearer] = ordinary as [Offer, ...Offer[]];
  const best = dearer.find(({ trips }) => trips.every((trip) => trip.stops === 0)) ?? dearer[0];
  return offers.map((offer) => {
    const { XmlId } = offer;
    const price = cents(offer.cost * rate);
    const code = offer.trips[0]!.airlineCode;
    const isUpgradable = !airlines[code]!.low;
    return {
      XmlId,
      ContractLocatorKey: keyOf(sid, XmlId),
      Sid: sid,
      Label: '',
      SCRecommendationScore: offer === best ? 1 : cents(cheapest.cost / offer.cost / 1.2),
      RecommendedContractIndex: XmlId,
      PriceDetails: {
        DisplayPrice: price,
        IsAvg: false,
        MaxAllowedRedeemAmount:
          kindOf(XmlId) === kinds.noAgencyFee ? 0 : Math.floor(agencyFee(price) * seated),
      },
      trips: tripsOf(offer, cabin),
      airlineCode: kindOf(XmlId) === kinds.masked ? 'gen' : code,
      ValidatingCarrier: code,
      IsCTCMandatory: false,
      IsLCCContract: !isUpgradable,
      IsRecommend: offer === best,
      IsCheapest: offer === offers[0],
      IsUpgradable: isUpgradable,
      IsFirstFlightUpgradable: isUpgradable,
      IsLastFlightUpgradable: isUpgradable,
      IsAlternateCabin: false,
      IsSRI: false,
      SelectedCabinName: cabinNames[cabin] ?? 'Economy',
      ...kindRecord(XmlId, offer.trips, cents((cheapest.cost - offer.cost) * rate), cabin),
    };
  });
}
