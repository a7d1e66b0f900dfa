import { deviceStore } from '../../platform/deviceStore';
import { airStorage, getAllDataFromStorage } from './airStorage';
import * as deviceStorage from './deviceStorage';

beforeEach(() => {
  Object.assign(globalThis, deviceStorage);
});

test('a value saved while the storage is loading is kept, and loaded values are read from memory', async () => {
  await deviceStore.setItem('billingDetails', '"old"');
  await deviceStore.setItem('listing_deeplink', '"sid=1"');
  const getItem = jest.spyOn(deviceStore, 'getItem');
  const loading = getAllDataFromStorage();
  await airStorage.saveInLocalStorage('billingDetails', 'new');
  await loading;
  getItem.mockClear();

  const read = (key: string) => airStorage.getDataFromLocalStorage(key);
  expect([
    await read('billingDetails'),
    await read('listing_deeplink'),
    await read('payment_deeplink'),
  ]).toEqual(['new', 'sid=1', null]);
  expect(getItem).not.toHaveBeenCalled();
  expect(await read('lastRoute')).toBeNull();
  expect(getItem).toHaveBeenCalledTimes(1);
});

test('session values are kept separately while the session storage is missing', async () => {
  await airStorage.saveInSessionStorage('a', 0);
  expect(await airStorage.getDataFromSessionStorage('a')).toBe(0);

  Object.assign(globalThis, { getDataFromSessionStorage: undefined, saveInSessionStorage: undefined });
  expect(await airStorage.getDataFromSessionStorage('a')).toBeUndefined();
  await airStorage.saveInSessionStorage('a', 'beside');
  expect(await airStorage.getDataFromSessionStorage('a')).toBe('beside');
  expect(deviceStorage.getDataFromSessionStorage('a')).toBe(0);
});

test('the device storage keeps values as JSON and removes undefined ones', async () => {
  const { saveInSessionStorage, getDataFromSessionStorage, removeFromSessionStorage } = deviceStorage;
  const cyclic: Record<string, unknown> = {};
  cyclic.self = cyclic;
  saveInSessionStorage('a', { day: new Date(0) });
  saveInSessionStorage('a', cyclic);
  expect(getDataFromSessionStorage('a')).toEqual({ day: '1970-01-01T00:00:00.000Z' });
  saveInSessionStorage('a', undefined);
  expect(getDataFromSessionStorage('a')).toBeNull();
  saveInSessionStorage('a', false);
  removeFromSessionStorage('a');
  expect(getDataFromSessionStorage('a')).toBeNull();

  await deviceStorage.saveInLocalStorage('b', 'text');
  expect(await deviceStore.getItem('b')).toBe('"text"');
  await deviceStorage.saveInLocalStorage('b', undefined);
  expect(await deviceStorage.getDataFromLocalStorage('b')).toBeNull();
});
