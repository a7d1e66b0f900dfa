import { makeFares } from '../../../services/offers/fares';
import { defaultFilter, noSelection, selectedFilter } from '../../../services/offers/filters';
import { parseSearch, toCriteria } from '../../../services/offers/search';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { nextFrame, waitForElement } from '../screen';

const line: BenchLine = {
  name: 'From a tap on a filter to its mark, the service slow',
  async run() {
    globalThis.SERVICE_ORIGIN = window.location.origin;
    // biome-ignore lint/suspicious/noDocumentCookie: sets one plain test cookie, which the stand-in services read
    document.cookie = 'case=slow=4000';
    require('../../../src/entry/start').prepareApp();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { store } = require('../../../src/flight/app/store');
    const { FilterScreen } = require('../../../src/flight/filters/FilterScreen');
    const search = parseSearch('segments=LAXJFK20300315-JFKLAX20300322')!;
    const fares = makeFares(search, 1);
    const { listing, recommendedlisting, eachWay, alternateMatrix, tabs, filter } =
      store.getState().airListing;
    const payload = {
      listingData: { ...listing, sid: 1, criteria: toCriteria(search) },
      recommendedlistingData: recommendedlisting,
      eachWayData: eachWay,
      matrixData: null,
      matrixv2: null,
      contractData: { contracts: fares, page: 1 },
      AlternateFareData: alternateMatrix,
      tabsData: tabs,
      filterData: {
        ...filter,
        defaultFlightFilter: defaultFilter(fares),
        selectedFlightFilter: selectedFilter(noSelection(), fares),
      },
    };
    store.dispatch({ type: 'UPDATE_LISTING', payload });
    mount(() => createElement(Provider, { store }, createElement(FilterScreen)));
    const option = await waitForElement('[role=checkbox]');
    await nextFrame();
    const start = performance.now();
    option.click();
    await waitForElement('[role=checkbox][aria-checked=true]');
    // A task queued in a frame callback runs after that frame has been painted.
    await nextFrame();
    await new Promise((drawn) => setTimeout(drawn));
    return performance.now() - start;
  },
};
export default line;
