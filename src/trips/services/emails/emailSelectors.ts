import { fieldsOf } from '../../domain/state/tripsSelectors';

export const getEmailItineraryLoaderSelector = fieldsOf('EmailItineraryReducer')('emailItineraryLoader');
export const getEmailReceiptLoaderSelector = fieldsOf('EmailReceiptReducer')('loader');
