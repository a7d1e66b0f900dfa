import type { ComponentType } from 'react';
import { toCriteria } from '../../services/offers/search';
import type { Contract } from '../../src/flight/store/types';
import { manyFares, search } from './manyFares';
import { longestWaitOf, nextPaint, waitForElement } from './screen';

export function mount(Root: ComponentType): void {
  const { AppRegistry } = require('react-native');
  AppRegistry.registerComponent('Bench', () => Root);
  AppRegistry.runApplication('Bench', { rootTag: document.getElementById('root') });
}

const textsOf = ({ trips, PriceDetails }: Contract) => [
  String(PriceDetails.DisplayPrice),
  ...trips.flatMap(({ ListOfFlight: [flight], travelTime, stops }) => [
    flight!.AirlineName,
    flight!.departDate,
    flight!.DepartureAirport,
    travelTime,
    `${stops} stops`,
    flight!.arrivalDate,
    flight!.ArrivalAirport,
  ]),
];

function PlainRow({ item }: { item: Contract }) {
  const { Text, View } = require('react-native');
  return (
    <View>
      {textsOf(item).map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the texts never change their order
        <Text key={index}>{text}</Text>
      ))}
    </View>
  );
}

/** The simplest possible list with the same texts as the fare cards. */
function PlainList() {
  const { FlatList } = require('react-native');
  const { useAppSelector } = require('../../src/flight/store/hooks');
  const { selectContracts } = require('../../src/flight/store/listing/listingSelectors');
  return (
    <FlatList
      data={useAppSelector(selectContracts)}
      renderItem={PlainRow}
      keyExtractor={({ ContractLocatorKey }: Contract) => ContractLocatorKey}
      initialNumToRender={3}
      maxToRenderPerBatch={2}
      windowSize={5}
      style={{ flex: 1 }}
      testID="contract-list"
    />
  );
}

function mountList(kind: 'cards' | 'texts', store: object): void {
  const { Provider } = require('react-redux');
  const { View } = require('react-native');
  const { ContractList } = require('../../src/flight/listing/cards/ContractList');
  mount(() => (
    <Provider store={store}>
      <View style={{ flex: 1 }}>
        {kind === 'cards' ? <ContractList resources={globalThis.iLn.ListingResources} /> : <PlainList />}
      </View>
    </Provider>
  ));
}

/**
 * Measures the time from a response with 300 fares until the first ones are painted. Also returns the list's element,
 * for scrolling.
 */
export async function showFares(kind: 'cards' | 'texts') {
  require('../../src/entry/start').prepareApp();
  const { store } = require('../../src/flight/app/store');
  mountList(kind, store);
  const list = await waitForElement('[data-testid=contract-list]');
  // The results page does this while it waits for the search.
  require('../../src/flight/listing/cards/prepareCards').prepareCards();
  await nextPaint();
  const contracts = manyFares();
  const { listing, eachWay, alternateMatrix, tabs, filter } = store.getState().airListing;
  const criteria = toCriteria(search);
  const start = performance.now();
  store.dispatch({
    type: 'UPDATE_LISTING',
    payload: {
      listingData: { ...listing, sid: 1, criteria, isSearchCompleted: true, DefaultValueOpaqueType: 2 },
      eachWayData: eachWay,
      contractData: { contracts, page: 1 },
      AlternateFareData: alternateMatrix,
      tabsData: tabs,
      filterData: { ...filter, totalResult: contracts.length },
    },
  });
  await nextPaint();
  const time = performance.now() - start;
  if (!list.textContent!.includes(contracts[0]!.trips[0]!.ListOfFlight[0]!.DepartureAirport)) {
    throw new Error('the first fare was not rendered');
  }
  return { time, list };
}

/** Returns the longest gap between two frames while the list scrolls to its last fare, in ms. */
export async function longestWait(kind: 'cards' | 'texts'): Promise<number> {
  const { list } = await showFares(kind);
  await new Promise((rest) => setTimeout(rest, 500));
  return longestWaitOf(list);
}
