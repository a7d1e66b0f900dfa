import memoize from 'lodash/memoize';
import { getParsedData } from '../../../common/parsedData';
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

/** Each gate gives back the value that passes it, else false. */
const pass = <Value>(allowed: readonly unknown[] | undefined, value: Value): Value | false =>
  allowed?.includes(value) ? value : false;

export const allowedActionForFlowType = (flowType?: number | null) => pass([FlowType.AIR], flowType);

export const allowedActionForTripType = (tripType?: string | null) =>
  pass([TripType.UPCOMING, TripType.CANCELLED], tripType);

/** With which bookings, and which trips, each block is offered. */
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
  pass(recommendedFlows[type ?? ''], flowType);

export const allowedRecommendationForTripType = (type?: string | null, tripType?: string | null) =>
  pass(recommendedTrips[type ?? ''], tripType);

/** Bookings in a local currency take add-ons only. */
export const allowedRecommendationForDLocal = (type?: string | null): boolean =>
  type === RecommendationType.ADDONS;

/** Whether the booking screen offers to change, cancel and the like. */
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
  /** What is recommended. */
  type: string;
  booking: Fields;
  tripType: string | null | undefined;
  flowType: number | null | undefined;
  trip?: Fields;
  /** What the service answered, and the offers in it. */
  details: Fields;
  offers?: readonly unknown[] | null;
  /** A block that is loading, or that failed, is shown without offers. */
  isLoading?: unknown;
  error?: unknown;
  /** Whether anything may be sold at all. */
  isBlocked?: boolean;
  isEnabled?: boolean;
  needsPermission?: boolean;
  isPermitted?: boolean;
  isDLocal?: boolean;
};

/** Whether a block of hotels, cars or add-ons is shown under a booking. */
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

/** A declined card, say, must be settled before anything else is sold. */
export const isPurchasesAndRecommendationsAllowed = (
  trip: MaybeTrip,
  guid: string | null | undefined,
  flowType: number | null | undefined,
  item?: TripListItem | null,
): boolean => !getTripAlertDataV2(trip, guid, flowType, item).blockPurchases;

type OpenedBooking = {
  tripType: string | null | undefined;
  /** Whether anything may be sold at all. */
  isAllowed: boolean;
  /** Its card was declined. */
  isCCD: boolean;
  /** A rental car was booked for the same trip. */
  isCarAdded: boolean;
};

/** Nothing is looked for beside a trip that is cancelled. */
export const mayHaveOffers = (tripType?: string | null): boolean => tripType !== TripType.CANCELLED;

/** Whether hotels are looked for when a booking is opened. What is then shown, `isRecommended` decides. */
export const areOffersSought = ({ tripType, isAllowed, isCCD }: Omit<OpenedBooking, 'isCarAdded'>): boolean =>
  !isCCD && isAllowed && mayHaveOffers(tripType);

/** Nobody is offered a second car. */
export const areCarsSought = (booking: OpenedBooking): boolean =>
  areOffersSought(booking) && !booking.isCarAdded;

/** "Book a hotel" and "Rent a car" lead to the offers further down. A package has its hotel and its car. */
export const hasShortLink = (isOfferShown: boolean, isPackage: boolean): boolean =>
  isOfferShown && !isPackage;

/** Small things for the trip, such as an eSIM, while the agency sells them (`EnableTripAddExtraOffers`). */
export const areTripExtrasSought = (isConfirmedUpcoming: boolean): boolean =>
  isConfirmedUpcoming && Boolean(settings()?.EnableTripAddExtraOffers);

export const areTripExtrasOffered = (tripType: string | null | undefined, isAllowed: boolean): boolean =>
  isAllowed && tripType === TripType.UPCOMING;

/** A taxi to or from an airport of the trip, while the agency sells them (`EnableAirportTaxi`). */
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

/** Which documents the traveller needs, for a journey abroad. */
export const isVisaHelpOffered = (booking: TripListItem, tripType?: string, flowType?: number): boolean =>
  tripType === TripType.UPCOMING &&
  !booking.IsDomestic &&
  AllowedFlowTypesForVisaRequirement.includes(flowType);

/** The page about a city, which tells what to know before one goes there. */
export type Destination = { cityName: string; imageCityCode: string; websiteUrlKeyword: string };

const briefs = memoize((text?: string) => getParsedData<Record<string, Destination> | null>(text, {}));
const AllowedFlowTypesForKnowBeforeYouGo: readonly unknown[] = [FlowType.AIR, FlowType.DYNAMIC_PACKAGE];
const AllowedPortalsForKnowBeforeYouGo: readonly unknown[] = [PortalID.ZTR, PortalID.KQ];
const AllowedFlightTripTypeForKnowBeforeYouGo: readonly unknown[] = [
  FlightTripType.ONE_WAY,
  FlightTripType.ROUND_TRIP,
];

/** What there is to read about the place that an upcoming booking leads to. */
export function briefFor(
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
  return isOffered && city ? briefs(settings()?.KnowBeforeYouGoDestinations)?.[city] : undefined;
}
