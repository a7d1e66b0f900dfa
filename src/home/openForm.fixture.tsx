import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { pause } from '../../test/waiting';
import { nativeStore } from '../flight/app/nativeStore';
import { homeActivityReducer } from '../flight/store/homeActivity';

/** Where the last search went outside the app. */
export const openLink = jest.fn();
export const opened = (): string => openLink.mock.lastCall?.[0];

/** A form of the home screen once it has read the device, outside the home app. */
export async function openForm(form: ReactElement) {
  Object.assign(globalThis, { openLink, isHomeReactNative: false, URL_PREFIX: 'https://m.example' });
  openLink.mockClear();
  const { store } = nativeStore(null, { homeActivityReducer });
  render(<Provider store={store}>{form}</Provider>);
  await act(async () => {});
  /** Changes the store and lets its news, which come a moment later, arrive and be answered. */
  const tell = async (action: { type: string; [value: string]: unknown }) => {
    act(() => void store.dispatch(action));
    await pause();
    await pause();
  };
  return { store, tell };
}

export const press = (name: string | RegExp) =>
  act(async () => void fireEvent.press(screen.getByRole('button', { name })));
