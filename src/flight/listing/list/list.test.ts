import { pause, until } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { listed } from '../listed.fixture';
import { resetListing } from '../listingActions';
import type { ListingAnswer, ListPart } from '../listingData';
import { applyNewFilter, handleDisplayFilter, putBackFilter } from './applyFilter';
import { removeSelectedTrip, selectTrip } from './eachWay';
import { getMoreContracts } from './paging';
import { changeTab } from './tabs';

const keysOf = (contracts: { XmlId: unknown }[]) => contracts.map(({ XmlId }) => XmlId);

/** Lets a test say when the answers to a call arrive, in the order of the requests. */
function gate(end: string) {
  const open: (() => void)[] = [];
  const meanwhile = ({ path }: { path: string }) =>
    path.endsWith(end) ? new Promise<void>((resolve) => open.push(resolve)) : undefined;
  return { open, meanwhile };
}

test('of two filters the newer one counts, and shows at once', async () => {
  const logged: unknown[] = [];
  globalThis.NativeUtility = {
    logQXEvent: (_category: unknown, action: unknown, label: unknown) => logged.push([action, label]),
    logGAEvent() {},
    logGA4Event() {},
  } as never;
  const { store, services, listing } = await listed();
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

test('a filter that the service did not take shows until the filter screen is closed', async () => {
  const { store, services, listing } = await listed();
  const { filter } = listing();
  store.dispatch(handleDisplayFilter(true));
  expect(airHistory.location.hash).toBe('#|filter');
  services.options.cases = 'status500@applyfilter';
  await expect(store.dispatch(applyNewFilter('stop', ['0']))).rejects.toThrow();
  expect(listing().filter.selectedFlightFilter?.NewStops).toBe('0');
  store.dispatch(handleDisplayFilter(false));
  store.dispatch(putBackFilter());
  expect(listing().filter.selectedFlightFilter).toBe(filter.selectedFlightFilter);
  expect(airHistory.location.hash).toBe('');
});

test('the page of a network that wants a sign-in is no answer', async () => {
  const { store, services } = await listed();
  services.options.meanwhile = () => '<html>Wi-Fi</html>';
  await expect(store.dispatch(changeTab('all'))).rejects.toThrow();
});

test('further pages follow each other to the last fare', async () => {
  const { store, listing, contracts } = await listed();
  const { totalResult } = listing().filter;
  while ((await store.dispatch(getMoreContracts())) !== true);
  expect(contracts()).toHaveLength(totalResult);
  expect(new Set(keysOf(contracts())).size).toBe(totalResult);
});

test('a page is added once, and only to the list that it continues', async () => {
  const { open, meanwhile } = gate('getmorecontracts');
  const { store, contracts, listing } = await listed({ meanwhile });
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

test('fares that stay in the list stay the same records', async () => {
  const { store, contracts } = await listed();
  const before = contracts();
  await store.dispatch(changeTab('recommender'));
  expect(contracts()).toBe(before);
  await store.dispatch(changeTab('all'));
  const [kept] = contracts().filter(({ XmlId }) => keysOf(before).includes(XmlId));
  expect(before).toContain(kept);
});

test('one way is chosen, then the other; a step back gives the first one up', async () => {
  const { store, contracts, listing, services } = await listed();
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

test('an answer about the fares of an earlier search is dropped', async () => {
  const { open, meanwhile } = gate('changetab');
  const { store, contracts, listing } = await listed({ meanwhile });
  const late = store.dispatch(changeTab('shortest'));
  await until(() => open.length === 1);
  store.dispatch(resetListing());
  open[0]!();
  await late;
  expect([contracts(), listing().tabs.selectedTab]).toEqual([[], 'all']);
});

test('an answer that comes late does not replace what was asked for after it', async () => {
  const { open, meanwhile } = gate('changetab');
  const { store, contracts, listing } = await listed({ meanwhile });
  const [late, newest] = ['all', 'shortest'].map((tab) => store.dispatch(changeTab(tab)));
  await until(() => open.length === 2);
  open[1]!();
  await newest;
  const shown = contracts();
  open[0]!();
  await late;
  expect([contracts(), listing().tabs.selectedTab]).toEqual([shown, 'shortest']);
});

test('an answer that lacks the choices keeps those that are known', async () => {
  const { store, listing } = await listed({
    meanwhile: ({ path }, body) => {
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
