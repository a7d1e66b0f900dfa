import memoize from 'lodash/memoize';
import { getParsedData } from '../../../common/storage/parsedData';
import { getTripAlertDataV2 } from '../alerts/tripAlerts';
import { getPortalIdFromBooking } from '../booking/bookingPortal';
import { checkIfConfirmationFailed } from '../booking/statusFlags';
import type { MaybeTrip } from '../records/confirmationTrip';
import type { TripListItem } from '../records/tripListItem';
import { FlightTripType, FlowType, PortalID, TripType } from '../vocabulary/bookingKinds';
import { RecommendationType } from '../vocabulary/recommendationKinds';

export type Fields = object | null | undefined;
const settings = () => globalThis.torvikSetting?.ServiceModeConfigurationSettings;

const hasFields = (record: Fields): boolean => Object.keys(record ?? {}).length > 0;

const valueIfAllowed = <Value>(allowed: readonly unknown[] | undefined, value: Value): Value | false =>
  allowed?.includes(value) ? value : false;

export const allowedActionForFlowType = (flowType?: number | null) =>
  valueIfAllowed([FlowType.AIR], flowType);

export const allowedActionForTripType = (tripType?: string | null) =>
  valueIfAllowed([TripType.UPCOMING, TripType.CANCELLED], tripType);

/** Kinds of bookings and trips for which each block of recommendations is offered. */
const recommendedFlows: Readonly<Record<string, readonly number[]>> = {
  [RecommendationType.ADDONS]: [FlowType.AIR, FlowType.HOTEL, FlowType.CAR],
  [RecommendationType.HOTEL]: [FlowType.AIR],
  [RecommendationType.CAR]: [FlowType.AIR, FlowType.HOTEL],
};
const recommendedTrips: Readonly<Record<string, readonly string[]>> = {
  [RecommendationType.ADDONS]: [TripType.UPCOMING],
  [RecommendationType.HOTEL]: [TripType.UPCOMING, TripType.COMPLETED],
  [RecommendationType.CAR]: [TripType.UPCOMING, TripType.COMPLETED],
};

export const allowedRecommendationForFlowType = (type?: string | null, flowType?: number | null) =>
  valueIfAllowed(recommendedFlows[type ?? ''], flowType);

export const allowedRecommendationForTripType = (type?: string | null, tripType?: string | null) =>
  valueIfAllowed(recommendedTrips[type ?? ''], tripType);

/** True for add-ons, the only block of recommendations for bookings in a local currency. */
export const allowedRecommendationForDLocal = (type?: string | null): boolean =>
  type === RecommendationType.ADDONS;

/** Returns whether the booking screen offers actions, such as changing or cancelling the booking. */
export const showActions = (
  trip: Fields,
  tripType: string | null | undefined,
  flowType: number | null | undefined,
  loading: boolean,
  actions: readonly unknown[] | null | undefined,
  context: Fields,
): boolean =>
  Boolean(allowedActionForFlowType(flowType) && allowedActionForTripType(tripType)) &&
  hasFields(context) &&
  hasFields(trip) &&
  (Boolean(actions?.length) || loading);

type Recommendation = {
  /** A value of `RecommendationType`. */
  type: string;
  booking: Fields;
  tripType: string | null | undefined;
  flowType: number | null | undefined;
  trip?: Fields;
  /** The service's response, and the offers in it. */
  details: Fields;
  offers?: readonly unknown[] | null;
  /** While loading or after a failure, the block is shown without offers. */
  isLoading?: unknown;
  error?: unknown;
  /** True if nothing may be sold for the booking. */
  isBlocked?: boolean;
  isEnabled?: boolean;
  needsPermission?: boolean;
  isPermitted?: boolean;
  isDLocal?: boolean;
};

/** Returns whether a block of hotels, cars or add-ons is shown below a booking. */
export function isRecommended(recommendation: Recommendation): boolean {
  const { type, booking, tripType, flowType, trip, details, offers, isLoading, error } = recommendation;
  const { isBlocked, isEnabled = true, needsPermission, isPermitted = false, isDLocal } = recommendation;
  if (!hasFields(booking) || (needsPermission && !isPermitted)) return false;
  if (!allowedRecommendationForFlowType(type, flowType) || !allowedRecommendationForTripType(type, tripType))
    return false;
  if (isBlocked || (isDLocal && !allowedRecommendationForDLocal(type))) return false;
  if (isLoading || error) return true;
  if (!hasFields(trip) || checkIfConfirmationFailed() || !isEnabled) return false;
  return isPermitted || (hasFields(details) && Boolean(offers?.length));
}

