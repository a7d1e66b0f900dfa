import { TextInput, type View } from 'react-native';
import { createFieldPlaces } from './fieldPlaces';

/** A form of three boxes, one below the other, of which one takes the typing. */
function openForm() {
  const places = createFieldPlaces();
  let typing: string | null = null;
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockImplementation(() => typing as never);
  const goTo = (name: string | null) => {
    typing = name;
  };
  for (const [y, name] of ['name', 'day', 'year'].entries()) {
    const measureInWindow: View['measureInWindow'] = (tell) => void setTimeout(tell, 1, 0, y, 100, 44);
    places.add(name, { view: { measureInWindow } as View, focus: () => goTo(name) });
  }
  return { places, goTo, typing: () => typing };
}

test.each<[what: string, from: string | null, meanwhile: string | null, end: string]>([
  ['a full box leads on', 'name', 'name', 'day'],
  ['a phone closes its keyboard first', 'name', null, 'day'],
  ['whoever has gone elsewhere stays there', 'name', 'year', 'year'],
  ['a list was opened from nowhere', null, 'year', 'year'],
])('%s', async (_what, from, meanwhile, end) => {
  const { places, goTo, typing } = openForm();
  goTo(from);
  const moved = places.focusNext('name');
  goTo(meanwhile);
  await moved;
  expect(typing()).toBe(end);
});
