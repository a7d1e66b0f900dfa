import { readDate, toStamp } from '../../common/time/dates';
import { siteApi } from '../config/siteApi';
import type { FlightSearchDetails } from '../store/types';
import {
  getFlightSeachDetailsLS,
  getFsdFromSearchCriteria,
  getSearchCriteria,
  getSearchDeeplink,
  type PaymentSearchDetails,
  tripTypeName,
} from './flightSearch';

export function getFsdFromPaymentData(search: PaymentSearchDetails) {
  return {
    segments: search.SegmentDetails.map((leg) => ({
      origin: leg.O,
      originText: leg.HdntextFromCity,
      destination: leg.D,
      destinationText: leg.HdntextToCity,
      date: toStamp(readDate(leg.DD)),
      departureTime: leg.DT,
    })),
    travelers: {
      adults: search.Adults,
      seniors: search.Seniors,
      child: search.Children,
      infantsOnLap: search.InfantsInLap,
      infantsOnSeat: search.InfantsOnSeat,
      childAge: [],
    },
    serviceClass: search.ClassOfService,
    tripType: tripTypeName(search.TripType),
    prefferedAirline: search.PreferredAirlines,
    isDirectFlight: search.DirectFlight,
  };
}

/** Sends a search to the web site's validation service. */
export function validateSearch(form: FlightSearchDetails) {
  return siteApi().post(
    `${globalThis.URL_PREFIX}/api/flightsearch/validatesearch`,
    JSON.stringify({ flightDetails: getSearchCriteria(form), captchaValidated: true }),
    { showLoader: true },
  );
}

export const flightSearch = {
  validateSearch,
  getSearchDeeplink,
  getFsdFromSearchCriteria,
  getFsdFromPaymentData,
  getFlightSeachDetailsLS,
  getSearchCriteria,
};
