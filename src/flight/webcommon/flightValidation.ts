import { createFlightValidation } from './createFlightValidation';

/** Validation of the flight app's searches. The search form sets its messages. */
export const flightValidation = createFlightValidation();
