import { startTrips, type TripsAnswer } from '../../../../test/startTrips';
import { settled } from '../../../../test/waiting';
import { countSignOuts } from '../../../common/person';
import { readCookieNow } from '../../../common/storage/deviceCookies';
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
  ['a traveller', [200, { FirstName: 'Sam' }], { user: { FirstName: 'Sam' }, userError: undefined }],
  ['an empty response', [204], { user: undefined, userError: 'Cannot fetch user!' }],
  [
    'an expired session message',
    [200, { Message: 'Session Expired.' }],
    { user: undefined, userError: 'Session Expired.' },
  ],
  ['a server error', [500, { error: 'x' }], { user: undefined, userError: 'Cannot fetch user!' }],
  [
    'a server error with a traveller',
    [500, { Email: 'sam@mail.example' }],
    { user: { Email: 'sam@mail.example' } },
  ],
])(
  'the right traveller or error is stored when the profile service returns %s',
  async (_, answer, expected) => {
    const { store, user } = start(answer);
    store.dispatch(getUser());
    expect(user().userLoader).toBe(true);
    await settled();
    expect(user()).toMatchObject({ userLoader: false, ...expected });
  },
);

test('a known traveller is kept when another profile request fails', async () => {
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

test('the profile is not requested without a session', async () => {
  const { store, user, requests } = start([200, { FirstName: 'Sam' }]);
  globalThis.selfServeParentReducers = undefined;
  store.dispatch(getUser());
  await settled();
  expect([requests, user().userError]).toEqual([[], 'Authentication failed.']);
});

test('a help token is stored only when the response contains one', async () => {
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

test('of two help tokens, the one requested last is kept', async () => {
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

test('the host sets the signed-in traveller, and a change removes the data of the previous one', () => {
  const { user, types } = start([204]);
  setUserDetails({ PersonId: 1, Email: 'a@mail.example' });
  const signOuts = countSignOuts();
  setUserDetails({ PersonId: 1, FirstName: 'Ann' });
  expect([user().user?.FirstName, countSignOuts()]).toEqual(['Ann', signOuts]);
  expect(types()).not.toContain('RESET_TRIPS');
  setUserDetails({ PersonId: 2 });
  setUserDetails();
  expect([user().user, countSignOuts()]).toEqual([undefined, signOuts + 2]);
  expect(types()).toContain('RESET_TRIPS');
});

test.each([
  ['VQUserId=1&ProfileUserId=abc', { VQUserId: '1', ProfileUserId: 'abc' }],
  ['a=b=c&%41=%42', { a: 'b', '%41': 'B' }],
  [' ', {}],
])('the traveller cookie "%s" is read as %j', (text, record) =>
  expect(getVqTravelerObj(text)).toEqual(record),
);
