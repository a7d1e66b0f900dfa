/*
 * Assembles the data that is shown for an opened trip and for the bookings added to it. Each
 * booking gets the common data on its transaction, status and invoice, joined by a section that
 * depends on its product. A package combines three such sections under one booking number. The
 * functions only read the trips, and the texts are handed down to those that need wording.
 */
import { paidSeatType } from '../offers/seatMap';
import { engineOf, OUT, tripTypeOf, type WayRecord, waysOf } from './flights';
import { invoiceOf, paymentLines } from './invoice';
import { CAR, FLIGHT, flowOf, HOTEL, isDomestic, PACKAGE, referenceOf, scenarioOf, TAXI } from './item';
import { loungeRecord, optionalServiceList } from './offers';
import { carData, hotelData, taxiData } from './productDetails';
import { isCardRefused, progressOf } from './progress';
import type { Texts } from './texts';
import { travellerRecord } from './travellers';
import type { TripBooking } from './tripBooking';

/**
 * Packages have no name here, as their parts are named one by one.
 */
const flowNames: Record<number, string> = { [FLIGHT]: 'AIR', [HOTEL]: 'HOTEL', [CAR]: 'CAR', [TAXI]: 'TAXI' };

/**
 * The parts of a package pass a flow and an id of their own, but share its number, status and
 * reference.
 */
function transactionOf(trip: TripBooking, flow = flowOf(trip), guid = trip.guid) {
  const { caStatus, queue } = progressOf(trip);
  return {
    transactionGUID: guid,
    transactionID: trip.number,
    bookedOn: trip.bookedOn,
    caStatus,
    queue,
    pnr: referenceOf(trip),
    engineID: engineOf(trip),
    supplierCode: trip.flight?.fare.ValidatingCarrier ?? 'ZT',
    flowType: trip.row.isBrevassa ? 'BREVASSA' : flowNames[flow],
    isDomestic: isDomestic(trip),
  };
}

const common = (trip: TripBooking) => ({
  transaction: transactionOf(trip),
  bookingStatus: progressOf(trip).bookingStatus,
  ccd: { isCcd: isCardRefused(trip) },
  email: trip.email,
  invoice: invoiceOf(trip),
});

const tripOf = (ways: WayRecord[], bound: string, minutes: number, isLanding: boolean) => {
  const flights = ways.flatMap((way) => way.flights);
  // Counts the connections within each direction, not the stay between them: directions with two
  // flights and one flight have 1 + 0 = 1 stop. A landing adds one more.
  const stops = ways.reduce((total, way) => total + way.flights.length - 1, 0) + (isLanding ? 1 : 0);
  return { bound, totalDuration: minutes, duration: minutes, stops, flights };
};

/** Returns one entry for each direction. A trip to several cities has a single entry with all flights. */
function contractOf(trip: TripBooking, texts: Texts) {
  const ways = waysOf(trip, texts);
  // Adds up the directions only, so the time spent between them is left out.
  const minutes = (list: WayRecord[]) => list.reduce((total, way) => total + way.minutes, 0);
  const lands = Boolean(trip.row.landing);
  // A landing is counted on the single entry of a trip to several cities, otherwise on the first
  // direction only.
  const trips =
    tripTypeOf(trip.flight!.search) === 4
      ? [tripOf(ways, 'OUTBOUND', minutes(ways), lands)]
      : ways.map((way) =>
          tripOf(
            [way],
            way.boundType === OUT ? 'OUTBOUND' : 'INBOUND',
            way.minutes,
            lands && way === ways[0],
          ),
        );
  // On a one-way trip both names refer to the same entry.
  return { trips, firstTrip: trips[0], lastTrip: trips.at(-1) };
}

function extrasOf({ activity, row }: TripBooking, texts: Texts) {
  return activity.products.map(({ category }) => {
    // The cast hides unknown categories from the compiler: one without texts would fail on the
    // next access.
    const text = texts.extras[category as keyof Texts['extras']];
    return {
      productName: text.name,
      productCategory: category,
      productDescription: text.long,
      productShortDescription: text.short,
      claimUrl: row.delayProtection ? 'https://www.zentaro.example/info/delay-claim' : '',
      termsUrl: 'https://www.zentaro.example/info/extras-terms',
    };
  });
}

/**
 * Requires a trip with a flight, which `bookingEntry` ensures for single flights; a package must
 * contain one too.
 */
