import { isAnotherPerson } from './person';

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
  ['the same address in other letters', { Email: 'a@x.com' }, { PersonId: 7, Email: 'A@x.com' }, false],
  ['nothing to tell them apart', { PersonId: 7 }, { Email: 'a@x.com' }, false],
])('%s', (_, before, after, isAnother) => {
  expect(isAnotherPerson(before, after)).toBe(isAnother);
});
