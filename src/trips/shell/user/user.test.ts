import { startTrips, type TripsAnswer } from '../../../../test/tripsServices';
import { settled } from '../../../../test/waiting';
import { readCookieNow } from '../../../common/deviceCookies';
import { countDepartures } from '../../../common/person';
import { getVqTravelerObj } from './sessionCookies';
import { getAuthToken, getUser } from './userActions';
import { setUserDetails } from './userCalls';
import { UserSaga } from './userEffects';
import { UserReducer } from './userReducer';

function start(answer: TripsAnswer) {
  const trips = startTrips({ UserReducer } as never, [UserSaga], () => answer);
  return { ...trips, user: () => trips.store.getState().UserReducer! };
}

test.each<[string, TripsAnswer, object]>([
  ['the traveller', [200, { FirstName: 'Sam' }], { user: { FirstName: 'Sam' }, userError: undefined }],
  ['nobody', [204], { user: undefined, userError: 'Cannot fetch user!' }],
  [
    'an ended session',
    [200, { Message: 'Session Expired.' }],
    { user: undefined, userError: 'Session Expired.' },
  ],
  ['a refusal', [500, { error: 'x' }], { user: undefined, userError: 'Cannot fetch user!' }],
  [
    'a refusal with a traveller',
    [500, { Email: 'sam@mail.example' }],
    { user: { Email: 'sam@mail.example' } },
  ],
])('the profile service tells of %s', async (_, answer, expected) => {
  const { store, user } = start(answer);
  store.dispatch(getUser());
  expect(user().userLoader).toBe(true);
  await settled();
  expect(user()).toMatchObject({ userLoader: false, ...expected });
});

test('a traveller who is known stays when another question about him fails', async () => {
  const answers: ((answer: TripsAnswer) => void)[] = [];
  const answer = () => new Promise<TripsAnswer>((done) => void answers.push(done));
  const { store } = startTrips({ UserReducer } as never, [UserSaga], answer);
  store.dispatch(getUser());
  store.dispatch(getUser());
  await settled();
  answers[1]!([200, { FirstName: 'Sam' }]);
  await settled();
  answers[0]!('none');
  await settled();
  expect(store.getState().UserReducer).toMatchObject({ user: { FirstName: 'Sam' }, userError: undefined });
});

test('without a session nobody is asked for', async () => {
  const { store, user, requests } = start([200, { FirstName: 'Sam' }]);
  globalThis.selfServeParentReducers = undefined;
  store.dispatch(getUser());
  await settled();
  expect([requests, user().userError]).toEqual([[], 'Authentication failed.']);
});

test('a token for help is kept only when one came', async () => {
  const refused = start([500, { error: 'x' }]);
  refused.store.dispatch(getAuthToken());
  await settled();
  expect(readCookieNow('nht')).toBeNull();

  const { store, requests } = start([200, { token: 'N-1' }]);
  store.dispatch(getAuthToken());
  await settled();
  expect(readCookieNow('nht')).toBe('N-1');
  const [app, , time] = atob(String(requests[0]?.headers.AppId)).split(':');
  expect([requests[0]?.headers.Appname, app]).toEqual(['NeedHelp', 'NeedHelp']);
  expect(Math.abs(Number(time) - Date.now())).toBeLessThan(60_000);
});

test('of two tokens the one that was asked for last is kept', async () => {
  const answers: ((answer: TripsAnswer) => void)[] = [];
  const answer = () => new Promise<TripsAnswer>((done) => void answers.push(done));
  const { store } = startTrips({ UserReducer } as never, [UserSaga], answer);
  store.dispatch(getAuthToken());
  store.dispatch(getAuthToken());
  await settled();
  for (const place of [1, 0]) {
    answers[place]!([200, { token: `N-${place}` }]);
    await settled();
  }
  expect(readCookieNow('nht')).toBe('N-1');
});

test('the host says who is signed in; whatever belonged to the one before ends', () => {
  const { user, types } = start([204]);
  setUserDetails({ PersonId: 1, Email: 'a@mail.example' });
  const departures = countDepartures();
  setUserDetails({ PersonId: 1, FirstName: 'Ann' });
  expect([user().user?.FirstName, countDepartures()]).toEqual(['Ann', departures]);
  expect(types()).not.toContain('RESET_TRIPS');
  setUserDetails({ PersonId: 2 });
  setUserDetails();
  expect([user().user, countDepartures()]).toEqual([undefined, departures + 2]);
  expect(types()).toContain('RESET_TRIPS');
});

test.each([
  ['VQUserId=1&ProfileUserId=abc', { VQUserId: '1', ProfileUserId: 'abc' }],
  ['a=b=c&%41=%42', { a: 'b', '%41': 'B' }],
  [' ', {}],
])('the traveller cookie "%s" is read as %j', (text, record) =>
  expect(getVqTravelerObj(text)).toEqual(record),
);
