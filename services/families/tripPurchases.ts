/*
 * Serves what a traveller can add to an existing trip: add-ons, extra products, bags and seats,
 * each with one route that shows an offer and one that takes the purchase. A purchase route
 * rebuilds the offer from the trip instead of remembering what it sent, compares the request with
 * it and reports differences through complain. It then works out the charge from the request and
 * the offer, and hands it to payPurchase. What was bought goes into the activity that keptActivity
 * returns for the trip, and later requests check against such records to find repeated purchases.
 */
import { isDeepStrictEqual } from 'node:util';
import { laterSeats } from '../bookings/bookings';
import { checkSeats } from '../bookings/checkBooking';
import { paidSeats, type SentSeat, type SentSegment } from '../bookings/purchase';
import { cents, sumOf } from '../money';
import { flightKey, seatFlights } from '../offers/seatMap';
import { route } from '../router';
import { addOnKind } from '../trips/addOns';
import { caseValue } from '../trips/bookings';
import { payPurchase, type SentPurchase } from '../trips/checkPurchase';
import { aboutTrip } from '../trips/namedTrip';
import { type AddOn, addOnsOf, bagsAnswer, extrasOffer, optionalServiceList } from '../trips/offers';
import { seatName, seatsAnswer } from '../trips/seats';
import { textsFor } from '../trips/texts';
import { keptActivity } from '../trips/tripBooking';

// Add-ons

const additional = '/additionalserviceapi/api/AdditionalServices';

type AddOnsRequest = { TransactionId?: unknown; OptionalServiceList?: unknown; FlowType?: number };
route<AddOnsRequest>(
  'POST',
  `${additional}/GetAdditionalServiceDetails`,
  aboutTrip(['number'], (trip, { body, complain, hasCase }) => {
    const offered = addOnsOf(trip);
    const codes = trip.flight ? optionalServiceList : [];
    // The list must match in content and order, since deep equality compares arrays by position. A
    // trip without a flight has to send an empty array; leaving the field out is a mismatch too.
    if (!isDeepStrictEqual(body.OptionalServiceList, codes)) {
      complain(`OptionalServiceList does not match the booking, which has ${codes.join()}`);
    }
    return {
      OptionalServices: hasCase('noAddOns') ? [] : offered,
      AncillaryPropensityList: { BaggagePropensity: 0.6, SeatMapPropensity: 0.9 },
    };
  }),
);

type PriceDetails = AddOn['BookingPriceDetails'];
type AddOnPurchase = SentPurchase & { BookingPriceDetails?: (PriceDetails | null)[]; PortalId?: number };
route<AddOnPurchase>(
  'POST',
  `${additional}/PurchaseAdditionalServices`,
  aboutTrip(['guid', 'number'], (trip, request, state) => {
    const { body, complain } = request;
    const lines = body.BookingPriceDetails ?? [];
    const offered = addOnsOf(trip);
    // Codes met so far in this request. A null line counts as code -1, so a second null line is
    // also reported as a repeat.
    const seen = new Set<number>();
    for (const line of lines) {
      const code = line?.ServiceTypeCode ?? -1;
      const offer = offered.find(({ ServiceTypeCode }) => ServiceTypeCode === code);
      if (!line || !offer) complain(`the add-on was not offered: ${JSON.stringify(line)}`);
      else if (offer.Selected) complain(`the add-on ${offer.ServiceType} is bought already`);
      else if (!isDeepStrictEqual(line, offer.BookingPriceDetails)) {
        // Compares the whole price object, so an extra, missing or changed field fails even when
        // the total is right.
        complain(`the add-on ${offer.ServiceType} is not bought as it was offered: its price details differ`);
      }
      // Stands outside the chain above, because a repeated line can be valid in itself: both
      // copies equal the offer.
      if (seen.has(code)) complain(`the add-on ${code} is bought twice at once`);
      seen.add(code);
    }
    // Number() accepts the id as text as well. A missing id becomes NaN, which equals nothing and
    // so always leads to the complaint.
    if (Number(body.PortalId) !== trip.portal)
      complain(`the booking's PortalId is ${trip.portal}, not ${body.PortalId}`);
    const charged = sumOf(lines, (line) => line?.TotalAmount ?? 0);
    payPurchase(trip, body, { charged, namesCurrency: true }, { state, complain });

    const refusedCode = caseValue(request, 'addOnRefused');
    // With no case set, nothing is refused. A case with a value refuses the lines of that service
    // code; one without a value refuses the last line, so index 2 of three lines.
    const isRefused = (line: PriceDetails | null, index: number) =>
      refusedCode !== undefined &&
      (refusedCode ? line?.ServiceTypeCode === Number(refusedCode) : index === lines.length - 1);
    const activity = keptActivity(trip, state);
    return lines.map((line, index) => {
      const code = line?.ServiceTypeCode ?? 0;
      const Purchased = !isRefused(line, index);
      // The activity keeps one entry for each code. The check runs for every line after earlier
      // ones were pushed, so a repeated code is not recorded again, though its line is still
      // answered.
      const isNew = !activity.services.some((one) => one.code === code);
      if (line && Purchased && isNew) activity.services.push({ code, amount: line.TotalAmount });
      return { Type: addOnKind(code)?.purchaseType ?? 'None', Purchased };
    });
  }),
);

