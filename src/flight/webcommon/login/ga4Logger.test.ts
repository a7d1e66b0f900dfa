import { createGA4EventLog } from './ga4Logger';

const pageLogger = () => ({ logEvent: jest.fn(), addUserProperties: jest.fn(), addAttribute: jest.fn() });

afterEach(() => {
  globalThis.VQ_GA4LOGGER = undefined;
});

test('what is logged before the page has its logger is handed over in order, once', () => {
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

test('a failing page logger reaches no caller', () => {
  const page = pageLogger();
  page.logEvent.mockImplementation(() => {
    throw new Error('blocked');
  });
  globalThis.VQ_GA4LOGGER = () => page;
  createGA4EventLog()({ Category: 'home', Action: 'loaded' });
  expect(page.logEvent).toHaveBeenCalledWith('home', 'loaded', '');
});
