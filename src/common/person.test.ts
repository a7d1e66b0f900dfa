import {
  currentOwner,
  currentPersonKey,
  isAnotherPerson,
  isOwn,
  type Person,
  recordSession,
  setSignedInPerson,
} from './person';

type Sign = [token: string | null, person: Person | null];
const signIn = ([token, person]: Sign) => {
  setSignedInPerson(null);
  setSignedInPerson(person);
  recordSession(token);
};
const ann: Sign = ['t1', { PersonId: 7, Email: 'ann@x.com' }];

test.each([
  [
    'the same id with different email addresses',
    { PersonId: 7, Email: 'a@x.com' },
    { PersonId: '7', Email: 'b@x.com' },
    false,
  ],
  [
    'different ids with the same email address',
    { PersonId: 7, Email: 'a@x.com' },
    { PersonId: 8, Email: 'a@x.com' },
    true,
  ],
  [
    'different email addresses, with only one id',
    { PersonId: 7, Email: 'a@x.com' },
    { Email: 'b@x.com' },
    true,
  ],
  [
    'the same email address in different case',
    { Email: 'a@x.com' },
    { PersonId: 7, Email: 'A@x.com ' },
    false,
  ],
  ['an id alone and an email address alone', { PersonId: 7 }, { Email: 'a@x.com' }, false],
  ['different profile ids', { Pguid: 'a-1' }, { Pguid: 'b-2' }, true],
  ['the same profile id, once in braces', { Pguid: '{A-1}' }, { Pguid: 'a-1' }, false],
  [
    'different email addresses with the same profile id',
    { Email: 'a@x.com', Pguid: 'a-1' },
    { Email: 'b@x.com', Pguid: 'a-1' },
    true,
  ],
])('two records are recognised as the same person or different people: %s', (_, before, after, isAnother) => {
  expect(isAnotherPerson(before, after)).toBe(isAnother);
});

test.each<[string, Sign, Sign, boolean]>([
  ['the same session before its member is known', ann, ['t1', null], true],
  [
    'a new session with the same id and another email address',
    ann,
    ['t2', { PersonId: 7, Email: 'b@x.com' }],
    true,
  ],
  ['a new session with the same email address', ann, ['t2', { Email: 'Ann@x.com' }], true],
  ['another id with the same email address', ann, ['t2', { PersonId: 8, Email: 'ann@x.com' }], false],
  ['a new session before its member is known', ann, ['t2', null], false],
  ['a guest after a member', ann, [null, null], false],
  ['a guest who has signed in since', [null, null], ann, true],
  ["another member in the former member's session", ann, ['t1', { Email: 'eve@x.com' }], false],
])('stored data can be read only by its owner: %s', (_, before, after, isReadable) => {
  signIn(before);
  const kept = JSON.parse(JSON.stringify(currentOwner()));
  expect(JSON.stringify(kept)).not.toMatch(/t1|ann|x\.com/i);
  signIn(after);
  expect(isOwn(kept)).toBe(isReadable);
});

test('a member keeps the same person key, whichever of their identifiers are known', () => {
  signIn(['t3', { Email: 'eve@x.com' }]);
  const name = currentPersonKey();
  setSignedInPerson({ PersonId: 11, Email: 'eve@x.com' });
  expect(currentPersonKey()).toBe(name);
  signIn(['t4', { PersonId: 11 }]);
  expect(currentPersonKey()).toBe(name);
  signIn(['t5', { PersonId: 12, Email: 'eve@x.com' }]);
  expect(currentPersonKey()).not.toBe(name);
  signIn([null, null]);
  expect(currentPersonKey()).toBe('');
});