// Extras

route(
  'POST',
  `${additional}/Ancillary/GetTripAdd`,
  aboutTrip(['guid'], (trip, request) => {
    const Offer = extrasOffer(trip, textsFor(request));
    return { Offer: request.hasCase('noExtras') ? { ...Offer, Products: [] } : Offer };
  }),
);

/**
 * The fields are optional because they come from the client; the route compares them with the
 * offer before it records anything.
 */
type SentProduct = {
  ProductId?: string;
  ProductCategory?: string;
  Pricing?: { Total?: number };
  PaxIds?: unknown;
};
type ExtrasPurchase = SentPurchase & {
  Bundles?: { BundleId?: string; IsBundle?: boolean; Products?: SentProduct[] };
};
route<ExtrasPurchase>(
  'POST',
  `${additional}/Ancillary/PurchaseTripAdd`,
  aboutTrip(['number'], (trip, request, state) => {
    const { body, complain } = request;
    // Without Bundles this becomes a purchase of no products with IsBundle false, and the checks
    // below still run on it.
    const { BundleId, IsBundle = false, Products = [] } = body.Bundles ?? {};
    const offer = extrasOffer(trip, textsFor(request));
    if (BundleId !== offer.BundleId)
      complain(`the BundleId of the offer is ${offer.BundleId}, not ${BundleId}`);
    // Counts decide this, while the loop below checks the products themselves. With three products
    // offered, three sent make a bundle and two do not; an offer of a single product is never a
    // bundle.
    const isFullBundle = offer.Products.length > 1 && Products.length === offer.Products.length;
    if (IsBundle !== isFullBundle)
      complain(`the right value of IsBundle is ${isFullBundle} for ${Products.length} products`);
    // PaxIds has to list all travellers of the trip, in trip order and as strings: Orders 1 and 2
    // require ["1","2"], and the numbers [1,2] fail.
    const people = trip.people.map(({ Order }) => String(Order));
    for (const { ProductId, ProductCategory, Pricing, PaxIds } of Products) {
      const product = offer.Products.find((one) => one.ProductId === ProductId);
      // Bought products are remembered by category, not by ProductId, so this looks for the
      // category.
      const isBought = trip.activity.products.some(({ category }) => category === ProductCategory);
      if (isBought) complain(`${ProductCategory} is bought already`);
      else if (!product) complain(`no product "${ProductId}" was offered`);
      else if (Pricing?.Total !== product.Pricing.Total)
        complain(`${ProductId} costs ${product.Pricing.Total}`);
      if (!isDeepStrictEqual(PaxIds, people)) complain(`PaxIds must be ${people.join()}, as texts`);
    }
    // A bundle costs the offer's bundle price, whatever single prices were sent. Otherwise the
    // sent prices are added up, which the loop above has compared with the offer.
    const charged = IsBundle ? offer.TotalBundlePrice : sumOf(Products, ({ Pricing }) => Pricing?.Total ?? 0);
    payPurchase(trip, body, { charged }, { state, complain });
    const activity = keptActivity(trip, state);
    for (const { ProductCategory: category = '', Pricing } of Products) {
      const product = offer.Products.find(({ ProductCategory }) => ProductCategory === category);
      // In a bundle each product is recorded at its own bundle price from the offer, otherwise at
      // the single price that was sent. An unknown category in a bundle counts as 0.
      const amount = (IsBundle ? product?.TotalBundlePrice : Pricing?.Total) ?? 0;
      if (!activity.products.some((one) => one.category === category))
        activity.products.push({ category, amount });
    }
    return { success: true };
  }),
);

