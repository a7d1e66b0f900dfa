import { interfaceIdiom } from '../platform/deviceInfo';
import type { DeviceKind } from '../platform/globals';

/** Tablets of one maker are told apart; every other device counts as the other kind. */
export const DEVICE_KIND: DeviceKind = interfaceIdiom() === 'pad' ? 'ipad' : 'android';

/** How the app names itself in requests and in its web views. */
export const USER_AGENT = `REACT_NATIVE_${DEVICE_KIND.toUpperCase()}`;
