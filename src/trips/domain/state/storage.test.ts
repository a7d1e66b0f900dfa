import {
  getDataFromLocalStorage,
  getDataFromSessionStorage,
  removeDataFromLocalStorage,
  saveInLocalStorage,
  saveInSessionStorage,
} from './tripsStorage';

test('a stored text that contains JSON is returned as text', async () => {
  await saveInLocalStorage('sit-together', '["a"]');
  expect(await getDataFromLocalStorage('sit-together')).toBe('["a"]');
  expect(await removeDataFromLocalStorage('sit-together')).toBe(true);
  expect(await getDataFromLocalStorage('sit-together')).toBeNull();
  expect(await removeDataFromLocalStorage('')).toBe(false);
});

test('a session value that was never saved is undefined, not null', () => {
  saveInSessionStorage('shown', null);
  expect(getDataFromSessionStorage('shown')).toBeNull();
  expect(getDataFromSessionStorage('other')).toBeUndefined();
  expect(getDataFromSessionStorage('')).toBeNull();
});
