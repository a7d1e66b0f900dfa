import { tellWhoIsSignedIn } from '../../../common/person';
import { deviceStore } from '../../../platform/deviceStore';
import { forgetKeptBookings, keepBooking, readKeptBookings } from './keptBookings';

const booking = { locatorkey: 'K1000', cid: 0, flights: 'AA1@2099-11-15', sentAt: Date.now() };
const signIn = (Email: string) => tellWhoIsSignedIn(Email ? { Email } : null);
const HOUR = 3_600_000;

test.each<[what: string, before: string, after: string, then: () => void, isKept: boolean]>([
  ['a member', 'sam@mail.example', 'sam@mail.example', () => {}, true],
  ['another one', 'sam@mail.example', 'ada@mail.example', () => {}, false],
  ['whoever booked without signing in and does so now', '', 'sam@mail.example', () => {}, true],
  [
    'who comes back much later',
    '',
    '',
    () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * HOUR),
    false,
  ],
  ['who knows the outcome', '', '', () => keepBooking('K1000/0', null), false],
  ['the next person on the phone', '', '', forgetKeptBookings, false],
])('what may still run is known to %s: %j, %j', async (_what, before, after, then, isKept) => {
  forgetKeptBookings();
  signIn(before);
  keepBooking('K1000/0', booking);
  await readKeptBookings();
  signIn(after);
  then();
  expect(await readKeptBookings()).toEqual(isKept ? [['K1000/0', booking]] : []);
  expect(await deviceStore.getItem('sentBookings')).not.toContain('mail.example');
  jest.restoreAllMocks();
});
