import { commonInitialState } from '../frame/commonState';
import { createTripsReducer } from '../frame/createTripsReducer';
import { EmailItineraryActionTypes as itinerary, EmailReceiptActionTypes as receipt } from './emailActions';

export type EmailItineraryState = {
  emailItinerary?: { response?: unknown; emailIDs: string[] };
  emailItineraryLoader?: boolean;
  emailItineraryError?: string;
};
export type EmailReceiptState = { loader: boolean; error?: string };

export const EmailItineraryReducer = createTripsReducer<EmailItineraryState>(commonInitialState as object, {
  [itinerary.FETCH_EMAIL_ITINERARY]: () => ({ emailItineraryLoader: true }),
  [itinerary.UPDATE_EMAIL_ITINERARY]: ({ emailItinerary }) => ({
    emailItinerary,
    emailItineraryLoader: false,
  }),
  [itinerary.FAILED_EMAIL_ITINERARY]: ({ error }) => ({
    emailItinerary: undefined,
    emailItineraryLoader: false,
    emailItineraryError: error,
  }),
});

export const EmailReceiptReducer = createTripsReducer<EmailReceiptState>(commonInitialState, {
  [receipt.SEND_EMAIL_RECEIPT_REQUEST]: () => ({ loader: true, error: undefined }),
  [receipt.SEND_EMAIL_RECEIPT_SUCCESS]: () => ({ loader: false, error: undefined }),
  [receipt.SEND_EMAIL_RECEIPT_FAILURE]: ({ error }) => ({ loader: false, error }),
});
