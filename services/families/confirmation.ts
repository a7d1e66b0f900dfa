import { isDeepStrictEqual } from 'node:util';
import type { Complain } from '../bookings/checkPayment';
import { airlines } from '../data/airlines';
import { cents, sumOf } from '../money';
import { page, Reply, route, type ServiceState } from '../router';
import { kindOf, tripOfGuid, tripsOf, withAdded } from '../trips/bookings';
import { payPurchase } from '../trips/checkPurchase';
import { detailsOf } from '../trips/details';
import { waysOf } from '../trips/flights';
import { itemOf } from '../trips/item';
import { printPage } from '../trips/itinerary';
import { namedTrip } from '../trips/namedTrip';
import { loungeRecord } from '../trips/offers';
import { mealCodes, NONE, requestCodes } from '../trips/serviceCodes';
import { textsFor } from '../trips/texts';
import { servicesOf } from '../trips/travellers';
import { keptActivity, mails, type TripBooking } from '../trips/tripBooking';

const path = '/confirmationapi/api';

type Credentials = { UserName?: string; Password?: string };

/** The credentials may be empty here, but not missing. */
function checkCredentials(sent: Credentials, complain: Complain): void {
  if (sent.UserName === undefined || sent.Password === undefined)
    complain('the request has no client credentials');
}

/** Airline and booking engine of each flight in the opened bookings, each pair once. */
const openedFlights = (state: ServiceState) => state.map<string>('openedFlights');
const carriersText = (pairs: [airline?: string, engine?: number][]) =>
  [...new Set(pairs.map((pair) => pair.join(' ')))].join();

type DetailsRequest = { BookingGuid?: string; ClientCredentials?: Credentials };
route<DetailsRequest>('POST', `${path}/Confirmationbooking/GetDetails`, (request, state) => {
  const { body, complain, hasCase } = request;
  checkCredentials(body.ClientCredentials ?? {}, complain);
  const trip = tripOfGuid(body.BookingGuid, request, state);
  if (!trip || hasCase('noDetails')) return {};
  if (trip.activity.checkedIn) keptActivity(trip, state).checkedIn!.loads++;
  const texts = textsFor(request);
  const data = detailsOf(withAdded(trip, state), texts);
  const flights = trip.flight ? waysOf(trip, texts).flatMap((way) => way.flights) : [];
  openedFlights(state).set(trip.guid, carriersText(flights.map((one) => [one.airlineCode, one.engine])));
  if (!hasCase('upperGuid')) return { data };
  const text = JSON.stringify(data).replace(/"transactionGUID":"[^"]*"/g, (found) =>
    found.replace(/:".*/, (guid) => guid.toUpperCase()),
  );
  return { data: JSON.parse(text) };
});

route('GET', '/confirmationemail/print', (request, state) => {
  const trip = namedTrip(request, state, ['guid']);
  return trip
    ? page(printPage(trip, textsFor(request)))
    : new Reply('<p>No such booking.</p>', 500, { 'content-type': 'text/html; charset=utf-8' });
});

// Meals, assistance and frequent flyer numbers

const values = (codes: string[]) => [NONE, ...codes].map((value) => ({ value }));
route('POST', `${path}/Confirmationbooking/GetAncillaryServicesLists`, () => ({
  mealPreferances: values(mealCodes),
  specialRequests: values(requestCodes),
}));

type Flights = { contractDetails?: { airline?: string; engine?: number }[]; portalId?: number };
route<Flights>(
  'POST',
  `${path}/Confirmationbooking/GetSpecialServiceRequestsAvailability`,
  ({ body, complain }, state) => {
    const flights = body.contractDetails ?? [];
    const sent = carriersText(flights.map(({ airline, engine }) => [airline, engine]));
    if (![...openedFlights(state).values()].includes(sent)) {
      complain(`contractDetails do not match the airlines and engines of an opened booking: "${sent}"`);
    }
    const isServed = !flights.some(({ airline = '' }) => airlines[airline]?.low);
    return { wheelchair: isServed, meals: isServed, frequent_flyer: isServed };
  },
);

