/*
 * Runs polls on faked timers, so pauses pass only as a test advances them, and checks how a run
 * repeats, settles, is ended and meets failures. The last test needs no timer and covers the check
 * that an answer still fits its question.
 */
import { createPoll } from './createPoll';
import { noteQuestion } from './noteQuestion';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Status = 'open' | 'booked';
const isOpen = (status: Status) => status === 'open';

test('asks after each pause until the matter is settled', async () => {
  const request = jest.fn(async (): Promise<Status> => 'booked').mockResolvedValueOnce('open');
  const onOpen = jest.fn();
  const final = createPoll({ isOpen, firstPauseMs: 500, pauseMs: 2000 }).start(request, onOpen);
  // The first request goes out at 500 ms and the next 2000 ms after its answer, so at 2499 ms
  // there is still one.
  await jest.advanceTimersByTimeAsync(2499);
  expect(request).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await final).toBe('booked');
  expect(onOpen.mock.calls).toEqual([['open']]);
});

test.each(['a newer run', 'a stop'])('%s ends a run, whatever its request still brings', async (end) => {
  const poll = createPoll({ isOpen });
  let answer = (_status: Status) => {};
  let signal: AbortSignal | undefined;
  const first = poll.start((given) => {
    signal = given;
    return new Promise<Status>((resolve) => (answer = resolve));
  });
  await jest.advanceTimersByTimeAsync(0);
  const second = end === 'a stop' ? poll.stop() : poll.start(async () => 'booked');
  expect(signal?.aborted).toBe(true);
  // This request ignores its aborted signal and answers late; the run must drop the answer and
  // resolve with nothing.
  answer('booked');
  expect(await first).toBeUndefined();
  expect(await second).toBe(end === 'a stop' ? undefined : 'booked');
});

test('a failure ends the run, or is slept over', async () => {
  const request = jest.fn(async (): Promise<Status> => 'booked').mockRejectedValueOnce(new Error('offline'));
  await expect(createPoll({ isOpen }).start(request)).rejects.toThrow('offline');

  // Clearing resets the call count but keeps the "booked" answer for the repeat.
  request.mockClear().mockRejectedValueOnce(new Error('offline'));
  const final = createPoll({ isOpen, outlivesFailures: true }).start(request);
  // No pause is set, yet a failure is followed by at least 1000 ms.
  await jest.advanceTimersByTimeAsync(999);
  expect(request).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await final).toBe('booked');
});

test('an answer belongs to the question that the store held when it was asked', () => {
  const contract = { locatorKey: 'k1', cid: 4 };
  const isStillAsked = noteQuestion(() => [contract.locatorKey, contract.cid]);
  expect(isStillAsked()).toBe(true);
  contract.cid = 5;
  expect(isStillAsked()).toBe(false);
  // Values are compared, not changes counted: back at 4, the question is the same again.
  contract.cid = 4;
  expect(isStillAsked()).toBe(true);
});
