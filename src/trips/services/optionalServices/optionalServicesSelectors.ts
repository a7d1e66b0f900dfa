import { fieldsOf } from '../../domain/state/tripsSelectors';

const services = fieldsOf('OptionalServicesReducer');
export const getOptionalServicesUpdateLoaderSelector = services('optionalServicesUpdateLoader');
export const getActivePassengerIndexSelector = services('activePassengerIndex');
export const getAncillaryServiceListsSelector = services('ancillaryServiceLists');
export const getSpecialServiceRequestsAvailablitySelector = services('specialServiceRequestsAvailability');
export const getSpecialServiceRequestsAvailablityLoaderSelector = services(
  'specialServiceRequestsAvailabilityLoader',
);
export const getSpecialServiceRequestsAvailablityErrorSelector = services(
  'specialServiceRequestsAvailabilityError',
);
