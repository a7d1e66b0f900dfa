import axios, { type InternalAxiosRequestConfig } from 'axios';
import { settled } from '../../../test/waiting';
import { updateSettings } from '../../entry/hostSettings';
import { cookieStore, type NewCookie } from '../../platform/cookieStore';
import { authHeader } from '../../trips/services/frame/authHeader';
import { setSignedInPerson } from '../person';
import { createCookie, deleteCookie, readCookie } from '../storage/deviceCookies';
import { readLocal, saveLocal } from '../storage/localStore';
import { endSession } from './endSession';

/** Cookies on the phone by domain. All hosts of a domain share them. */
const jars = new Map<string, Map<string, NewCookie>>();
const jarOf = (url: string) => {
  const domain = new URL(url).host.split('.').slice(-2).join('.');
  const jar = jars.get(domain) ?? new Map<string, NewCookie>();
  jars.set(domain, jar);
  return jar;
};
const isLive = ({ expires }: NewCookie) => !expires || Date.parse(expires) > Date.now();

jest.spyOn(cookieStore, 'get').mockImplementation(async (url) => {
  return Object.fromEntries([...jarOf(url)].filter(([, cookie]) => isLive(cookie)));
});
jest.spyOn(cookieStore, 'set').mockImplementation(async (url, cookie) => {
  jarOf(url).set(cookie.name, cookie);
});
jest.spyOn(cookieStore, 'remove').mockImplementation(async (url, name) => {
  jarOf(url).delete(name);
});

const ann = { Email: 'ann@mail.example', Pguid: 'ann-1' };
const bob = { Email: 'bob@mail.example', Pguid: 'bob-2' };
type Member = { Email: string; Pguid?: string };

let ended: unknown[];

/** Signs in as the README describes it for hosts. */
async function signIn(token: string, who: Member): Promise<void> {
  void createCookie('X-SessionToken', token, 365);
  void createCookie('X-AuthType', 1, 365);
  updateSettings('userDetails', who);
  await settled();
}
async function signOut(): Promise<void> {
  void createCookie('X-SessionToken', '', -1);
  updateSettings('userDetails');
  await settled();
}
async function goTo(portal: string): Promise<void> {
  updateSettings('portal', portal);
  await settled();
}

/** Cookies and `lastMember` stay on the device, but the app no longer knows who is signed in. */
async function restartApp(): Promise<void> {
  const kept = await readLocal('lastMember');
  const cookies = [...jars].map(([domain, jar]) => [domain, new Map(jar)] as const);
  setSignedInPerson(null);
  await settled();
  for (const [domain, jar] of cookies) jars.set(domain, jar);
  await saveLocal('lastMember', kept);
  globalThis.pguid = undefined;
  ended = [];
}

const sender = async () => {
  const headers = await authHeader();
  return [headers['X-SessionToken'], headers['X-Personguid']];
};

beforeEach(async () => {
  globalThis.selfServeParentReducers = undefined;
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const { headers, url = '' } = config;
    if (url.endsWith('SignOut')) ended.push([headers['X-SessionToken'], headers['X-DomainId']]);
    return { data: {}, config, status: 200, statusText: '', headers: {} };
  };
  setSignedInPerson(null);
  await saveLocal('lastMember', undefined);
  await settled();
  jars.clear();
  ended = [];
  await goTo('US');
});

test.each<[string, string, (() => Promise<void>)[]]>([
  ['signs out', 'KQ', [signOut]],
  ['is replaced by another member', 'KQ', []],
  ['is replaced after an app restart', 'KQ', [restartApp]],
])(
  'the session on one site ends when its member leaves on another site: the member %s',
  async (_, site, steps) => {
    await signIn('ann', ann);
    await goTo(site);
    for (const step of steps) await step();
    await signIn('bob', bob);
    await goTo('US');
    expect(await sender()).toEqual([undefined, 'bob-2']);
    expect(ended).toEqual([['ann', 'www.zentaro.example']]);
    await goTo(site);
    expect(await sender()).toEqual(['bob', 'bob-2']);
  },
);

