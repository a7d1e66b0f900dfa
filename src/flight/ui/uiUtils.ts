import { parameterizedString } from '../../common/text/placeholders';
import { type AlertButton, alertDialog } from '../../platform/alertDialog';
import { renderMonthResources, renderShortDayResources } from '../config/calendarNames';

export { getParsedData } from '../../common/storage/parsedData';
export { normalize } from '../../common/ui/normalize';
export { parameterizedString };

type HostAlert = (title: string, message?: string, buttons?: AlertButton[]) => void;

// True if alerts use the host's own dialog, which follows the system's font size. Decided only once, when the module is
// loaded.
const followsFontSize = Boolean(globalThis.torvikSetting?.NativeSettings?.EnableFontScaling);
const hostAlert: HostAlert = (...dialog) => (globalThis.alert as HostAlert)(...dialog);

export const Alert = { alert: followsFontSize ? hostAlert : (alertDialog as HostAlert) };

export { INJECTED_JAVASCRIPT } from '../../common/links/scriptPage';

export const UIHelper = {
  showAlert(message: string): void {
    const texts = globalThis.iLn.HomeResources;
    Alert.alert(globalThis.brand === 'kq' ? texts.Halvora : texts.Zentaro, message, [{ text: texts.OK }]);
  },
};

const isNullUndefined = (value: unknown): value is null | undefined => value === null || value === undefined;
const hasItems = (value: unknown) => !isNullUndefined(value) && (value as ArrayLike<unknown>).length !== 0;

export const uiUtils = {
  isNullUndefined,
  isNotNullUndefined: (value: unknown) => !isNullUndefined(value),
  isEmpty: (value: unknown) => !hasItems(value),
  isNotEmpty: hasItems,
  parameterizedString,
  getRandomKey: () => Math.random(),
  dateFormat: { YYYYhMMhDD: 'YYYY-MM-DD', DDDMMMDD: 'ddd, MMM DD' },
  renderWeekResources: renderShortDayResources,
  renderMonthResources,
  getValidLogName: (name: string) => name.replace('*', '').replaceAll(' ', '-'),
};

export default uiUtils;
