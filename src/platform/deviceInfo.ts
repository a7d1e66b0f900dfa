import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export type InterfaceIdiom = 'pad' | 'phone' | '';

/** Returns the type of device that the platform reports. Android does not report any. */
export function interfaceIdiom(): InterfaceIdiom {
  const { interfaceIdiom: idiom } = Platform.constants as { interfaceIdiom?: string };
  return idiom === 'pad' || idiom === 'phone' ? idiom : '';
}

export function statusBarHeight(): number {
  return initialWindowMetrics?.insets.top ?? 0;
}

/** Returns an ID that stays the same for this app on this device, or an empty string if the device provides none. */
export async function deviceId(): Promise<string> {
  return Platform.OS === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId();
}
