import { passengers, row, segment } from '../../../src/flight/checkout/seatmap/seats.fixture';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { nextFrame, waitForElement } from '../screen';

const ROWS = 40;

const line: BenchLine = {
  name: `From a tap on a seat to its drawn mark, ${ROWS} rows`,
  async run() {
    require('../../../src/entry/start').prepareApp();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { SafeAreaProvider } = require('react-native-safe-area-context');
    const { store } = require('../../../src/flight/app/store');
    const {
      UpdatePriceSummaryAndFilterNextSegment,
    } = require('../../../src/flight/checkout/seatmap/shownFlight');
    const { SeatPageContent } = require('../../../src/flight/checkout/seatmap/screen/Seatmap');
    const rows = Array.from({ length: ROWS }, (_, at) => row(at + 1, 'ABCDEF', { price: 10, tax: 2 }));
    const flight = segment(0, rows, passengers('ADULT', 'ADULT'), { TotalSegments: 1 });
    store.dispatch(UpdatePriceSummaryAndFilterNextSegment(0, [flight], [], null, null));
    store.dispatch({ type: 'UPDATE_SEAT_AVAILABILITY', payload: true });
    mount(() =>
      createElement(
        Provider,
        { store },
        createElement(SafeAreaProvider, null, createElement(SeatPageContent)),
      ),
    );
    const seat = await waitForElement('[data-testid=seat-5C]');
    // Wait until the map has scrolled to its first free seats.
    await new Promise((rest) => setTimeout(rest, 500));
    await nextFrame();
    const start = performance.now();
    seat.click();
    await waitForElement('[data-testid=seat-pop-up]');
    // A task queued in a frame callback runs after that frame has been painted.
    await nextFrame();
    await new Promise((drawn) => setTimeout(drawn));
    return performance.now() - start;
  },
};
export default line;
