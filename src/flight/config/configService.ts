import { buildEnvironment } from '../../common/buildEnvironment';
import { createHttpClient } from '../../common/http/createHttpClient';
import { logFailure } from '../../common/safeLog';
import { CONFIG_HOST, withServiceOrigin } from '../../common/tables/addresses';
import { APP_PORTALS } from '../../common/tables/portals';

export const CULTURES = ['en-us', 'es-us', 'en-ca', 'fr-ca'] as const;

const APP_IDS: Readonly<Record<string, number>> = { ios: 2, ipad: 3, android: 4 };
const HOST_PREFIXES: Readonly<Record<string, string>> = { test: 'test-', dev: 'dev-', staging: 'stg-' };

type SentSet = { data?: unknown } | null;
/** Newer sets of settings and texts. An entry without `data` is unchanged. */
export type ConfigAnswer = { torvik?: SentSet[]; resources?: SentSet[] };

function configRequest(type: string, portal?: number, culture?: string, device?: string) {
  const settingsHash = globalThis.torvikSetting?.meta?.hash ?? null;
  const textsHash = globalThis.iLn?.meta?.hash ?? null;
  const appIds = device ? [APP_IDS[device]] : Object.values(APP_IDS);
  const portals = portal ? [portal] : APP_PORTALS;
  return {
    resource: culture
      ? [{ hash: textsHash, culture: culture.toLowerCase(), portal, app_id: APP_IDS.ios }]
      : CULTURES.flatMap((each) =>
          APP_PORTALS.map((id) => ({ hash: textsHash, culture: each, portal: id, app_id: APP_IDS.ios })),
        ),
    torvik: appIds.flatMap((app_id) => portals.map((id) => ({ hash: settingsHash, portal: id, app_id }))),
    type,
  };
}

function configAddress(type: string): string {
  const prefix = (type === 'app_refresh' && HOST_PREFIXES[buildEnvironment()]) || '';
  const endpoint = type.includes('init') ? 'all' : 'config';
  return withServiceOrigin(`https://${prefix}${CONFIG_HOST}/${endpoint}`);
}

/** Requests newer settings and texts. Resolves to null if there is no usable response, and never rejects. */
export async function getSettingsAndResources(
  type: string,
  portal?: number,
  culture?: string,
  device?: string,
): Promise<ConfigAnswer | null> {
  try {
    const { status, data } = await createHttpClient({}).post<ConfigAnswer>(
      configAddress(type),
      configRequest(type, portal, culture, device),
      { timeout: 5000, headers: { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' } },
    );
    globalThis.CONSOLE_LOG?.(
      status === 200 ? 'config api refresh success' : 'config api request status :',
      status,
    );
    return status === 200 ? data : null;
  } catch (error) {
    logFailure('config api request error :', error);
    return null;
  }
}
