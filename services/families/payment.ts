/*
 * Serves the checkout page and the pages after a booking: price, travellers, payment methods,
 * brands, promo codes and booking status. The routes find the contract of the request, change its
 * `kept` choices where needed, and call `describe` again, so that records and prices reflect those
 * choices. Bookings live in the service state under the contract's key. `getpayment` has the
 * strictest order: choose the brand, drop an undecided booking, take over travellers, note the old
 * price, verify, and only then build the answer.
 */
import pick from 'lodash/pick';
import { bookings, hasOpenQuestion, lastSoldOut, statusOf } from '../bookings/bookings';
import { codeAnswer } from '../bookings/codes';
import { cardsOf, savedTravellers, signedInPerson } from '../bookings/member';
import { methodSettings } from '../bookings/methods';
import { paxData, travellerList } from '../bookings/paxData';
import { verify } from '../bookings/verification';
import { currencyOf } from '../data/currencies';
import { optionalServiceList, protectionOf } from '../offers/addOns';
import { type Contract, contractOf, contractRecord, describe } from '../offers/contract';
import { OPEN_FARE } from '../offers/fares';
import { taxBreakdown } from '../offers/price';
import { toCriteria, writeSearch } from '../offers/search';
import { upsellInfo } from '../offers/upsell';
import { delayedReply, route, type ServiceRequest, type ServiceState } from '../router';

const path = '/airpaymentapi/api/payment';
/**
 * Maps the portal's currency to the country preselected at checkout. A currency that is not listed
 * leaves `DefaultCountryCode` undefined.
 */
const countries: Record<string, string> = { USD: 'US', CAD: 'CA', GBP: 'GB', AUD: 'AU', MXN: 'MX' };

/**
 * Pages about a booking that was already sent. They always receive the booking status "NONE", since any other would
 * redirect the app away from them.
 */
const outcomePages = ['ccdpayment', 'bookingmidscreen', 'recommendedpayment'];

type PaymentRequest = { pageType?: string; brandOrder?: number };

/** Returns the fields that only the pages after a booking need. */
function outcomePart({ key, search }: Contract, pageType: string, state: ServiceState) {
  // Only "ccdpayment" identifies the booking itself. Without a booking it falls through to the end
  // and adds no fields.
  const booking = bookings(state).get(key);
  if (pageType === 'ccdpayment' && booking) {
    const { BookingGUID, BookingNumber, request } = booking;
    return { BookingGuid: BookingGUID, BookingNumber, IsMobileConsent: request.isMobileConsent };
  }
  // A recommended fare has its own key, so the sold-out booking is found through the search that
  // both share.
  const soldOut = pageType === 'recommendedpayment' ? lastSoldOut(search, state) : undefined;
  return soldOut ? { CardNumber: soldOut.card.cardNumber, soldoutCid: soldOut.contract.XmlId } : {};
}

/**
 * Expects a contract described after verification, while `oldPrice` must come from before it. The
 * two prices are sent together only for the status "CHANGEPRICE"; otherwise `ChangePrice` is null.
 */
