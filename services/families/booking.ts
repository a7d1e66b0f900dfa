import { randomUUID } from 'node:crypto';
import { type Booking, bookings, isBooked, isRunning } from '../bookings/bookings';
import { rememberCards } from '../bookings/cardNumbers';
import { checkBooking } from '../bookings/checkBooking';
import { cardFault } from '../bookings/checkPayment';
import { checkRebook, type RebookRequest } from '../bookings/checkRebook';
import { cardsOf, type Person, signedInPerson } from '../bookings/member';
import { bookingAnswer, chooseOutcome, passCheck } from '../bookings/outcome';
import { type BookRequest, type PaymentDetails, purchaseParts, totalOf } from '../bookings/purchase';
import { cents } from '../money';
import { type Contract, contractOf } from '../offers/contract';
import { delayedReply, Reply, route, type ServiceRequest, type ServiceState } from '../router';
import { isOn } from '../takeCase';

const path = '/airpaymentapi/api/book';

const secrets = /token|nonce|cvv|session|paymentDetails/i;

const withoutSecrets = (request: BookRequest): BookRequest =>
  Object.fromEntries(Object.entries(request).filter(([name]) => !secrets.test(name)));

function sentPayment(
  { paymentDetails, paymentMethod, soldoutContractData }: BookRequest,
  person: Person | undefined,
  state: ServiceState,
): Pick<Booking, 'card' | 'billing'> {
  const soldOut = bookings(state).get(soldoutContractData?.contractLocatorKey ?? '');
  if (soldOut) return soldOut;
  const stored = cardsOf(person)?.find(({ CardId }) => CardId === paymentDetails?.cardID);
  const { cardType = stored?.CardType, cardNumber = stored?.CardNumber ?? '' } =
    paymentDetails?.cardInfo ?? {};
  return {
    card: {
      cardType: cardType || (paymentMethod ?? ''),
      cardNumber: cardNumber.replace(/\D/g, '').slice(-4),
    },
    billing: paymentDetails?.billingInfo ?? {},
  };
}

/** A repeated attempt keeps only the booking number and GUID of the earlier one. */
function start(contract: Contract, request: ServiceRequest<BookRequest>, state: ServiceState): Booking {
  const { body, headers } = request;
  const parts = purchaseParts(contract, body);
  const total = totalOf(parts);
  const earlier = bookings(state).get(contract.key);
  const person = signedInPerson(request, state);
  const { card, billing } = sentPayment(body, person, state);
  const booking: Booking = {
    contract: { ...contract, kept: contract.kept },
    BookingNumber: earlier?.BookingNumber ?? state.nextNumber(),
    BookingGUID: earlier?.BookingGUID ?? randomUUID(),
    status: 'INPROGRESS',
    statusRequests: 0,
    carStatusRequests: 0,
    outcome: chooseOutcome(contract, request, state),
    total,
    totalWithoutAddOns: cents(total - parts['add-ons'] - parts['provincial taxes']),
    bookedOn: new Date().toISOString(),
    portal: headers.portal ?? '',
    person: person?.Email ?? '',
    card,
    billing,
    request: withoutSecrets(body),
    isCcd: false,
  };
  // Moves the booking to the end of the map, since the latest attempt must come last.
  bookings(state).delete(contract.key);
  bookings(state).set(contract.key, booking);
  return booking;
}

route<BookRequest>('POST', `${path}/book`, (request, state) => {
  const { body, complain } = request;
  rememberCards(body.paymentDetails, state);
  const contract = contractOf(request, state);
  if (!contract?.kept.verified) {
    complain(contract ? 'the fare was never verified' : `there is no contract "${body.contractLocatorKey}"`);
    return { IsSuccess: false, Error: 'CONTRACTNOTFOUND' };
  }
  const earlier = bookings(state).get(contract.key);
  if (isRunning(earlier) || isBooked(earlier)) {
    complain(`${contract.key} is booked twice: its first booking is ${earlier.status}`);
    return { IsSuccess: true, Error: '' };
  }
  const person = signedInPerson(request, state);
  const refusal = checkBooking(contract, body, { person, state, complain });
  if (refusal) return { IsSuccess: false, Error: refusal };
  if (body.passengerDetails?.length) contract.kept.paxinfo = body.passengerDetails;
  const booking = start(contract, request, state);
  if (booking.outcome?.name === 'pointsShort') {
    bookings(state).delete(contract.key);
    return { IsSuccess: false, Error: 'INSUFFICIENT_POINTS' };
  }
  return { IsSuccess: true, Error: '' };
});

