import { Linking } from 'react-native';
import { openLink } from './outsideAddress';

beforeAll(() => {
  globalThis.URL_PREFIX = 'https://m.site.example';
});

test.each<[unknown, string | undefined]>([
  ['https://a.example/?x=%20|', 'https://a.example/?x=%20%7C'],
  ['//a.example/x', 'https://a.example/x'],
  ['/info', 'https://m.site.example/info'],
  ['tel:+1800', 'tel:+1800'],
  ['mailto:a@b.example', 'mailto:a@b.example'],
  ['intent://scan/#Intent;end', undefined],
  ['market://details?id=1', undefined],
  ['file:///data/x', undefined],
  [' javascript:alert(1)//https:', undefined],
  [{ href: 'https://a.example' }, undefined],
  [undefined, undefined],
])('a link to %s opens %s outside the app', (given, opened) => {
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  openLink(given);
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
});
