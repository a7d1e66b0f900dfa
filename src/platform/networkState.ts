import NetInfo from '@react-native-community/netinfo';
import once from 'lodash/once';
import { useEffect, useState } from 'react';

/**
 * Turns off the library's reachability check, which would send a request every minute although nothing uses the result.
 */
const netInfo = once(() => {
  NetInfo.configure({ reachabilityShouldRun: () => false });
  return NetInfo;
});

/** Calls the listener now and on every change. Returns a function that removes the listener. */
export function watchNetwork(listener: (connected: boolean) => void): () => void {
  let last: boolean | undefined;
  return netInfo().addEventListener(({ isConnected }) => {
    // Null means that the state is not known yet.
    const connected = isConnected !== false;
    if (connected === last) return;
    last = connected;
    listener(connected);
  });
}

/** Resolves to true if the device is known to have no connection right now. */
export async function isOffline(): Promise<boolean> {
  try {
    return (await netInfo().fetch()).isConnected === false;
  } catch {
    return false;
  }
}

export function useIsOffline(): boolean {
  const [isDisconnected, setDisconnected] = useState(false);
  useEffect(() => watchNetwork((isConnected) => setDisconnected(!isConnected)), []);
  return isDisconnected;
}