const flightData = (trip: TripBooking, texts: Texts) => {
  const { flight, people, activity, row } = trip;
  // Seats without an amount have the type "NONE". The second list of seats leaves out those that
  // are not confirmed, so its positions can differ from the first. Its document numbers join
  // booking, segment and traveller: 4102801, 1 and 0 give "016410280110".
  return {
    contract: contractOf(trip, texts),
    passengerInfo: { passengerDetails: people.map((pax) => travellerRecord(trip, pax)) },
    bookingDetails: { tripType: tripTypeOf(flight!.search) },
    isLCCBooking: flight!.fare.IsLCCContract,
    isBasicEconomy: false,
    isEconoLowest: false,
    isSRIBrevassa: Boolean(row.isBrevassa),
    externalLinks: { baggageFees: 'https://www.zentaro.example/travel/baggage-fees/' },
    sherpaDetails: {
      sherpaPassengerDetails: people.map(({ PassportDetails }) => ({
        nationality: PassportDetails?.IssueCountry || 'US',
        passportIssuingCountry: PassportDetails?.IssueCountry || 'US',
      })),
    },
    additionalServicesRequest: { optionalServiceList },
    seatInfo: {
      bookedSeats: activity.seats.map((seat) => ({
        segmentId: seat.segment,
        paxId: seat.pax,
        seatNumber: seat.number,
        seatType: seat.amount ? paidSeatType(seat.number) : 'NONE',
        seatStatus: seat.status,
      })),
      bookedSeatDetailsList: activity.seats
        .filter(({ status }) => status === 'Confirmed')
        .map(({ isDeclined, segment, pax }) => ({
          emdDocumentNumber: isDeclined ? '' : `016${trip.number}${segment}${pax}`,
          verificationStatus: isDeclined ? 10 : 20,
        })),
    },
    baggageInfo: {
      baggageDetails: activity.bags.map((bag) => ({
        segmentId: bag.segment,
        paxId: bag.pax,
        baggageType: bag.type,
        baggageNo: bag.count,
        paymentStatus: 'CONFIRMED',
      })),
    },
    lounge: loungeRecord(trip, texts),
    tripAddInfo: { offers: extrasOf(trip, texts) },
  };
};

const people = (trip: TripBooking) => trip.people.map((pax) => travellerRecord(trip, pax));

/** A rental car lists only its driver. */
const driver = (trip: TripBooking) => people(trip).slice(0, 1);

export function bookingEntry(trip: TripBooking, texts: Texts) {
  const flowType = flowOf(trip);
  const base = common(trip);
  // Packages must be recognised before flights, because they carry a flight as well and would
  // otherwise lose their hotel and car.
  if (trip.parts) {
    const { flight, hotel, car } = trip.parts;
    const part = (flow: number, guid: string) => ({ transaction: transactionOf(trip, flow, guid) });
    // Built once and used twice: the travellers appear at the top of the package and again within
    // its flight.
    const air = flightData(trip, texts);
    return {
      flowType: PACKAGE,
      data: {
        ...base,
        passengerInfo: air.passengerInfo,
        airConfirmation: { ...part(FLIGHT, flight), ...air },
        hotelConfirmation: { ...part(HOTEL, hotel), ...hotelData(trip, texts) },
        carConfirmation: { ...part(CAR, car), ...carData(trip, texts), passengerDetails: driver(trip) },
      },
    };
  }
  if (trip.flight) return { flowType, data: { ...base, ...flightData(trip, texts) } };
  // A taxi is what remains when there is neither a hotel nor a car, so a new product needs a
  // branch before it.
  const productData = trip.hotel
    ? hotelData(trip, texts)
    : trip.car
      ? carData(trip, texts)
      : taxiData(trip, texts);
  return {
    flowType,
    data: {
      ...base,
      passengerDetails: trip.car ? driver(trip) : people(trip),
      paymentDetails: paymentLines(trip),
      ...productData,
    },
  };
}

/** Returns the data of an opened trip: the requested booking, then those that were booked for it. */
export function detailsOf([trip, ...added]: [TripBooking, ...TripBooking[]], texts: Texts) {
  // The schedule change is judged by the opened trip alone, not by the added ones. Scenarios up to
  // 1 do not count as a change.
  const scenario = scenarioOf(trip);
  return {
    portalId: trip.portal,
    email: trip.email,
    scheduleChange: {
      isScheduleChange: scenario > 1,
      isCompletedIvrChatbot: Boolean(trip.activity.isScheduleAccepted),
      scenario,
    },
    bookings: [trip, ...added].map((one) => bookingEntry(one, texts)),
  };
}
