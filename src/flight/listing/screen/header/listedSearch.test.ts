/*
 * Expands short routes such as 'LAX-FCO CDG-LAX' into flights and checks which destination
 * `listedSearch` derives from them: the last stop, all stops of a closed trip, both cities of a
 * gap, or the turning point.
 */
import type { Criteria } from '../../../store/types';
import { listedSearch } from './listedSearch';

test.each([
  [4, 'LAX-JFK JFK-MIA', 'MIA'],
  [4, 'LAX-JFK JFK-MIA MIA-LAX', 'JFK — MIA — LAX'],
  [3, 'LAX-FCO CDG-LAX', 'FCO, CDG — LAX'],
  [2, 'LAX-JFK JFK-LAX', 'JFK'],
])('the header of a search of type %d for %s shows the destination %s', (tripType, ways, destination) => {
  const flights = ways.split(' ').map((way) => {
    const [originAirportCode, destinationAirportCode] = way.split('-');
    return { originAirportCode, destinationAirportCode };
  });
  const criteria = { tripType, flights, numTravelers: {}, seatClass: 1 } as unknown as Criteria;
  expect(listedSearch(criteria)).toMatchObject({ origin: 'LAX', destination });
});