/** Returns whether anything may be sold or recommended. A declined card, for example, must be replaced first. */
export const isPurchasesAndRecommendationsAllowed = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  flowType: number | null | undefined,
  item?: TripListItem | null,
): boolean => !getTripAlertDataV2(trip, guid, flowType, item).blockPurchases;

type OpenedBooking = {
  tripType: string | null | undefined;
  /** True if anything may be sold for the booking. */
  isAllowed: boolean;
  /** True if the card for the booking was declined. */
  isCCD: boolean;
  isCarAdded: boolean;
};

export const mayHaveOffers = (tripType?: string | null): boolean => tripType !== TripType.CANCELLED;

/**
 * Returns whether offers, such as hotels and check-in, are requested when a booking is opened. For hotels and cars,
 * `isRecommended` then decides whether they are shown.
 */
export const shouldLoadOffers = ({
  tripType,
  isAllowed,
  isCCD,
}: Omit<OpenedBooking, 'isCarAdded'>): boolean => !isCCD && isAllowed && mayHaveOffers(tripType);

export const shouldLoadCars = (booking: OpenedBooking): boolean =>
  shouldLoadOffers(booking) && !booking.isCarAdded;

/**
 * True if the short link "Book a hotel" or "Rent a car" is shown, which leads to the offers further down. Packages have
 * neither.
 */
export const hasShortLink = (isOfferShown: boolean, isPackage: boolean): boolean =>
  isOfferShown && !isPackage;

/** True if small extras, such as an eSIM, are requested. */
export const shouldLoadTripExtras = (isConfirmedUpcoming: boolean): boolean =>
  isConfirmedUpcoming && Boolean(settings()?.EnableTripAddExtraOffers);

export const areTripExtrasOffered = (tripType: string | null | undefined, isAllowed: boolean): boolean =>
  isAllowed && tripType === TripType.UPCOMING;

export const isTaxiOffered = (
  tripType: string | null | undefined,
  flowType: number | null | undefined,
  isAllowed: boolean,
  hasAirports: boolean,
): boolean =>
  Boolean(settings()?.EnableAirportTaxi) &&
  isAllowed &&
  hasAirports &&
  tripType === TripType.UPCOMING &&
  flowType === FlowType.AIR;

const AllowedFlowTypesForVisaRequirement: readonly unknown[] = [FlowType.AIR, FlowType.DYNAMIC_PACKAGE];

export const isVisaHelpOffered = (booking: TripListItem, tripType?: string, flowType?: number): boolean =>
  tripType === TripType.UPCOMING &&
  !booking.IsDomestic &&
  AllowedFlowTypesForVisaRequirement.includes(flowType);

/** Web page with advice for travellers to a city. */
export type Destination = { cityName: string; imageCityCode: string; websiteUrlKeyword: string };

const parseDestinations = memoize((text?: string) =>
  getParsedData<Record<string, Destination> | null>(text, {}),
);
const AllowedFlowTypesForKnowBeforeYouGo: readonly unknown[] = [FlowType.AIR, FlowType.DYNAMIC_PACKAGE];
const AllowedPortalsForKnowBeforeYouGo: readonly unknown[] = [PortalID.ZTR, PortalID.KQ];
const AllowedFlightTripTypeForKnowBeforeYouGo: readonly unknown[] = [
  FlightTripType.ONE_WAY,
  FlightTripType.ROUND_TRIP,
];

export function getTravelBrief(
  booking: TripListItem,
  tripType?: string,
  flowType?: number,
  airportCode?: string,
): Destination | undefined {
  const isOffered =
    tripType === TripType.UPCOMING &&
    AllowedFlowTypesForKnowBeforeYouGo.includes(flowType) &&
    AllowedPortalsForKnowBeforeYouGo.includes(getPortalIdFromBooking(booking)) &&
    AllowedFlightTripTypeForKnowBeforeYouGo.includes(booking.TripType);
  const city = booking.ToCityCode || airportCode;
  return isOffered && city ? parseDestinations(settings()?.KnowBeforeYouGoDestinations)?.[city] : undefined;
}
