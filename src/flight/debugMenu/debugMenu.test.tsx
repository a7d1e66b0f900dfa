import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { updateSettings } from '../../entry/hostSettings';
import { DebugOptions } from './DebugMenu';

const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const choose = async (list: RegExp, item: string) => {
  await press(list);
  await act(async () => void fireEvent.press(screen.getByText(item)));
};

beforeEach(() => {
  Object.assign(globalThis, {
    updateSettings,
    isHomeReactNative: false,
    BUILD_ENV: 'production',
    DEBUG_OPTIONS: {},
  });
  updateSettings('portal', 'US');
});

test('inside the home screen, the debug menu exists only in the test environment', () => {
  globalThis.isHomeReactNative = true;
  render(<DebugOptions />);
  expect(screen.queryByRole('button')).toBeNull();
  globalThis.BUILD_ENV = 'test';
  render(<DebugOptions />);
  expect(screen.getByRole('button', { name: /SHOW DEBUG OPTIONS/ })).toBeTruthy();
});

test('the debug menu of the payment page has its own switches and stores them', async () => {
  render(<DebugOptions page="P" />);
  await press(/DEBUG OPTIONS/);
  await press(/More Options/);
  expect(screen.getAllByRole('checkbox')).toHaveLength(5);
  await act(async () => void fireEvent.press(screen.getByText('Fake Booking')));
  expect(globalThis.DEBUG_OPTIONS).toEqual({ isfakebooking: true });
});

test('the debug menu changes the environment and the portal', async () => {
  render(<DebugOptions />);
  await press(/DEBUG OPTIONS/);
  await choose(/BUILD_ENV/, 'Staging');
  expect(screen.getByText('Production')).toBeTruthy();
  expect(globalThis.URL_PREFIX).toMatch(/\/\/mstaging\./);

  await choose(/PORTAL_ID/, 'CA, 93');
  expect(globalThis.PORTAL_ID).toBe(93);
  expect(screen.getByText('CA, 93')).toBeTruthy();
});

test('changing the environment keeps a portal that the menu does not list', async () => {
  updateSettings('portal', 'UK');
  render(<DebugOptions />);
  await press(/DEBUG OPTIONS/);
  await choose(/BUILD_ENV/, 'Test');
  expect(globalThis.PORTAL_ID).toBe(91);
  expect(globalThis.URL_PREFIX).toMatch(/\/\/test-m\.uk\./);
});
