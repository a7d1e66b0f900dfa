import type { Contract, Criteria } from '../../store/types';
import { openListing } from '../listing.fixture';

type Sent = { Data?: { contracts?: Contract[]; criteria?: Criteria } };

test.each<[string, (fare: Contract) => unknown]>([
  ['is null', () => null],
  ['lacks one of its flights', (fare) => fare.trips[0]!.ListOfFlight.splice(0, 1, null as never) && fare],
  [
    'has no departure date',
    (fare) => Object.assign(fare.trips[0]!.ListOfFlight[0]!, { departDate: null }) && fare,
  ],
  ['lacks its return trip', (fare) => ({ ...fare, trips: [fare.trips[0], null] })],
  ['has no locator key', (fare) => ({ ...fare, ContractLocatorKey: null })],
  ['has no price', (fare) => ({ ...fare, PriceDetails: null })],
])('a fare that %s is left out without losing the others', async (_, change) => {
  const withOne = ({ path }: { path: string }, answer: unknown) => {
    const { Data } = (answer ?? {}) as Sent;
    if (/listing\/(listing|changetab)$/i.test(path) && Data?.contracts?.length)
      Data.contracts = [change(structuredClone(Data.contracts[0]!)) as Contract, ...Data.contracts.slice(1)];
    return undefined;
  };
  const whole = await openListing();
  const { contracts } = await openListing({ intercept: withOne });
  expect(contracts()).toHaveLength(whole.contracts().length - 1);
});

test('details of the search that the service leaves out are taken from the link', async () => {
  const nothing = null as never;
  const { listing } = await openListing({
    intercept(_, answer) {
      const { criteria } = (answer as Sent)?.Data ?? {};
      if (!criteria) return undefined;
      const [out, back] = criteria.flights;
      const flights = [{ ...out!, flightDate: nothing, originAirportCode: nothing }, back!];
      const Data = { ...(answer as Sent).Data, criteria: { ...criteria, numTravelers: nothing, flights } };
      return { ...(answer as Sent), Data };
    },
  });
  const { criteria } = listing().listing;
  expect(criteria?.numTravelers).toMatchObject({ adults: 1, seniors: 0, children: 0, Total: 1 });
  expect(criteria?.flights[0]).toMatchObject({ originAirportCode: 'LAX', flightDate: '2099-11-15T00:00:00' });
});
