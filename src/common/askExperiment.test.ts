import type { ExperimentSdk } from '../platform/globals';
import { askExperiment } from './askExperiment';

const sdk = (assignToTest: ExperimentSdk['assignToTest']): ExperimentSdk => ({ assignToTest });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  globalThis.Ombrix = undefined;
});

test.each<[string, ExperimentSdk | undefined, string]>([
  ['a variation', sdk(async () => ({ variation: 'variation' })), 'variation'],
  ['no SDK', undefined, 'control'],
  ['an SDK without assignments', {}, 'control'],
  ['an empty answer', sdk(async () => null), 'control'],
  ['a rejection', sdk(() => Promise.reject(new Error('offline'))), 'control'],
  [
    'a failing call',
    sdk(() => {
      throw new Error('not ready');
    }),
    'control',
  ],
  ['silence', sdk(() => new Promise(() => {})), 'control'],
])('%s gives an answer', async (_, host, expected) => {
  globalThis.Ombrix = host;
  const answer = askExperiment('listinguxv2');
  await jest.advanceTimersByTimeAsync(2000);
  expect(await answer).toBe(expected);
  expect(jest.getTimerCount()).toBe(0);
});

test('the SDK is asked with just what the caller gave, whose default counts without an answer', async () => {
  const assignToTest = jest.fn(async () => undefined);
  globalThis.Ombrix = { assignToTest };
  expect(await askExperiment('updatedtimefilter', 'false')).toBe('false');
  expect(await askExperiment('coachmark')).toBe('control');
  expect(assignToTest.mock.calls).toEqual([['updatedtimefilter', 'false'], ['coachmark']]);
});
