import { createGA4EventLog } from './ga4Logger';

const pageLogger = () => ({ logEvent: jest.fn(), addUserProperties: jest.fn(), addAttribute: jest.fn() });

afterEach(() => {
  globalThis.VQ_GA4LOGGER = undefined;
});

test("calls made before the page's GA4 logger exists are passed on once when it is ready", () => {
  const logger = globalThis.VQGA4!('qx');
  const calls: unknown[][] = [];
  logger.logEvent('a', 1);
  logger.addAttribute('tier', 'GOLD');
  logger.addAttribute('points', 0);
  logger.addUserProperties({ age: 1 });
  logger.addUserProperties({ age: 2 });
  logger.addUserProperties('no record');
  logger.logEvent('b');
  logger.init();

  globalThis.VQ_GA4LOGGER = () => ({
    logEvent: (...values) => calls.push(['event', ...values]),
    addUserProperties: (properties) => calls.push(['properties', properties]),
    addAttribute: (name, value) => calls.push(['attribute', name, value]),
  });
  logger.init();
  logger.init();
  logger.logEvent('c');
  expect(calls).toEqual([
    ['properties', { age: 2 }],
    ['attribute', 'tier', 'GOLD'],
    ['event', 'a', 1],
    ['event', 'b'],
    ['event', 'c'],
  ]);
});

test("an error in the page's GA4 logger is not thrown to the caller", () => {
  const page = pageLogger();
  page.logEvent.mockImplementation(() => {
    throw new Error('blocked');
  });
  globalThis.VQ_GA4LOGGER = () => page;
  createGA4EventLog()({ Category: 'home', Action: 'loaded' });
  expect(page.logEvent).toHaveBeenCalledWith('home', 'loaded', '');
});
