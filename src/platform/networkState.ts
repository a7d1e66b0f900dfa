import NetInfo from '@react-native-community/netinfo';
import once from 'lodash/once';
import { useEffect, useState } from 'react';

/** The library would ask an address every minute whether the internet answers, which nobody reads. */
const netInfo = once(() => {
  NetInfo.configure({ reachabilityShouldRun: () => false });
  return NetInfo;
});

/** Tells the listener now and at every change whether the device is connected; returns how to stop. */
export function watchNetwork(listener: (connected: boolean) => void): () => void {
  let last: boolean | undefined;
  return netInfo().addEventListener(({ isConnected }) => {
    // Null means that nothing is known yet.
    const connected = isConnected !== false;
    if (connected === last) return;
    last = connected;
    listener(connected);
  });
}

/** Whether the device is known to have no connection at this moment. */
export async function isOffline(): Promise<boolean> {
  try {
    return (await netInfo().fetch()).isConnected === false;
  } catch {
    return false;
  }
}

/** The same for a screen, at every moment. */
export function useIsOffline(): boolean {
  const [isLost, setLost] = useState(false);
  useEffect(() => watchNetwork((isConnected) => setLost(!isConnected)), []);
  return isLost;
}
