import type { BenchLine } from '../line';
import { nextFrame, openHomeSearch, shown } from '../screen';

const line: BenchLine = {
  name: 'From a press on the date field to the drawn calendar',
  async run() {
    openHomeSearch();
    const field = await shown('[aria-label^="Depart"]');
    const start = performance.now();
    field.click();
    await shown('[id^="day-"]');
    await nextFrame();
    return performance.now() - start;
  },
};
export default line;
