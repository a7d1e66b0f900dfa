import { useEffect, useRef, useState } from 'react';
import { fromStamp, toLocalMidnight, toStamp } from '../../../../common/time/dates';
import { useToday } from '../../../../search/calendar/useToday';
import type { Criteria } from '../../../store/types';
import { listingScrollEventsHandler } from '../listingScrollEvents';
import { isChanged, type TripDates } from './dateRules';

const TOP = 10;

/** Returns whether the results were scrolled since `hasNews` last changed, and are not back at the top. */
function useScrolled(hasNews: boolean): boolean {
  const [isScrolled, setScrolled] = useState(false);
  const place = useRef({ isScrolled: false, offset: 0 }).current;
  useEffect(() => {
    const set = (value: boolean) => {
      place.isScrolled = value;
      setScrolled(value);
    };
    return listingScrollEventsHandler.addListener((offset) => {
      if (place.isScrolled) {
        if (offset < TOP) set(false);
      } else if (Math.abs(offset - place.offset) > TOP) {
        place.offset = offset;
        set(true);
      }
    });
  }, [place]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of `hasNews` must run this
  useEffect(() => {
    place.isScrolled = false;
    setScrolled(false);
  }, [hasNews, place]);
  return isScrolled;
}

const toLocalDay = (day?: Date) => day && fromStamp(toLocalMidnight(toStamp(day)));
/** Converts the dates to midnight in the phone's current time zone. They may have been set in another one. */
const toLocalDates = ({ departure, back: returnDate }: TripDates): TripDates => ({
  departure: toLocalDay(departure),
  back: toLocalDay(returnDate),
});

/** Holds the dates while the traveller changes them. New search criteria reset them to the searched dates. */
export function useTripDates(criteria: Criteria | null, searched: TripDates, isSearchCompleted: boolean) {
  // Re-renders when a new day begins or the time zone changes.
  useToday();
  const listed = toLocalDates(searched);
  const [chosenDates, setDates] = useState<TripDates>({});
  const dates = toLocalDates(chosenDates);
  const latest = useRef(listed);
  latest.current = listed;
  useEffect(() => {
    if (criteria) setDates(latest.current);
  }, [criteria]);

  const departureChanged = isChanged(dates.departure, listed.departure);
  const returnChanged = isChanged(dates.back, listed.back);
  const isReturnRemoved = Boolean(dates.departure && !dates.back && listed.back);
  const canUpdate = (departureChanged || returnChanged || isReturnRemoved) && isSearchCompleted;
  const isScrolled = useScrolled(canUpdate);
  return {
    listed,
    dates,
    setDates,
    changed: { departure: departureChanged, back: returnChanged },
    canUpdate,
    isScrolled,
  };
}
