import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'Settings and texts built at start',
  run() {
    const { getConfigData } = require('../../../src/flight/config/configData');
    const start = performance.now();
    const { TORVIK_DATA, RESOURCE_DATA } = getConfigData('app');
    // An entry is built when it is first read, and a start reads one of each.
    const built = [TORVIK_DATA.android_92, RESOURCE_DATA['app_en-us_92']];
    const time = performance.now() - start;
    if (!built.every(Boolean)) throw new Error('There are no settings or texts to start with');
    return time;
  },
};
export default line;
