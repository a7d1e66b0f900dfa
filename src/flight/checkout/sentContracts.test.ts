import { pause } from '../../../test/waiting';
import { type Person, setSignedInPerson } from '../../common/person';
import { createCookie } from '../../common/storage/deviceCookies';
import { deviceStore } from '../../platform/deviceStore';
import { forgetFormerMember } from '../app/forgetPerson';
import { nativeStore } from '../app/nativeStore';
import { saveInLocalStorage } from '../config/airStorage';
import type { FlightDispatch } from '../store';
import { forgetSentBookings } from './checkout.fixture';
import { getOpenBookings, isAcceptanceSent } from './payment/sentBookings';
import { readSentPaymentMethod } from './payment/sentPurchases';
import { keptBookings } from './sentContracts';

const booking = { locatorkey: 'K1000', cid: 0, flights: 'AA1@2099-11-15', sentAt: Date.now() };
const sam = { Email: 'sam@mail.example' };
const HOUR = 3_600_000;

/** Signs in `person`, or continues as a guest. `session` is the session token on the device. */
async function arrive(person: Person | null, session = '') {
  setSignedInPerson(null);
  await createCookie('X-SessionToken', session, session ? 1 : -1);
  if (person) setSignedInPerson(person);
  await pause();
}

type Here = Parameters<typeof arrive>;

test.each<[what: string, before: Here, after: Here, then: () => void, isKept: boolean]>([
  ['the same member', [sam], [sam], () => {}, true],
  [
    'the same session with another record of the member',
    [sam, 'T-1'],
    [{ PersonId: 7 }, 'T-1'],
    () => {},
    true,
  ],
  ['the same session before its member is known', [sam, 'T-1'], [null, 'T-1'], () => {}, true],
  ['another member', [sam, 'T-1'], [{ Email: 'ada@mail.example' }, 'T-2'], () => {}, false],
  ['a guest after a member', [sam, 'T-1'], [null], () => {}, false],
  ['a guest who has signed in since', [null], [sam], () => {}, true],
  [
    'a guest who returns three hours later',
    [null],
    [null],
    () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * HOUR),
    false,
  ],
  ['a guest after the outcome is known', [null], [null], () => keptBookings.keep('K1000/0', null), false],
])(
  'a booking that may still be running is returned only to the traveller who sent it: %s',
  async (_what, before, after, then, isKept) => {
    forgetSentBookings();
    await arrive(...before);
    keptBookings.keep('K1000/0', booking);
    await keptBookings.read();
    await arrive(...after);
    then();
    expect(await keptBookings.read()).toEqual(isKept ? [['K1000/0', booking]] : []);
    expect(await deviceStore.getItem('sentBookings')).not.toContain('mail.example');
    jest.restoreAllMocks();
  },
);

test.each([
  ['sends it again', () => keptBookings.keep('K1000/0', booking)],
  ['has signed in', forgetFormerMember],
])('a booking sent by a guest belongs to a member once the member %s', async (_what, then) => {
  forgetSentBookings();
  await arrive(null);
  keptBookings.keep('K1000/0', booking);
  await arrive(sam);
  await then();
  await arrive({ Email: 'ada@mail.example' });
  expect(await keptBookings.read()).toEqual([]);
});

test('a booking sent by an older version of the app is known after an update', async () => {
  await arrive(null);
  const { sentAt } = booking;
  await saveInLocalStorage('sentBookings', {
    'K2000/0': null,
    'K1000/0': { ...booking, lostAt: sentAt, isYes: true, owner: {} },
  });
  await saveInLocalStorage('bookingMethods', { 'K1000/0': { method: 'affirmpay', sentAt, owner: {} } });
  const { dispatch, getState } = nativeStore().store;
  expect(await (dispatch as FlightDispatch)(readSentPaymentMethod(booking))).toBe('affirmpay');
  expect(getOpenBookings(getState)).toMatchObject([booking]);
  expect(isAcceptanceSent(getState, 'CHANGEPRICE', booking)).toBe(true);
});
