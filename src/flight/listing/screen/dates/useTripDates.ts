import { useEffect, useRef, useState } from 'react';
import { fromStamp, toLocalMidnight, toStamp } from '../../../../common/dates';
import { useToday } from '../../../../search/calendar/useToday';
import type { Criteria } from '../../../store/types';
import { listingScrollEventsHandler } from '../listingScrollEvents';
import { isChanged, type TripDates } from './dateRules';

const TOP = 10;

/** Returns whether the results were scrolled since `hasNews` last changed. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: starts anew whenever there is something to search for
  useEffect(() => {
    place.isScrolled = false;
    setScrolled(false);
  }, [hasNews, place]);
  return isScrolled;
}

const dayHere = (day?: Date) => day && fromStamp(toLocalMidnight(toStamp(day)));
/** Converts the dates to midnight in the phone's current time zone. They may have been set in another one. */
const here = ({ departure, back }: TripDates): TripDates => ({
  departure: dayHere(departure),
  back: dayHere(back),
});

/**
 * Holds the dates while the traveller changes them. Each new response of the listing service restores the searched
 * dates.
 */
export function useTripDates(criteria: Criteria | null, searched: TripDates, isSearchCompleted: boolean) {
  // Re-renders when a new day begins or the time zone changes.
  useToday();
  const listed = here(searched);
  const [kept, setDates] = useState<TripDates>({});
  const dates = here(kept);
  const latest = useRef(listed);
  latest.current = listed;
  useEffect(() => {
    if (criteria) setDates(latest.current);
  }, [criteria]);

  const departureChanged = isChanged(dates.departure, listed.departure);
  const backChanged = isChanged(dates.back, listed.back);
  const isReturnRemoved = Boolean(dates.departure && !dates.back && listed.back);
  const canUpdate = (departureChanged || backChanged || isReturnRemoved) && isSearchCompleted;
  const isScrolled = useScrolled(canUpdate);
  return {
    listed,
    dates,
    setDates,
    changed: { departure: departureChanged, back: backChanged },
    canUpdate,
    isScrolled,
  };
}
