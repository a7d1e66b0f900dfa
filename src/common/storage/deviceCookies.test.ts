import { cookieStore } from '../../platform/cookieStore';
import { createCookie, deleteCookie, readCookie, readCookieNow, refreshCookies } from './deviceCookies';

jest.mock('../../platform/cookieStore', () => ({
  cookieStore: {
    get: jest.fn(async () => ({})),
    set: jest.fn(async () => {}),
    remove: jest.fn(async () => {}),
  },
}));
const device = jest.mocked(cookieStore);

let sites = 0;
beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-03-05T10:00:00Z') });
  globalThis.DOMAIN = `https://m${++sites}.example`;
  globalThis.torvikSetting = { ProfileSettings: { DomainId: 'www.site.example' } } as typeof torvikSetting;
});

test.each([
  [undefined, false, { domain: '.site.example', expires: undefined }],
  [0, true, { domain: '', expires: undefined }],
  [1, false, { domain: '.site.example', expires: '2024-03-06T10:00:00.000Z' }],
  [-1, false, { domain: '.site.example', expires: '2024-03-04T10:00:00.000Z' }],
])(
  'a cookie for %s days (host only: %s) gets the right domain and expiry date',
  async (days, hostOnly, written) => {
    await createCookie('currency', 'USD', days, hostOnly);
    expect(device.set).toHaveBeenLastCalledWith(DOMAIN, {
      name: 'currency',
      value: 'USD',
      path: '/',
      ...written,
    });
    expect(readCookieNow('currency')).toBe(days === -1 ? null : 'USD');
  },
);

test('without settings a cookie still gets a usable domain', async () => {
  globalThis.torvikSetting = {} as typeof torvikSetting;
  await createCookie('a', '1');
  expect(device.set.mock.lastCall?.[1].domain).toMatch(/^\.\w+\.\w+$/);
});

test('reading a cookie asks the device, and its answer is then available synchronously', async () => {
  device.get.mockResolvedValue({ uid: { value: '12' } });
  expect(readCookieNow('uid')).toBeNull();
  expect(await readCookie('uid')).toBe('12');
  expect(readCookieNow('uid')).toBe('12');
  device.get.mockResolvedValue({});
  expect(await readCookie('uid')).toBeNull();
});

test("a slow read of the device's cookies does not undo what was written meanwhile", async () => {
  let answer = (_: Record<string, { value: string }>) => {};
  device.get.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const reading = refreshCookies();
  await createCookie('user', 'new');
  await deleteCookie('token');
  answer({ user: { value: 'old' }, token: { value: 'old' }, other: { value: 'kept' } });
  await reading;
  expect(['user', 'token', 'other'].map(readCookieNow)).toEqual(['new', null, 'kept']);
});
