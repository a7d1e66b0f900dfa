/*
 * Offers the shared Android flag as a property of a read-only object.
 */
import { isAndroid } from '../../common/platformValues';

export const widgetPlatform = { isAndroid } as const;
