import pick from 'lodash/pick';
import { withoutNulls } from '../../../common/withoutNulls';
import type { Criteria, FlightSearchDetails } from '../../store/types';
import { getSearchCriteria } from '../../webcommon/flightSearch';
import { readSearchLink } from '../../webcommon/readSearchLink';

const PARTY = ['adults', 'seniors', 'children', 'lapInfants', 'seatInfants'] as const;
const FLIGHT = ['originAirportCode', 'destinationAirportCode', 'flightDate'] as const;

/**
 * Returns the criteria of the search as the service understood them. Missing fields are taken from the link of the
 * search.
 */
export function readCriteria(sent: Criteria | null | undefined, link: string): Criteria | null | undefined {
  const told = withoutNulls(sent);
  const linked = told && readSearchLink(link);
  const flights = told?.flights;
  if (!linked || (flights && flights.length !== linked.segments.length)) return told;
  const asked = getSearchCriteria(linked as FlightSearchDetails);
  const party = asked.numTravelers;
  return {
    ...told,
    tripType: Number(told.tripType ?? asked.tripType),
    seatClass: Number(told.seatClass ?? asked.seatClass),
    numTravelers: { ...pick(party, PARTY), Total: party.total, ...told.numTravelers },
    flights: asked.flights.map((flight, way) =>
      flights?.[way] ? { ...pick(flight, FLIGHT), ...flights[way] } : flight,
    ),
  };
}
