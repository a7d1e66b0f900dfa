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
  ['a location script that fails to load', () => scripts[0]?.onerror?.(), false],
])(
  '"do not sell my data" is offered only if the visitor is known to be in California: %s',
  async (_, happens, isOffered) => {
    const offered = showCCPA();
    await Promise.resolve();
    expect(scripts).toHaveLength(1);
    happens();
    expect(await offered).toBe(isOffered);
  },
);

test("the visitor's location is not requested when the offer is off or there is no web page", async () => {
  globalThis.torvikSetting.ApplicationSettings.ShowDoNotSell = false;
  expect(await showCCPA()).toBe(false);
  globalThis.torvikSetting.ApplicationSettings.ShowDoNotSell = true;
  Reflect.deleteProperty(globalThis, 'document');
  expect(await showCCPA()).toBe(false);
  expect(scripts).toEqual([]);
});