// Bags

type BagsRequest = SentPurchase & {
  BookBaggageSelectionList?: Selection[];
  PaxList?: unknown;
  ChargeServiceFeePerBag?: boolean;
};
/**
 * Taken from the return type of bagsAnswer, so the selections a client sends back keep the same
 * shape as the ones offered; a change to that answer carries over to here.
 */
type Selection = ReturnType<
  typeof bagsAnswer
>['BaggageSegments'][number]['PassengerBaggage'][number]['BaggageOptionData']['CheckedBaggageOptions'][number]['BookBaggageSelections'][number];

route(
  'POST',
  '/baggageapi/postBooking/GetBaggageData',
  aboutTrip(['guid'], (trip, { hasCase }) =>
    hasCase('noBags') ? { IsBaggageAvailable: false, BaggageSegments: [] } : bagsAnswer(trip),
  ),
);
route<BagsRequest>(
  'POST',
  '/baggageapi/postBooking/BookBaggage',
  aboutTrip(['guid', 'number'], (trip, { body, complain }, state) => {
    const sent = body.BookBaggageSelectionList ?? [];
    const { BaggageSegments, PassengerList } = bagsAnswer(trip);
    if (!isDeepStrictEqual(body.PaxList, PassengerList))
      complain('PaxList is not the PassengerList from the baggage answer');
    // An offered option holds a complete list of selections, so the flat list in the request is
    // first regrouped by flight, traveller and kind, with keys such as "0/1/CarryOn". The order
    // within a group stays as sent.
    const groups = new Map<string, Selection[]>();
    for (const selection of sent) {
      const { SegmentID, PaxOrderId, BaggageType } = selection;
      const key = `${SegmentID}/${PaxOrderId}/${BaggageType}`;
      groups.set(key, [...(groups.get(key) ?? []), selection]);
    }
    const activity = keptActivity(trip, state);
    for (const [key, selections] of groups) {
      // The first element exists because a group is only created together with a selection.
      const { SegmentID, PaxOrderId, BaggageType } = selections[0]!;
      // SegmentID and PaxOrderId serve as array positions. One out of range gives no options,
      // which ends in the complaint below.
      const data = BaggageSegments[SegmentID]?.PassengerBaggage[PaxOrderId]?.BaggageOptionData;
      const options = BaggageType === 'CarryOn' ? data?.CarryOnBaggageOptions : data?.CheckedBaggageOptions;
      // The group must equal one option entirely, in the same order. Two options sent for the same
      // traveller, flight and kind fall into one group and are compared as one list.
      const option = options?.find((one) => isDeepStrictEqual(one.BookBaggageSelections, selections));
      if (!option) complain(`the bags ${key} are not an option that was offered, or more than one of a kind`);
      else if (option.IsBaggagePurchased) complain(`the bags ${key} are bought already`);
      const amount = sumOf(selections, ({ TotalPrice }) => TotalPrice);
      const had = activity.bags.find(
        (bag) => bag.segment === SegmentID && bag.pax === PaxOrderId && bag.type === BaggageType,
      );
      // Ids count from 0, so the highest one plus 1 is the number of bags: Ids 0 and 1 give 2, and
      // so does Id 1 alone when a first bag was bought earlier.
      const count = Math.max(...selections.map(({ Id }) => Id)) + 1;
      // An existing record only grows. One bag for 35 followed by Id 1 for 45 becomes count 2 and
      // amount 80; an equal or lower count leaves it unchanged.
      if (had && had.count < count) Object.assign(had, { count, amount: cents(had.amount + amount) });
      if (!had) activity.bags.push({ segment: SegmentID, pax: PaxOrderId, type: BaggageType, count, amount });
    }
    // The fee applies to each selection sent, at the rate of the first flight: three selections at
    // 5 add 15. Without the flag or without flights it is 0.
    const fee = body.ChargeServiceFeePerBag ? (BaggageSegments[0]?.AOSChargePerBag ?? 0) * sent.length : 0;
    const charged = cents(sumOf(sent, ({ TotalPrice }) => TotalPrice) + fee);
    payPurchase(trip, body, { charged, needsAirline: true }, { state, complain });
    activity.fees.bags = cents(activity.fees.bags + fee);
    return { success: true };
  }),
);

