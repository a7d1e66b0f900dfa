import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logEvent } from '../../common/reportEvent';
import { logFailure } from '../../common/safeLog';
import { initialState, type MyBookings } from '../../flight/store/findBooking/myBookings';
import { xrwEmptyTripEvent } from './findBookingEvents';
import { areListsOf, getMyBookings, type ListedTrip } from './memberBookings';

type Lists = MyBookings<ListedTrip>;
type State = { myBookings: Lists };

const noLists = initialState as Lists;

const isLoaded = ({ upcomingBookings, completedBookings, noBookingFound, isError }: Lists) =>
  upcomingBookings !== null || completedBookings !== null || noBookingFound !== false || isError;

/** Returns the trips of a member in sections. Lists that are already loaded stay visible while they are reloaded. */
export function useMemberBookings(sessionToken: string) {
  const dispatch = useDispatch<ThunkDispatch<State, undefined, UnknownAction>>();
  const storedLists = useSelector(({ myBookings }: State) => myBookings);
  const lists = areListsOf(sessionToken) ? storedLists : noLists;
  const [hasFailed, setHasFailed] = useState(false);

  const load = async (isFirst: boolean) => {
    setHasFailed(false);
    const loading = dispatch(getMyBookings(sessionToken, isFirst));
    setHasFailed(!(await loading.catch((error) => logFailure('Failed to load the trips', error))));
  };
  const latest = useRef(load);
  latest.current = load;
  const wasLoaded = useRef(isLoaded(lists));
  useEffect(() => void latest.current(!wasLoaded.current), []);

  const { noBookingFound } = lists;
  const isEmpty = typeof noBookingFound === 'object' && noBookingFound.bookings;
  useEffect(() => {
    if (isEmpty) logEvent(xrwEmptyTripEvent);
  }, [isEmpty]);

  const texts = globalThis.iLn.MyTripsResources;
  const sections = [
    { title: texts.UpcomingTrips, data: lists.upcomingBookings?.bookings ?? [] },
    { title: texts.CompletedTrips, data: lists.completedBookings?.bookings ?? [] },
    { title: texts.CancelledTrips, data: lists.cancelledBookings?.bookings ?? [] },
  ].filter(({ data }) => data.length);
  return { sections, isEmpty, hasFailed, reload: () => void load(!sections.length) };
}
