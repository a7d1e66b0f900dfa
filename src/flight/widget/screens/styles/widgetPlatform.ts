/*
 * Offers the shared Android flag as a property typed read-only.
 */
import { isAndroid } from '../../../shell/platformValues';

export const widgetPlatform = { isAndroid } as const;
