/*
 * Checks that unusable values in a search link are replaced while its flight is kept, for both
 * ways of writing flights.
 */
import { readSearchLink } from './readSearchLink';

test.each(['d1=LAX&r1=JFK&dt1=99/99/2099', 'segments=LAXJFK20990231'])(
  'a search link with an invalid date and a negative child count fills in neither: %s',
  (flight) => {
    const { segments, travelers } = readSearchLink(`${flight}&ad=two&ch=-3`)!;
    expect(segments).toMatchObject([{ origin: 'LAX', destination: 'JFK', date: null }]);
    // "two" is no number, so one adult is assumed, while -3 is raised to 0.
    expect(travelers).toMatchObject({ adults: 1, child: 0 });
  },
);
