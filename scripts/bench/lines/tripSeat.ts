import { cabin, seatMapSegment } from '../../../src/trips/domain/samples/sampleSeatMap';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { nextPaint, waitForElement } from '../screen';

const ROWS = 40;

const line: BenchLine = {
  name: `From a tap on a seat of a booked trip to its mark, ${ROWS} rows`,
  async run() {
    require('../../../src/entry/start').prepareApp();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { store } = require('../../../src/trips/shell/store/tripsStore');
    const { SeatMap } = require('../../../src/trips/screens/seats/SeatMap');
    const SeatMapSegment = [seatMapSegment(0, 'JFK-ORD', { SeatMap: cabin(Array(ROWS).fill('$$$$$$')) })];
    const seatMapResponse = { IsSeatMapAvailable: true, SeatMapSegment };
    mount(() => createElement(Provider, { store }, createElement(SeatMap, { seatMapResponse })));
    const seat = await waitForElement('[data-testid=seat-5C]');
    await new Promise((rest) => setTimeout(rest, 500));
    await nextPaint();
    const start = performance.now();
    seat.click();
    await waitForElement('[data-testid=seat-tooltip]');
    await nextPaint();
    return performance.now() - start;
  },
};
export default line;
