import * as flightBridge from '../flight/config/settingsBridge';
import { updateCulture, updatePortal } from '../flight/config/startup';
import * as widgetBridge from '../flight/config/widgetSettingsBridge';

const cultures: Record<string, string> = { en: 'en-us', es: 'es-us', fr: 'fr-ca' };

/** The culture in use, written as the host last wrote it. */
function currentCulture(): string {
  const { selectedLanguage } = globalThis.appSettings;
  return selectedLanguage.toLowerCase() === globalThis.culture ? selectedLanguage : globalThis.culture;
}

/** What the host calls when a setting changes: "portal", "currency", "userDetails", "culture" or "affiliate". */
export function updateSettings(kind: string, ...values: unknown[]): void {
  const [code] = values as [string | undefined];
  if (kind === 'portal') {
    updatePortal(flightBridge.portalOfCode(code));
    // The texts belong to the portal as well.
    updateCulture(currentCulture());
  }
  if (kind === 'culture' && code) updateCulture(cultures[code] ?? code);
  widgetBridge.updateSettings(kind, code);
  (flightBridge.updateSettings as typeof updateSettings)(kind, ...values);
}
