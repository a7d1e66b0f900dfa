import omit from 'lodash/omit';
import pick from 'lodash/pick';
import { getBoardingPassStateFromAvailablity } from '../../domain/boardingPass/boardingPassState';
import type { BoardingPassAnswer, BoardingPassAvailability } from '../../domain/records/boardingPassAnswers';
import { BoardingPassStateType } from '../../domain/vocabulary/tripOptions';
import type { PaxPassportForm } from '../../screens/boardingPass/passport/passportRecords';
import { Id } from '../../shell/elementIds';
import { ConfirmationActionTypes } from '../confirmation/confirmationActions';
import { createTripsReducer } from '../frame/createTripsReducer';
import { BoardingPassActionTypes as types } from './boardingPassActions';

export type BoardingPassSliceState = {
  loader: boolean;
  availabilityLoader: boolean;
  availability?: BoardingPassAvailability | null;
  boardingPassDetails?: unknown;
  boardingPassState: BoardingPassStateType;
  boardingPass?: BoardingPassAnswer | null;
  isCheckInSuccess: boolean;
  /** True while check-in is being bought, possibly for a booking that is no longer open. */
  isBuyingCheckIn: boolean;
  page: number;
  pageId?: string;
  /** Undefined before the first change, and after check-in was bought. */
  passportForms?: readonly PaxPassportForm[];
  error?: string;
  upcomingAvailabilityLoader: boolean;
  upcomingAvailability?: BoardingPassAvailability | null;
  upcomingAvailabilityError?: string;
};

const init: BoardingPassSliceState = {
  loader: false,
  availabilityLoader: false,
  availability: undefined,
  boardingPassDetails: undefined,
  boardingPassState: BoardingPassStateType.NOT_APPLICABLE,
  boardingPass: undefined,
  isCheckInSuccess: false,
  isBuyingCheckIn: false,
  page: 0,
  pageId: Id.BOARDING_PASS_FRONT_PAGE,
  passportForms: undefined,
  error: undefined,
  upcomingAvailabilityLoader: false,
  upcomingAvailability: undefined,
  upcomingAvailabilityError: undefined,
};

/**
 * Initial values of the fields that belong to one traveller. `isBuyingCheckIn` is not among them, because a running
 * purchase continues after a sign-out.
 */
export const personalBoardingPass = omit(init, 'isBuyingCheckIn');

export const BoardingPassReducer = createTripsReducer<BoardingPassSliceState>(init, {
  [types.INITIALIZE_BOARDING_PASS_LOADER]: () => ({ loader: true, error: undefined }),
  [types.INITIALIZE_BOARDING_PASS_AVAILABILITY_LOADER]: () => ({ availabilityLoader: true }),
  [types.UPDATE_BOARDING_PASS_AVAILABILITY]: ({ availability }) => ({
    availability,
    boardingPassState: getBoardingPassStateFromAvailablity(availability),
    loader: false,
    availabilityLoader: false,
  }),
  // Keeps the loaded passes if a later request for them gets no response.
  [types.UPDATE_BOARDING_PASS]: ({ boardingPass }, before) => ({
    boardingPass: boardingPass ?? before.boardingPass ?? null,
    loader: false,
  }),
  [types.CREATE_CHECK_IN_SUCCESS]: ({ isCheckInSuccess }) => ({
    isCheckInSuccess,
    loader: false,
    error: undefined,
    passportForms: undefined,
  }),
  [types.CHECK_IN_STARTED]: () => ({ isBuyingCheckIn: true }),
  [types.CHECK_IN_ENDED]: () => ({ isBuyingCheckIn: false }),
  [types.UPDATE_BOARDING_PASS_PAGE]: ({ page, pageId }) => ({ page, pageId }),
  [types.UPDATE_PASSPORT_FORMS]: ({ passportForms }) => ({ passportForms }),
  [types.BOARDING_PASS_FAILED]: ({ error }) => ({ loader: false, availabilityLoader: false, error }),
  [types.RESET_BOARDING_PASS]: () => personalBoardingPass,
  [types.INITIALIZE_UPCOMING_BOARDING_PASS_AVAILABILITY_LOADER]: () => ({ upcomingAvailabilityLoader: true }),
  [types.UPDATE_UPCOMING_BOARDING_PASS_AVAILABILITY]: ({ availability }) => ({
    upcomingAvailability: availability,
    upcomingAvailabilityLoader: false,
    upcomingAvailabilityError: undefined,
  }),
  [types.UPCOMING_BOARDING_PASS_FAILED]: ({ error }) => ({
    upcomingAvailabilityLoader: false,
    upcomingAvailabilityError: error,
  }),
  [ConfirmationActionTypes.RESET_UPCOMING_BOOKING_DATA]: () =>
    pick(init, 'upcomingAvailabilityLoader', 'upcomingAvailability', 'upcomingAvailabilityError'),
});
