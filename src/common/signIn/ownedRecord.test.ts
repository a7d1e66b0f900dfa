import { deviceStore } from '../../platform/deviceStore';
import { type Owner, setSignedInPerson } from '../person';
import { saveLocal } from '../storage/localStore';
import { ownedRecord } from './ownedRecord';

const note = ownedRecord<{ text: string }>('note');
const ann = { Email: 'ann@mail.example' };
const bob = { Email: 'bob@mail.example' };

afterEach(() => setSignedInPerson(null));

test.each([
  ['the same member', ann, ann, true],
  ['another member', ann, bob, false],
  ['a guest after a member', ann, null, false],
  ['a guest who has signed in since', null, ann, true],
])(
  'a value stored on the device can be read only by its owner: %s',
  async (_what, before, after, isFound) => {
    setSignedInPerson(before);
    await note.save({ text: 'kept' });
    expect(await deviceStore.getItem('note')).not.toContain('mail.example');
    setSignedInPerson(after);
    expect((await note.read())?.text).toBe(isFound ? 'kept' : undefined);
    expect((await note.readAny())?.text).toBe('kept');
    note.forget();
    expect(await note.readAny()).toBeUndefined();
  },
);

test('a stored value that cannot be parsed counts as missing', async () => {
  await deviceStore.setItem('note', '{"text":"ke');
  expect(await note.read()).toBeUndefined();
});

// Owners as older versions stored them.
test.each<[owner: Owner | string | undefined, isFound: boolean]>([
  [undefined, true],
  ['', true],
  ['x1y2z3', false],
])(
  'a value that an older version stored for the owner %p is read only if that owner is empty',
  async (owner, isFound) => {
    await saveLocal('note', { text: 'old', owner });
    expect((await note.read())?.text).toBe(isFound ? 'old' : undefined);
  },
);
