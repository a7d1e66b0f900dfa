import { interfaceIdiom } from '../../platform/deviceInfo';
import type { DeviceKind } from '../../platform/globals';

/** Only iPads are told apart. All other devices, including iPhones, count as "android". */
export const DEVICE_KIND: DeviceKind = interfaceIdiom() === 'pad' ? 'ipad' : 'android';

export const USER_AGENT = `REACT_NATIVE_${DEVICE_KIND.toUpperCase()}`;
