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

export type Languages = { english: object; spanish?: object; french?: Record<string, string | undefined> };

/** What each culture says in other words than American English. A language is loaded when its first text is. */
const cultures: Readonly<Record<string, (group: Languages) => object | undefined>> = {
  'en-us': () => undefined,
  'es-us': (group) => group.spanish,
  'en-ca': (group) => rewritten(group.english, canadianSpelling),
  'fr-ca': (group) => mapValues(group.french ?? {}, (text) => frenchSigns(text ?? '')),
};

/** Whose texts a culture reads: its own or, as Mexico does, those of the first one in its language. */
export function cultureOfTexts(code: string): string | undefined {
  const culture = code.toLowerCase();
  const [language] = culture.split('-');
  return culture in cultures
    ? culture
    : Object.keys(cultures).find((each) => each.startsWith(`${language}-`));
}

/** A group's texts for a culture and a portal. The main portal's are whole; another portal's are what differs there. */
export function textsFor(culture: string, portal: number, group: Languages): object | undefined {
  const translated = cultures[cultureOfTexts(culture) ?? '']?.(group);
  const whole = translated ? deepMerge(group.english, translated) : group.english;
  if (portal === MAIN_PORTAL) return whole;
  return portal === SECOND_BRAND_PORTAL ? rewritten(whole, secondBrand) : undefined;
}

/** The same as a layer of all texts. */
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

/** The version mark of each shipped set, by which the configuration service knows what the app holds. */
export const resourceMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  Object.keys(cultures).flatMap((culture) =>
    APP_PORTALS.map((portal) => [`app_${culture}_${portal}`, { hash: `${culture}-${portal}-1` }]),
  ),
);
