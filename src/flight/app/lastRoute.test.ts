import axios from 'axios';
import { AppState } from 'react-native';
import { settled, until } from '../../../test/waiting';
import { currentOwner, recordSession, setSignedInPerson } from '../../common/person';
import { createCookie, deleteCookie } from '../../common/storage/deviceCookies';
import { airHistory } from '../config/airHistory';
import {
  getDataFromSessionStorage,
  removeFromSessionStorage,
  saveInSessionStorage,
} from '../config/airStorage';
import { followLastRoute } from './lastRoute';
import { store } from './store';

const BOOK = '/air/book?cid=1&locatorkey=K';
const RESULTS = '/air/listing?d1=LAX';
const BAG = 'selected_baggage_1_K_0';
const KEPT = ['lastRoute', 'lastVisit'];
const ann = { Email: 'ann@mail.example', FirstName: 'Ann' };
const bob = { Email: 'bob@mail.example', FirstName: 'Bob' };
type MemberOrGuest = typeof ann | null;

const here = () => airHistory.location.pathname + airHistory.location.search;
const read = (key: string) => globalThis.getDataFromLocalStorage(key);

/**
 * Sets the session cookie, and the profile that the service returns for it. Without a profile, the service cannot be
 * reached.
 */
async function holdSession(token: string | null, profile: MemberOrGuest): Promise<void> {
  await (token ? createCookie('X-SessionToken', token, 1) : deleteCookie('X-SessionToken'));
  axios.defaults.adapter = async (config) => {
    if (!profile) throw new Error('no connection');
    return { data: profile, config, status: 200, statusText: '', headers: {} };
  };
}

/** Leaves the app on a page and closes it. After the restart, the app does not know who is signed in. */
async function closeAppAt(route: string, token: string | null, who: MemberOrGuest): Promise<void> {
  await holdSession(token, who);
  setSignedInPerson(who);
  recordSession(token);
  await saveInSessionStorage(BAG, ['bag']);
  airHistory.push('/');
  const leave = followLastRoute(store.dispatch);
  airHistory.push(route);
  leave();
  await settled();
  const device = await Promise.all(KEPT.map(read));
  setSignedInPerson(null);
  recordSession(null);
  await removeFromSessionStorage(BAG);
  airHistory.push('/');
  await settled();
  KEPT.forEach((key, at) => void globalThis.saveInLocalStorage(key, device[at]));
}

async function startApp(): Promise<() => void> {
  const leave = followLastRoute(store.dispatch);
  await settled();
  await settled();
  return leave;
}

afterEach(() => {
  globalThis.PORTAL_ID = 92;
  setSignedInPerson(null);
});

test.each<[string, string, [string | null, MemberOrGuest], [string | null, MemberOrGuest], string]>([
  ['the same member in the same session, offline', BOOK, ['a1', ann], ['a1', null], BOOK],
  ['the same member in a new session', BOOK, ['a1', ann], ['a2', ann], BOOK],
  ['another member', BOOK, ['a1', ann], ['b1', bob], '/'],
  ['a new session whose member does not load', BOOK, ['a1', ann], ['b1', null], '/'],
  ['a guest after a member', BOOK, ['a1', ann], [null, null], '/'],
  ['a member after a guest', BOOK, [null, null], ['b1', bob], BOOK],
  ['another member, who may see search results', RESULTS, ['a1', ann], ['b1', bob], RESULTS],
])(
  'the page where the app was closed is restored only for the right person: %s',
  async (_, route, before, after, expected) => {
    await closeAppAt(route, ...before);
    await holdSession(...after);
    const leave = await startApp();
    await until(() => here() === expected);
    expect(await getDataFromSessionStorage(BAG)).toEqual(expected === BOOK ? ['bag'] : null);
    leave();
  },
);

test.each<[string, string | null, MemberOrGuest, string]>([
  ['stays open for its owner', 'a1', ann, BOOK],
  ['closes for another member', 'a1', bob, '/'],
  ['stays open while the member is unknown', 'a1', null, BOOK],
  ['closes when the host has signed the member out', null, null, '/'],
])('a page restored before the member is known %s', async (_, session, who, expected) => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', null);
  const leave = await startApp();
  await until(() => here() === BOOK);
  await holdSession(session, null);
  setSignedInPerson(who);
  await settled();
  await settled();
  expect(here()).toBe(expected);
  leave();
});

test('a restored page closes if its session has expired, and reopens when its member signs in', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', { Message: 'Session Expired.' } as never);
  const leave = await startApp();
  await until(() => here() === '/');
  expect([currentOwner(), await getDataFromSessionStorage(BAG)]).toEqual([{}, null]);
  await holdSession('a2', ann);
  setSignedInPerson(ann);
  await until(() => here() === BOOK);
  expect(await getDataFromSessionStorage(BAG)).toEqual(['bag']);
  leave();
});

