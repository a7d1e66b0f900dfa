import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getBoardingPassIsApplied, getBoardingPassIsAvailable } from '../../domain/boardingPass/availability';
import { getBoardingPassState, getIconShowEventName } from '../../domain/boardingPass/boardingPassState';
import { getIsDepartureWithinNext3Days } from '../../domain/boardingPass/checkInTime';
import { getTripOptionsToBeShown } from '../../domain/offers/tripOptionsToShow';
import type { BoardingPassAnswer, BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import type { MaybeTrip, TransactionId } from '../../domain/records/confirmationTrip';
import { debugOptions } from '../../domain/state/debugOptions';
import { getConfirmationSelector, getLoggedEventsSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { isMainApp } from '../../shell/app/isMainApp';
import {
  ExperimentCodes,
  ExperimentMode,
  setBoardingPassEnhancementExperiment,
  setBoardingPassEnhancementExperimentLoader,
} from '../../shell/global/experiments';
import { offerBookingTour } from '../../shell/tours/offerBookingTour';
import { getInsuranceStateSelector } from '../ancillaries/ancillarySelectors';
import { getBaggageDataSelector } from '../baggage/baggageSelectors';
import { updateLoggedEvents } from '../confirmation/confirmationActions';
import { askTripsExperiment } from '../frame/askTripsExperiment';
import { isSameGuid, openedBookingGuid, whileInFront } from '../frame/bookingInFront';
import type { AnswerCallback } from '../frame/createRequestEffect';
import { callConfirmation, callConfirmationPrint } from '../openBooking/openBookingCalls';
import {
  type CheckInAnswer,
  getBoardingPass,
  getBoardingPassAvailability,
  updateBoardingPass,
} from './boardingPassActions';
import { testBoardingPass } from './testAnswers';

export { callUpcomingBoardingPassAvailablity } from './passAvailabilityCalls';

/** Whether check-in is available and was bought, for each state that the debug menu can force. */
const forcedStates: Readonly<Record<string, [isAvailable: boolean, isApplied: boolean] | undefined>> = {
  APPLICABLE: [true, false],
  PURCHASED: [false, true],
  AVAILABLE: [true, true],
  NOT_APPLICABLE: [false, false],
};

/** The event of each option is logged once per booking. */
function logTripOptionsShown(
  tid: TransactionId,
  availability: BoardingPassAvailability,
  passes?: BoardingPassAnswer | null,
): void {
  const state = tripsState();
  const tripOptionsShown = getTripOptionsToBeShown(
    getBaggageDataSelector(state),
    getInsuranceStateSelector(state),
    getBoardingPassState(availability, passes),
  );
  logEvent(EventNames.TRIP_CARD_ICONS_SHOWN_VARIATION, { tid }, { tid, tripOptionsShown });

  const before = getLoggedEventsSelector(state) ?? [];
  const events = tripOptionsShown.flatMap((option) => getIconShowEventName(option) ?? []);
  const fresh = events.filter((event) => !before.includes(event));
  for (const event of fresh) logEvent(event, { tid }, { tid });
  dispatchTrips(updateLoggedEvents([...before, ...fresh]));
}

function askEnhancementExperiment(trip: MaybeTrip, guid?: string): void {
  const {
    boardingPassEnhancementExperimentLoader: isLoading,
    userAssignedToBoardingPassEnhancementExperiment: isAnswered,
  } = tripsState().GlobalReducer ?? {};
  if (isLoading || isAnswered || !isMainApp() || !getIsDepartureWithinNext3Days(trip, guid)) return;
  askTripsExperiment({
    code: ExperimentCodes.BOARDING_PASS_ENHANCEMENT,
    loader: setBoardingPassEnhancementExperimentLoader,
    value: (variation) => setBoardingPassEnhancementExperiment(variation === ExperimentMode.VARIATION),
  });
}

/**
 * Handles the partner's response on whether check-in is sold for the booking. Loads the passes if check-in is available
 * and was bought.
 */
export function boardingPassAvailablityCallback(
  tid: TransactionId,
  guid: string | undefined,
  trip: MaybeTrip,
  isConfirmedUpcoming = false,
  { statusCode, response }: Partial<HttpResult<BoardingPassAvailability>> = {},
): void {
  const forced = debugOptions().boardingPassTestState;
  offerBookingTour(tid, isConfirmedUpcoming);
  if (statusCode !== 200 || !response) return;

  const [isAvailable, isApplied] = forcedStates[forced ?? ''] ?? [
    getBoardingPassIsAvailable(response),
    getBoardingPassIsApplied(response),
  ];
  if (isAvailable || isApplied) askEnhancementExperiment(trip, guid);
  if (isAvailable)
    logEvent(EventNames.BOARDING_PASS_SHOWN, { tid }, { tid, isBoardingPassApplied: isApplied });

  if (!isAvailable || !isApplied) logTripOptionsShown(tid, response);
  else if (forced === 'AVAILABLE') dispatchTrips(updateBoardingPass(testBoardingPass));
  else
    dispatchTrips(
      getBoardingPass(
        { transactionId: tid },
        whileInFront((passes) => logTripOptionsShown(tid, response, passes.response)),
      ),
    );
}

export const callBoardingPassAvailablity = (
  tid: TransactionId,
  bGuid?: string,
  pGuid?: string | number | null,
  portalId?: number,
  isConfirmedUpcoming?: boolean,
  listener?: (availability: BoardingPassAvailability | null) => void,
): void =>
  dispatchTrips(
    getBoardingPassAvailability(
      { bGuid, pGuid, portalId },
      whileInFront((result) => {
        const trip = getConfirmationSelector(tripsState());
        boardingPassAvailablityCallback(tid, bGuid, trip, isConfirmedUpcoming, result);
        listener?.(result.response);
      }),
    ),
  );

/**
 * Creates the callback for a purchase of check-in. On success, starts to reload the booking, and notifies the screen
 * once the request for the passes has ended.
 */
const checkInCallback =
  (isDone: (answer: CheckInAnswer) => boolean) =>
  (
    tid: TransactionId,
    guid: string | undefined,
    portalId: number | undefined,
    callback: AnswerCallback<CheckInAnswer> | undefined,
    result: HttpResult<CheckInAnswer>,
  ): void => {
    // Another booking may have been opened in the meantime. Reloading the paid one would replace it.
    const isInFront = isSameGuid(guid, openedBookingGuid());
    if (!isInFront || !result.response || !isDone(result.response)) {
      callback?.(result);
      return;
    }
    callConfirmation(guid, portalId);
    callConfirmationPrint(guid);
    dispatchTrips(getBoardingPass({ transactionId: tid }, () => callback?.(result)));
  };

export const createCheckInCallback = checkInCallback(({ success }) => Boolean(success));
export const createCheckInReqRespCallback = checkInCallback(
  ({ IsCheckInSuccess }) => IsCheckInSuccess === 'true',
);
