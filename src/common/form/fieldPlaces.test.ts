import { TextInput, type View } from 'react-native';
import { createFieldPlaces } from './fieldPlaces';

/** Creates a form of three fields, one below the other, and tracks which one has the focus. */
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
  ['moves to the next field', 'name', 'name', 'day'],
  ['moves to the next field even if the keyboard has closed', 'name', null, 'day'],
  ['stays on a field that was focused meanwhile', 'name', 'year', 'year'],
  ['stays on a list that was opened meanwhile', null, 'year', 'year'],
])('when a field is full, the focus %s', async (_what, from, meanwhile, end) => {
  const { places, goTo, typing } = openForm();
  goTo(from);
  const moved = places.focusNext('name');
  goTo(meanwhile);
  await moved;
  expect(typing()).toBe(end);
});
