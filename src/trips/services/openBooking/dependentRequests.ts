import { quietly } from '../../../common/reportEvent';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { chargesBagFee } from '../../domain/baggage/bagPrices';
import { hasPassed } from '../../domain/booking/hasPassed';
import { getTripInfoFromTripTypeV2 } from '../../domain/booking/tripSummaries';
import { shouldLoadCars, shouldLoadOffers, shouldLoadTripExtras } from '../../domain/offers/offerRules';
import { getPurchasesEnabledForBooking } from '../../domain/payments/purchaseRules';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { dispatchTrips } from '../../domain/state/tripsState';
import { FlowType, TripType } from '../../domain/vocabulary/bookingKinds';
import { setPurchasesAndRecommendationsAllowed, setPurchasesEnabled } from '../../shell/global/globalActions';
import { CoachMarksActionTypes } from '../../shell/tours/coachMarksActions';
import { getOptionalServiceListFromConfirmationTrip } from '../ancillaries/ancillaryRecords';
import { getLoungeDetails } from '../lounge/loungeDetails';
import type { TerminalRequest } from '../terminals/terminalActions';
import { getTripAddExtras } from '../tripAdd/tripAddActions';
import { askForExperiments } from './bookingExperiments';
import { type BookingFacts, getBookingFacts, hasFlight } from './bookingFacts';
import { generateGetPropensityRequest, getAllPassengers } from './propensityRequest';

/**
 * Returns the terminal requests for both directions. The first direction that has not departed yet is marked as active.
 */
function getTerminalRequests({ guid, flightTripType = 0, confirmationTrip }: BookingFacts) {
  const boundSummaries = getTripInfoFromTripTypeV2(guid, flightTripType, confirmationTrip);
  const active = boundSummaries.find(
    (summary) => summary.departureDateTime && !hasPassed(summary.departureDateTime, summary.sourceCity),
  )?.bound;
  const requestFor = (boundType: 'OUTBOUND' | 'INBOUND'): TerminalRequest | undefined => {
    const summary = boundSummaries.find(({ bound }) => bound === boundType);
    return (
      summary && {
        toCity: summary.destinationCity,
        fromCity: summary.sourceCity,
        boundType,
        isActiveTrip: active === boundType,
      }
    );
  };
  return { outboundTerminalPayload: requestFor('OUTBOUND'), inboundTerminalPayload: requestFor('INBOUND') };
}

/** Returns which requests to send once a booking's details have loaded, and their parameters. */
function planRequests(facts: BookingFacts, isLightWeight: boolean) {
  const { guid, confirmationTrip, booking, tripType, flowType, flightTripType, tid } = facts;
  const isUpcoming = tripType === TripType.UPCOMING && !isLightWeight;
  const isOpenToOffers = !isLightWeight && shouldLoadOffers(facts);
  const terminals = getTerminalRequests(facts);
  return {
    guid,
    flowType,
    confirmationTrip,
    isLightWeight,
    tid,
    tripType,
    frontBooking: facts.frontBooking,
    profileUserId: facts.profileUserId,
    flightTripType,
    portalId: facts.portalId,
    uid: facts.uid,
    isDLocalBooking: facts.isDLocalBooking,
    optionalServiceList: getOptionalServiceListFromConfirmationTrip(guid, confirmationTrip),
    getPropensity: generateGetPropensityRequest(
      confirmationTrip,
      guid,
      flightTripType,
      facts.uid,
      facts.profileUserId,
      tid,
    ),
    enableBaggageFeePerBaggage: chargesBagFee(),
    isSeatMapMiddleware: hasFlight(booking, flowType),
    isBaggageMiddleware: hasFlight(booking, flowType),
    isHotelCrossSellMiddleware: isOpenToOffers,
    isCarCrossSellMiddleware: !isLightWeight && shouldLoadCars(facts),
    isBoardingMiddleware:
      isOpenToOffers && (flowType === FlowType.AIR || flowType === FlowType.DYNAMIC_PACKAGE),
    isConfirmationPrintMiddleware: isUpcoming,
    isOutboundTerminalMiddleware: isUpcoming && Boolean(terminals.outboundTerminalPayload),
    isInboundTerminalMiddleware: isUpcoming && Boolean(terminals.inboundTerminalPayload),
    ...terminals,
  };
}

export type DependentRequests = ReturnType<typeof planRequests>;

export const callDepedentsAPI = (payload: DependentRequests) => ({
  type: CoachMarksActionTypes.CALL_DEPENDENTS_API,
  payload,
});

function logOpening(facts: BookingFacts): void {
  const { guid, tid, confirmationTrip, isAllowed, isCCD } = facts;
  if (getLoungeDetails(confirmationTrip, guid, isAllowed).showLoungeOption)
    logEvent(EventNames.LOUNGE_ACCESS_OPTION_SHOWN, { guid }, { guid });
  if (isCCD) logEvent(EventNames.CCD_BOOKING_OPENED, { guid }, { guid, tid });
  if (facts.isCCV) logEvent(EventNames.CCV_BOOKING_OPENED, { guid }, { guid });
  if (facts.isNonCard) logEvent(EventNames.NON_CARD_BOOKING_OPENED);
  if (shouldLoadOffers(facts)) logEvent(EventNames.AIRPORT_TAXI_SHOWN, { guid }, { guid });
}

/**
 * Requests everything that is shown along with a booking, in parallel. Called when the booking's record has arrived.
 */
export function callOtherAPIsForLoadingAllBookingDetails(
  guid: string | undefined,
  confirmationTrip: MaybeTrip,
  isLightWeight = false,
): void {
  const facts = getBookingFacts(guid, confirmationTrip);
  const { tripType, flightTripType, flowType, booking, isAllowed } = facts;
  const totalPassengers = getAllPassengers(confirmationTrip, guid).length;
  quietly(() => globalThis.ombrixManger?.addAttribute?.('totalPassengers', totalPassengers));

  if (!isLightWeight) logOpening(facts);
  if (facts.isConfirmedUpcoming) {
    const opened = { guid, tripType, flightTripType };
    logEvent(EventNames.UPCOMING_CONFIRMED_FLIGHT_BOOKING_OPENED, { guid }, opened);
  }
  if (shouldLoadTripExtras(facts.isConfirmedUpcoming))
    dispatchTrips(getTripAddExtras({ TransactionGuid: guid }));
  askForExperiments(facts);
  dispatchTrips(setPurchasesEnabled(getPurchasesEnabledForBooking(booking, flowType)));
  dispatchTrips(setPurchasesAndRecommendationsAllowed(isAllowed));
  dispatchTrips(callDepedentsAPI(planRequests(facts, isLightWeight)));
}
