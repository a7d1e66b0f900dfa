import { makeFares } from '../../../services/fares';
import { parseSearch } from '../../../services/search';
import type { BenchLine } from '../line';
import { nextFrame } from '../screen';

const line: BenchLine = {
  name: 'A listing of 300 fares, store and subscribers',
  async run() {
    require('../../../src/entry/startUp');
    const { AppRegistry } = require('react-native');
    const { App, store } = require('../../../src/flight/app/App');
    AppRegistry.registerComponent('App', () => App);
    AppRegistry.runApplication('App', { rootTag: document.getElementById('root') });
    await nextFrame();
    await nextFrame();

    const { listing, recommendedlisting, eachWay, alternateMatrix, tabs, filter } =
      store.getState().airListing;
    const contracts = makeFares(parseSearch('segments=LAXJFK20300315-JFKLAX20300322')!, 1, { count: 300 });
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
    // The last to subscribe is told after the screens.
    const told = new Promise<void>((tell) => store.subscribe(tell));
    const start = performance.now();
    store.dispatch({ type: 'UPDATE_LISTING', payload });
    await told;
    return performance.now() - start;
  },
};
export default line;
