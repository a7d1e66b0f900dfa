import { createHttpClient } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';
import { withServiceOrigin } from '../../common/tables/addresses';
import type { FlightThunk } from '../store';
import type { AirAmenities } from '../store/amenities';
import { listingActionTypes } from '../store/listing/listingActionTypes';
import type { ContractFlight, ContractTrip } from '../store/types';
import { dayDigits } from '../webcommon/linkBackToResults';
import { getServiceType } from './paymentDeeplink';

/** Flights whose amenities were already requested. Failed requests are not repeated. */
const requestedFlights = new Set<string>();

const idOf = (flight: ContractFlight): string =>
  [
    flight.DepartureAirport,
    flight.ArrivalAirport,
    flight.AirlineCode,
    String(flight.FlightNumber).trim(),
    dayDigits(flight.departDate),
    getServiceType(flight.Cabin) || 'ECON',
  ].join('-');

type Answer = Record<string, { seatType?: string }>;

const toAmenities = (answer: Answer): AirAmenities =>
  Object.fromEntries(
    Object.entries(answer).map(([id, onBoard]) => [
      id,
      {
        ...onBoard,
        id,
        ...(onBoard.seatType?.includes('legroom') && { hasSeat: true }),
        ...(onBoard.seatType?.includes('more legroom') && { hasExtraLegRoom: true }),
      },
    ]),
  );

/** Loads what the flights of the chosen fare offer on board. Runs in the background. */
export const getAmenities =
  (trips: readonly Pick<ContractTrip, 'ListOfFlight'>[]): FlightThunk =>
  (dispatch) => {
    const { ApplicationSettings, LinkSettings } = globalThis.torvikSetting ?? {};
    const ids = trips.flatMap(({ ListOfFlight }) => ListOfFlight.map(idOf)).join(',');
    if (!ApplicationSettings?.EnableRouteHappy || !ids || requestedFlights.has(ids)) return;
    requestedFlights.add(ids);
    createHttpClient({ baseURL: withServiceOrigin(LinkSettings?.AmenitiesUrl ?? '') })
      .get<Answer>('/prod/amenities', { params: { ids } })
      .then(({ data }) =>
        dispatch({ type: listingActionTypes.FETCH_AMENITIES, payload: toAmenities(data ?? {}) }),
      )
      .catch((error) => logFailure('Failed to load the amenities of the flights', error));
  };
