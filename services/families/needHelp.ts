/*
 * Answers help requests about a booking: it issues a token, then expects that token on the
 * requests for refund details and for sending an invoice. The tokens are kept in the service state
 * with the time they were issued, so authentication has to come before the two action routes,
 * which both start with `checkToken`. Both then look up the booking by its guid; one derives
 * refund lines from its invoice, the other records a mail in the state.
 */
import { randomUUID } from 'node:crypto';
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import { route, type ServiceRequest, type ServiceState } from '../router';
import { tripOfGuid } from '../trips/bookings';
import { invoiceOf } from '../trips/invoice';
import { type Texts, textsFor } from '../trips/texts';
import { mails, type TripBooking } from '../trips/tripBooking';

// The service that handles help requests. The app identifies itself with a key and the current time, and receives a
// token.

const REFUND_DETAILS = '812393ba-d32f-4cbd-9c92-b5178465a1f9';
const SEND_INVOICE = 'b517f308-2a27-43b8-bdf4-6c6bab89dd8e';

/**
 * In milliseconds, the unit of `Date.now()`.
 */
const minute = 60_000;
const TOKEN_LIFE = 58 * minute;

const tokens = (state: ServiceState) => state.map<number>('needHelpTokens');
/**
 * A missing header or token decodes to an empty text, so the patterns applied to it do not match
 * and no extra check for undefined is needed.
 */
const decoded = (text = '') => Buffer.from(text, 'base64').toString();

route('POST', '/api/Users/authenticate', ({ headers, complain, hasCase }, state) => {
  const [, time] = /^NeedHelp:.*:(\d+)$/.exec(decoded(headers.appid)) ?? [];
  // Without a match the time counts as 0, which is decades before now, so a malformed AppId fails
  // the same test as a clock that is more than five minutes off in either direction.
  if (headers.appname !== 'NeedHelp' || Math.abs(Date.now() - Number(time ?? 0)) > 5 * minute) {
    complain(
      'the request does not say who it is from: AppId must hold the name, key and current time in Base64',
    );
  }
  if (hasCase('needHelpDown')) return { Message: 'The service could not answer.' };
  const token = randomUUID();
  tokens(state).set(token, Date.now());
  return { token };
});

function checkToken({ headers, complain }: ServiceRequest, state: ServiceState): void {
  const sent = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  // The bearer value is the Base64 form of the token followed by two bars, which are cut off
  // before the lookup.
  const token = /^(.*)\|\|$/.exec(decoded(sent))?.[1] ?? '';
  const issued = tokens(state).get(token);
  if (issued === undefined) complain('the request has no token from this service');
  else if (Date.now() - issued > TOKEN_LIFE) complain('the token is older than 58 minutes');
}

/** Returns what was paid for a cancelled booking and what is refunded, line by line. */
function refundRequest(trip: TripBooking, { refundLines }: Texts) {
  const { priceLines, taxes, soldAdditionalServices } = invoiceOf(trip);
  // The fare must stay first, because the refund below goes by position: a fare of 300 gives
  // "150.00" as processed, while taxes of 80 at the next index give "80.00" in process.
  const lines = [
    { product: refundLines.fare, amount: cents(priceLines.reduce((total, { amount }) => total + amount, 0)) },
    { product: refundLines.taxes, amount: cents(taxes.reduce((total, { amount }) => total + amount, 0)) },
    ...soldAdditionalServices.map(({ code, amount }) => ({ product: code, amount })),
  ];
  return {
    transaction_id: trip.number,
    booking_details: { currency: currencyOf(trip.portal).code },
    credit_refund_details: lines.map(({ product, amount }, index) => ({
      product,
      amount_charge: amount,
      refund_amount: (index ? amount : amount / 2).toFixed(2),
      refund_status: index ? 'In Process' : 'Processed',
      refundPaymentMethod: 'CREDITCARD',
    })),
  };
}

route('GET', `/api/Actions/${REFUND_DETAILS}/:guid`, (request, state) => {
  checkToken(request, state);
  const trip = tripOfGuid(request.params.guid, request, state);
  if (!trip) request.complain(`there is no booking "${request.params.guid}"`);
  const other = { action_type_detail: 'OTHER' };
  // A trip without a flight, or one that was not cancelled, gets only the "OTHER" entry, as does
  // an unknown guid.
  const isRefunded = trip?.activity.cancelledOn && trip.flight && !request.hasCase('noRefund');
  return isRefunded
    ? [
        other,
        {
          action_type_detail: 'SHOW_REFUND_DETAILS',
          refund_request_detail: refundRequest(trip, textsFor(request)),
        },
      ]
    : [other];
});

route('GET', `/api/actions/SendInvoice/:guid/${SEND_INVOICE}`, (request, state) => {
  checkToken(request, state);
  const trip = tripOfGuid(request.params.guid, request, state);
  if (!trip) {
    request.complain(`there is no booking "${request.params.guid}"`);
    return { success: false };
  }
  // Only the guid and the address are recorded, so the invoice is not worked out at this point.
  mails(state).set(String(state.nextNumber()), { guid: trip.guid, addresses: [trip.email] });
  return { success: true };
});
