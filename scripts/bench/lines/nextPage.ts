import type { BenchLine } from '../line';
import { nextFrame, waitForElement } from '../screen';

const pause = (time: number) => new Promise((rest) => setTimeout(rest, time));

const line: BenchLine = {
  name: 'From "Continue" on the review page to the drawn travellers',
  async run() {
    require('../../../host/beforeLoad').prepareGlobals();
    require('../../../host/hostObjects').publishHostObjects();
    require('../../../index');
    const { AppRegistry } = require('react-native');
    AppRegistry.runApplication('App', { rootTag: document.getElementById('root') });
    const day = new Date(Date.now() + 10 * 86_400_000).toISOString().slice(0, 10).replaceAll('-', '');
    const link = `/airsearchapi/deeplink/parsedeeplink?tripType=1&ad=1&class=1&segments=LAXJFK${day}`;
    const { SID } = await (await fetch(link)).json();
    globalThis.pushAirHistory?.({ pathname: '/air/review', search: `cid=0&locatorkey=K${SID}000` });
    const next = await waitForElement('[data-testid=continue-button]');
    // Let the page's own requests finish. They are not part of the measurement.
    await pause(1500);
    const start = performance.now();
    next.click();
    await waitForElement('[data-testid=traveler-0]');
    // A task queued in a frame callback runs after that frame has been painted.
    await nextFrame();
    await pause(0);
    return performance.now() - start;
  },
};
export default line;
