/*
 * Decides how a booking attempt ends and answers the status requests that follow it.
 * `chooseOutcome` picks a case; `bookingAnswer` then counts the requests and, once enough have
 * come, lets `finish` apply the outcome stored in the booking. The resulting message becomes the
 * booking's status, and later requests are answered from that status and the stored answer, so a
 * changed price or lost upgrade is not applied twice. `passCheck` sends a booking through the same
 * path again after a card check.
 */
import type { Case } from '../cases';
import { cents } from '../money';
import { type Contract, contractRecord, describe } from '../offers/contract';
import { Reply, type ServiceState } from '../router';
import { type Asking, isOn, takeCase } from '../takeCase';
import type { Booking } from './bookings';
import { paidByPoints, purchaseParts } from './purchase';
import { loseUpgrade, PRICE_STEP } from './verification';

/**
 * Names without a branch in `applyOutcome`, such as `nextPage` and `fraudReview`, end as a
 * success. They show in the fields of `bookingRecord` or, for `unclear`, in the number of status
 * requests.
 */
const caseNames = [
  'soldOut',
  'soldOutNoOther',
  'priceUp',
  'priceDown',
  'upgradeSoldOut',
  'cardDeclined',
  'cardRefused',
  'similarBooking',
  'sameBooking',
  'extraCheck',
  'bankPage',
  'pointsShort',
  'pointsShortLate',
  'unclear',
  'nextPage',
  'fraudReview',
  'ends',
];
/**
 * Two spellings lead to `priceUp`. Since the case is remembered and not the switch, using one
 * spelling uses up the other.
 */
const switches: Record<string, string> = {
  forcePostSoldOut: 'soldOut',
  forcePostPriceChange: 'priceUp',
  ForcePostPriceChange: 'priceUp',
  forcePostCcd: 'cardDeclined',
};

/**
 * Decides what goes wrong with this booking attempt, if anything: a switch in the request, which works once per
 * contract, otherwise a requested case.
 */
export function chooseOutcome({ kept }: Contract, request: Asking, state: ServiceState): Case | undefined {
  const body = request.body as Record<string, unknown>;
  // The order of `switches` decides when several are on: `forcePostSoldOut` comes first, and the
  // next one has its turn at a later attempt.
  const name = Object.keys(switches).find(
    (one) => isOn(body[one]) && !kept.usedSwitches.includes(switches[one]!),
  );
  if (name) {
    // Without this entry, an accepted price change whose request still carries the switch would
    // meet the same price change again.
    kept.usedSwitches.push(switches[name]!);
    return { name: switches[name]!, value: '', at: '' };
  }
  // The case is removed before `takeCase` looks, so it cannot be picked for a fare that has no
  // upgrade to lose.
  const possible = kept.brandOrder > 0 ? caseNames : caseNames.filter((one) => one !== 'upgradeSoldOut');
  return takeCase(possible, request, state);
}

type Answer = {
  Message: string;
  Data?: Record<string, unknown>;
  Errors?: string[];
  RedirectURL?: string;
};

const money = (amount: number) => amount.toFixed(2);

/**
 * The record is built anew for each answer, so a change of `isCcd` after the first answer appears
 * in the next one.
 */
function bookingRecord({ contract, request, BookingGUID, BookingNumber, outcome, isCcd }: Booking) {
  const { fare } = contract;
  const hasAddOn = (type: string) => (request.selectedAncillaryItems ?? []).includes(type);
  return {
    BookingGUID,
    BookingNumber,
    isCcd,
    isCcdNative: isCcd,
    isFraudReviewBooking: outcome?.name === 'fraudReview',
    bookingNextShow: outcome?.name === 'nextPage',
    IsTestBooking: isOn(request.forceFakeBooking) || isOn(request.isTestPixel),
    paymentmethod: request.paymentMethod,
    IsInsuranceAdded: hasAddOn('Insurance'),
    IsBaggageAdded: Boolean(request.bookBaggageSelections?.length),
    IsSeatAdded: Boolean(request.preBookingSeats?.some(({ SeatList }) => SeatList?.length)),
    isPriceDropAssistanceAdded: hasAddOn('PriceDrop'),
    IsTravelAssistClassicAdded: hasAddOn('TravelAssistClassic'),
    IsFlexibleTicketAdded: hasAddOn('FlexibleTicket'),
    IsPlatinumSupportPackageAdded: hasAddOn('SupportPackagePlatinum'),
    IsPremiumSupportPackageAdded: hasAddOn('SupportPackagePremium'),
    IsUpgradedToUpperClass: contract.kept.brandOrder > 0,
    IsAlternateDate: fare.IsAlternateDate,
    IsNearByAirport: fare.IsNearByAirport,
  };
}

/**
 * Asks the traveller to accept a new price, the first entry of `Errors`. The app itself adds the extras that this
 * amount does not include.
 */
function newPrice(booking: Booking, Message: string): Answer {
  const { request, total, card } = booking;
  // The contract is described after `applyOutcome` has changed it, so this is the new price, while
  // `total` still belongs to the attempt.
  const changed = describe(booking.contract);
  let amount = changed.price.totalPriceWithDisount;
  // Only after a lost upgrade are protection, points and car included: 500 with protection of 20
  // and a car of 40 gives 560.
  if (Message === 'UPSELLSOLDOUT') {
    const { protection, points, car } = purchaseParts(changed, request);
    amount = cents(amount + protection + points + car);
  }
  return {
    Message,
    Data: {
      ContractDetail: contractRecord(changed),
      PriceDetails: changed.price,
      ...(Message === 'UPSELLSOLDOUT' ? { PaymentDetails: card } : {}),
    },
    Errors: [
      money(amount),
      money(total),
      request.paymentMethod === 'affirmpay' ? 'True' : 'False',
      '',
      String(paidByPoints(request)),
    ],
  };
}

