import { createFlightValidation } from './createFlightValidation';

/** The checks of the flight app's searches. The search form fills their messages. */
export const flightValidation = createFlightValidation();
