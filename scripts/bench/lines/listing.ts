import type { BenchLine } from '../line';
import { manyFares } from '../manyFares';
import { nextFrame } from '../screen';

const line: BenchLine = {
  name: 'A listing of 300 fares, store and subscribers',
  async run() {
    require('../../../index');
    const { AppRegistry } = require('react-native');
    const { store } = require('../../../src/flight/app/store');
    AppRegistry.runApplication('App', { rootTag: document.getElementById('root') });
    await nextFrame();
    await nextFrame();

    const { listing, recommendedlisting, eachWay, alternateMatrix, tabs, filter } =
      store.getState().airListing;
    const contracts = manyFares();
    const payload = {
      listingData: { ...listing, sid: 1 },
      recommendedlistingData: recommendedlisting,
      eachWayData: eachWay,
      matrixData: null,
      matrixv2: null,
      contractData: { contracts, page: 1 },
      AlternateFareData: alternateMatrix,
      tabsData: tabs,
      filterData: { ...filter, totalResult: contracts.length },
    };
    // The last subscriber is notified after all screens.
    const notified = new Promise<void>((resolve) => store.subscribe(resolve));
    const start = performance.now();
    store.dispatch({ type: 'UPDATE_LISTING', payload });
    await notified;
    return performance.now() - start;
  },
};
export default line;
