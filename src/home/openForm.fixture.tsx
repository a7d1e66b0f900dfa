import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { pause } from '../../test/waiting';
import { nativeStore } from '../flight/app/nativeStore';
import { homeActivityReducer } from '../flight/store/homeActivity';

/** Receives the addresses that are opened outside the app. `opened()` returns the last one. */
export const openLink = jest.fn();
export const opened = (): string => openLink.mock.lastCall?.[0];

/** Renders a form of the home screen, outside the home app, and waits until the form has read the device's storage. */
export async function openForm(form: ReactElement) {
  Object.assign(globalThis, { openLink, isHomeReactNative: false, URL_PREFIX: 'https://m.example' });
  openLink.mockClear();
  const { store } = nativeStore(null, { homeActivityReducer });
  render(<Provider store={store}>{form}</Provider>);
  await act(async () => {});
  /** Dispatches an action and waits for its effects, as the store notifies components a moment later. */
  const tell = async (action: { type: string; [value: string]: unknown }) => {
    act(() => void store.dispatch(action));
    await pause();
    await pause();
  };
  return { store, tell };
}

export const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
