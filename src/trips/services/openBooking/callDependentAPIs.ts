import { all, type CallEffect, call } from 'redux-saga/effects';
import { logFailure } from '../../../common/safeLog';
import { checkIfConfirmedUpcomingBooking } from '../../domain/booking/statusFlags';
import { carSearchCriteria } from '../../domain/offers/carRecommendation';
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
import { type AnswerCallback, type EffectInput, hasErrorStatus } from '../frame/createRequestEffect';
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

let plans = 0;

/**
 * Runs an effect with its request. The callback is skipped if another booking is open by then. If the requests of the
 * same booking were sent again in the meantime, the callback only gets successful responses, because a failure would
 * clear newer data.
 */
const load = <Request, Answer>(
  effect: Effect<Request, Answer>,
  requestBody: Request,
  callback?: AnswerCallback<Answer>,
) => {
  const plan = plans;
  const onAnswer: AnswerCallback<Answer> = (result) => {
    if (plan === plans || (result.response && !hasErrorStatus(result))) callback?.(result);
  };
  return call(effect, { requestBody, callback: whileInFront(onAnswer) });
};

type Load = (plan: DependentRequests) => CallEffect | false | undefined;

const terminals = ({ guid, flightTripType }: DependentRequests, terminalRequest?: TerminalRequest) =>
  load(GetTerminalInfo, { guid, ...terminalRequest }, (result) =>
    setTerminalDetails(flightTripType, terminalRequest, result),
  );

const loads: readonly Load[] = [
  ({ isSeatMapMiddleware, guid, confirmationTrip }) =>
    isSeatMapMiddleware &&
    load(GetSeatMap, { Guid: guid, confirmationTrip: confirmationTrip ?? undefined }, (result) =>
      fnCallbackSeatMapMiddleware(confirmationTrip, guid, result),
    ),
  ({ tid, optionalServiceList, flowType, getPropensity }) =>
    load(GetAncillariesData, { transactionID: tid, optionalServiceList, flowType, getPropensity }, (result) =>
      setAncillary(flowType, result),
    ),
  () => load(GetAncillaryServiceLists, {}),
  ({ portalId, confirmationTrip, guid }) => {
    const contractDetails = getContractDetailsFromConfirmation(confirmationTrip, guid);
    return load(GetSpecialServiceRequestsAvailability, { portalId, contractDetails });
  },
  ({ isBaggageMiddleware, guid, enableBaggageFeePerBaggage }) =>
    isBaggageMiddleware &&
    load(GetBaggageData, { transactionGUID: guid, enableBaggageFeePerBaggage }, (result) =>
      baggageDataCallback(guid, result),
    ),
  ({ isHotelCrossSellMiddleware, frontBooking, tripType, profileUserId }) => {
    const stay = getRecommendationPayload(frontBooking, tripType, profileUserId);
    const isWanted = isHotelCrossSellMiddleware && isHotelRequestComplete(stay);
    return isWanted && load(GetHotels, stay, fnCallbackHotelMiddleware);
  },
  ({ isCarCrossSellMiddleware, ...plan }) => {
    const car = carSearchCriteria(plan);
    const isWanted = isCarCrossSellMiddleware && Boolean(car.toCity);
    return isWanted && load(GetSearchCriteria, car, (result) => carRecommendationsCallback(car, result));
  },
  ({ isBoardingMiddleware, tid, guid, confirmationTrip, tripType, profileUserId, portalId }) => {
    const isConfirmed = checkIfConfirmedUpcomingBooking(confirmationTrip, guid, tripType);
    return (
      isBoardingMiddleware &&
      load(GetBoardingPassAvailability, { bGuid: guid, pGuid: profileUserId, portalId }, (result) =>
        boardingPassAvailablityCallback(tid, guid, confirmationTrip, isConfirmed, result),
      )
    );
  },
  ({ isDLocalBooking }) => isDLocalBooking && load(GetCurrencyRatios, {}),
  ({ tid }) => load(GetInvoice, { bookingNumber: tid }),
  ({ isConfirmationPrintMiddleware, guid }) =>
    isConfirmationPrintMiddleware && load(GetConfirmationPrint, { guid }),
  (plan) => plan.isOutboundTerminalMiddleware && terminals(plan, plan.outboundTerminalPayload),
  (plan) => plan.isInboundTerminalMiddleware && terminals(plan, plan.inboundTerminalPayload),
];

function* tryLoad(one: Load, plan: DependentRequests) {
  try {
    const effect = one(plan);
    if (effect) yield effect;
  } catch (error) {
    logFailure('Failed to load a part of the booking', error);
  }
}

/** Sends all requests that depend on a booking's details, in parallel. A failed request does not affect the others. */
export function* CallDependentAPIs({ payload }: { type?: string; payload?: DependentRequests }) {
  plans++;
  if (payload) yield all(loads.map((one) => call(tryLoad, one, payload)));
}
