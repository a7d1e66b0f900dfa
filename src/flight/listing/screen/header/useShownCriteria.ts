import { useMemo } from 'react';
import { useAppSelector } from '../../../store/hooks';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import type { Criteria, FlightSearchDetails } from '../../../store/types';
import { getSearchCriteria } from '../../../webcommon/flightSearch';

const isWhole = ({ segments }: FlightSearchDetails) =>
  segments.every(({ origin, destination, date }) => origin && destination && date);

/** The listed search. Until the service has told of it, the search form knows what was asked for. */
export function useShownCriteria(): Criteria | null {
  const criteria = useAppSelector(selectCriteria);
  const form = useAppSelector((state) => state.flightSearchDetails);
  return useMemo(() => criteria ?? (isWhole(form) ? getSearchCriteria(form) : null), [criteria, form]);
}
