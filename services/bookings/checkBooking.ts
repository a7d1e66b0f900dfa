/*
 * Compares a booking request with the price, seats, bags, add-ons, points and car that the service
 * itself holds for the contract. Two kinds of result are kept apart: a complaint goes through the
 * callback and does not stop the checks, while a returned refusal makes the booking fail.
 * `checkBooking` runs the separate checks in turn, so one request can collect several complaints.
 * Some checks also read earlier bookings from the state.
 */
import { isDeepStrictEqual } from 'node:util';
import { portalRate } from '../data/currencies';
import { cents } from '../money';
import { offeredAddOns } from '../offers/addOns';
import { CHECKED } from '../offers/bags';
import { carOf } from '../offers/cars';
import type { Contract } from '../offers/contract';
import { seatSegments } from '../offers/seatMap';
import type { ServiceState } from '../router';
import { bookings, endedSoldOut, hasOpenQuestion, takenSeats } from './bookings';
import { type Complain, checkAuthorised, checkMethod, type Refusal } from './checkPayment';
import { type Person, pointsRecord } from './member';
import {
  type BookRequest,
  chosenAddOns,
  offeredBag,
  offeredSeat,
  type Parts,
  paidSeats,
  purchaseParts,
  round3,
  type SeatsOnSale,
  totalOf,
} from './purchase';

type Context = { person: Person | undefined; state: ServiceState; complain: Complain };

/**
 * Names the one or two price parts that explain the difference from the total that the app sent. If none do, lists all
 * parts.
 */
function explain(parts: Parts, sent: number): string {
  // Positive if the app sent too little: 654 against 630 leaves 24, which names the seats. A
  // negative part that was left out makes this negative and still matches its own amount.
  const missing = cents(totalOf(parts) - sent);
  const entries = Object.entries(parts).filter(([, amount]) => amount !== 0);
  for (const [name, amount] of entries) {
    if (cents(amount) === missing) return `${name} (${cents(amount)}) not counted`;
    // A total that is too high by exactly one part suggests that the part was added twice. The
    // first matching part wins, so parts with equal amounts can be mistaken for each other.
    if (cents(-amount) === missing) return `${name} (${cents(amount)}) counted twice`;
  }
  for (const [first, a] of entries) {
    // Comparing the names takes each pair once and never a part with itself. With seats at 24 and
    // a car at 50, a total that is 74 short gives "car and seats not counted".
    const second = entries.find(([name, b]) => name > first && cents(a + b) === missing);
    if (second) return `${first} and ${second[0]} not counted`;
  }
  return entries.map(([name, amount]) => `${name} ${cents(amount)}`).join(', ');
}

function checkSum(contract: Contract, request: BookRequest, complain: Complain): void {
  const parts = purchaseParts(contract, request);
  const [sent, total] = [request.oldSelectedPrice ?? 0, totalOf(parts)];
  if (cents(sent) !== total)
    complain(`the booking total is ${sent} in the request, but should be ${total}: ${explain(parts, sent)}`);
}

/**
 * Checks the selected seats: each must be free, open to its traveller and correctly priced, and no traveller may have
 * two on one flight.
 */
export function checkSeats(
  segments: SeatsOnSale[],
  chosen: ReturnType<typeof paidSeats>,
  complain: Complain,
): void {
  const references = segments.flatMap(
    ({ SeatMap }) => SeatMap?.SeatRows[0]?.Seats[0]?.ShoppingResponseID ?? [],
  );
  const [seats, people] = [new Set<string>(), new Set<string>()];
  for (const { segment, seat, place } of chosen) {
    const name = `seat ${seat.SeatNumber} of traveller ${seat.PaxId} on flight ${seat.SegmentID}`;
    const flight = segments[Number(seat.SegmentID)]?.FlightDetail;
    // SegmentID must equal the position of the segment. The segment's own fields are compared only
    // if they were sent, and the flight number as text because it may arrive as a number.
    const isOnNamedFlight =
      flight &&
      seat.SegmentID === place &&
      (segment.SegmentOrder ?? place) === place &&
      (segment.AirlineCode ?? flight.AirlineCode) === flight.AirlineCode &&
      String(segment.FlightNumber ?? flight.FlightNumber) === flight.FlightNumber;
    if (!isOnNamedFlight) complain(`${name} was sent with the details of another flight`);
    const offer = offeredSeat(segments, seat);
    // A seat that does not exist and one that is taken get the same complaint. The remaining
    // checks are then skipped, and the seat does not count as the traveller's.
    if (!offer?.seat.CssClass.includes('avail')) {
      complain(`${name} is not free`);
      continue;
    }
    if (!offer.entry.SeatPaxDetail.SeatEligibleForPax) complain(`${name} is not for this traveller`);
    const { BasePrice, Tax } = offer.entry.SeatPriceDetail;
    const offered: Record<string, unknown> = {
      BasePrice,
      Tax,
      OfferID: offer.seat.OfferID,
      PaxSegmentRefID: offer.seat.PaxSegmentRefID,
      OfferItemRefID: offer.entry.OfferItemRefID,
    };
    const sent: Record<string, unknown> = { ...seat };
    // Fields that the app left out are not checked, and only the first difference is reported.
    const other = Object.keys(offered).find((field) => field in seat && sent[field] !== offered[field]);
    if (other) complain(`${name}: ${other} was ${offered[other]}, not ${sent[other]}`);
    if (segment.ShoppingResponseRefID && !references.includes(segment.ShoppingResponseRefID)) {
      complain(
        `${name}: ShoppingResponseRefID is wrong, nothing was offered under ${segment.ShoppingResponseRefID}`,
      );
    }
    // The position is part of both keys, so the same seat number or traveller may occur again on
    // another flight. The keys are added after the test, otherwise each seat would clash with
    // itself.
    const [seatKey, paxKey] = [`${place}/${seat.SeatNumber}`, `${place}/${seat.PaxId}`];
    if (seats.has(seatKey)) complain(`${name} is given to two travellers`);
    if (people.has(paxKey)) complain(`${name} is the traveller's second one on this flight`);
    seats.add(seatKey);
    people.add(paxKey);
  }
}

