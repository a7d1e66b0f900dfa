import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'Settings and texts built at start',
  run() {
    const { getConfigData } = require('../../../src/flight/config/configData');
    const start = performance.now();
    const { TORVIK_DATA, RESOURCE_DATA } = getConfigData('app');
    // Entries are built when first read. The app reads one of each at start.
    const built = [TORVIK_DATA.android_92, RESOURCE_DATA['app_en-us_92']];
    const time = performance.now() - start;
    if (!built.every(Boolean)) throw new Error('Settings or texts are missing at startup');
    return time;
  },
};
export default line;
