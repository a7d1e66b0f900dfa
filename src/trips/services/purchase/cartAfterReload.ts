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
import { isSameGuid, openedBookingGuid } from '../frame/bookingInFront';
import { type SelectedLounge, updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getLoungeDetails, purchasedLoungesInSegment } from '../lounge/loungeDetails';
import { getLoungePurchaseLoaderSelector, getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { getTransactionIdFromConfirmationTrip } from '../openBooking/bookingFields';
import { getSeatMapSelector } from '../seatMap/seatMapSelectors';
import { removeDepartedFromCart } from './cartAfterDeparture';
import { removeGoodsFromCart } from './cartParts';
import { goodsInDoubt, nameOf } from './paymentDoubts';
import { dropPaymentDoubt } from './purchaseActions';
import { getPurchaseLoaderSelector } from './purchaseSelectors';

/**
 * Returns the names of all bought bags. Each option has one bag more than the previous one, so a traveller with three
 * bags also has the option with two.
 */
const boughtBags = (state: TripsState): string[] =>
  getBaggageSegments(getBaggageDataSelector(state)).flatMap((flight, segment) =>
    (flight.PassengerBaggage ?? []).flatMap((baggage, paxOrder) =>
      soldBagKinds.flatMap(({ type: baggageType, options: list }) => {
        // The options may arrive in any order.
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
 * Returns the names of everything that the booking's lists show as bought, in the cart or not, because the cart is lost
 * when the app closes. A larger number of bags has its own name and can still be bought.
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

/**
 * Updates the selected lounges to their current offers, because they may have been selected hours ago. Lounges that are
 * no longer offered are removed.
 */
function renewLounges(state: TripsState, guid: string): void {
  const chosen = getSelectedLoungeAccessSelector(state) ?? [];
  const trip = getConfirmationSelector(state);
  // The record has not loaded yet.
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
 * Removes everything from the cart that the booking shows as bought, so that the traveller does not pay twice. A
 * purchase may have succeeded although its response was lost, and its payment is now no longer in doubt. While a
 * payment is running, only its own response decides.
 */
export function removeBoughtFromCart(): void {
  const state = tripsState();
  if (getPurchaseLoaderSelector(state) || getLoungePurchaseLoaderSelector(state)) return;
  // Until the list entry has loaded, only the guid with which the booking was opened is known.
  const guid = getTransactionGuidFromTrip(getFrontBookingSelector(state)) || openedBookingGuid();
  const tid = getTransactionIdFromConfirmationTrip(getConfirmationSelector(state), guid);
  const bought = goodsInBooking(state, guid);
  removeGoodsFromCart(state, tid, ({ name }) => bought.includes(name));
  renewLounges(tripsState(), guid);
  const goods = goodsInDoubt(state, guid).filter((name) => bought.includes(name));
  if (goods.length) dispatchTrips(dropPaymentDoubt({ guid, goods }));
  if (tid) removeDepartedFromCart(tripsState(), tid);
}

/**
 * Like `removeBoughtFromCart`, for a press on "pay". If true, nothing may be paid, because the total includes something
 * that was already bought.
 */
export function removeBoughtBeforePayment(
  state: TripsState,
  guid: string | undefined,
  goods: readonly string[],
): boolean {
  const bought = guid && isSameGuid(guid, openedBookingGuid()) ? goodsInBooking(state, guid) : [];
  if (!goods.some((name) => bought.includes(name))) return false;
  removeBoughtFromCart();
  return true;
}
