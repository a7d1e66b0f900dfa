import { Alert } from 'react-native';
import { pause, until } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import type { FlightThunk } from '../../store';
import type { Contract, SelectedFlightFilter } from '../../store/types';
import { openListing } from '../listing.fixture';
import { resetListing } from '../listingActions';
import type { ListingAnswer, ListPart } from '../listingData';
import { applyNewFilter, handleDisplayFilter, restoreFilter } from './applyFilter';
import { removeSelectedTrip, selectTrip } from './eachWay';
import { getMoreContracts } from './paging';
import { changeTab } from './tabs';

const keysOf = (contracts: { XmlId: unknown }[]) => contracts.map(({ XmlId }) => XmlId);

/** Lets a test decide when the responses to a call arrive, in the order of the requests. */
function gate(end: RegExp) {
  const open: (() => void)[] = [];
  const intercept = ({ path }: { path: string }) =>
    end.test(path) ? new Promise<void>((resolve) => open.push(resolve)) : undefined;
  return { open, intercept };
}

test('a newer filter cancels the request of the older one and is shown at once', async () => {
  const logged: unknown[] = [];
  globalThis.NativeUtility = {
    logQXEvent: (_category: unknown, action: unknown, label: unknown) => logged.push([action, label]),
    logGAEvent() {},
    logGA4Event() {},
  } as never;
  const { store, services, listing } = await openListing();
  const stops = store.dispatch(applyNewFilter('stop', ['0,2']));
  expect(listing().filter.selectedFlightFilter?.NewStops).toBe('0,2');
  const airline = listing().filter.defaultFlightFilter!.AirlineCodes![0]!;
  const airlines = store.dispatch(applyNewFilter('airline', [airline.Code]));
  await expect(stops).rejects.toMatchObject({ code: 'ERR_CANCELED' });
  await airlines;
  expect(services.callsOf('applyfilter').at(-1)?.body.filterType).toBe('airline');
  expect(new Set(listing().contractList.contracts.map(({ airlineCode }) => airlineCode))).toEqual(
    new Set([airline.Code]),
  );
  expect(listing().contractList.page).toBe(1);

  await store.dispatch(applyNewFilter('stop', ['0,2']));
  expect(logged).toContainEqual(['air_filter_applied', 'stop_0_2']);
  globalThis.NativeUtility = undefined;
});

test('a filter that failed to apply stays visible until the filter screen is closed', async () => {
  const { store, services, listing } = await openListing();
  const { filter } = listing();
  store.dispatch(handleDisplayFilter(true));
  expect(airHistory.location.hash).toBe('#|filter');
  services.options.cases = 'status500@applyfilter';
  await expect(store.dispatch(applyNewFilter('stop', ['0']))).rejects.toThrow();
  expect(listing().filter.selectedFlightFilter?.NewStops).toBe('0');
  store.dispatch(handleDisplayFilter(false));
  store.dispatch(restoreFilter());
  expect(listing().filter.selectedFlightFilter).toBe(filter.selectedFlightFilter);
  expect(airHistory.location.hash).toBe('');
});

test("a network's sign-in page in place of a response counts as a failure", async () => {
  const { store, services } = await openListing();
  services.options.intercept = () => '<html>Wi-Fi</html>';
  await expect(store.dispatch(changeTab('all'))).rejects.toThrow();
});

test('further pages of results load up to the last fare, without duplicates', async () => {
  const { store, listing, contracts } = await openListing();
  const { totalResult } = listing().filter;
  while ((await store.dispatch(getMoreContracts())) !== true);
  expect(contracts()).toHaveLength(totalResult);
  expect(new Set(keysOf(contracts())).size).toBe(totalResult);
});

