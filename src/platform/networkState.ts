import NetInfo from '@react-native-community/netinfo';

/** Tells the listener now and at every change whether the device is connected; returns how to stop. */
export function watchNetwork(listener: (connected: boolean) => void): () => void {
  let last: boolean | undefined;
  return NetInfo.addEventListener(({ isConnected }) => {
    // Null means that nothing is known yet.
    const connected = isConnected !== false;
    if (connected === last) return;
    last = connected;
    listener(connected);
  });
}
