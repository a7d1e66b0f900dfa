import sortBy from 'lodash/sortBy';
import { routeText } from '../../domain/booking/flightSegments';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getDLocalStatusFromConfirmation } from '../../domain/booking/localCurrency';
import { getFlightsV2 } from '../../domain/booking/tripFlights';
import { isPriceKnown } from '../../domain/cart/cartSubTotal';
import { flownFlights, isFlown } from '../../domain/offers/flownFlights';
import { isNonCardBooking } from '../../domain/payments/purchaseRules';
import type { LoungeInfo, MaybeTrip, TripFlight } from '../../domain/records/confirmationTrip';
import { type BoundFlight, flightsOfLounges } from './loungeFlights';

/** Lounges that a passenger has, or can buy, on one flight. */
export type PaxLounges = { loungeInfo: LoungeInfo; paxId?: number };

export type LoungeSegment = {
  flight: TripFlight & { flightBoundType?: string | number };
  paxLoungeDetails: PaxLounges[];
};

export const isLoungeBought = ({ loungeInfo }: PaxLounges): boolean =>
  Boolean(loungeInfo.purchasedLounge?.trim());

export const hasLoungeForAnyPaxInSegment = (segment?: LoungeSegment): boolean =>
  Boolean(
    segment?.paxLoungeDetails.some((pax) => pax.loungeInfo.availableLounge?.length || isLoungeBought(pax)),
  );

export const purchasedLoungesInSegment = (segment?: LoungeSegment): PaxLounges[] =>
  segment?.paxLoungeDetails.filter(isLoungeBought) ?? [];

const isStillForSale = (segment: LoungeSegment): boolean =>
  hasLoungeForAnyPaxInSegment(segment) &&
  segment.paxLoungeDetails.length > purchasedLoungesInSegment(segment).length;

/**
 * Returns the `orderID` of the first flight that still has lounges for sale. If all passengers have theirs, returns the
 * first flight with any lounge.
 */
export function getFirstSegmentWithUnPurchasedLounge(segments: readonly LoungeSegment[] = []): number {
  const [first] = sortBy(segments, (one) => !hasLoungeForAnyPaxInSegment(one), 'flight.orderID');
  return (segments.find(isStillForSale) ?? first)?.flight.orderID ?? 0;
}

function segmentsOf(trip: MaybeTrip, guid?: string | null): LoungeSegment[] {
  const flights = getFlightsV2(trip, guid);
  const segments = new Map<BoundFlight, LoungeSegment>();
  for (const { paxId, loungeDetails } of getBooking(trip, guid).lounge?.passengerInfo ?? []) {
    const flown = flightsOfLounges(loungeDetails, flights);
    for (const [place, loungeInfo] of (loungeDetails ?? []).entries()) {
      const flight = flown[place];
      if (!flight) continue;
      const segment = segments.get(flight) ?? {
        flight: { ...flight, flightBoundType: loungeInfo.flightBoundType },
        paxLoungeDetails: [],
      };
      const availableLounge = loungeInfo.availableLounge?.filter(
        ({ text, totalFare }) => text && isPriceKnown(totalFare),
      );
      segment.paxLoungeDetails.push({ loungeInfo: { ...loungeInfo, availableLounge }, paxId });
      segments.set(flight, segment);
    }
  }
  return [...segments.values()].flatMap((segment) => {
    if (!isFlown(segment.flight)) return segment;
    const paxLoungeDetails = purchasedLoungesInSegment(segment);
    return paxLoungeDetails.length ? { ...segment, paxLoungeDetails } : [];
  });
}

export function getLoungeDetails(trip?: MaybeTrip, guid?: string | null, isSellingAllowed = false) {
  const booking = getBooking(trip, guid);
  const { isLoungePurchased, serviceFee } = booking.lounge ?? {};
  const isLoungeAvailable = booking.lounge?.isLoungeAvailable && !flownFlights(trip).areAllFlown;
  const loungeDetails = segmentsOf(trip, guid);
  const purchaseDisabled = isNonCardBooking(booking, getFlowType(trip, guid));
  const isOffered = globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableLoungeAccess;
  return {
    isLoungeAvailable,
    isLoungePurchased,
    /** Charged once per booking, with the first lounges. */
    serviceFee: isLoungePurchased ? 0 : (serviceFee ?? 0),
    loungeDetails,
    segmentsForTabbar: loungeDetails.map(({ flight }) => ({
      id: flight.orderID,
      title: routeText(flight.sourceCity, flight.destinationCity),
    })),
    showLoungeOption:
      isSellingAllowed &&
      Boolean(isOffered) &&
      !getDLocalStatusFromConfirmation(trip, guid) &&
      Boolean((isLoungeAvailable && !purchaseDisabled) || isLoungePurchased),
    purchaseDisabled,
  };
}

export function getIsAllLoungesPurchased(
  trip?: MaybeTrip,
  guid?: string | null,
  isSellingAllowed?: boolean,
): boolean {
  const { loungeDetails, isLoungePurchased } = getLoungeDetails(trip, guid, isSellingAllowed);
  return loungeDetails.length > 0 && Boolean(isLoungePurchased) && !loungeDetails.some(isStillForSale);
}
