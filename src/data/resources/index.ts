import mapValues from 'lodash/mapValues';
import { deepMerge } from '../../common/records/deepMerge';
import { APP_PORTALS, MAIN_PORTAL, SECOND_BRAND_PORTAL } from '../../common/tables/portals';
import { canadianSpelling, frenchSigns, secondBrand } from './countryWords';
import { enUs } from './en-us';
import { esUs } from './es-us';
import { frCa } from './fr-ca';

/**
 * Text groups, keyed by "MobileReact" and the group's name. Texts under "AppReact" and the same name override them on
 * phones.
 */
export type ResourceLayer = Record<string, object>;

export type TextGroup = keyof typeof enUs;
export const TEXT_GROUPS = Object.keys(enUs) as TextGroup[];

/** Returns only the texts that `rewrite` changes, in their new form. */
const rewritten = (texts: object, rewrite: (text: string, key: string) => string): Record<string, string> =>
  Object.fromEntries(
    Object.entries(texts)
      .map(([key, text]) => [key, rewrite(text, key), text])
      .filter(([, now, before]) => now !== before),
  );

export type Languages = { english: object; spanish?: object; french?: Record<string, string | undefined> };

/** The texts of each culture that differ from American English. A language is loaded when its first text is read. */
const cultures: Readonly<Record<string, (group: Languages) => object | undefined>> = {
  'en-us': () => undefined,
  'es-us': (group) => group.spanish,
  'en-ca': (group) => rewritten(group.english, canadianSpelling),
  'fr-ca': (group) => mapValues(group.french ?? {}, (text) => frenchSigns(text ?? '')),
};

/**
 * Returns the culture whose texts are used for `code`: its own or, if it has none, the first one in the same language.
 * Mexico, for example, uses "es-us".
 */
export function cultureOfTexts(code: string): string | undefined {
  const culture = code.toLowerCase();
  const [language] = culture.split('-');
  return culture in cultures
    ? culture
    : Object.keys(cultures).find((each) => each.startsWith(`${language}-`));
}

/**
 * Returns a group's texts for a culture and a portal: all texts for the main portal, only the differing ones for other
 * portals.
 */
export function textsFor(culture: string, portal: number, group: Languages): object | undefined {
  const translated = cultures[cultureOfTexts(culture) ?? '']?.(group);
  const whole = translated ? deepMerge(group.english, translated) : group.english;
  if (portal === MAIN_PORTAL) return whole;
  return portal === SECOND_BRAND_PORTAL ? rewritten(whole, secondBrand) : undefined;
}

export function resourceLayer(culture: string, portal: number, group: TextGroup): ResourceLayer | undefined {
  const texts = textsFor(culture, portal, {
    english: enUs[group],
    get spanish() {
      return esUs[group];
    },
    get french() {
      return frCa[group];
    },
  });
  return texts && { [`MobileReact${group}`]: texts };
}

/**
 * Version marks of the texts that ship with the app. The configuration service uses them to decide whether to send
 * newer ones.
 */
export const resourceMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  Object.keys(cultures).flatMap((culture) =>
    APP_PORTALS.map((portal) => [`app_${culture}_${portal}`, { hash: `${culture}-${portal}-1` }]),
  ),
);
