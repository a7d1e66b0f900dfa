import type { BenchLine } from '../line';

const nextFrame = () => new Promise(requestAnimationFrame);

async function shown(selector: string): Promise<HTMLElement> {
  let element = document.querySelector<HTMLElement>(selector);
  while (!element) {
    await nextFrame();
    element = document.querySelector<HTMLElement>(selector);
  }
  return element;
}

const line: BenchLine = {
  name: 'From a press on the date field to the drawn calendar',
  async run() {
    require('../../../src/entry/startUp');
    const { AppRegistry } = require('react-native');
    const { HomeSearch } = require('../../../src/flight/widget');
    AppRegistry.registerComponent('Widget', () => HomeSearch);
    AppRegistry.runApplication('Widget', { rootTag: document.getElementById('root') });
    const field = await shown('[aria-label^="Depart"]');
    const start = performance.now();
    field.click();
    await shown('[id^="day-"]');
    await nextFrame();
    return performance.now() - start;
  },
};
export default line;
