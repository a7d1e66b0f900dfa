import pick from 'lodash/pick';
import { withoutNulls } from '../../../common/http/withoutNulls';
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
  const received = withoutNulls(sent);
  const linked = received && readSearchLink(link);
  const flights = received?.flights;
  if (!linked || (flights && flights.length !== linked.segments.length)) return received;
  const linkCriteria = getSearchCriteria(linked as FlightSearchDetails);
  const party = linkCriteria.numTravelers;
  return {
    ...received,
    tripType: Number(received.tripType ?? linkCriteria.tripType),
    seatClass: Number(received.seatClass ?? linkCriteria.seatClass),
    numTravelers: { ...pick(party, PARTY), Total: party.total, ...received.numTravelers },
    flights: linkCriteria.flights.map((flight, index) =>
      flights?.[index] ? { ...pick(flight, FLIGHT), ...flights[index] } : flight,
    ),
  };
}
