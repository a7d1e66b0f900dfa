import { fieldsOf } from '../../domain/state/tripsSelectors';

const passes = fieldsOf('BoardingPassReducer');
export const getBoardingPassAvailabilityLoaderSelector = passes('availabilityLoader');
export const getBoardingPassLoaderSelector = passes('loader');
export const getBoardingPassDetailsSelector = passes('boardingPassDetails');
export const getBoardingPassStateSelector = passes('boardingPassState');
export const getBoardingPassAvailabilitySelector = passes('availability');
export const getIsCheckInSuccessSelector = passes('isCheckInSuccess');
export const getBoardingPassSelector = passes('boardingPass');
export const getBoardingPassPageSelector = passes('page');
export const getBoardingPassPageIdSelector = passes('pageId');
export const getBoardingPassErrorSelector = passes('error');

/** Of the booking on the home screen. */
export const getUpcomingBoardingPassAvailabilityLoaderSelector = passes('upcomingAvailabilityLoader');
export const getUpcomingBoardingPassAvailabilitySelector = passes('upcomingAvailability');
export const getUpcomingBoardingPassErrorSelector = passes('upcomingAvailabilityError');
