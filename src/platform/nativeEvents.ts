import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';

/**
 * Listens to an event of a native module and returns a function that removes the listener. An iPhone's module sends
 * events only after it was notified of a listener. Events of the same name from other modules are received as well.
 */
export function onNativeEvent(
  moduleName: string,
  event: string,
  listener: (value: unknown) => void,
): () => void {
  const module = NativeModules[moduleName];
  const emitter = module?.addListener ? new NativeEventEmitter(module) : DeviceEventEmitter;
  const subscription = emitter.addListener(event, listener);
  return () => subscription.remove();
}