route<RebookRequest>('POST', `${path}/rebook`, (request, state) => {
  const contract = contractOf(request, state);
  const earlier = contract && bookings(state).get(contract.key);
  if (!contract || !earlier) {
    request.complain('a rebook of something that was never booked');
    return {};
  }
  if (isRunning(earlier) || isBooked(earlier)) {
    request.complain(`${contract.key} is booked twice: its first booking is ${earlier.status}`);
    return {};
  }
  const bookRequest = checkRebook(contract, earlier, request.body, request.complain);
  const { ForcePostPriceChange } = request.body;
  const { card, billing } = earlier;
  const body = { ...bookRequest, ForcePostPriceChange };
  Object.assign(start(contract, { ...request, body }, state), { card, billing });
  return {};
});

route('POST', `${path}/getbookingstatus`, (request, state) => {
  const contract = contractOf(request, state);
  const booking = contract && bookings(state).get(contract.key);
  const answer = booking ? bookingAnswer(booking) : { Message: 'SESSIONTIMEOUT' };
  return answer instanceof Reply ? answer : { Data: {}, Errors: [], RedirectURL: '', ...answer };
});

route('POST', `${path}/GetCarBookingStatus`, (request, state) => {
  const contract = contractOf(request, state);
  const booking = contract && bookings(state).get(contract.key);
  if (!booking?.request.SelectedCarDetails) request.complain('no car was booked with this flight');
  if (!booking || booking.carStatusRequests++ === 0) return { BookingStatus: 'inprogress' };
  return { BookingStatus: 'booked', TransactionDetail: { TID: booking.BookingNumber + 500_000 } };
});

route('POST', `${path}/sendserverrequesttologtheresponse`, () => ({}));

route('POST', '/airpaymentapi/api/cardinal/verifycentinelpay', (request, state) => {
  const booking = bookings(state).get(contractOf(request, state)?.key ?? '');
  if (booking?.status === 'PROCESSCARDINAL') passCheck(booking);
  else request.complain('no booking waits for this check of its card');
  return {};
});

type CardUpdate = {
  bookingNumber?: number | string;
  guid?: string;
  paymentDetails?: PaymentDetails;
  forceUpdateCcdSuccess?: unknown;
};
route<CardUpdate>('POST', '/airpaymentapi/api/cardupdate/updateCardDetails', (request, state) => {
  const { body, complain, cases } = request;
  rememberCards(body.paymentDetails, state);
  const booking = [...bookings(state).values()].find(({ BookingGUID }) => BookingGUID === body.guid);
  if (!booking?.isCcd || String(booking.BookingNumber) !== String(body.bookingNumber)) {
    complain(`no booking ${body.bookingNumber} waits for another card`);
    return { Data: 'FAILED' };
  }
  const card = body.paymentDetails?.cardInfo;
  // Saved cards are not checked: only the last digits of their numbers are known here.
  const fault = body.paymentDetails?.cardID ? undefined : cardFault(card);
  if (fault) {
    complain(fault.text);
    return { Data: 'FAILED' };
  }
  const isRefused = cases.some(({ name, value }) => name === 'cardDeclined' && value === 'always');
  if (isRefused && !isOn(body.forceUpdateCcdSuccess)) return { Data: 'FAILED' };
  booking.isCcd = false;
  return delayedReply({ Data: 'OK' }, 500);
});

const session = { SessionId: 'standin-session', MerchantId: 'standin-merchant' };
route('POST', '/airpaymentapi/api/fraud/getforterdata', () => ({ Data: session }));
route('POST', '/airpaymentapi/api/fraud/getfrauddetectionsessiondata', () => ({
  Data: { SessionId: session.SessionId },
}));

// The scripts of the fraud checks, which run in hidden pages of the app.
const script = (text: string) => new Reply(text, 200, { 'content-type': 'text/javascript' });
route('GET', '/fraud/check.js', () =>
  script("report('accertify', 'standin-visit'); report('forterToken', 'standin-token');"),
);
route('GET', '/fraud/beacon.js', () =>
  script("window.RISKX = { client_info: { cart_id: 'standin-cart' } };"),
);
