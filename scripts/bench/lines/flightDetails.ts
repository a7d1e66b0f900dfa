import { makeFares } from '../../../services/offers/fares';
import { parseSearch } from '../../../services/offers/search';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { nextFrame, waitForElement } from '../screen';

const line: BenchLine = {
  name: 'From a tap to the drawn flight details',
  async run() {
    require('../../../src/entry/start').prepareApp();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { store } = require('../../../src/flight/app/store');
    const { Contract } = require('../../../src/flight/listing/cards/Contract');
    const [contract] = makeFares(parseSearch('segments=LAXJFK20300315-JFKLAX20300322')!, 1);
    const page = { contract, tripType: 2, defaultOpaqueType: 2, isPayment: true, totalPriceWithDisount: 1 };
    mount(() => createElement(Provider, { store }, createElement(Contract, page)));
    const link = await waitForElement('[aria-expanded=false]');
    await nextFrame();
    const start = performance.now();
    link.click();
    await waitForElement('[data-testid=tripDetailsComponent]');
    // A task queued in a frame callback runs after that frame has been painted.
    await nextFrame();
    await new Promise((drawn) => setTimeout(drawn));
    return performance.now() - start;
  },
};
export default line;