function checkoutData(
  contract: Contract,
  request: ServiceRequest<PaymentRequest>,
  state: ServiceState,
  VerificationStatus: string,
  oldPrice: number,
) {
  const { pageType = '' } = request.body;
  const { key, search, keptSearch, fare, brand, kept, price } = contract;
  const record = contractRecord(contract);
  // Called without an argument, it uses the first trip. For a one-way fare, both arrival fields
  // below therefore hold the same time.
  const lastArrival = (trip = fare.trips[0]) => trip?.ListOfFlight.at(-1)?.arrivalDate;
  const codes = fare.trips.flatMap((trip) => trip.ListOfFlight.map((flight) => flight.AirlineCode));
  const person = signedInPerson(request, state);
  const PaxData = paxData(contract, person);
  const isPriceChanged = VerificationStatus === 'CHANGEPRICE';
  const isElsewhere = fare.IsNearByAirport || fare.IsAlternateDate;
  // The set in `Airlines` removes repeated codes but keeps the sequence of the flights: AA, BA, AA
  // becomes AA, BA.
  return {
    VerificationStatus,
    flightBookingStatus: outcomePages.includes(pageType) ? 'NONE' : statusOf(bookings(state).get(key)),
    BrandOrder: kept.brandOrder,
    ChangePrice: isPriceChanged ? { OldPrice: oldPrice, NewPrice: brand.price } : null,
    IsPriceChanged: isPriceChanged,
    Criteria: toCriteria(search, true),
    ContractDetail: record,
    PriceDetails: price,
    PaxData: pageType === 'recommendedpayment' ? { ...PaxData, isPassportRequired: false } : PaxData,
    PaymentMethodSettings: methodSettings(keptSearch.portal),
    ProfileCardsList: cardsOf(person),
    AdditionalProducts: protectionOf(contract),
    DynamicUpsellInfo: upsellInfo(contract),
    EnabledOptionalServices: optionalServiceList,
    Airlines: [...new Set(codes)],
    Engine: fare.engine,
    LastArrivalTime: lastArrival(fare.trips.at(-1)),
    FirstTripLastArrivalTime: lastArrival(),
    arrivalAirport: fare.trips[0]!.ListOfFlight.at(-1)!.ArrivalAirport,
    DefaultCountryCode: countries[currencyOf(keptSearch.portal).code],
    DefaultValueOpaqueType: OPEN_FARE,
    IsLCCContract: fare.IsLCCContract,
    IsUpgradedToUpperClass: kept.brandOrder > 0,
    IsShowCancellationinSP: true,
    CancellationAndDVLStatus: '24CancellationAndDVL',
    ShowCbxForNonExactContract: isElsewhere,
    RecommendedContractIndex: fare.RecommendedContractIndex,
    OmbrixTestList: { ShowBaggageAllowance: true },
    ...outcomePart(contract, pageType, state),
  };
}

route<PaymentRequest>('POST', `${path}/getpayment`, (request, state) => {
  const { pageType = '', brandOrder = -1 } = request.body;
  const contract = contractOf(request, state);
  if (!contract) return { RedirectURL: '/?', Data: null };
  const { key, kept, sid, search } = contract;
  // The outcome pages other than "recommendedpayment" leave the brand as it was when the booking
  // was sent.
  const isOutcome = outcomePages.includes(pageType);
  if (!isOutcome || pageType === 'recommendedpayment') {
    // Falls back to brand 0 when the upgrade was lost or the brand does not exist. The default of
    // -1 selects no brand either, so a request without `brandOrder` also ends at 0.
    kept.brandOrder = !kept.isUpgradeLost && contract.brands[Number(brandOrder)] ? Number(brandOrder) : 0;
  }
  // Reopening the fare discards a booking that still waits for the traveller's decision. A changed price remains.
  if (!isOutcome && hasOpenQuestion(bookings(state).get(key))) bookings(state).delete(key);

  // A fare recommended in place of a sold-out one is for the same travellers, whose details its page does not ask for
  // again.
  if (pageType === 'recommendedpayment' && !kept.paxinfo)
    Object.assign(
      kept,
      pick(lastSoldOut(search, state)?.contract.kept, ['paxinfo', 'cubaDestinationDetail']),
    );

  // Must be read after the brand is chosen and before `verify`: the contract is described again
  // afterwards, and that second price is reported as the new one.
  const oldPrice = describe(contract).brand.price;
  // Taken before `verify` runs, so that it describes the state in which the request arrived. The
  // reply is delayed only if verification had already started but had led neither to a verified
  // fare nor to an unavailable one.
  const isImmediate = kept.verified || kept.unavailableStatus || !kept.isVerificationStarted;
  const status = verify(contract, request, state);
  const answer = {
    RedirectURL: `/?sid=${sid}&${writeSearch(search)}`,
    Data: checkoutData(describe(contract), request, state, status, oldPrice),
  };
  // Only the sending is delayed: the answer is already complete and does not pick up later changes
  // of the state.
  return isImmediate ? answer : delayedReply(answer);
});

