import type { HttpResult } from '../../../common/apiRequest';
import { getPortalFromConfirmationTrip, getPortalIdFromBooking } from '../../domain/booking/bookingPortal';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { answerMessage } from '../frame/answerMessage';
import { isStillInFront } from '../frame/bookingInFront';
import type { AnswerCallback } from '../frame/createRequestEffect';
import { namingBooking } from '../openBooking/namingBooking';
import { callConfirmation } from '../openBooking/openBookingCalls';
import { isAnswerLost } from '../purchase/lostAnswer';
import { type ServicesRequest, unconfirmedServices } from './buildServicesRequest';
import {
  getAncillaryServiceLists,
  getSpecialServiceRequestsAvailablity,
  type ServiceAvailability,
  type ServiceLists,
  updateOptionalServices,
} from './optionalServicesActions';
import { getContractDetailsFromConfirmation } from './serviceChanges';
import type { OptionalServiceType } from './serviceCodes';
import {
  getSpecialRequestsFeedback,
  getSpecialRequestsFeedbackV2,
  type ServiceFeedback,
} from './serviceFeedback';

type OnFeedback = (feedback: ServiceFeedback) => void;

/**
 * Tells what became of an update, in general words where its kind is not given. If it was saved, the booking is
 * reloaded. Otherwise its page stays: with a weak signal it could not be loaded again.
 */
export function optionalServicesCallbackV2(
  serviceType: OptionalServiceType | undefined,
  onFeedback?: OnFeedback,
  result: Partial<HttpResult> = {},
  isInFront = true,
): void {
  const message = answerMessage(result);
  const feedback = serviceType
    ? getSpecialRequestsFeedbackV2(result.response, message, serviceType)
    : getSpecialRequestsFeedback(result.response, message);
  onFeedback?.(feedback);
  if (feedback.failure || !isInFront) return;
  const booking = getFrontBookingSelector(tripsState());
  callConfirmation(getTransactionGuidFromTrip(booking), getPortalIdFromBooking(booking));
}

export const optionalServicesCallback = (onFeedback?: OnFeedback, result?: Partial<HttpResult>): void =>
  optionalServicesCallbackV2(undefined, onFeedback, result);

/** Asks the airlines for something for one traveller. */
export function callUpdateOptionalServicesV2(
  transactionID: string | number | undefined,
  passenger: Passenger,
  request: ServicesRequest,
  serviceType?: OptionalServiceType,
  onFeedback?: OnFeedback,
): void {
  const isInFront = isStillInFront();
  const named = namingBooking();
  const tell: OnFeedback = (feedback) => onFeedback?.({ ...feedback, text: named(feedback.text) });
  dispatchTrips(
    updateOptionalServices({ transactionID, passenger, ...request }, (result) => {
      if (isAnswerLost(result)) unconfirmedServices.set(passenger, request.servicesList);
      optionalServicesCallbackV2(serviceType, tell, result, isInFront());
    }),
  );
}

export const callUpdateOptionalServices = (
  transactionID: string | number | undefined,
  passenger: Passenger,
  request: ServicesRequest,
  onFeedback?: OnFeedback,
): void => callUpdateOptionalServicesV2(transactionID, passenger, request, undefined, onFeedback);

export const callGetAncillaryServiceLists = (callback?: AnswerCallback<ServiceLists>): void =>
  dispatchTrips(getAncillaryServiceLists({}, callback));

export const callSpecialServiceRequestsAvailablity = (
  trip?: MaybeTrip,
  guid?: string | null,
  callback?: AnswerCallback<ServiceAvailability>,
): void =>
  dispatchTrips(
    getSpecialServiceRequestsAvailablity(
      {
        portalId: getPortalFromConfirmationTrip(trip),
        contractDetails: getContractDetailsFromConfirmation(trip, guid),
      },
      callback,
    ),
  );
