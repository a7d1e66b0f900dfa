import { Alert } from 'react-native';
import { pause, until } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { saveInLocalStorage } from '../../config/airStorage';
import { flightSearchApi } from '../../config/apiClients';
import type { Contract } from '../../store/types';
import { openListing } from '../listing.fixture';
import { providePageScroll } from '../pageScroll';
import { initListing } from '../search/initListing';
import type { FareFamilyModel } from './fareFamilies';
import { refreshResultonSoldOut } from './refreshResult';
import { type FareChoice, selectContract } from './selectContract';

const stored = (key: string) => globalThis.getDataFromSessionStorage<Record<string, unknown>>(key);
const where = () => airHistory.location.pathname + airHistory.location.search;
const fare = (contracts: Contract[], changes: Partial<Contract> = {}): Contract => ({
  ...contracts[0]!,
  XmlId: 12,
  ContractLocatorKey: 'K1',
  SCRecommendationScore: 0.8,
  IsFarefamilyPopupDisplay: false,
  ...changes,
});

test('choosing a fare opens the checkout and stores its position and filters in the results', async () => {
  const { store, listing, contracts } = await openListing();
  const { selectedFlightFilter, ...filter } = listing().filter;
  store.dispatch({
    type: 'UPDATE_FILTER',
    payload: {
      ...filter,
      selectedFlightFilter: { ...selectedFlightFilter, PriceApplied: true, NewStops: '0' },
    },
  });
  const contract = fare(contracts(), { Sponsored: true, IsCheapest: true });
  await store.dispatch(selectContract({ contract, cntIndex: 2 }));
  expect(where()).toBe(
    '/air/review?locatorkey=K1&cid=12&ffcid=-1&cntIndex=2&scrs=0.8&chatbot=false&isExitIntent=false&showupsellpopup=true',
  );
  expect(stored('selectedcontractdetails')).toMatchObject({ cid: 12, locatorkey: 'K1', brandorder: 0 });
  expect(stored('contracttrackingdetails')).toMatchObject({ filtertype: 'stop,price', isfromlisting: true });
  expect(stored('contractLabelType')).toMatchObject({ isCheapest: true });
  const { payment, upsellDetails } = store.getState().airPayment;
  expect(payment).toMatchObject({
    cid: 12,
    locatorkey: 'K1',
    cntIndex: 2,
    boundType: '0',
    isSponsored: false,
    isFromListing: true,
  });
  expect(upsellDetails.contractDetail).toBe(contract);
});

test.each<[string, Partial<FareChoice>, string, number | undefined, string]>([
  ['an ordinary fare with a test switch', {}, '&preflightsoldout=true', undefined, '/air/review'],
  ['a recommended fare', { isRecommended: true }, '', undefined, '/air/recommendedpayment'],
  ['a recommended fare whose brand has sold out', { isRecommended: true }, '', 1, '/air/review'],
])('choosing %s opens the right page of the checkout', async (_name, choice, address, soldOutBrand, path) => {
  const { store, contracts, listing } = await openListing();
  airHistory.replace({ search: airHistory.location.search + address });
  globalThis.saveInSessionStorage('soldoutbrandorderid', soldOutBrand ?? -1);
  store.dispatch({ type: 'UPDATE_LISTING_OMBRIX_TEST', payload: { enableNkSaverFare: 'v1' } });
  await store.dispatch(selectContract({ contract: fare(contracts()), ...choice }));
  expect(airHistory.location.pathname).toBe(path);
  expect(airHistory.location.search.includes('preflightsoldout=true')).toBe(Boolean(address));
  expect(listing().selectContractScrollPosition).toBe(0);
});

test('a fare replacing a sold-out one is chosen as a whole, even if directions were chosen separately before', async () => {
  const { store, contracts } = await openListing();
  store.dispatch({ type: 'SELECT_EACHWAY', payload: { isEachWaySelected: true, selectedTrip: null } });
  globalThis.saveInSessionStorage('eachwayselected', 'true');
  globalThis.saveInSessionStorage('boundtype', '2');
  await store.dispatch(selectContract({ contract: fare(contracts()), isRecommended: true }));
  expect(airHistory.location.pathname).toBe('/air/recommendedpayment');
  expect(store.getState().airPayment.payment.boundType).toBe('0');
});