// A contract that is not found is treated like a fare without a booking, so the status request
// gets an answer either way.
route('POST', `${path}/getflightbookingstatus`, (request, state) => ({
  Message: statusOf(bookings(state).get(contractOf(request, state)?.key ?? '')),
  Data: { EnableMapBox: false },
}));

route<{ value?: number; brandOrder?: number }>(
  'POST',
  `${path}/ManageAllAirlineUpSellService`,
  (request, state) => {
    const { value, brandOrder = 0 } = request.body;
    const contract = contractOf(request, state);
    if (!contract) return { Data: null };
    if (value && !contract.brands[brandOrder]) request.complain(`there is no brand ${brandOrder}`);
    // A falsy `value` deselects the upgrade and returns to brand 0, whatever `brandOrder` says. A
    // brand that does not exist gives 0 as well.
    contract.kept.brandOrder = value && contract.brands[brandOrder] ? brandOrder : 0;
    // An explicit choice lifts the block that makes `getpayment` ignore the requested brand.
    contract.kept.isUpgradeLost = false;
    // Has to follow both changes to `kept`, since the record and price below are those of the
    // newly chosen brand.
    const changed = describe(contract);
    return {
      Data: {
        SelectedBrandOrder: changed.kept.brandOrder,
        SelectedContractDTO: contractRecord(changed),
        PriceDetail: changed.price,
      },
    };
  },
);

/** Members who have booked before cannot use promo codes for a first booking. */
function hasBookedBefore(request: ServiceRequest, state: ServiceState): boolean {
  // Visitors who are not signed in count as new customers, and so do members whose e-mail begins
  // with "new" in upper or lower case.
  const person = signedInPerson(request, state);
  return request.hasCase('bookedBefore') || (person !== undefined && !/^new/i.test(person.Email));
}

route<{ Code?: string; emailId?: string | null }>(
  'POST',
  `${path}/applypromocodeorgiftcard`,
  (request, state) => {
    const contract = contractOf(request, state);
    if (!contract) return { Data: null, Message: 'Invalid promo code' };
    const { Code = '', emailId } = request.body;
    // An empty text means that the code was accepted. The price is described after this call, so
    // it takes an accepted code into account, and a refusal still comes with the current price.
    const refusal = codeAnswer(
      contract,
      Code,
      emailId ?? '',
      signedInPerson(request, state),
      hasBookedBefore(request, state),
    );
    return { Data: describe(contract).price, Message: refusal };
  },
);
route<{ Code?: string }>('POST', `${path}/ispromocodeapplicable`, (request, state) => {
  const contract = contractOf(request, state);
  if (!contract) return { IsSuccess: false };
  // Tries the code on a copy, so that the contract keeps its current codes.
  const trial = { ...contract, kept: { ...contract.kept } };
  const person = signedInPerson(request, state);
  return {
    IsSuccess: codeAnswer(trial, request.body.Code ?? '', '', person, hasBookedBefore(request, state)) === '',
  };
});

route('POST', `${path}/TaxBreakupDetails`, (request, state) => {
  const contract = contractOf(request, state);
  return contract ? taxBreakdown(contract.price) : {};
});

// The cards and saved travellers depend only on the person, so they are sent even without a
// contract. The traveller list needs both.
route('POST', `${path}/getprofiledatav2`, (request, state) => {
  const contract = contractOf(request, state);
  const person = signedInPerson(request, state);
  return {
    Data: {
      profileCardsList: cardsOf(person),
      travelerList: contract && person ? travellerList(contract, person) : [],
      savedTravelerList: savedTravellers(person),
    },
  };
});

route('POST', `${path}/getbookingmidscreendata`, (request, state) => {
  // An unknown contract and a contract without a booking both end in "SESSIONTIMEOUT".
  const booking = bookings(state).get(contractOf(request, state)?.key ?? '');
  if (!booking) return { Message: 'SESSIONTIMEOUT' };
  return {
    Message: 'INPROGRESS',
    Data: {
      IsInsuranceAdded: (booking.request.selectedAncillaryItems ?? []).includes('Insurance'),
      TotalPriceWithDisount: booking.totalWithoutAddOns,
      PaymentDetails: { cardNumber: booking.card.cardNumber },
    },
  };
});