function soldOut(booking: Booking): Answer {
  const { kept, keptSearch, XmlId } = booking.contract;
  // The original brand is 0 and is sent as -1; an upgrade to brand 2 is sent as 2.
  const selectedBrandOrderId = kept.brandOrder || -1;
  // The contract stays marked as sold out, and the fare joins the sold-out list of its search, so
  // the effect outlasts this booking.
  kept.unavailableStatus = 'SOLDOUT';
  keptSearch.soldOut.push(XmlId);
  booking.hasNoAlternative = booking.outcome?.name === 'soldOutNoOther';
  return { Message: 'SOLDOUT', Data: { soldOutMessage: 'GetRecommendation', selectedBrandOrderId } };
}

function success(booking: Booking): Answer {
  // This must come before `bookingRecord`, which copies the flag into the answer.
  booking.isCcd = booking.outcome?.name === 'cardDeclined';
  return { Message: 'SUCCESS', Data: bookingRecord(booking) };
}

/**
 * Applies the chosen outcome to a booking attempt and returns the response. Changes of the price or brand made here are
 * permanent.
 */
function applyOutcome(booking: Booking): Answer {
  const { kept } = booking.contract;
  const { name, value } = booking.outcome ?? { name: '', value: '' };
  const confirmation = `/confirmationnext?guid=${booking.BookingGUID}`;
  switch (name) {
    case 'soldOut':
    case 'soldOutNoOther':
      return soldOut(booking);
    case 'priceUp':
    case 'priceDown':
      // The step is added to any earlier change, so two rises in a row add up. It must come before
      // `newPrice`, which reads the changed contract.
      kept.priceChange += name === 'priceUp' ? PRICE_STEP : -PRICE_STEP;
      return newPrice(booking, 'CHANGEPRICE');
    case 'upgradeSoldOut':
      loseUpgrade(kept);
      return newPrice(booking, 'UPSELLSOLDOUT');
    case 'cardRefused':
      return { Message: 'INVALIDCC' };
    case 'similarBooking':
      return { Message: 'SIMILARBOOKING', RedirectURL: confirmation };
    case 'sameBooking':
      return { Message: 'DUPEBOOKING', RedirectURL: confirmation };
    case 'pointsShortLate':
      return { Message: 'INSUFFICIENT_POINTS' };
    case 'extraCheck':
      return { Message: 'PROCESSCARDINAL', Data: { jwtToken: `standin.${booking.BookingNumber}` } };
    case 'bankPage': {
      const page = `https://www.zentaro.example/bank/verify?guid=${booking.BookingGUID}`;
      return { Message: 'THIRDPARTYVAL', Data: { CardVerificationRedirectURL: page } };
    }
    // The value names the final message. Success and sold-out values also take the effects of
    // those outcomes, other values are sent as they are, and an empty one becomes UNHANDLEDCODE.
    case 'ends':
      if (value === 'SUCCESS' || value === 'COMPLETE') return success(booking);
      if (value === 'SOLDOUT' || value === 'NOTBOOKED') return { ...soldOut(booking), Message: value };
      return {
        Message: value || 'UNHANDLEDCODE',
        Data: value === 'ZEROAUTH' ? { ZeroAuthErrorMessage: 'Your bank did not confirm the card.' } : {},
      };
    default:
      return success(booking);
  }
}

export function finish(booking: Booking): Answer {
  const answer = applyOutcome(booking);
  booking.answer = answer;
  booking.status = answer.Message;
  return answer;
}

const unclearRounds = 5;

/**
 * Answers a status request: first that the booking is in progress, then its outcome, which is repeated from then on.
 */
export function bookingAnswer(booking: Booking): Answer | Reply {
  // The current request is counted first, so the count is 1 at the first request.
  booking.statusRequests++;
  if (booking.status === 'INPROGRESS') {
    const isUnclear = booking.outcome?.name === 'unclear';
    // A value that is absent, zero or not a number gives five rounds. Other outcomes have one: the
    // first request reports progress and the second brings the result.
    const rounds = isUnclear ? Number(booking.outcome?.value) || unclearRounds : 1;
    // This stands before the test of the rounds, so the third request fails even with "unclear=2",
    // and the fourth then brings the outcome. The failed request counts as a round.
    if (isUnclear && booking.statusRequests === 3)
      return new Reply({ Message: 'The service could not answer.' }, 500);
    if (booking.statusRequests <= rounds) return { Message: 'INPROGRESS' };
    return finish(booking);
  }
  // A status request after the visit to the bank's page means that the check there is done. The other card check ends
  // with a call of its own.
  if (booking.status === 'THIRDPARTYVAL' || booking.status === 'RECOMMENDVERIFICATION') {
    booking.answer = success(booking);
    booking.status = 'SUCCESS';
    return booking.answer;
  }
  // SUCCESS is told once; from the next request on the answer is COMPLETE, with a fresh record.
  if (booking.status === 'SUCCESS' || booking.status === 'COMPLETE') {
    booking.status = 'COMPLETE';
    return { Message: 'COMPLETE', Data: bookingRecord(booking) };
  }
  // The remaining statuses, such as CHANGEPRICE or SOLDOUT, repeat the stored answer.
  return booking.answer ?? { Message: 'SESSIONTIMEOUT' };
}

/** Continues a booking after its card has been checked. */
export function passCheck(booking: Booking): void {
  // Without an outcome `applyOutcome` ends in a success. The count of status requests is kept, so
  // a booking that has already used its one round gets the result at the next request.
  booking.outcome = undefined;
  booking.status = 'INPROGRESS';
}
