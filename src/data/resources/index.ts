import mapValues from 'lodash/mapValues';
import { deepMerge } from '../../common/deepMerge';
import { APP_PORTALS, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { canadianSpelling, frenchSigns, secondBrand } from './countryWords';
import { enUs } from './en-us';
import { esUs } from './es-us';
import { frCa } from './fr-ca';

/** Groups of texts under "MobileReact" and the group's name; a phone's own wording can stand under "AppReact". */
export type ResourceLayer = Record<string, object>;

export type TextGroup = keyof typeof enUs;
export const TEXT_GROUPS = Object.keys(enUs) as TextGroup[];

/** The texts that a rewriting changes, as it leaves them. */
const rewritten = (texts: object, rewrite: (text: string, key: string) => string): Record<string, string> =>
  Object.fromEntries(
    Object.entries(texts)
      .map(([key, text]) => [key, rewrite(text, key), text])
      .filter(([, now, before]) => now !== before),
  );

/** What each culture says in other words than American English. A language is loaded when its first text is. */
const cultures: Readonly<Record<string, (group: TextGroup) => object | undefined>> = {
  'en-us': () => undefined,
  'es-us': (group) => esUs[group],
  'en-ca': (group) => rewritten(enUs[group], canadianSpelling),
  'fr-ca': (group) => mapValues(frCa[group] ?? {}, (text) => frenchSigns(text ?? '')),
};

/** A group's layer of a culture for a portal. The main portal's is whole; another portal's holds what differs there. */
export function resourceLayer(culture: string, portal: number, group: TextGroup): ResourceLayer | undefined {
  const translated = cultures[culture]?.(group);
  const whole = translated ? deepMerge(enUs[group], translated) : enUs[group];
  if (portal === MAIN_PORTAL) return { [`MobileReact${group}`]: whole };
  return portal === SECOND_BRAND_PORTAL
    ? { [`MobileReact${group}`]: rewritten(whole, secondBrand) }
    : undefined;
}

/** The version mark of each shipped set, by which the configuration service knows what the app holds. */
export const resourceMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  Object.keys(cultures).flatMap((culture) =>
    APP_PORTALS.map((portal) => [`app_${culture}_${portal}`, { hash: `${culture}-${portal}-1` }]),
  ),
);
