import axios, { type AxiosAdapter, AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { pause } from '../../../test/waiting';
import { latestOnly } from '../async/latestOnly';
import type { AnswerShape } from './answerShape';
import { createHttpClient } from './createHttpClient';
import { createHttpHooks, isNewerVersion } from './createHttpHooks';

const answerWith =
  (data: unknown): AxiosAdapter =>
  async (config) => ({ data, config, status: 200, statusText: 'OK', headers: {} });

/**
 * Creates an adapter that responds on demand and rejects as soon as its request is cancelled, like the adapters of
 * axios.
 */
function heldAdapter() {
  const held: { config: InternalAxiosRequestConfig; answer(): void; fail(error: unknown): void }[] = [];
  const adapter: AxiosAdapter = (config) =>
    new Promise((resolve, reject) => {
      config.signal?.addEventListener?.('abort', () => reject(new CanceledError()));
      held.push({
        config,
        answer: () => resolve({ data: {}, config, status: 200, statusText: 'OK', headers: {} }),
        fail: reject,
      });
    });
  return { held, adapter };
}

function setUp(adapter: AxiosAdapter) {
  const toggleAnimation = jest.fn();
  const onSessionExpire = jest.fn();
  const hooks = createHttpHooks({ spinner: () => ({ toggleAnimation }), onSessionExpire });
  const client = () => {
    const made = createHttpClient({ baseURL: 'https://site.example/api', hooks });
    made.defaults.adapter = adapter;
    return made;
  };
  return { client, onSessionExpire, isShown: () => toggleAnimation.mock.lastCall?.[0] ?? false };
}

test('the loader stays visible until the last request that showed it has its response', async () => {
  const { held, adapter } = heldAdapter();
  const { client, isShown } = setUp(adapter);
  const calls = [
    client().get('a', { showLoader: true }),
    client().get('/b', { showLoader: true }),
    client().get('quiet'),
  ];
  await pause();
  expect(held.map(({ config }) => axios.getUri(config))).toEqual([
    'https://site.example/api/a',
    'https://site.example/api/b',
    'https://site.example/api/quiet',
  ]);

  for (const [index, shown] of [
    [2, true],
    [0, true],
    [1, false],
  ] as const) {
    held[index]!.answer();
    await calls[index];
    expect(isShown()).toBe(shown);
  }
});

test('a request that fails or is cancelled hides its own loader, not that of another request', async () => {
  const { held, adapter } = heldAdapter();
  const { client, isShown } = setUp(adapter);
  const newest = latestOnly();
  const cyclic: Record<string, unknown> = {};
  cyclic.self = cyclic;

  const open = client().get('open', { showLoader: true });
  const first = newest.start();
  const failing = [
    client().get('cancelled', { showLoader: true, signal: first.signal }),
    client().get('timed out', { showLoader: true }),
    client().get('quiet'),
    client().post('unsent', cyclic, { showLoader: true }),
  ].map((call) => call.catch((error: unknown) => error));
  await pause();
  const second = newest.start();
  held[2]!.fail(new AxiosError('timeout of 60000ms exceeded', AxiosError.ETIMEDOUT, held[2]!.config));
  held[3]!.fail(new AxiosError('Network Error'));

  const [cancelled] = await Promise.all(failing);
  expect(cancelled).toBeInstanceOf(CanceledError);
  expect([first.isLatest(), second.isLatest()]).toEqual([false, true]);
  expect(isShown()).toBe(true);

  held[0]!.answer();
  await open;
  expect(isShown()).toBe(false);
});

test.each<[unknown, number]>([
  [{ IsSession: false }, 1],
  [{ IsSession: null }, 1],
  [{ IsSession: true }, 0],
  [{}, 0],
  ['IsSession', 0],
  [null, 0],
])('a response %j ends the session %i times and still reaches the caller', async (data, times) => {
  const { client, onSessionExpire } = setUp(answerWith(data));
  expect((await client().get('a')).data).toEqual(data);
  expect(onSessionExpire).toHaveBeenCalledTimes(times);
});

const profile: AnswerShape = [{ Email: 'string' }, { Message: 'string' }];
test.each<[unknown, AnswerShape, boolean]>([
  [{ Email: 'a@b.example', more: 1 }, profile, true],
  [{ Message: 'Session Expired.' }, profile, true],
  [{}, profile, false],
  [{ Email: null }, profile, false],
  ['<html>Sorry</html>', profile, false],
  [null, profile, false],
  [[], 'array', true],
  [{}, 'array', false],
  [{ trips: [] }, { trips: 'array' }, true],
  [{ trips: {} }, { trips: 'array' }, false],
  [{ price: '12' }, { price: 'number' }, false],
])('a response %j for the expected shape %j is accepted: %s', async (data, shape, isTaken) => {
  const { client } = setUp(answerWith(data));
  const answer = client().get('a', { shape });
  if (isTaken) expect((await answer).data).toEqual(data);
  // The error has no response, so callers treat the service as unavailable.
  else {
    const { code, response } = await answer.catch((failure) => failure);
    expect([code, response]).toEqual(['ERR_BAD_RESPONSE', undefined]);
  }
});

test('requests time out after 60 seconds unless another time is set', () => {
  expect(createHttpClient({}).defaults.timeout).toBe(60_000);
  expect(createHttpClient({ timeout: 5000 }).defaults.timeout).toBe(5000);
});

test.each([
  ['1.10.0', '1.9.9', true],
  ['2.0', '1.9.9', true],
  ['1.9.9', '2.0', false],
  ['1.2', '1.2.0', false],
  ['1.2.1', '1.2', true],
])('version %s is newer than %s: %s', (version, than, newer) => {
  expect(isNewerVersion(version, than)).toBe(newer);
});
