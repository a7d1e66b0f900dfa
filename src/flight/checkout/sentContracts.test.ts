import { pause } from '../../../test/waiting';
import { createCookie } from '../../common/deviceCookies';
import { type Person, tellWhoIsSignedIn } from '../../common/person';
import { deviceStore } from '../../platform/deviceStore';
import { forgetStranger } from '../app/forgetPerson';
import { nativeStore } from '../app/nativeStore';
import { saveInLocalStorage } from '../config/airStorage';
import type { FlightDispatch } from '../store';
import { forgetSent } from './checkout.fixture';
import { isAcceptanceSent, openBookings } from './payment/sentBookings';
import { paidBy } from './payment/sentPurchases';
import { keptBookings } from './sentContracts';

const booking = { locatorkey: 'K1000', cid: 0, flights: 'AA1@2099-11-15', sentAt: Date.now() };
const sam = { Email: 'sam@mail.example' };
const HOUR = 3_600_000;

/** Somebody signs in, or nobody does: `session` is what the device holds then. */
async function arrive(person: Person | null, session = '') {
  tellWhoIsSignedIn(null);
  await createCookie('X-SessionToken', session, session ? 1 : -1);
  if (person) tellWhoIsSignedIn(person);
  await pause();
}

type Here = Parameters<typeof arrive>;

test.each<[what: string, before: Here, after: Here, then: () => void, isKept: boolean]>([
  ['a member', [sam], [sam], () => {}, true],
  ['a member who is told by another name since', [sam, 'T-1'], [{ PersonId: 7 }, 'T-1'], () => {}, true],
  ['a member whom nobody has told of yet', [sam, 'T-1'], [null, 'T-1'], () => {}, true],
  ['another one', [sam, 'T-1'], [{ Email: 'ada@mail.example' }, 'T-2'], () => {}, false],
  ['nobody after the session of a member', [sam, 'T-1'], [null], () => {}, false],
  ['whoever booked without signing in and does so now', [null], [sam], () => {}, true],
  [
    'who comes back much later',
    [null],
    [null],
    () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * HOUR),
    false,
  ],
  ['who knows the outcome', [null], [null], () => keptBookings.keep('K1000/0', null), false],
])('what may still run is known to %s', async (_what, before, after, then, isKept) => {
  forgetSent();
  await arrive(...before);
  keptBookings.keep('K1000/0', booking);
  await keptBookings.read();
  await arrive(...after);
  then();
  expect(await keptBookings.read()).toEqual(isKept ? [['K1000/0', booking]] : []);
  expect(await deviceStore.getItem('sentBookings')).not.toContain('mail.example');
  jest.restoreAllMocks();
});

test.each([
  ['sends it again', () => keptBookings.keep('K1000/0', booking)],
  ['has signed in', forgetStranger],
])('what a guest has sent is a member’s once he %s', async (_what, then) => {
  forgetSent();
  await arrive(null);
  keptBookings.keep('K1000/0', booking);
  await arrive(sam);
  await then();
  await arrive({ Email: 'ada@mail.example' });
  expect(await keptBookings.read()).toEqual([]);
});

test('what an older version of the app has sent is known after an update', async () => {
  await arrive(null);
  const { sentAt } = booking;
  await saveInLocalStorage('sentBookings', {
    'K2000/0': null,
    'K1000/0': { ...booking, lostAt: sentAt, isYes: true, owner: {} },
  });
  await saveInLocalStorage('bookingMethods', { 'K1000/0': { method: 'affirmpay', sentAt, owner: {} } });
  const { dispatch, getState } = nativeStore().store;
  expect(await (dispatch as FlightDispatch)(paidBy(booking))).toBe('affirmpay');
  expect(openBookings(getState)).toMatchObject([booking]);
  expect(isAcceptanceSent(getState, 'CHANGEPRICE', booking)).toBe(true);
});