function checkBags(contract: Contract, request: BookRequest, complain: Complain): void {
  const checked = new Set<string>();
  for (const bag of request.bookBaggageSelections ?? []) {
    const name = `bag ${bag.Id} of traveller ${bag.PaxOrderId} on way ${bag.SegmentID}`;
    if (offeredBag(contract, bag)?.Price !== bag.TotalPrice) {
      complain(`${name} is not on sale for ${bag.TotalPrice} in the brand ${contract.brand.name}`);
    }
    const key = `${bag.SegmentID}/${bag.PaxOrderId}`;
    // Only checked bags are limited to one choice per traveller and direction; other types may
    // repeat.
    if (bag.BaggageType === CHECKED && checked.has(key))
      complain(`${name} is the traveller's second choice of checked bags in this direction`);
    if (bag.BaggageType === CHECKED) checked.add(key);
  }
}

function checkAddOns(contract: Contract, request: BookRequest, complain: Complain): void {
  const items = request.selectedAncillaryItems ?? [];
  const offered = offeredAddOns(contract);
  for (const [index, type] of items.entries()) {
    if (!offered.some(({ ServiceType }) => ServiceType === type))
      complain(`the add-on ${type} is not on sale`);
    if (items.indexOf(type) !== index) complain(`the add-on ${type} is bought twice`);
  }
  if (items.includes('SupportPackagePremium') && items.includes('SupportPackagePlatinum')) {
    complain('both support packages are in the booking, but only one is allowed');
  }
  const records = chosenAddOns(contract, request).map(({ BookingPriceDetails }) => BookingPriceDetails);
  // The comparison depends on the order, and a missing list counts as empty, so a booking without
  // add-ons may omit it.
  if (!isDeepStrictEqual(request.selectedAncillaryList ?? [], records)) {
    complain('selectedAncillaryList does not contain the price records of the chosen add-ons in their order');
  }
  const cancelAnytime = offered.find(({ ServiceType }) => ServiceType === 'CancelAnytime');
  const [order, price] = [cancelAnytime?.Details?.OrderId ?? -1, cancelAnytime?.BookingPriceDetails ?? ''];
  // The expected values are those of CancelAnytime as offered, whether or not it was chosen. If it
  // is not on sale, order -1 is expected, which is also what an omitted refundOrderId counts as.
  if ((request.refundOrderId ?? -1) !== order || !isDeepStrictEqual(request.cfarPrice ?? '', price)) {
    complain(`refundOrderId and cfarPrice do not match CancelAnytime (order ${order})`);
  }
}

function checkCode({ price }: Contract, request: BookRequest, complain: Complain): void {
  const { couponlocatorKey, promoCode, giftCardCode } = price;
  if ((request.CouponLocatorKey ?? '') !== couponlocatorKey || (request.CouponCode ?? '') !== promoCode) {
    complain(`the promo code in the price is "${promoCode}", not "${request.CouponCode}"`);
  }
  // Only points for the fare itself clash with a code; points for an add-on, or an amount of 0, do
  // not.
  const paysFare = request.RedeemPoints?.some(({ ProductType, Amount }) => ProductType === 'Air' && Amount);
  if (paysFare && (promoCode || giftCardCode))
    complain('points cannot pay for the fare beside a code or a gift card');
}