test('a further page is added once, and only to the list that it continues', async () => {
  const { open, intercept } = gate(/getmorecontracts/);
  const { store, contracts, listing } = await openListing({ intercept });
  const twice = [getMoreContracts(), getMoreContracts()].map(store.dispatch);
  await until(() => open.length === 2);
  for (const answer of open.splice(0)) answer();
  await Promise.all(twice);
  expect([contracts().length, listing().contractList.page]).toEqual([40, 2]);

  const late = store.dispatch(getMoreContracts());
  await until(() => open.length === 1);
  await store.dispatch(changeTab('all'));
  const cheapest = contracts();
  open[0]!();
  await late;
  expect(contracts()).toBe(cheapest);
  expect(listing().tabs.selectedTab).toBe('all');
});

test('fares that remain in the list keep their records', async () => {
  const { store, contracts } = await openListing();
  const before = contracts();
  await store.dispatch(changeTab('recommender'));
  expect(contracts()).toBe(before);
  await store.dispatch(changeTab('all'));
  const [kept] = contracts().filter(({ XmlId }) => keysOf(before).includes(XmlId));
  expect(before).toContain(kept);
});

test('choosing a direction is undone if the response contains no flights for it', async () => {
  const { store, services, contracts, listing } = await openListing();
  services.options.intercept = (_, answer) => {
    const { selectedTrip } = (answer as { Data: { selectedTrip?: Contract } }).Data;
    if (selectedTrip) selectedTrip.trips[0]!.ListOfFlight = null as never;
    return answer;
  };
  const fares = keysOf(contracts());
  const { XmlId, ContractLocatorKey } = contracts()[0]!;
  await store.dispatch(selectTrip(XmlId, ContractLocatorKey, 0, 1));
  expect(listing().eachWay).toEqual({ isEachWaySelected: false, selectedTrip: null });
  expect(keysOf(contracts())).toEqual(fares);
});

test('choosing one direction lists fares for the other one, and going back undoes the choice', async () => {
  const { store, contracts, listing, services } = await openListing();
  const { XmlId, ContractLocatorKey } = contracts()[0]!;
  const all = listing().filter.totalResult;
  const { airlines } = listing().listing;
  await store.dispatch(selectTrip(XmlId, ContractLocatorKey, 0, 1));
  expect(listing().eachWay).toMatchObject({ isEachWaySelected: true, selectedTrip: { XmlId } });
  expect(contracts().map(({ trips }) => trips[0]!.ListOfFlight[0]!.DepartureAirport)).toEqual(
    contracts().map(() => 'JFK'),
  );
  expect(airHistory.location.hash).toBe('#eachway');
  expect(globalThis.getDataFromSessionStorage('contractnoofreturnflight')).toBe('1-5');
  await until(() => services.callsOf('checkanchorsearch').length === 1);
  await pause();

  airHistory.goBack();
  await store.dispatch(removeSelectedTrip());
  expect(listing().eachWay).toEqual({ isEachWaySelected: false, selectedTrip: null });
  expect(listing().filter.totalResult).toBe(all);
  expect(listing().listing.airlines).toEqual(airlines);
  expect(globalThis.getDataFromSessionStorage('eachwayselected')).toBe('false');
});

test('a response for the fares of an earlier search is ignored', async () => {
  const { open, intercept } = gate(/changetab/);
  const { store, contracts, listing } = await openListing({ intercept });
  const late = store.dispatch(changeTab('shortest'));
  await until(() => open.length === 1);
  store.dispatch(resetListing());
  open[0]!();
  await late;
  expect([contracts(), listing().tabs.selectedTab]).toEqual([[], 'all']);
});

type Change = (fares: Contract[]) => FlightThunk<Promise<unknown>>;
const tab =
  (name: string): Change =>
  () =>
    changeTab(name);
const nonstop: Change = () => applyNewFilter('stop', ['0']);
const way =
  (index: number): Change =>
  (fares) =>
    selectTrip(fares[index]!.XmlId, fares[index]!.ContractLocatorKey, 0, 1);

