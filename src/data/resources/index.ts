import { deepMerge } from '../../common/deepMerge';
import { APP_PORTALS } from '../../common/tables/portals';
import { enUs } from './en-us';
import { esUs } from './es-us';
import { frCa } from './fr-ca';
import type { TextOverrides } from './texts';

/** Groups of texts under "MobileReact" and the group's name; a phone's own wording can stand under "AppReact". */
export type ResourceLayer = Record<string, object>;

const SECOND_BRAND = 95;
const withPrefix = (texts: TextOverrides): ResourceLayer =>
  Object.fromEntries(Object.entries(texts).map(([group, entries]) => [`MobileReact${group}`, entries]));

/** The texts that a rewriting changes, as it leaves them. */
function rewritten(groups: ResourceLayer, rewrite: (text: string, key: string) => string): ResourceLayer {
  const layer: ResourceLayer = {};
  for (const [group, texts] of Object.entries(groups)) {
    const changed = Object.entries(texts).filter(([key, text]) => text !== rewrite(text, key));
    if (changed.length > 0)
      layer[group] = Object.fromEntries(changed.map(([key, text]) => [key, rewrite(text, key)]));
  }
  return layer;
}

const canadianSpelling = (text: string) =>
  text
    .replace(/(travel|cancel)(er|ed|ing)/gi, '$1l$2')
    .replace(/\bzip code/gi, (words) => (words.startsWith('z') ? 'postal code' : 'Postal code'));

// One text is the main brand's own name on the screens of either portal.
const secondBrand = (text: string, key: string) =>
  key === 'Zentaro' ? text : text.replace(/Zentaro/g, 'Halvora').replace(/zentaro/g, 'halvora');

/** What each culture says in other words than American English. */
const cultures: Readonly<Record<string, () => TextOverrides>> = {
  'en-us': () => ({}),
  'es-us': () => esUs,
  'en-ca': () => rewritten(enUs, canadianSpelling),
  'fr-ca': () => frCa,
};

/** The layer of a culture for a portal. Portal 92's is whole; another portal's holds what differs there. */
export function resourceLayer(culture: string, portal: number): ResourceLayer | undefined {
  const textsOf = cultures[culture];
  if (!textsOf) return undefined;
  if (portal === 92) return withPrefix(deepMerge<TextOverrides>(enUs, textsOf()));
  return portal === SECOND_BRAND ? rewritten(resourceLayer(culture, 92)!, secondBrand) : undefined;
}

/** The version mark of each shipped set, by which the configuration service knows what the app holds. */
export const resourceMeta: Readonly<Record<string, { hash: string }>> = Object.fromEntries(
  Object.keys(cultures).flatMap((culture) =>
    APP_PORTALS.map((portal) => [`app_${culture}_${portal}`, { hash: `${culture}-${portal}-1` }]),
  ),
);
