import type { BenchLine } from '../line';
import { nextFrame, openHomeSearch, waitForElement } from '../screen';

const line: BenchLine = {
  name: 'From a press on the date field to the drawn calendar',
  async run() {
    openHomeSearch();
    const field = await waitForElement('[aria-label^="Depart"]');
    const start = performance.now();
    field.click();
    await waitForElement('[id^="day-"]');
    await nextFrame();
    return performance.now() - start;
  },
};
export default line;
