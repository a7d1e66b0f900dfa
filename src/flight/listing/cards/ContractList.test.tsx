import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { kindOf, kinds } from '../../../../services/offers/kinds';
import { pause, until } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import type { Contract } from '../../store/types';
import { type ListingStore, openListing } from '../listing.fixture';
import { Contract as FareCard } from './Contract';
import { ContractList } from './ContractList';
import * as cards from './Trip';

const texts = globalThis.iLn.ListingResources;
const show = (store: ListingStore) =>
  render(
    <Provider store={store}>
      <ContractList resources={texts} goToTop={() => {}} />
    </Provider>,
  );
const tap = (place: number) => fireEvent.press(screen.getAllByTestId('contract-press')[place]!);

test('a fare can be chosen only after the search has finished, and a message says so before', async () => {
  const { store, listing, contracts } = await openListing();
  const running = (isSearchCompleted: boolean) => {
    const { listing: listingData, eachWay, tabs, contractList, alternateMatrix, filter } = listing();
    act(() => {
      store.dispatch({
        type: types.UPDATE_LISTING,
        payload: {
          listingData: { ...listingData, isSearchCompleted },
          eachWayData: eachWay,
          tabsData: tabs,
          contractData: contractList,
          AlternateFareData: alternateMatrix,
          filterData: filter,
        },
      });
    });
  };
  running(false);
  show(store);
  tap(1);
  expect(screen.getByText(texts.WaitWhileSearch)).toBeTruthy();
  fireEvent.press(screen.getByText(globalThis.iLn.WidgetResources.Okay));
  running(true);
  tap(1);
  await until(() => airHistory.location.pathname === '/air/review');
  expect(airHistory.location.search).toContain(`locatorkey=${contracts()[1]!.ContractLocatorKey}&`);
  expect(airHistory.location.search).toContain('cntIndex=1&');
});

test('fare details are shown without the parts that the service leaves out', async () => {
  const fares = (answer: unknown) => (answer as { Data?: { contracts?: Contract[] } })?.Data?.contracts;
  const { store, contracts } = await openListing({
    intercept({ path }, answer) {
      if (!path.endsWith('listing/listing') || !fares(answer)) return undefined;
      const written = structuredClone(answer);
      for (const { trips } of fares(written)!) {
        for (const flight of trips.flatMap(({ ListOfFlight }) => ListOfFlight)) {
          Object.assign(flight, { IsBaggageAlert: true, BaggageAlertText: null, DepartureCountryName: null });
        }
      }
      return written;
    },
  });
  const isConnected = ({ trips }: Contract) => trips.some(({ ListOfFlight }) => ListOfFlight.length > 1);
  render(
    <Provider store={store}>
      <FareCard contract={contracts().find(isConnected)} isPayment isCapture />
    </Provider>,
  );
  expect(screen.getAllByText(texts.BaggageAlert).length).toBeGreaterThan(0);
});

test('a fare with several brands compares them first, and opens in the brand that is pressed', async () => {
  const { store, contracts } = await openListing();
  const family = contracts().find(({ XmlId }) => kindOf(Number(XmlId)) === kinds.familyPopup)!;
  store.dispatch({ type: types.UPDATE_CONTRACTS, payload: { contracts: [family] } });
  show(store);
  tap(0);
  await until(() => screen.queryByText(texts.UpgradeHeaderMsg) !== null);
  const [better] = screen.getAllByText(new RegExp(`^${texts.UpgradeTo} `));
  fireEvent.press(better!);
  await until(() => airHistory.location.pathname === '/air/review');
  expect(airHistory.location.search).toMatch(/ffcid=\d+&/);
  await until(() => screen.queryByText(texts.UpgradeHeaderMsg) === null);
});

test('loading a further page of results renders only its own cards', async () => {
  const { store, contracts } = await openListing();
  const [first, second] = contracts();
  store.dispatch({ type: types.UPDATE_CONTRACTS, payload: { contracts: [first] } });
  show(store);
  const drawn = jest.spyOn(cards, 'Trip');
  act(() => {
    store.dispatch({
      type: types.APPEND_CONTRACTS,
      payload: { contracts: [second], page: 2 },
    });
  });
  const ways = () => drawn.mock.calls.map(([{ trip }]) => trip);
  await until(() => second!.trips.every((trip) => ways().includes(trip)));
  await pause();
  expect(new Set(ways())).toEqual(new Set(second!.trips));
});

test('a response with the same fares, or a promo code, renders no fare card again', async () => {
  const { store, listing } = await openListing();
  show(store);
  await pause();
  const drawn = jest.spyOn(cards, 'Trip').mockClear();
  const { eachWay, contractList, alternateMatrix, filter, ...answered } = listing();
  const [listingData, tabsData] = structuredClone([answered.listing, answered.tabs]);
  act(() => {
    store.dispatch({
      type: types.UPDATE_LISTING,
      payload: {
        listingData: { ...listingData, ExactAvgPrice: 1 },
        eachWayData: eachWay,
        tabsData,
        contractData: contractList,
        AlternateFareData: alternateMatrix,
        filterData: filter,
      },
    });
    store.dispatch({ type: types.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails: { code: 'SPRING' } } });
  });
  await pause();
  expect(drawn).not.toHaveBeenCalled();
});
