import { getAndroidId, getIosIdForVendorAsync } from 'expo-application';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export type InterfaceIdiom = 'pad' | 'phone' | '';

/** What the platform says of the kind of device; Android says nothing. */
export function interfaceIdiom(): InterfaceIdiom {
  const { interfaceIdiom: idiom } = Platform.constants as { interfaceIdiom?: string };
  return idiom === 'pad' || idiom === 'phone' ? idiom : '';
}

export function statusBarHeight(): number {
  return initialWindowMetrics?.insets.top ?? 0;
}

/** An id that stays the same for this app on this device; empty when the device gives none. */
export async function deviceId(): Promise<string> {
  return Platform.OS === 'ios' ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId();
}