type Crossing = [string, Change, Change, inForce: SelectedFlightFilter, chosenWay?: number];
const crossing: Crossing[] = [
  ['a tab, then another', tab('all'), tab('shortest'), { selectedTab: 'shortest' }],
  ['a filter, then a tab', nonstop, tab('all'), { selectedTab: 'all', NewStops: '0' }],
  ['a tab, then a filter', tab('all'), nonstop, { selectedTab: 'all', NewStops: '0' }],
  ['the ways of two fares', way(0), way(2), {}, 2],
  ['a way, then a tab', way(0), tab('all'), { selectedTab: 'all' }, 0],
];
// The service handles a late request last. If only the response is late, the request was handled in order.
test.each(
  crossing.flatMap((row) => ['request', 'answer'].map((late): [string, ...Crossing] => [late, ...row])),
)(
  'a late %s does not undo a later choice, which further pages continue: %s',
  async (what, _name, first, second, inForce, chosenWay = -1) => {
    const { open, intercept } = gate(/changetab|applyfilter|selecteachwaytrip/);
    const { store, services, contracts, listing } = await openListing();
    const fares = contracts();
    if (what === 'request') services.options.cases = 'slow=100';
    else services.options.intercept = intercept;
    const late = store.dispatch(first(fares));
    await pause();
    services.options.cases = '';
    services.options.intercept = undefined;
    await store.dispatch(second(fares));
    expect(contracts()).not.toBe(fares);
    open[0]?.();
    await late;
    await pause(100);
    const { selectedFlightFilter, totalResult } = listing().filter;
    expect(selectedFlightFilter).toMatchObject(inForce);
    expect(listing().eachWay.selectedTrip?.XmlId).toBe(fares[chosenWay]?.XmlId);
    while ((await store.dispatch(getMoreContracts())) !== true);
    expect(new Set(keysOf(contracts())).size).toBe(totalResult);
  },
);

test('the earlier of two requests takes effect if the later one fails', async () => {
  const { open, intercept } = gate(/changetab/);
  const { store, services, listing } = await openListing({ intercept });
  const first = store.dispatch(changeTab('all'));
  await until(() => open.length === 1);
  services.options.cases = 'status500@applyfilter';
  await expect(store.dispatch(nonstop([]))).rejects.toThrow();
  open[0]!();
  await first;
  expect(listing().tabs.selectedTab).toBe('all');
});

test('a tab for which the service sends no data does not open, and a message is shown', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const intercept = ({ path }: { path: string }) => (path.endsWith('changetab') ? { Data: null } : undefined);
  const { store, contracts } = await openListing({ intercept });
  const fares = contracts();
  await store.dispatch(changeTab('all'));
  expect(contracts()).toBe(fares);
  expect(alert.mock.calls).toEqual([['', globalThis.iLn.ListingResources.FilterNotApplied, undefined]]);
});

test('a tab with unreadable fares opens empty, and a message is shown', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { store, contracts, listing } = await openListing({
    intercept: ({ path }, body) =>
      path.endsWith('changetab') ? { Data: { ...(body as ListingAnswer).Data, contracts: [{}] } } : undefined,
  });
  await store.dispatch(changeTab('all'));
  expect(alert.mock.calls).toEqual([['', globalThis.iLn.ListingResources.MoreNotLoaded, undefined]]);
  expect([listing().tabs.selectedTab, contracts()]).toEqual(['all', []]);
});

test('a response without filter options keeps the known options', async () => {
  const { store, listing } = await openListing({
    intercept: ({ path }, body) => {
      if (!path.endsWith('applyfilter')) return undefined;
      const { DefaultFlightFilter, ...Data } = (body as ListingAnswer).Data as ListPart;
      return { Data };
    },
  });
  const { defaultFlightFilter } = listing().filter;
  await store.dispatch(applyNewFilter('reset'));
  expect(listing().filter.defaultFlightFilter).toBe(defaultFlightFilter);
  await pause();
});
