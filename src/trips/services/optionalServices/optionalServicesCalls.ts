import type { HttpResult } from '../../../common/http/apiRequest';
import { getPortalFromConfirmationTrip, getPortalIdFromBooking } from '../../domain/booking/bookingPortal';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { MaybeTrip, Passenger } from '../../domain/records/confirmationTrip';
import { getFrontBookingSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { answerMessage } from '../frame/answerMessage';
import { rememberOpenedBooking } from '../frame/bookingInFront';
import type { AnswerCallback } from '../frame/createRequestEffect';
import { callConfirmation } from '../openBooking/openBookingCalls';
import { rememberBookingNumber } from '../openBooking/rememberBookingNumber';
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
 * Reports the result of an update, in general words if its kind is not given. Reloads the booking only after a success,
 * because with a weak signal the reload would fail too and the page would be lost.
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

export function callUpdateOptionalServicesV2(
  transactionID: string | number | undefined,
  passenger: Passenger,
  request: ServicesRequest,
  serviceType?: OptionalServiceType,
  onFeedback?: OnFeedback,
): void {
  const isInFront = rememberOpenedBooking();
  const addBookingNumber = rememberBookingNumber();
  const reportFeedback: OnFeedback = (feedback) =>
    onFeedback?.({ ...feedback, text: addBookingNumber(feedback.text) });
  dispatchTrips(
    updateOptionalServices({ transactionID, passenger, ...request }, (result) => {
      if (isAnswerLost(result)) unconfirmedServices.set(passenger, request.servicesList);
      optionalServicesCallbackV2(serviceType, reportFeedback, result, isInFront());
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
