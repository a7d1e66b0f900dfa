import type { ExperimentSdk } from '../platform/globals';
import { askExperiment } from './askExperiment';

const sdk = (assignToTest: ExperimentSdk['assignToTest']): ExperimentSdk => ({ assignToTest });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  globalThis.Ombrix = undefined;
});

test.each<[string, ExperimentSdk | undefined, string]>([
  ['the SDK assigns one', sdk(async () => ({ variation: 'variation' })), 'variation'],
  ['there is no SDK', undefined, 'control'],
  ["the SDK can't assign variations", {}, 'control'],
  ["the SDK's response is empty", sdk(async () => null), 'control'],
  ['the SDK rejects the request', sdk(() => Promise.reject(new Error('offline'))), 'control'],
  [
    'the SDK throws an error',
    sdk(() => {
      throw new Error('not ready');
    }),
    'control',
  ],
  ['the SDK never responds', sdk(() => new Promise(() => {})), 'control'],
])('an experiment gets the right variation when %s', async (_, host, expected) => {
  globalThis.Ombrix = host;
  const answer = askExperiment('listinguxv2');
  await jest.advanceTimersByTimeAsync(2000);
  expect(await answer).toBe(expected);
  expect(jest.getTimerCount()).toBe(0);
});

test("the SDK gets only the caller's arguments, and the caller's default applies without an answer", async () => {
  const assignToTest = jest.fn(async () => undefined);
  globalThis.Ombrix = { assignToTest };
  expect(await askExperiment('updatedtimefilter', 'false')).toBe('false');
  expect(await askExperiment('coachmark')).toBe('control');
  expect(assignToTest.mock.calls).toEqual([['updatedtimefilter', 'false'], ['coachmark']]);
});
