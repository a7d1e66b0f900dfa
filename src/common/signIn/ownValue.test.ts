import { deviceStore } from '../../platform/deviceStore';
import { saveLocal } from '../localStore';
import { type Owner, tellWhoIsSignedIn } from '../person';
import { ownValue } from './ownValue';

const note = ownValue<{ text: string }>('note');
const ann = { Email: 'ann@mail.example' };
const bob = { Email: 'bob@mail.example' };

afterEach(() => tellWhoIsSignedIn(null));

test.each([
  ['a member, for that member', ann, ann, true],
  ['a member, not for the next one', ann, bob, false],
  ['a member, for nobody else', ann, null, false],
  ['a guest, for a member, too', null, ann, true],
])('the device keeps something of %s', async (_what, before, after, isFound) => {
  tellWhoIsSignedIn(before);
  await note.save({ text: 'kept' });
  expect(await deviceStore.getItem('note')).not.toContain('mail.example');
  tellWhoIsSignedIn(after);
  expect((await note.read())?.text).toBe(isFound ? 'kept' : undefined);
  expect((await note.readAny())?.text).toBe('kept');
  note.forget();
  expect(await note.readAny()).toBeUndefined();
});

test('what cannot be read is as good as nothing', async () => {
  await deviceStore.setItem('note', '{"text":"ke');
  expect(await note.read()).toBeUndefined();
});

// As older versions wrote it.
test.each<[owner: Owner | string | undefined, isFound: boolean]>([
  [undefined, true],
  ['', true],
  ['x1y2z3', false],
])('what was kept with the owner %p is read', async (owner, isFound) => {
  await saveLocal('note', { text: 'old', owner });
  expect((await note.read())?.text).toBe(isFound ? 'old' : undefined);
});
