import { showCCPA } from './consent';

type Script = { src?: string; onerror?(): void };

const scripts: Script[] = [];

beforeEach(() => {
  scripts.length = 0;
  Object.assign(globalThis, {
    document: { createElement: () => ({}), head: { appendChild: (script: Script) => scripts.push(script) } },
  });
  globalThis.torvikSetting.ApplicationSettings.ShowDoNotSell = true;
});
afterEach(() => Reflect.deleteProperty(globalThis, 'document'));

test.each<[string, () => void, boolean]>([
  ['a visitor from California', () => globalThis.jsonFeed?.({ state: 'CA' }), true],
  ['a visitor from elsewhere', () => globalThis.jsonFeed?.({ state: 'NY' }), false],
  ['a script that does not load', () => scripts[0]?.onerror?.(), false],
])('the offer not to sell data for %s', async (_, happens, isOffered) => {
  const offered = showCCPA();
  await Promise.resolve();
  expect(scripts).toHaveLength(1);
  happens();
  expect(await offered).toBe(isOffered);
});

test('nobody is located while the offer is off, or where there is no page', async () => {
  globalThis.torvikSetting.ApplicationSettings.ShowDoNotSell = false;
  expect(await showCCPA()).toBe(false);
  globalThis.torvikSetting.ApplicationSettings.ShowDoNotSell = true;
  Reflect.deleteProperty(globalThis, 'document');
  expect(await showCCPA()).toBe(false);
  expect(scripts).toEqual([]);
});
