import { Reply, route, type ServiceRequest, type ServiceState } from '../router';
import { CHECK_IN } from '../trips/addOns';
import { availabilityAnswer, checkInState, passesOf, requiredOf } from '../trips/checkIn';
import { payPurchase, type SentPurchase } from '../trips/checkPurchase';
import { codePicture, pdf } from '../trips/files';
import { aboutTrip } from '../trips/namedTrip';
import { textsFor } from '../trips/texts';
import { keptActivity, type TripBooking } from '../trips/tripBooking';

const path = '/boardingpassapi/api/ancillaries';

/** Wraps a call of the check-in partner, which requires an API key. The key may be empty here. */
const about = <Body extends object>(...call: Parameters<typeof aboutTrip<Body>>) => {
  const answer = aboutTrip<Body>(...call);
  return (request: ServiceRequest<Body>, state: ServiceState) => {
    if (request.headers['x-api-key'] === undefined) request.complain('X-Api-Key is missing');
    return answer(request, state);
  };
};

route(
  'POST',
  `${path}/boardingpassavailability`,
  about(['guid'], (trip, request) => availabilityAnswer(trip, request)),
);

route(
  'POST',
  `${path}/getboardingpass`,
  about(['number'], (trip, request) => {
    const success = checkInState(trip, request) === 'ready';
    return {
      success,
      transactionID: String(trip.number),
      boardingPassDetails: success ? passesOf(trip, textsFor(request)) : [],
    };
  }),
);

/** The passport data that was sent for a traveller, by field name. */
type Papers = Record<string, string | undefined>;

function checkIn(
  trip: TripBooking,
  request: ServiceRequest<SentPurchase>,
  state: ServiceState,
  papersOf: (paxOrder: number) => Papers,
  unasked: string[] = [],
): boolean {
  const { complain, hasCase, body } = request;
  const landing = trip.flight!.fare.trips.at(-1)!.ListOfFlight.at(-1)!.arrivalDate;
  for (const pax of trip.people) {
    const papers = papersOf(pax.Order);
    const fields = requiredOf(trip, pax).map((one) => Object.values(one)[0]!);
    const missing = fields.filter((field) => !papers[field] && !unasked.includes(field));
    if (missing.length) complain(`traveller ${pax.Order} lacks ${missing.join(', ')}`);
    const expires = papers.passport_expires;
    if (expires && expires < landing.slice(0, 10)) {
      complain(`the passport of traveller ${pax.Order} expires on ${expires}, before the last flight lands`);
    }
  }
  if (trip.activity.checkedIn) complain('the check-in is bought already');
  const [{ isFree, boardingPassDetails }] = availabilityAnswer(trip, request).boardingPassAvailability as [
    ReturnType<typeof availabilityAnswer>['boardingPassAvailability'][number],
  ];
  const amount = isFree ? 0 : boardingPassDetails.PriceDetails.TotalServicePrice;
  payPurchase(trip, body, { charged: amount }, { state, complain });
  if (hasCase('checkInRefused')) return false;
  const activity = keptActivity(trip, state);
  if (!activity.checkedIn) {
    activity.checkedIn = { loads: 0 };
    activity.services.push({ code: CHECK_IN, amount });
  }
  return true;
}

type Passenger = {
  PaxOrder?: number;
  TravelDocuments?: { Number?: string; IssuingCountry?: string; Issued?: string; Expires?: string }[];
};
route<SentPurchase & { Passengers?: Passenger[] }>(
  'POST',
  `${path}/createcheckin`,
  about(['number'], (trip, request, state) => {
    const papersOf = (order: number): Papers => {
      const passenger = request.body.Passengers?.find(({ PaxOrder }) => PaxOrder === order);
      const document = passenger?.TravelDocuments?.[0];
      return {
        passport_number: document?.Number,
        passport_issuingCountry: document?.IssuingCountry,
        passport_issued: document?.Issued,
        passport_expires: document?.Expires,
      };
    };
    if (request.body.CCDetails !== undefined) request.complain('this way to check in takes no new card');
    // The form of this call has no field for the citizenship.
    const success = checkIn(trip, request, state, papersOf, ['pax_citizen_country']);
    return { success, errorMessage: success ? '' : textsFor(request).passportRefused };
  }),
);

type CheckInWithCard = SentPurchase & { requiredList?: string | null; Price?: number };
route<CheckInWithCard>(
  'POST',
  `${path}/CreateCheckInReqResp`,
  about(['guid', 'number'], (trip, request, state) => {
    const entries = (request.body.requiredList ?? '')
      .split('|')
      .map((entry) => /^(\d+)-(\w+),(.*)$/.exec(entry));
    const papersOf = (order: number): Papers =>
      Object.fromEntries(
        entries.flatMap((entry) => (entry && Number(entry[1]) === order ? [[entry[2], entry[3]]] : [])),
      );
    const { isFree, boardingPassDetails } = availabilityAnswer(trip, request).boardingPassAvailability[0]!;
    const price = isFree ? 0 : boardingPassDetails.PriceDetails.TotalServicePrice;
    if (Number(request.body.Price) !== price)
      request.complain(`Price is ${price}, not ${request.body.Price}`);
    const success = checkIn(trip, request, state, papersOf);
    const errorMessage = success ? '' : textsFor(request).passportRefused;
    return { IsCheckInSuccess: success ? 'true' : 'false', ErrorMessage: errorMessage, errorMessage };
  }),
);

type PassFile = { passengerLegId?: string; format?: string };
route<PassFile>(
  'POST',
  `${path}/getboardingpassdata`,
  about(['number'], (trip, request) => {
    const { passengerLegId = '', format = '' } = request.body;
    const pass = passesOf(trip, textsFor(request)).find((one) => one.passengerLegId === passengerLegId);
    if (!pass) request.complain(`there is no pass "${passengerLegId}"`);
    const file = (type: string, content: Buffer) =>
      new Reply(request.hasCase('emptyFile') ? Buffer.alloc(0) : content, 200, { 'content-type': type });
    if (format === 'mobile') return file('image/png', codePicture(passengerLegId));
    if (format === 'wallet')
      return file('application/vnd.apple.pkpass', Buffer.from(`pass ${passengerLegId}`));
    if (format !== 'pdf') request.complain(`a pass has no form "${format}"`);
    const routeText = `${pass?.departureAirport} - ${pass?.arrivalAirport}`;
    const lines = [`${pass?.name} ${pass?.lastName}`, `${pass?.carrierId} ${pass?.flightNumber}`, routeText];
    return file(
      'application/pdf',
      pdf([...lines, `${pass?.departureDate} ${pass?.departureTime}`, `${pass?.seatNumber}`]),
    );
  }),
);
