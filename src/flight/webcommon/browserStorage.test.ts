/** @jest-environment jsdom */
import {
  getDataFromLocalStorage,
  isLocalStorageSupported,
  removeFromLocalStorage,
  saveInLocalStorage,
} from './helpers/browserStorage';

const switchCookies = (cookieEnabled: boolean) =>
  Object.defineProperty(navigator, 'cookieEnabled', { value: cookieEnabled, configurable: true });

beforeEach(() => {
  switchCookies(true);
  localStorage.clear();
});

test('stored values are read back unchanged, including text that is not JSON', () => {
  saveInLocalStorage('test', { a: [1] });
  expect(getDataFromLocalStorage('test')).toEqual({ a: [1] });
  localStorage.setItem('raw', 'a=1');
  expect(getDataFromLocalStorage('raw')).toBe('a=1');
  removeFromLocalStorage('test');
  expect(getDataFromLocalStorage('test')).toBeNull();
});

test('saving undefined removes the entry', () => {
  saveInLocalStorage('tier', 'GOLD');
  saveInLocalStorage('tier', undefined);
  expect(getDataFromLocalStorage('tier')).toBeNull();
});

test('without usable storage nothing is kept and nothing fails', () => {
  switchCookies(false);
  saveInLocalStorage('a', 1);
  expect(isLocalStorageSupported()).toBe(false);
  expect(getDataFromLocalStorage('a')).toBeNull();
  expect(localStorage).toHaveLength(0);
});

test.each([[{ version: 2, a: 1 }], [{ version: '1', a: 1 }], [undefined]])(
  'a journey record of another version (%j) is replaced, and values are stored by path',
  async (stored) => {
    saveInLocalStorage('userJourneyInfo', stored);
    jest.resetModules();
    const { getKey, setKey } = require('./userJourney') as typeof import('./userJourney');
    expect(getDataFromLocalStorage('userJourneyInfo')).toEqual({ version: 1 });
    await setKey('a.b', 5);
    await setKey('list[0].x', 'y');
    expect(getDataFromLocalStorage('userJourneyInfo')).toEqual({
      version: 1,
      a: { b: 5 },
      list: [{ x: 'y' }],
    });
    expect(getKey('a.b')).toBe(5);
    localStorage.setItem('userJourneyInfo', '{damaged');
    await setKey('a', 1);
    expect(getDataFromLocalStorage('userJourneyInfo')).toEqual({ version: 1, a: 1 });
  },
);
