import { isAndroid } from '../../flight/ui/platformValues';

export const widgetPlatform = { isAndroid } as const;
