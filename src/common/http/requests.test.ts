import { ignoreWhileRunning } from '../async/ignoreWhileRunning';
import { memoizeRequest } from './memoizeRequest';

test('memoizeRequest shares and keeps responses, forgets failures and can be cleared', async () => {
  const request = jest.fn(async (card: string) => `${card}!`).mockRejectedValueOnce(new Error('offline'));
  const ask = memoizeRequest(request);
  await expect(ask('a')).rejects.toThrow('offline');
  expect(await Promise.all([ask('a'), ask('a'), ask('b')])).toEqual(['a!', 'a!', 'b!']);
  expect(request).toHaveBeenCalledTimes(3);
  ask.clear();
  await ask('a');
  expect(request).toHaveBeenCalledTimes(4);
});

test('ignoreWhileRunning ignores a second press while the first one runs, and works again after a failure', async () => {
  const book = jest.fn(async () => 'booked').mockRejectedValueOnce(new Error('refused'));
  const press = ignoreWhileRunning(book);
  const first = press();
  expect(await press()).toBeUndefined();
  await expect(first).rejects.toThrow('refused');
  expect(await press()).toBe('booked');
});