const HELP = 1;
const FREQUENT_FLYER = 2;
const MEAL = 3;
type ServicesRequest = {
  paxOrder?: number;
  firstName?: string;
  lastName?: string;
  sSRRequestTypeList?: number[];
  servicesList?: string[];
  /** Airline and number, such as "BA,123". */
  fFNoInput?: string[];
};

/**
 * Returns the stored frequent flyer numbers after a change. Complains if an empty or shortened number would replace a
 * stored one.
 */
function frequentFlyer(onFile: string, sent: string[], complain: Complain): string {
  const numbers = new Map(
    onFile
      .split(',')
      .filter(Boolean)
      .map((entry) => entry.split('-') as [string, string]),
  );
  for (const entry of sent) {
    const [airline = '', number = ''] = entry.split(',');
    const old = numbers.get(airline);
    if (old && old !== number && old.startsWith(number.replace(/\.+$/, ''))) {
      complain(`the frequent flyer number of ${airline} on file is ${old}; "${number}" would replace it`);
    }
    if (number) numbers.set(airline, number);
    else numbers.delete(airline);
  }
  return [...numbers].map((pair) => pair.join('-')).join();
}

route<ServicesRequest>('POST', `${path}/confirmation/SendSSRRequestApi`, (request, state) => {
  const { body, complain } = request;
  const trip = namedTrip(request, state, ['number']);
  const pax = trip?.people.find(({ Order }) => Order === body.paxOrder);
  if (!trip || !pax) {
    complain(`there is no traveller ${body.paxOrder}`);
    return { success: false };
  }
  if (pax.FirstName !== body.firstName || pax.LastName !== body.lastName) {
    complain(`traveller ${pax.Order} is ${pax.FirstName}, not ${body.firstName} ${body.lastName}`);
  }
  const { sSRRequestTypeList: kinds = [], servicesList: codes = [], fFNoInput = [] } = body;
  const knownCodes = [NONE, ...mealCodes, ...requestCodes];
  for (const code of codes)
    if (!knownCodes.includes(code)) complain(`no airline knows the service "${code}"`);
  const before = servicesOf(trip, pax);
  const chosen = (list: string[]) => codes.find((code) => list.includes(code)) ?? '';
  keptActivity(trip, state).people[pax.Order] = {
    mealPreference: kinds.includes(MEAL) ? chosen(mealCodes) : before.mealPreference,
    specialRequest: kinds.includes(HELP) ? chosen(requestCodes) : before.specialRequest,
    freqFlightNo: kinds.includes(FREQUENT_FLYER)
      ? frequentFlyer(before.freqFlightNo, fFNoInput, complain)
      : before.freqFlightNo,
  };
  return { success: true };
});

// Lounges

