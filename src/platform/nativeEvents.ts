import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';

/**
 * Listens to a native module. An iPhone's sends nothing until it knows of a listener, so it is told; what other modules
 * send under that name is heard as well. Gives back how to stop listening.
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