// Seats

route(
  'POST',
  '/seatapi/api/PostBook/PostBookingAvailability',
  aboutTrip(['guid'], (trip, request, state) => seatsAnswer(trip, request, state)),
);

type SentTripSeat = SentSeat & { EsaTotal?: number };
type SeatPurchase = SentPurchase & {
  TransactionId?: unknown;
  PaxList?: unknown;
  BookSeatList?: (SentSegment & { SeatList?: SentTripSeat[] })[];
};
route<SeatPurchase>(
  'POST',
  '/seatapi/api/PostBook/PostBookingBookSeat',
  aboutTrip(['guid', 'number'], (trip, request, state) => {
    const { body, complain, hasCase } = request;
    if (typeof body.TransactionId !== 'string') complain('TransactionId is no text');
    // Built before this purchase is recorded, so the checks compare the request with the seat map
    // as it stood until now.
    const segments = seatsAnswer(trip, request, state).SeatMapSegment;
    // Without flights there is no first passenger list, and then only a request without PaxList
    // passes.
    if (!isDeepStrictEqual(body.PaxList, segments[0]?.Passengers)) {
      complain('PaxList is not the Passengers list of the first flight');
    }
    // A SegmentOrder that was sent takes precedence over the place that paidSeats worked out.
    const chosen = paidSeats({ preBookingSeats: body.BookSeatList }).map((one) => ({
      ...one,
      place: one.segment.SegmentOrder ?? one.place,
    }));
    checkSeats(segments, chosen, complain);
    const seats = chosen.map(({ seat }) => seat as SentTripSeat);
    // A seat without SegmentID gets -1, which matches no flight, so it passes only if it carries
    // no fee either.
    for (const { SegmentID = -1, EsaTotal } of seats) {
      const offered = segments[SegmentID]?.EsaTotal;
      if (EsaTotal !== offered)
        complain(`the seat fee on flight ${SegmentID} is ${offered}, not ${EsaTotal}`);
    }
    // The fee is counted once for the purchase, from the first seat. Two seats at 20 plus 2 tax
    // with an EsaTotal of 10 cost 54.
    const fee = seats[0]?.EsaTotal ?? 0;
    const charged = cents(sumOf(seats, ({ BasePrice = 0, Tax = 0 }) => BasePrice + Tax) + fee);
    payPurchase(trip, body, { charged, needsAirline: true }, { state, complain });

    const flights = trip.flight ? seatFlights(trip.flight) : [];
    const activity = keptActivity(trip, state);
    activity.fees.seats = cents(activity.fees.seats + fee);
    for (const { SegmentID: segment = 0, PaxId: pax = 0, SeatNumber = '', BasePrice = 0, Tax = 0 } of seats) {
      // A traveller holds one seat on each flight. An existing seat is kept, and the new one is
      // skipped after the complaint.
      const has = activity.seats.find((one) => one.segment === segment && one.pax === pax);
      if (has) {
        complain(`traveller ${pax} has the seat ${has.number} on flight ${segment} already`);
        continue;
      }
      // Turns false into undefined, so JSON leaves the field out for a seat that was not declined.
      // The status is Confirmed in both cases.
      const isDeclined = hasCase('seatDeclined') || undefined;
      const amount = cents(BasePrice + Tax);
      activity.seats.push({ segment, pax, number: SeatNumber, amount, status: 'Confirmed', isDeclined });
      // Also notes the seat in the service state, under a key made of flight and seat name. A
      // segment without a matching flight has no such key and is passed over.
      if (flights[segment])
        laterSeats(state).set(`${flightKey(flights[segment])}/${seatName(SeatNumber)}`, true);
    }
    return { success: true };
  }),
);
