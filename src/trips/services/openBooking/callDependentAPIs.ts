import { all, call } from 'redux-saga/effects';
import { checkIfConfirmedUpcomingBooking } from '../../domain/booking/statusFlags';
import { getCarRecommendationSearchCriteria } from '../../domain/offers/carRecommendation';
import { setAncillary } from '../ancillaries/ancillaryCalls';
import { GetAncillariesData } from '../ancillaries/ancillaryEffects';
import { baggageDataCallback } from '../baggage/baggageCalls';
import { GetBaggageData } from '../baggage/baggageEffects';
import { boardingPassAvailablityCallback } from '../boardingPass/boardingPassCalls';
import { GetBoardingPassAvailability } from '../boardingPass/boardingPassEffects';
import { carRecommendationsCallback } from '../cars/carCalls';
import { GetSearchCriteria } from '../cars/carEffects';
import { GetConfirmationPrint, GetCurrencyRatios } from '../confirmation/confirmationRequests';
import { whileInFront } from '../frame/bookingInFront';
import type { AnswerCallback, EffectInput } from '../frame/createRequestEffect';
import { fnCallbackHotelMiddleware } from '../hotels/hotelCalls';
import { GetHotels } from '../hotels/hotelEffects';
import { getRecommendationPayload, isHotelRequestComplete } from '../hotels/hotelStay';
import { GetInvoice } from '../invoice/invoiceEffects';
import {
  GetAncillaryServiceLists,
  GetSpecialServiceRequestsAvailability,
} from '../optionalServices/optionalServicesEffects';
import { getContractDetailsFromConfirmation } from '../optionalServices/serviceChanges';
import { GetSeatMap } from '../seatMap/seatMapEffects';
import { fnCallbackSeatMapMiddleware } from '../seatMap/seatMapEvents';
import type { TerminalRequest } from '../terminals/terminalActions';
import { setTerminalDetails } from '../terminals/terminalCalls';
import { GetTerminalInfo } from '../terminals/terminalEffects';
import type { DependentRequests } from './dependentRequests';

type Effect<Request, Answer> = (action: EffectInput<Request, Answer>) => Generator;

/** An effect with its request. The callback hears of the answer only while its booking is in front. */
const load = <Request, Answer>(
  effect: Effect<Request, Answer>,
  requestBody: Request,
  callback?: AnswerCallback<Answer>,
) => call(effect, { requestBody, callback: callback && whileInFront(callback) });

/** The loads that depend on the kind of booking. */
function* loadsOf(plan: DependentRequests) {
  const { guid, tid, confirmationTrip, flowType, tripType, flightTripType, portalId } = plan;
  const { frontBooking, profileUserId, uid } = plan;

  if (plan.isSeatMapMiddleware)
    yield load(GetSeatMap, { Guid: guid, confirmationTrip: confirmationTrip ?? undefined }, (result) =>
      fnCallbackSeatMapMiddleware(confirmationTrip, guid, result),
    );
  const { optionalServiceList, getPropensity } = plan;
  yield load(
    GetAncillariesData,
    { transactionID: tid, optionalServiceList, flowType, getPropensity },
    (result) => setAncillary(flowType, result),
  );
  yield load(GetAncillaryServiceLists, {});
  const contractDetails = getContractDetailsFromConfirmation(confirmationTrip, guid);
  yield load(GetSpecialServiceRequestsAvailability, { portalId, contractDetails });
  if (plan.isBaggageMiddleware) {
    const { enableBaggageFeePerBaggage } = plan;
    yield load(GetBaggageData, { transactionGUID: guid, enableBaggageFeePerBaggage }, (result) =>
      baggageDataCallback(guid, result),
    );
  }

  const stay = getRecommendationPayload(frontBooking, tripType, profileUserId);
  if (plan.isHotelCrossSellMiddleware && isHotelRequestComplete(stay))
    yield load(GetHotels, stay, fnCallbackHotelMiddleware);
  const car = getCarRecommendationSearchCriteria(
    confirmationTrip,
    guid,
    frontBooking,
    profileUserId,
    uid,
    tid,
    flightTripType,
    portalId,
    tripType,
    flowType,
  );
  if (plan.isCarCrossSellMiddleware && car.toCity)
    yield load(GetSearchCriteria, car, (result) => carRecommendationsCallback(car, result));

  if (plan.isBoardingMiddleware) {
    const isConfirmed = checkIfConfirmedUpcomingBooking(confirmationTrip, guid, tripType);
    yield load(GetBoardingPassAvailability, { bGuid: guid, pGuid: profileUserId, portalId }, (result) =>
      boardingPassAvailablityCallback(tid, guid, confirmationTrip, isConfirmed, result),
    );
  }
  if (plan.isDLocalBooking) yield load(GetCurrencyRatios, {});
  yield load(GetInvoice, { bookingNumber: tid });
  if (plan.isConfirmationPrintMiddleware) yield load(GetConfirmationPrint, { guid });

  const terminals = (way?: TerminalRequest) =>
    load(GetTerminalInfo, { guid, ...way }, (result) => setTerminalDetails(flightTripType, way, result));
  if (plan.isOutboundTerminalMiddleware) yield terminals(plan.outboundTerminalPayload);
  if (plan.isInboundTerminalMiddleware) yield terminals(plan.inboundTerminalPayload);
}

/** Runs all loads of a booking side by side. Each ends in its own slice, whatever becomes of the others. */
export function* CallDependentAPIs({ payload }: { type?: string; payload?: DependentRequests }) {
  if (payload) yield all([...loadsOf(payload)]);
}
