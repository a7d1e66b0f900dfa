import { authHeader, type Headers } from '../../services/frame/authHeader';

export const NeedHelpAppName = 'NeedHelp';
export const NeedHelpTokenExpiryInMins = 58;
export const NeedHelpTokenExpiryInDays = NeedHelpTokenExpiryInMins / (24 * 60);

/** How the app proves to the need-help service what it is; the proof holds for this moment. */
export function needHelpAuthHeaders(): Promise<Headers> {
  // The key comes with the settings. It stands in no log.
  const key = globalThis.torvikSetting?.ServiceModeConfigurationSettings?.NeedHelpSecretKey ?? '';
  return authHeader({
    Appname: NeedHelpAppName,
    AppId: btoa(`${NeedHelpAppName}:${key}:${Date.now()}`),
  });
}
