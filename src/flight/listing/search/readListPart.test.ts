import type { Contract } from '../../store/types';
import { listed } from '../listed.fixture';

type Sent = { Data?: { contracts?: Contract[] } };

test.each<[string, (fare: Contract) => unknown]>([
  ['is missing', () => null],
  ['lacks one of its flights', (fare) => fare.trips[0]!.ListOfFlight.splice(0, 1, null as never) && fare],
  ['lacks a way', (fare) => ({ ...fare, trips: [fare.trips[0], null] })],
  ['has no price', (fare) => ({ ...fare, PriceDetails: null })],
])('a fare that %s costs nobody the others, also among those that follow', async (_, change) => {
  const withOne = ({ path }: { path: string }, answer: unknown) => {
    const { Data } = (answer ?? {}) as Sent;
    if (/listing\/(listing|changetab)$/i.test(path) && Data?.contracts?.length)
      Data.contracts = [change(structuredClone(Data.contracts[0]!)) as Contract, ...Data.contracts.slice(1)];
    return undefined;
  };
  const whole = await listed();
  const { contracts } = await listed({ meanwhile: withOne });
  expect(contracts()).toHaveLength(whole.contracts().length - 1);
});
