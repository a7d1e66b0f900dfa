import axios from 'axios';
import { AppState } from 'react-native';
import { settled, until } from '../../../test/waiting';
import { createCookie, deleteCookie } from '../../common/deviceCookies';
import { noteSession, presentOwner, tellWhoIsSignedIn } from '../../common/person';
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
type Somebody = typeof ann | null;

const here = () => airHistory.location.pathname + airHistory.location.search;
const read = (key: string) => globalThis.getDataFromLocalStorage(key);

/** What the site's cookies hold, and what the service tells of it. */
async function holdSession(token: string | null, profile: Somebody): Promise<void> {
  await (token ? createCookie('X-SessionToken', token, 1) : deleteCookie('X-SessionToken'));
  axios.defaults.adapter = async (config) => {
    if (!profile) throw new Error('no connection');
    return { data: profile, config, status: 200, statusText: '', headers: {} };
  };
}

/** Somebody leaves the app on a page, and it is closed: when it starts again it knows nobody. */
async function closeAppAt(route: string, token: string | null, who: Somebody): Promise<void> {
  await holdSession(token, who);
  tellWhoIsSignedIn(who);
  noteSession(token);
  await saveInSessionStorage(BAG, ['bag']);
  airHistory.push('/');
  const leave = followLastRoute(store.dispatch);
  airHistory.push(route);
  leave();
  await settled();
  const device = await Promise.all(KEPT.map(read));
  tellWhoIsSignedIn(null);
  noteSession(null);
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
  tellWhoIsSignedIn(null);
});

test.each<[string, string, [string | null, Somebody], [string | null, Somebody], string]>([
  ['he whose session goes on, without a connection', BOOK, ['a1', ann], ['a1', null], BOOK],
  ['he with a new session', BOOK, ['a1', ann], ['a2', ann], BOOK],
  ['somebody else', BOOK, ['a1', ann], ['b1', bob], '/'],
  ['whose name does not come', BOOK, ['a1', ann], ['b1', null], '/'],
  ['nobody, after a member', BOOK, ['a1', ann], [null, null], '/'],
  ['somebody who has signed in since, after a guest', BOOK, [null, null], ['b1', bob], BOOK],
  ['somebody else, after a search', RESULTS, ['a1', ann], ['b1', bob], RESULTS],
])('the app comes back to its page for %s', async (_, route, before, after, expected) => {
  await closeAppAt(route, ...before);
  await holdSession(...after);
  const leave = await startApp();
  await until(() => here() === expected);
  expect(await getDataFromSessionStorage(BAG)).toEqual(expected === BOOK ? ['bag'] : null);
  leave();
});

test.each<[string, string | null, Somebody, string]>([
  ['stays for him', 'a1', ann, BOOK],
  ['closes for anybody else', 'a1', bob, '/'],
  ['stays while nobody else is there', 'a1', null, BOOK],
  ['closes once the host has signed him out', null, null, '/'],
])('a page that came back before it was told who is there %s', async (_, session, who, expected) => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', null);
  const leave = await startApp();
  await until(() => here() === BOOK);
  await holdSession(session, null);
  tellWhoIsSignedIn(who);
  await settled();
  await settled();
  expect(here()).toBe(expected);
  leave();
});

test('a page closes when the service knows its session no more, and opens again for its owner', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession('a1', { Message: 'Session Expired.' } as never);
  const leave = await startApp();
  await until(() => here() === '/');
  expect([presentOwner(), await getDataFromSessionStorage(BAG)]).toEqual([{}, null]);
  await holdSession('a2', ann);
  tellWhoIsSignedIn(ann);
  await until(() => here() === BOOK);
  expect(await getDataFromSessionStorage(BAG)).toEqual(['bag']);
  leave();
});

test.each([
  ['is there at the next start when its fare did not come', false, BOOK],
  ['is left for good otherwise', true, '/'],
])('the page %s', async (_, isPaymentData, expected) => {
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
    'goes on at the page that he had come to',
    'is ended in the background',
    '/air/review?cid=2&locatorkey=L',
    'background',
  ],
  ['sells no flight again that was sent', 'fails', '/air/bookingmidscreen?cid=1&locatorkey=K', null],
])('the next start %s when the app %s', async (_, __, page, state) => {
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

test('a checkout of which an older version kept only a part does not come back', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  const { version, ...older } = (await read('lastVisit')) as { version: number };
  await globalThis.saveInLocalStorage('lastVisit', older);
  const leave = await startApp();
  expect([here(), await getDataFromSessionStorage(BAG)]).toEqual(['/', null]);
  leave();
});

test.each<[string, string, object]>([
  ['whose owner the full device did not keep', BOOK, { route: RESULTS, choices: [], owner: {} }],
  ['of flights that have left', '/air/listing?sid=7&d1=LAX&r1=JFK&dt1=11/15/2020', {}],
])('a page %s does not come back', async (_, route, changes) => {
  await closeAppAt(route, null, null);
  const visit = (await read('lastVisit')) as object;
  await globalThis.saveInLocalStorage('lastVisit', { ...visit, ...changes });
  const leave = await startApp();
  expect(here()).toBe('/');
  leave();
});

test.each([
  ['search comes', RESULTS, RESULTS],
  ['fare does not come', BOOK, '/'],
])('after months a %s back', async (_, route, expected) => {
  await closeAppAt(route, null, null);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 24 * 60 * 60_000);
  const leave = await startApp();
  expect(here()).toBe(expected);
  leave();
  clock.mockRestore();
});

test('whoever signs in again finds his page, also after the app was closed in between', async () => {
  await closeAppAt(BOOK, 'a1', ann);
  await holdSession(null, null);
  const leave = await startApp();
  leave();
  const leaveAgain = await startApp();
  expect(here()).toBe('/');
  await holdSession('a2', ann);
  tellWhoIsSignedIn(ann);
  await until(() => here() === BOOK);
  leaveAgain();
});

test('a visit without a connection keeps whose the page is, also when his session is another one later', async () => {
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

test('on another site he begins anew, and his page waits where it was', async () => {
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

test('what the app saved in the session comes back, but for names and passports, and what is newer counts', async () => {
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
