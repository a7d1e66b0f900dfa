import { authHeader, type Headers } from '../../services/frame/authHeader';

export const NeedHelpAppName = 'NeedHelp';
export const NeedHelpTokenExpiryInMins = 58;
export const NeedHelpTokenExpiryInDays = NeedHelpTokenExpiryInMins / (24 * 60);

/**
 * Returns the headers that identify the app to the need-help service. They contain the current time, so create them for
 * each request.
 */
export function needHelpAuthHeaders(): Promise<Headers> {
  // The key comes from the settings and must never be logged.
  const key = globalThis.torvikSetting?.ServiceModeConfigurationSettings?.NeedHelpSecretKey ?? '';
  return authHeader({
    Appname: NeedHelpAppName,
    AppId: btoa(`${NeedHelpAppName}:${key}:${Date.now()}`),
  });
}