test.each([
  ['is restored again if its fare had not loaded', false, BOOK],
  ['is not restored again if its fare had loaded', true, '/'],
])('after a restored page was closed, it %s', async (_, isPaymentData, expected) => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', null);
  const leave = await startApp();
  await until(() => here() === BOOK);
  const { airPayment } = store.getState();
  const payment = { ...airPayment.payment, isPaymentData };
  store.dispatch({ type: 'UPDATE_PAYMENT', payload: { ...airPayment, payment } });
  airHistory.push('/');
  leave();
  await settled();
  expect(await read('lastRoute')).toBe(expected);
});

test.each([
  [
    'returns to the last opened page',
    'is ended in the background',
    '/air/review?cid=2&locatorkey=L',
    'background',
  ],
  ['returns to the wait page of a sent booking', 'fails', '/air/bookingmidscreen?cid=1&locatorkey=K', null],
])('the next app start %s when the app %s', async (_, __, page, state) => {
  await closeAppAt(BOOK, null, null);
  const states = jest.spyOn(AppState, 'addEventListener');
  const leave = await startApp();
  await until(() => here() === BOOK);
  airHistory.push(page);
  if (state) states.mock.lastCall?.[1](state as 'background');
  await settled();
  expect(await read('lastRoute')).toBe(page);
  leave();
});

test('a checkout that an older app version stored incompletely is not restored', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  const { version, ...older } = (await read('lastVisit')) as { version: number };
  await globalThis.saveInLocalStorage('lastVisit', older);
  const leave = await startApp();
  expect([here(), await getDataFromSessionStorage(BAG)]).toEqual(['/', null]);
  leave();
});

test.each<[string, string, object]>([
  ['whose owner was not stored', BOOK, { route: RESULTS, choices: [], owner: {} }],
  ['of flights that have departed', '/air/listing?sid=7&d1=LAX&r1=JFK&dt1=11/15/2020', {}],
])('a page %s is not restored at the next start', async (_, route, changes) => {
  await closeAppAt(route, null, null);
  const visit = (await read('lastVisit')) as object;
  await globalThis.saveInLocalStorage('lastVisit', { ...visit, ...changes });
  const leave = await startApp();
  expect(here()).toBe('/');
  leave();
});

test.each([
  ['search results are restored', RESULTS, RESULTS],
  ['a fare is not restored', BOOK, '/'],
])('when the app is reopened after months, %s', async (_, route, expected) => {
  await closeAppAt(route, null, null);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 24 * 60 * 60_000);
  const leave = await startApp();
  expect(here()).toBe(expected);
  leave();
  clock.mockRestore();
});

test('a member who signs in again returns to the last page, also after another app restart', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession(null, null);
  const leave = await startApp();
  leave();
  const leaveAgain = await startApp();
  expect(here()).toBe('/');
  await holdSession('a2', ann);
  setSignedInPerson(ann);
  await until(() => here() === BOOK);
  leaveAgain();
});

test('a page restored while offline keeps its owner, also under a new session later', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', null);
  const leave = await startApp();
  await until(() => here() === BOOK);
  leave();
  airHistory.push('/');
  await holdSession('a2', ann);
  const leaveAgain = await startApp();
  await until(() => here() === BOOK);
  leaveAgain();
});

test('the last page is restored only on the site where it was left', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', ann);
  globalThis.PORTAL_ID = 201;
  const leave = await startApp();
  expect(here()).toBe('/');
  leave();
  globalThis.PORTAL_ID = 92;
  const leaveThere = await startApp();
  await until(() => here() === BOOK);
  leaveThere();
});

test('an app restart restores session data except names and passports, and keeps newer values', async () => {
  const keys = ['whatever', 'travelersDetails', 'newer', 'emptied', 'ofHost'];
  for (const key of keys.slice(0, -1)) await saveInSessionStorage(key, 'before');
  globalThis.saveInSessionStorage('ofHost', 'before');
  await closeAppAt(BOOK, 'a1', ann);
  for (const key of keys) await removeFromSessionStorage(key);
  await saveInSessionStorage('newer', 'now');
  await saveInSessionStorage('emptied', null);
  const leave = await startApp();
  await until(() => here() === BOOK);
  expect(await Promise.all(keys.map((key) => getDataFromSessionStorage(key)))).toEqual([
    'before',
    null,
    'now',
    null,
    null,
  ]);
  leave();
});
