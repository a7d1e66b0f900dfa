import { readCookieNow } from '../../common/storage/deviceCookies';
import { reportFailure } from '../utils/hostLog';

type AdSlot = { addService(service: unknown): AdSlot };
type PublisherTag = {
  cmd: { push(command: () => void): unknown };
  defineSlot(path: string, size: [width: number, height: number], elementId: string): AdSlot | null;
  pubads(): { enableSingleRequest(): void };
  enableServices(): void;
};

declare global {
  /** Ad library of a web page. Undefined on the phone. */
  var googletag: PublisherTag | undefined;
}

/** Id of the page element that shows an ad, and the last part of the ad's path. */
export type AdKey = { id: string; portalSlot: string };

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/** Returns how likely the visitor is to book, from 0 to 100. An earlier page saved the score in a cookie. */
export function getPropensityScore(): number | undefined {
  const text = readCookieNow('imp_ld');
  if (!text) return undefined;
  try {
    return JSON.parse(text).imp_onp;
  } catch (error) {
    reportFailure('homepage', 'error_getPropensityScore', error);
    return undefined;
  }
}

/** Returns the ad for visitors with a similar propensity to book. */
export function googleTagScript(): AdKey | undefined {
  const score = getPropensityScore() ?? Number.NaN;
  if (score >= 60) return settings()?.highPropensityAdKey;
  return score >= 0 ? settings()?.lowPropensityAdKey : settings()?.noPropensityAdKey;
}

function showAd(path: string | undefined, size: [width: number, height: number]): void {
  const key = googleTagScript();
  const tag = globalThis.googletag;
  if (!key || !tag) return;
  tag.cmd.push(() => {
    tag.defineSlot(`${path ?? ''}${key.portalSlot}`, size, key.id)?.addService(tag.pubads());
    tag.pubads().enableSingleRequest();
    tag.enableServices();
  });
}

export const propensityBasedAdLoad = (): void => showAd(settings()?.adSlotPortal, [728, 90]);
export const googleAdLoad = (): void => showAd(settings()?.verticalAdSlotId, [160, 600]);

/** True in Internet Explorer. */
export const ieBrowserCheck = (): boolean =>
  /.MSIE |Trident.*rv:11\./s.test(globalThis.navigator?.userAgent ?? '');
