import isEqual from 'lodash/isEqual';
import sortBy from 'lodash/sortBy';
import { soldBagKinds } from '../../domain/baggage/baggageKinds';
import { getBaggageSegments } from '../../domain/baggage/bagsOnSale';
import { getBoardingPassIsApplied } from '../../domain/boardingPass/availability';
import { getBooking } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getHeldSeats } from '../../domain/seats/boughtSeats';
import { getAllBookedSeats } from '../../domain/seats/readSeatMap';
import { getConfirmationSelector, getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, type TripsState, tripsState } from '../../domain/state/tripsState';
import { getPurchasedTripAddDetails } from '../../domain/tripAdd/tripAddOffer';
import { getAncillariesSelector } from '../ancillaries/ancillarySelectors';
import { getBaggageDataSelector } from '../baggage/baggageSelectors';
import { getBoardingPassAvailabilitySelector } from '../boardingPass/boardingPassSelectors';
import { isSameGuid, notedBooking } from '../frame/bookingInFront';
import { type SelectedLounge, updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getLoungeDetails, purchasedLoungesInSegment } from '../lounge/loungeDetails';
import { getLoungePurchaseLoaderSelector, getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { getSeatMapSelector } from '../seatMap/seatMapSelectors';
import { dropLate } from './cartAfterDeparture';
import { takeFromCart } from './cartParts';
import { goodsInDoubt, nameOf } from './paymentDoubts';
import { dropPaymentDoubt } from './purchaseActions';
import { getPurchaseLoaderSelector } from './purchaseSelectors';

/** Each option holds one bag more than the one before, so a traveller with three has two as well. */
const boughtBags = (state: TripsState): string[] =>
  getBaggageSegments(getBaggageDataSelector(state)).flatMap((flight, segment) =>
    (flight.PassengerBaggage ?? []).flatMap((baggage, paxOrder) =>
      soldBagKinds.flatMap(({ type: baggageType, options: list }) => {
        // They may come in any order.
        const options = sortBy(baggage?.BaggageOptionData?.[list], ({ Title }) => Number(Title));
        const place = {
          segment,
          baggageSegment: `${flight.Origin}-${flight.Destination}`,
          paxOrder,
          baggageType,
        };
        return options
          .slice(0, options.findLastIndex(({ IsBaggagePurchased }) => IsBaggagePurchased) + 1)
          .map(({ Title: title }) => nameOf.bag({ ...place, title }));
      }),
    ),
  );

const boughtSeats = (state: TripsState, guid: string): string[] => [
  ...getAllBookedSeats(getSeatMapSelector(state)).map(({ SegmentID, PaxId }) =>
    nameOf.seat(SegmentID, PaxId),
  ),
  ...getHeldSeats(getBooking(getConfirmationSelector(state), guid)).map(({ segmentId, paxId }) =>
    nameOf.seat(segmentId, paxId),
  ),
];

const boughtLounges = (state: TripsState, guid: string): string[] =>
  getLoungeDetails(getConfirmationSelector(state), guid).loungeDetails.flatMap((segment) =>
    purchasedLoungesInSegment(segment).map(({ paxId }) => nameOf.lounge(segment.flight.orderID, paxId)),
  );

/**
 * What the lists call bought, by name, be it in the cart or not: that one ends with the app. The next number of bags has a
 * name of its own, and can be bought.
 */
export const goodsInBooking = (state: TripsState, guid: string): string[] => [
  ...(getPurchasedTripAddDetails(getConfirmationSelector(state), guid).offers ?? []).flatMap(
    ({ productCategory }) => (productCategory ? [nameOf.extra(productCategory)] : []),
  ),
  ...(getAncillariesSelector(state) ?? []).flatMap(({ ServiceTypeCode, Selected }) =>
    Selected ? [nameOf.addOn(ServiceTypeCode)] : [],
  ),
  ...boughtBags(state),
  ...(getBoardingPassIsApplied(getBoardingPassAvailabilitySelector(state)) ? [nameOf.checkIn()] : []),
  ...boughtSeats(state, guid),
  ...boughtLounges(state, guid),
];

/** The choice may be hours old: each lounge gets its present offer, or goes with it. */
function renewLounges(state: TripsState, guid: string): void {
  const chosen = getSelectedLoungeAccessSelector(state) ?? [];
  const trip = getConfirmationSelector(state);
  // The record is still to come.
  if (!trip?.bookings?.length) return;
  const { loungeDetails } = getLoungeDetails(trip, guid);
  const offerOf = ({ segment, paxId, text }: NonNullable<SelectedLounge['loungeDetails']>) =>
    loungeDetails
      .find(({ flight }) => flight.orderID === segment)
      ?.paxLoungeDetails.find((pax) => pax.paxId === paxId)
      ?.loungeInfo.availableLounge?.find((offer) => offer.text === text);
  const left = chosen.flatMap((one) => {
    const offer = offerOf(one.loungeDetails ?? {});
    return offer ? { ...one, loungeDetails: { ...one.loungeDetails, ...offer } } : [];
  });
  if (!isEqual(left, chosen)) dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess: left }));
}

/**
 * The answer to a purchase can get lost though it was made. What a later load shows as bought leaves the cart, so that
 * nobody pays for it again, and there is no doubt about it any more. While something is being paid for, its own answer decides.
 */
export function dropBought(): void {
  const state = tripsState();
  if (getPurchaseLoaderSelector(state) || getLoungePurchaseLoaderSelector(state)) return;
  // As the records spell it, by which they are searched.
  const guid = getTransactionGuidFromTrip(getFrontBookingSelector(state)) || notedBooking();
  const tid = getTransactionIdFromConfirmationTrip(getConfirmationSelector(state), guid);
  const bought = goodsInBooking(state, guid);
  takeFromCart(state, tid, ({ name }) => bought.includes(name));
  renewLounges(tripsState(), guid);
  const goods = goodsInDoubt(state, guid).filter((name) => bought.includes(name));
  if (goods.length) dispatchTrips(dropPaymentDoubt({ guid, goods }));
  if (tid) dropLate(tripsState(), tid);
}

/** The same at a press on "pay": after a yes to a sum that holds something bought already, nothing is paid for. */
export function dropBoughtAtPress(
  state: TripsState,
  guid: string | undefined,
  goods: readonly string[],
): boolean {
  const bought = guid && isSameGuid(guid, notedBooking()) ? goodsInBooking(state, guid) : [];
  if (!goods.some((name) => bought.includes(name))) return false;
  dropBought();
  return true;
}
