import { logFailure } from '../../common/safeLog';
import { RESOURCE_DATA, TORVIK_DATA } from './configData';
import { getSettingsAndResources } from './configService';
import { readSettings, readTexts } from './readConfig';

const TICK_MS = 20_000;
const FIRST_RUN_MS = 5_000;
const SHORTEST_PAUSE_MS = 20 * 60_000;

let lastRun = Date.now();
let mode = 'web';

async function refresh(): Promise<void> {
  if (mode !== 'app') return;
  // The portal or culture may change during the request, but the response belongs to those requested.
  const { PORTAL_ID: portal, culture, device_type: device } = globalThis;
  const answer = await getSettingsAndResources('app_refresh', portal, culture, device);
  if (!answer?.torvik || !answer.resources) return;
  const isSamePortal = globalThis.PORTAL_ID === portal;

  for (const sent of answer.torvik) {
    const settings = readSettings(sent?.data, device, portal);
    if (!settings) continue;
    if (isSamePortal && globalThis.torvikSetting) globalThis.torvikSetting = settings;
    TORVIK_DATA[`${device}_${portal}`] = settings;
  }
  for (const sent of answer.resources) {
    const texts = readTexts(sent?.data, culture, portal);
    if (!texts) continue;
    if (isSamePortal && globalThis.culture === culture) globalThis.iLn = texts;
    RESOURCE_DATA[`app_${culture}_${portal}`] = texts;
  }
  globalThis.refreshApp?.();
}

/** Requests newer settings and texts, at most every 20 minutes unless forced. */
export async function refreshSettings(force?: boolean, newMode?: string): Promise<void> {
  if (newMode) mode = newMode;
  if (!force && Date.now() - lastRun < SHORTEST_PAUSE_MS) return;
  lastRun = Date.now();
  try {
    await refresh();
  } catch (error) {
    logFailure('error in refresh torvik settings :: ', error);
  }
}

/** Keeps settings and texts current for the life of the process. */
export async function initTimer(newMode: string): Promise<void> {
  mode = newMode;
  setInterval(() => void refreshSettings(), TICK_MS);
  setTimeout(() => void refreshSettings(true), FIRST_RUN_MS);
}