type LoungePurchase = {
  lstLounggeInfo?: { OrderId?: number; PaxOrder?: number; LoungeInfo?: string }[];
  lstPriceDetailAOSInfo?: {
    SegmentOrderId?: number;
    PaxOrder?: number;
    Base?: number;
    Tax?: number;
    TotalAmount?: number;
    SSRCode?: string;
  }[];
};
route<LoungePurchase>('POST', `${path}/confirmation/BookLoungeDetails`, (request, state) => {
  const { body, headers, complain } = request;
  checkCredentials({ UserName: headers.username, Password: headers.password }, complain);
  if (!headers.portal) complain('Portal is missing');
  const trip = namedTrip(request, state, ['number']);
  if (!trip?.flight) return { success: false };
  const { lstLounggeInfo: chosen = [], lstPriceDetailAOSInfo: prices = [] } = body;
  const places = (list: [unknown, unknown][]) => list.map((place) => place.join('/'));
  const named = places(chosen.map(({ OrderId, PaxOrder }) => [OrderId, PaxOrder]));
  const priced = places(prices.map(({ SegmentOrderId, PaxOrder }) => [SegmentOrderId, PaxOrder]));
  if (!isDeepStrictEqual(named, priced))
    complain('lounges and prices are not for the same travellers and flights');

  const { passengerInfo, serviceFee, isLoungePurchased } = loungeRecord(trip, textsFor(request));
  const activity = keptActivity(trip, state);
  const bought = chosen.map(({ OrderId: segment = -1, PaxOrder: pax = -1, LoungeInfo: text = '' }, index) => {
    const offers = passengerInfo.find(({ paxId }) => paxId === pax)?.loungeDetails[segment];
    const offer = offers?.availableLounge.find((one) => one.text === text);
    const price = prices[index];
    const name = `the lounge "${text}" for traveller ${pax} on flight ${segment}`;
    if (!offer) complain(`${name} is not offered`);
    else if (offer.totalFare !== price?.TotalAmount || offer.ssrCode !== price?.SSRCode) {
      complain(`${name} costs ${offer.totalFare}, not ${price?.TotalAmount}`);
    }
    if (offers?.purchasedLounge) complain(`${name} is bought already`);
    return { segment, pax, text, amount: price?.TotalAmount ?? 0 };
  });
  const fee = isLoungePurchased ? 0 : serviceFee;
  const charged = cents(sumOf(bought, ({ amount }) => amount) + fee);
  payPurchase(trip, {}, { charged }, { state, complain });
  activity.fees.lounges = cents(activity.fees.lounges + fee);
  const isNew = ({ segment, pax }: (typeof bought)[number]) =>
    !activity.lounges.some((one) => one.segment === segment && one.pax === pax);
  activity.lounges.push(...bought.filter(isNew));
  return { success: true };
});

// E-mails

type MailRequest = {
  BookingGuid?: string;
  PortalId?: number;
  EmailIds?: string;
  ClientCredentials?: Credentials;
};
route<MailRequest>('POST', `${path}/confirmation/SendConfirmationEmail`, (request, state) => {
  const { body, complain } = request;
  checkCredentials(body.ClientCredentials ?? {}, complain);
  const trip = namedTrip(request, state, ['guid']);
  if (!body.PortalId) complain('PortalId is missing');
  const addresses = (body.EmailIds ?? '').split(';').filter(Boolean);
  const wrong = addresses.find((address) => !/^[^\s@;,]+@[^\s@;,]+\.\w+$/.test(address));
  if (wrong || !addresses.length) complain(`"${wrong ?? ''}" is no e-mail address`);
  mails(state).set(String(state.nextNumber()), { guid: trip?.guid ?? '', addresses });
  return addresses;
});

/**
 * Returns the upcoming bookings for an e-mail address, in a list for each product. If the address begins with "one",
 * returns only the first booking.
 */
route<{ email?: string }>('POST', `${path}/Email/GetBookingsByEmail`, (request, state) => {
  const { body, hasCase } = request;
  const email = body.email ?? '';
  const isOne = /^one/i.test(email);
  const found = hasCase('noBookings')
    ? []
    : tripsOf(email, request, state).filter((trip) => kindOf(trip) === 'Upcoming' && !trip.row.portal);
  const entry = (trip: TripBooking) => {
    const item = itemOf(trip, textsFor(request));
    const { FromCity: fromCity, ToCity: toCity } = item as { FromCity?: string; ToCity?: string };
    return {
      bookingGUID: trip.guid,
      BookingNumber: trip.number,
      ...(trip.parts
        ? { sourceCity: fromCity, destinationCity: toCity }
        : trip.flight
          ? { fromCity, toCity }
          : trip.hotel
            ? { hotelName: trip.hotel.name }
            : { carName: trip.car?.model }),
    };
  };
  const listedTrips = isOne ? found.slice(0, 1) : found;
  const list = (isOfKind: (trip: TripBooking) => unknown) => listedTrips.filter(isOfKind).map(entry);
  return {
    flightBookings: list((trip) => trip.flight && !trip.parts),
    hotelBookings: list((trip) => trip.hotel && !trip.parts),
    carBookings: list((trip) => trip.car && !trip.parts),
    vacationBookings: list((trip) => trip.parts),
  };
});