test('a fare with several brands opens their comparison first, and the checkout if none are found', async () => {
  const { store, contracts, listing, services } = await openListing();
  const family = contracts().find((one) => one.IsFarefamilyPopupDisplay)!;
  let brands = 0;
  services.options.intercept = (_, answer) => {
    const { FareFamilies } = (answer as { Data: FareFamilyModel }).Data;
    brands = FareFamilies.length;
    FareFamilies.push(null as never, { ...FareFamilies[0]!, fareFamily: null as never });
    return answer;
  };
  await store.dispatch(selectContract({ contract: family, cntIndex: 4 }));
  expect((listing().farefamilyModel.farefamilyModel as FareFamilyModel).FareFamilies).toHaveLength(brands);
  expect([airHistory.location.pathname, airHistory.location.hash]).toEqual(['/air/listing', '#|popup']);
  expect(listing().farefamilyModel).toMatchObject({ selectedContract: family });

  await store.dispatch(selectContract({ contract: family, cntIndex: 4, brandOrder: 2, fareFamilyId: 22 }));
  expect(where()).toContain('/air/review?');
  expect(where()).toContain('&ffcid=22&cntIndex=4');
  expect(store.getState().airPayment.payment.brandOrder).toBe(2);
  expect(listing().farefamilyModel.farefamilyModel).toBeNull();

  for (const none of [{ IsSucceed: false }, '']) {
    airHistory.goBack();
    services.options.intercept = () => none;
    await store.dispatch(selectContract({ contract: family, cntIndex: 4 }));
    expect(where()).toContain(
      `/air/review?locatorkey=${family.ContractLocatorKey}&cid=${family.XmlId}&ffcid=-1`,
    );
  }
});

test('a session that expires as a fare opens leads back to the search, not to the fare before it', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { store, contracts, services } = await openListing();
  await saveInLocalStorage('payment_deeplink', 'fare=before');
  await store.dispatch(selectContract({ contract: fare(contracts()) }));
  services.options.cases = 'expired';
  void flightSearchApi(true).post('refreshresult', { sid: 1 });
  await until(() => airHistory.location.pathname === '/air/clienthandler');
  expect(airHistory.location.search).toContain('segments=LAXJFK20991115');
  expect(alert.mock.calls[0]).toContain(globalThis.iLn.ListingResources.FareNotOpened);
});

test('of two fares pressed in a row, only the last one opens', async () => {
  const { store, contracts } = await openListing();
  const { location } = airHistory;
  const choices = ['K1', 'K2'].map((ContractLocatorKey) => fare(contracts(), { ContractLocatorKey }));
  await Promise.all(choices.map((contract) => store.dispatch(selectContract({ contract }))));
  expect(where()).toContain('locatorkey=K2');
  expect(store.getState().airPayment.payment.locatorkey).toBe('K2');
  airHistory.goBack();
  expect(airHistory.location).toBe(location);
});

test('returning from the checkout restores the scroll position of the results', async () => {
  const { store, contracts } = await openListing();
  const scrollTo = jest.fn();
  const close = providePageScroll({ offset: () => 640, scrollTo });
  const contract = contracts()[3]!;
  await store.dispatch(selectContract({ contract, cntIndex: 3 }));
  airHistory.goBack();
  await store.dispatch(initListing(airHistory.location.search, false, true));
  await until(() => scrollTo.mock.calls.length > 0);
  await pause();
  expect(scrollTo.mock.calls).toEqual([[640]]);
  expect(contracts()[3]).toMatchObject({ XmlId: contract.XmlId, isLastViewContract: true });
  close();
});

test('while directions are chosen separately, pressing a fare chooses one and opens no checkout', async () => {
  const { store, contracts, listing } = await openListing();
  store.dispatch({ type: 'UPDATE_SELECTED_TRIP', payload: { isEachWaySelected: true, selectedTrip: null } });
  const [contract] = contracts();
  await store.dispatch(selectContract({ contract: contract! }));
  expect(airHistory.location).toMatchObject({ pathname: '/air/listing', hash: '#eachway' });
  expect(listing().eachWay.selectedTrip?.XmlId).toBe(contract!.XmlId);
});

test('a direction chosen in an earlier search does not affect the fare chosen now', async () => {
  globalThis.saveInSessionStorage('eachwayselected', 'true');
  globalThis.saveInSessionStorage('boundtype', '2');
  const { store, contracts } = await openListing();
  await store.dispatch(selectContract({ contract: fare(contracts()) }));
  const { selectedEachWay, boundType } = store.getState().airPayment.payment;
  expect([selectedEachWay ?? null, boundType]).toEqual([null, '0']);
});

test.each<[string, object | undefined, RegExp | null]>([
  ['returns a new search', undefined, /^\/air\/listing\?sid=\d+&ispostsoldout=true$/],
  ['returns an error', { Errors: ['gone'] }, /^\/$/],
  ['returns no search', { Errors: [] }, null],
])(
  'refreshing a sold-out search leads to the right page if the service %s',
  async (_name, answer, target) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
    const { store, services } = await openListing();
    const before = where();
    if (answer) services.options.intercept = () => answer;
    const refreshed = store.dispatch(refreshResultonSoldOut(true));
    if (target) await refreshed;
    else await expect(refreshed).rejects.toThrow();
    expect(where()).toMatch(target ?? new RegExp(before.replace(/[?/]/g, '\\$&')));
    // The search form alone would not explain why it is shown again.
    expect(alert).toHaveBeenCalledTimes(where() === '/' ? 1 : 0);
  },
);
