import { useMemo } from 'react';
import { useAppSelector } from '../../../store/hooks';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import type { Criteria, FlightSearchDetails } from '../../../store/types';
import { getSearchCriteria } from '../../../webcommon/flightSearch';

const isComplete = ({ segments }: FlightSearchDetails) =>
  segments.every(({ origin, destination, date }) => origin && destination && date);

/** Returns the criteria of the listed search, or those of the search form until the service has responded. */
export function useShownCriteria(): Criteria | null {
  const criteria = useAppSelector(selectCriteria);
  const form = useAppSelector((state) => state.flightSearchDetails);
  return useMemo(() => criteria ?? (isComplete(form) ? getSearchCriteria(form) : null), [criteria, form]);
}