test('a member stays signed in on both sites after an app restart', async () => {
  await signIn('ann-us', ann);
  await goTo('KQ');
  await signIn('ann-kq', ann);
  await restartApp();
  updateSettings('userDetails', ann);
  await settled();
  expect(await sender()).toEqual(['ann-kq', 'ann-1']);
  await goTo('US');
  expect([await sender(), ended]).toEqual([['ann-us', 'ann-1'], []]);
});

test('countries of one brand share a session, so a sign-in on one is kept on the other', async () => {
  await signIn('ann', ann);
  await goTo('CA');
  await signIn('bob', bob);
  await goTo('US');
  expect([await readCookie('X-SessionToken'), ended]).toEqual(['bob', []]);
});

test.each<[string, () => unknown]>([
  ['the host has reported the next member', () => updateSettings('userDetails', bob)],
  ['the host has reported a sign-out', () => updateSettings('userDetails')],
  ['the member has signed out in the app', () => endSession()],
])('a session that is stored while others are being ended stays valid: %s', async (_, leave) => {
  await signIn('ann', ann);
  const read = jest.mocked(cookieStore.get).getMockImplementation()!;
  jest.mocked(cookieStore.get).mockImplementation(async (url) => {
    if (url !== globalThis.DOMAIN) await createCookie('X-SessionToken', 'next', 365);
    return read(url);
  });
  await leave();
  await settled();
  jest.mocked(cookieStore.get).mockImplementation(read);
  expect(await readCookie('X-SessionToken')).toBe('next');
  expect(ended).not.toContainEqual(['next', expect.anything()]);
});

test('signing out in the app ends the sessions of all sites, even if every cookie is cleared first', async () => {
  await signIn('ann-us', ann);
  await goTo('KQ');
  await signIn('ann-kq', ann);
  await endSession(async (name) => {
    jars.clear();
    await deleteCookie(name);
  });
  expect(ended).toEqual([
    ['ann-us', 'www.zentaro.example'],
    ['ann-kq', 'www.halvora.example'],
  ]);
});

test.each([
  ['another member', bob, ['Bob', null]],
  ['the same member', ann, ['Bob', 'help']],
])(
  "the former member's site cookies are deleted or kept correctly when %s signs in after a restart",
  async (_, who, left) => {
    await signIn('ann', ann);
    await createCookie('__vName', 'Ann', 1);
    await createCookie('nht', 'help', 1);
    await restartApp();
    await createCookie('X-SessionToken', 'next', 365);
    updateSettings('userDetails', who);
    // The Trips app rewrites this cookie for the traveller who has signed in.
    await createCookie('__vName', 'Bob', 1);
    await settled();
    expect([await readCookie('__vName'), await readCookie('nht')]).toEqual(left);
  },
);

test.each<[string, Member, string | undefined, string | undefined]>([
  ['an id', bob, undefined, 'bob-2'],
  ['no id', { Email: bob.Email }, undefined, undefined],
  ['an id only in the cookie', { Email: bob.Email }, 'bob-3', 'bob-3'],
  ['no id but is the same person', { Email: ann.Email }, undefined, 'ann-1'],
])(
  'requests after the next sign-in carry the right member id: the next member has %s',
  async (_, who, written, id) => {
    for (const leave of [signOut, restartApp, settled]) {
      await createCookie('ZUVedoravad', 'VQUserId=7', 365);
      await signIn('ann', ann);
      await leave();
      if (written) void createCookie('ZUVedoravad', `VQUserId=7&ProfileUserId=${written}`, 365);
      await signIn('next', who);
      expect(await sender()).toEqual(['next', id]);
      expect(await readCookie('ZUVedoravad')).toMatch(/^VQUserId=7(&|$)/);
    }
  },
);
