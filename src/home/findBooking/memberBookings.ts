import type { ThunkAction } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';
import { createHttpClient } from '../../common/http/createHttpClient';
import { countSignOuts } from '../../common/person';
import { logFailure } from '../../common/safeLog';
import { withServiceOrigin } from '../../common/tables/addresses';
import type { MyBookings } from '../../flight/store/findBooking/myBookings';
import {
  removeAjaxLoader,
  requestInterceptor,
  responseInterCeptor,
} from '../../flight/webcommon/findBooking/http';

export type ListedTrip = {
  TransactionGuid?: string;
  TransactionGUID?: string;
  /** 1 flight, 2 car, 3 hotel, 10 package, 14 ride to or from an airport */
  FlowType?: number;
  TripType?: number;
  FromDateTime?: string;
  ToDateTime?: string;
  FromCityCode?: string;
  ToCityCode?: string;
  FromCity?: string;
  ToCity?: string;
  AirlineCode?: string;
  HotelName?: string;
};

type Lists = MyBookings<ListedTrip>;
type ListsThunk = ThunkAction<Promise<boolean>, { myBookings: Lists }, undefined, UnknownAction>;

export const updateMyBookings = (
  upcomingBookings: Lists['upcomingBookings'],
  completedBookings: Lists['completedBookings'],
  cancelledBookings: Lists['cancelledBookings'],
  noBookingFound: Lists['noBookingFound'],
  isError: boolean,
) => ({
  type: 'UPDATE_MY_BOOKINGS',
  payload: { upcomingBookings, completedBookings, cancelledBookings, noBookingFound, isError },
});

/** Returns the address of the mobile site. The settings contain the desktop address, without a scheme. */
function siteAddress(): string {
  const site = (globalThis.torvikSetting?.ProfileSettings?.DomainId ?? '').replace('www.', 'm.');
  return withServiceOrigin(/^https?:\/\//.test(site) ? site : `https://${site}`);
}

export const createKestrovaTripsClient = ({ sessionToken }: { sessionToken: string }) =>
  createHttpClient({
    baseURL: `${siteAddress()}/kestrova/`,
    headers: {
      'Content-Type': 'application/json',
      'x-sessiontoken': sessionToken,
      'User-Agent': globalThis.navigator?.userAgent,
    },
    timeout: 5000,
    hooks: { requestInterceptor, responseInterCeptor, removeAjaxLoader },
  });

let loadedSession = '';
/** True if the loaded lists belong to this session. The lists of another member must never be shown. */
export const areListsOf = (sessionToken: string): boolean => loadedSession === sessionToken;

/**
 * Loads the lists of a member's trips, one after the other. Resolves to whether the upcoming trips were loaded. Rejects
 * as soon as one of the other lists fails.
 */
export const getMyBookings =
  (sessionToken: string, showLoader: boolean): ListsThunk =>
  async (dispatch) => {
    loadedSession = sessionToken;
    const signOuts = countSignOuts();
    const dispatchIfCurrent = (action: UnknownAction) => {
      if (areListsOf(sessionToken) && countSignOuts() === signOuts) dispatch(action);
    };
    const loadList = async <Answer>(address: string) =>
      (await createKestrovaTripsClient({ sessionToken }).get<Answer>(address, { showLoader, shape: 'data' }))
        .data;
    let hasNone = true;
    const show = (type: string, list?: ListedTrip[] | null) => {
      const bookings = Array.isArray(list) ? list.filter(Boolean) : [];
      if (bookings.length) hasNone = false;
      dispatchIfCurrent({ type, payload: { bookings: bookings.length ? bookings : null } });
    };

    dispatchIfCurrent(
      showLoader
        ? updateMyBookings(null, null, null, false, false)
        : { type: 'UPDATE_ERRORS', payload: { bookings: null } },
    );
    let hasUpcoming = true;
    try {
      const answer = await loadList<{ AllBookingDetails?: ListedTrip[] } | null>('api/v7/Trips?type=2');
      show('UPDATE_UPCOMING_BOOKINGS', answer?.AllBookingDetails);
    } catch (error) {
      logFailure('Failed to load the upcoming trips', error);
      hasUpcoming = false;
      // It is unknown whether the member has upcoming trips.
      hasNone = false;
    }
    show('UPDATE_COMPLETED_BOOKINGS', await loadList('api/v2/Trips?type=1'));
    show('UPDATE_CANCELLED_BOOKINGS', await loadList('api/v2/Trips?type=3'));
    dispatchIfCurrent({ type: 'UPDATE_NO_BOOKINGS_FOUND', payload: { bookings: hasNone } });
    return hasUpcoming;
  };