function checkPoints(
  contract: Contract,
  request: BookRequest,
  { person, state, complain }: Context,
): Refusal | undefined {
  // A new price keeps the points of the attempt before it, even if it allows fewer.
  const before = request.isRebook ? bookings(state).get(contract.key)?.request.RedeemPoints : undefined;
  let spent = 0;
  for (const { ProductType = '', Amount = 0, Points } of request.RedeemPoints ?? []) {
    // `AirAncillary_FlexibleTicket` becomes the family `AirAncillary` and the add-on
    // `FlexibleTicket`. Plain `Air` has no second half and means the fare.
    const [family, type] = ProductType.split('_');
    const rule = pointsRecord.redemptionRules.find(({ redemptionType }) => redemptionType === family);
    const addOn = offeredAddOns(contract).find(({ ServiceType }) => ServiceType === type);
    // On the fare, points can pay at most the agency fee, such as 50 of a total of 500. An add-on
    // that is not offered allows 0.
    const most = family === 'Air' ? contract.price.agencyFee : (addOn?.MaxRedemptionAmount ?? 0);
    const isKept = before?.some((one) => one.ProductType === ProductType && one.Amount === Amount);
    if (round3(Amount) > most && !isKept)
      complain(`points pay ${Amount} of ${ProductType}, but ${most} is the most allowed`);
    // `pointsValue` is the number of points per US dollar.
    const rate = Math.round((rule?.pointsValue ?? 0) / portalRate(contract.keptSearch.portal));
    // At a rate of 100, an amount of 10 is worth 1000 points. A family without a rule has the rate
    // 0.
    const worth = Math.round(Amount * rate);
    if (Number(Points) !== worth)
      complain(`${Amount} of ${ProductType} is worth ${worth} points, not ${Points}`);
    spent += Number(Points);
  }
  // Guests have no points, so they pass only if nothing is spent. If Points is not a number, the
  // sum is NaN, this comparison is false and the booking is refused.
  if (spent <= (person ? pointsRecord.availablePoints : 0)) return undefined;
  complain(`${spent} points are more than the traveller has`);
  return 'INSUFFICIENT_POINTS';
}

function checkCar(contract: Contract, request: BookRequest, complain: Complain): void {
  if (request.conversationKey || request.crossSellItemKey)
    complain('the request contains a hotel, but no hotel is on sale');
  const sent = request.SelectedCarDetails;
  if (!sent) return;
  const car = carOf(contract, contract.kept.car);
  const id = `${contract.key}-${contract.XmlId}`;
  if (sent.ConversationId !== id)
    complain(`the car belongs to ${sent.ConversationId}, not to the booked fare ${id}`);
  if (sent.VehicleId !== car?.CarID) complain(`the car ${sent.VehicleId} was not verified last`);
  const fields = ['TotalCost', 'AmountPayableAtBooking', 'AmountPayableAtRentalDesk'] as const;
  // The next line asks for `car` first, since without a verified car there is no price to quote.
  const other = fields.find((field) => sent[field] !== car?.price[field]);
  if (car && other) complain(`the car's ${other} is ${car.price[other]}, not ${sent[other]}`);
}

/**
 * Checks the booking of a fare recommended in place of a sold-out one. Its price is charged to the card of the first
 * attempt.
 */
function checkRecommended(request: BookRequest, state: ServiceState, complain: Complain): void {
  const { contractLocatorKey = '' } = request.soldoutContractData ?? {};
  if (!endedSoldOut(bookings(state).get(contractLocatorKey))) {
    complain(`the booking of the contract "${contractLocatorKey}" did not end sold out`);
  }
  const { cardInfo, billingInfo } = request.paymentDetails ?? {};
  if (cardInfo || billingInfo) complain('a recommended fare must not have its own card or billing address');
  if (paidSeats(request).length || request.bookBaggageSelections?.length) {
    complain('a recommended fare must not have seats or bags');
  }
}

/** Checks a booking against what the traveller must have seen. Returns the reason if the booking has to be refused. */
export function checkBooking(
  contract: Contract,
  request: BookRequest,
  context: Context,
): Refusal | undefined {
  const { person, state, complain } = context;
  if (request.isRebook && !hasOpenQuestion(bookings(state).get(contract.key))) {
    complain('isRebook is set, but the traveller was asked nothing about this booking');
  }
  checkSum(contract, request, complain);
  const seats = paidSeats(request);
  if (seats.length) checkSeats(seatSegments(contract, takenSeats(state)), seats, complain);
  checkBags(contract, request, complain);
  checkAddOns(contract, request, complain);
  checkCode(contract, request, complain);
  checkCar(contract, request, complain);
  let refusal: Refusal | undefined;
  if (request.isRecommend) {
    checkRecommended(request, state, complain);
  } else {
    checkAuthorised(request, contract, complain);
    refusal = checkMethod(request, person, complain);
    // A refusal over the payment comes first; missing travellers are named only if there is none.
    // Travellers can be kept on the contract already or come with the request itself.
    if (!contract.kept.paxinfo && !request.passengerDetails?.length) refusal ??= 'PAX_DETAILS_MISSING';
  }
  // Points are checked last and only if nothing has refused the booking yet, so a request refused
  // earlier gets no complaints about its points.
  return refusal ?? checkPoints(contract, request, context);
}
