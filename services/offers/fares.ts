import { airlines } from '../data/airlines';
import { type Airport, airports, distance, findAirport } from '../data/airports';
import { cents } from '../money';
import { type Seeded, seeded } from '../seeded';
import { brandName } from './brands';
import { isAlternate, isOrdinary, kindCount, kindOf, kinds } from './kinds';
import { agencyFee } from './price';
import { type FlightSearch, partyOf, type SearchSegment } from './search';
import { cabinNames, carriers, makeTrip, type Trip, type Way } from './ways';

const cabinFactor: Record<number, number> = { 1: 1, 2: 3.4, 3: 4.8, 5: 1.7 };
const fareCount = 144;
/** The opaque type of a fare that hides nothing; a higher one hides part of the itinerary. */
export const OPEN_FARE = 2;
const shortDrive = 90;

type Offer = { XmlId: number; trips: Trip[]; cost: number };

function neighbour(code: string): Airport | undefined {
  const airport = findAirport(code)!;
  return airports
    .filter((other) => other !== airport && distance(airport, other) < shortDrive)
    .sort((a, b) => distance(airport, a) - distance(airport, b))[0];
}

/** The day after, or the day before when the traveller would not be back in time. */
function otherDay({ date }: SearchSegment, next?: SearchSegment): string {
  const move = (days: number) =>
    new Date(Date.parse(`${date}T00:00:00Z`) + days * 86_400_000).toISOString().slice(0, 10);
  return !next || move(1) <= next.date ? move(1) : move(-1);
}

/** The way out of a fare, with what its kind changes about it. The ways after it are the same for every kind. */
function wayOut(random: Seeded, search: FlightSearch, kind: number, airline: string): Way {
  const [segment, next] = search.segments as [SearchSegment, SearchSegment?];
  const { cabin, nonStop } = search;
  if (kind === kinds.nearbyAirport) {
    const [from, to] = [neighbour(segment.from)?.code, neighbour(segment.to)?.code];
    const changed = from && from !== segment.to ? { from } : to && to !== segment.from ? { to } : {};
    const way = makeTrip(random, { ...segment, ...changed }, cabin, { airline, nonStop });
    const flags = { isNearByOrigin: 'from' in changed, isNearByDestination: 'to' in changed };
    return { ...way, trip: { ...way.trip, ...flags } };
  }
  if (kind === kinds.otherDate) {
    const way = makeTrip(random, { ...segment, date: otherDay(segment, next) }, cabin, { airline, nonStop });
    return { ...way, trip: { ...way.trip, IsAlternateDate: true } };
  }
  return makeTrip(random, segment, cabin, {
    airline,
    nonStop,
    overnight: kind === kinds.overnight && !nonStop,
  });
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
    trips: ways.map((way) => way.trip),
    cost: ways.reduce((total, way) => total + way.cost, 0) * (cabinFactor[cabin] ?? 1),
  });
  const carrier = () => (airline && airline in airlines ? airline : random.pick(possible));

  if (tripType !== 2) {
    return Array.from({ length: fareCount }, (_, XmlId) => {
      const code = carrier();
      return offer(XmlId, [wayOut(random, search, kindOf(XmlId), code), ...waysBack(code)]);
    });
  }
  // An airline sells three ways out with three ways back each, so that whoever has chosen one way finds the others.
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

/** Nothing undercuts the cheapest plain fare but one on another date and one from another airport. */
function settlePrices(offers: Offer[], random: Seeded): Offer[] {
  const lowest = Math.min(...offers.filter(({ XmlId }) => isOrdinary(XmlId)).map(({ cost }) => cost));
  return offers.map((offer) => {
    if (isAlternate(offer.XmlId) && offer.XmlId < kindCount) return { ...offer, cost: lowest * 0.92 };
    if (isOrdinary(offer.XmlId) || offer.cost > lowest) return offer;
    return { ...offer, cost: lowest * (1.02 + random.next() * 0.2) };
  });
}

const remembered = new Map<string, Offer[]>();
const mostRemembered = 200;

function offersOf(search: FlightSearch): Offer[] {
  const { segments, cabin, airline, nonStop, tripType } = search;
  const key = JSON.stringify([segments, cabin, airline, nonStop, tripType]);
  let offers = remembered.get(key);
  if (!offers) {
    offers = settlePrices(makeOffers(search), seeded(key)).sort((a, b) => a.cost - b.cost);
    if (remembered.size >= mostRemembered) remembered.delete(remembered.keys().next().value!);
    remembered.set(key, offers);
  }
  return offers;
}

/** What the cheapest plain fare of the search costs. */
export const lowestPrice = (search: FlightSearch, rate: number): number =>
  cents(offersOf(search).find(({ XmlId }) => isOrdinary(XmlId))!.cost * rate);

const monthDay = (text: string) =>
  new Date(`${text.slice(0, 10)}T00:00:00Z`).toLocaleDateString('en-US', {
    month: 'short',
    day: 'numeric',
    timeZone: 'UTC',
  });

/** What the kind of a fare changes about its record and its flights. */
function kindRecord(XmlId: number, trips: Trip[], saving: number) {
  const kind = kindOf(XmlId);
  const isNearby = trips.some((trip) => trip.isNearByOrigin || trip.isNearByDestination);
  const isOtherDate = trips.some((trip) => trip.IsAlternateDate);
  return {
    OpaqueType: kind === kinds.masked ? 3 + (Math.floor(XmlId / kindCount) % 2) : OPEN_FARE,
    IsFarefamilyPopupDisplay: kind === kinds.familyPopup,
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

/** The fares of a search, cheapest first; the same search always finds the same ones, for any party. */
export function makeFares(search: FlightSearch, sid: number, { rate = 1 } = {}) {
  const offers = offersOf(search);
  const { cabin } = search;
  const { seated } = partyOf(search);
  const ordinary = offers.filter(({ XmlId }) => isOrdinary(XmlId));
  // The best one is straight where that can be had, and never the cheapest, so that every list shows both.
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
        MaxAllowedRedeemAmount: kindOf(XmlId) === kinds.noAgencyFee ? 0 : cents(agencyFee(price) * seated),
      },
      trips: tripsOf(offer, cabin),
      airlineCode: kindOf(XmlId) === kinds.masked ? 'gen' : code,
      ValidatingCarrier: code,
      IsCTCMandatory: false,
      IsLCCContract: !isUpgradable,
      fareFamilies: [] as unknown[],
      IsRecommend: offer === best,
      IsCheapest: offer === cheapest,
      IsUpgradable: isUpgradable,
      IsFirstFlightUpgradable: isUpgradable,
      IsLastFlightUpgradable: isUpgradable,
      IsAlternateCabin: false,
      IsSRI: false,
      SelectedCabinName: cabinNames[cabin] ?? 'Economy',
      ...kindRecord(XmlId, offer.trips, cents((cheapest.cost - offer.cost) * rate)),
    };
  });
}
