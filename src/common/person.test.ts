import {
  isAnotherPerson,
  isOwn,
  noteSession,
  type Person,
  presentName,
  presentOwner,
  tellWhoIsSignedIn,
} from './person';

type Sign = [token: string | null, person: Person | null];
const signIn = ([token, person]: Sign) => {
  tellWhoIsSignedIn(null);
  tellWhoIsSignedIn(person);
  noteSession(token);
};
const ann: Sign = ['t1', { PersonId: 7, Email: 'ann@x.com' }];

test.each([
  [
    'the same id with a new address',
    { PersonId: 7, Email: 'a@x.com' },
    { PersonId: '7', Email: 'b@x.com' },
    false,
  ],
  [
    'another id with the same address',
    { PersonId: 7, Email: 'a@x.com' },
    { PersonId: 8, Email: 'a@x.com' },
    true,
  ],
  ['another address, and one id', { PersonId: 7, Email: 'a@x.com' }, { Email: 'b@x.com' }, true],
  ['the same address in other letters', { Email: 'a@x.com' }, { PersonId: 7, Email: 'A@x.com ' }, false],
  ['nothing to tell them apart', { PersonId: 7 }, { Email: 'a@x.com' }, false],
  ['no more than the id of a host', { Pguid: 'a-1' }, { Pguid: 'b-2' }, true],
  ['that id in marks', { Pguid: '{A-1}' }, { Pguid: 'a-1' }, false],
  [
    'another address with the id of the last visitor',
    { Email: 'a@x.com', Pguid: 'a-1' },
    { Email: 'b@x.com', Pguid: 'a-1' },
    true,
  ],
])('%s', (_, before, after, isAnother) => {
  expect(isAnotherPerson(before, after)).toBe(isAnother);
});

test.each<[string, Sign, Sign, boolean]>([
  ['the same session, before anybody has told whose it is', ann, ['t1', null], true],
  [
    'a new session with the same id and another address',
    ann,
    ['t2', { PersonId: 7, Email: 'b@x.com' }],
    true,
  ],
  ['a new session with the same address', ann, ['t2', { Email: 'Ann@x.com' }], true],
  ['another id with the same address', ann, ['t2', { PersonId: 8, Email: 'ann@x.com' }], false],
  ['a new session that tells no name', ann, ['t2', null], false],
  ['nobody', ann, [null, null], false],
  ["a guest's, and somebody signs in", [null, null], ann, true],
  [
    'somebody else, while the device still holds the former session',
    ann,
    ['t1', { Email: 'eve@x.com' }],
    false,
  ],
])('what is kept belongs to whoever comes back: %s', (_, before, after, isHis) => {
  signIn(before);
  const kept = JSON.parse(JSON.stringify(presentOwner()));
  expect(JSON.stringify(kept)).not.toMatch(/t1|ann|x\.com/i);
  signIn(after);
  expect(isOwn(kept)).toBe(isHis);
});

test('whoever is told by other names keeps his name, and nobody else gets it', () => {
  signIn(['t3', { Email: 'eve@x.com' }]);
  const name = presentName();
  tellWhoIsSignedIn({ PersonId: 11, Email: 'eve@x.com' });
  expect(presentName()).toBe(name);
  signIn(['t4', { PersonId: 11 }]);
  expect(presentName()).toBe(name);
  signIn(['t5', { PersonId: 12, Email: 'eve@x.com' }]);
  expect(presentName()).not.toBe(name);
  signIn([null, null]);
  expect(presentName()).toBe('');
});
