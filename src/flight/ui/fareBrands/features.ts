import type { BrandFeature } from '../../store/payment/records';

export type FeatureSign = 'included' | 'missing' | 'extra';

/** Meaning of the service's letters. `other` applies to all letters that are not listed. */
export type SignTable = { [letter: string]: FeatureSign | undefined; other?: FeatureSign };

export type FeatureRow = {
  key: string;
  sign?: FeatureSign;
  text: string;
  /** Number of the row's footnote. */
  note?: number;
  /** The description says that additional fees apply. */
  hasFee: boolean;
};

export type FeatureGroup = { name?: string; rows: FeatureRow[] };

/** Returns the text of a feature. May add the feature's remark to the footnotes and return the footnote's number. */
export type FeatureWriter = (description: string) => { text: string; note?: number };

const LINK = /<a\s[^>]*>(.*?)<\/a>/s;
const SPAN = /<span\s[^>]*>(.*?)<\/span>/s;
const REGISTERED = '256';

/**
 * Decodes characters that the services write as a backslash and three digits. Only "®" is known. Others are removed.
 */
function decode(text: string): string {
  const [start = '', ...rest] = text.split('\\');
  const decoded = rest.map((piece) => {
    if (!/^\d{3}/.test(piece)) return piece;
    return (piece.startsWith(REGISTERED) ? '®' : '') + piece.slice(3);
  });
  return start + decoded.join('');
}

const inner = (_: string, text: string) => text;

/** Returns the plain text of a feature, and its remark if there is one. A text with a link has no remark. */
export function readFeature(description: string): { text: string; remark?: string } {
  if (description.includes('<a')) return { text: decode(description.replace(LINK, inner)) };
  const [text = '', remark] = description.split('<i>');
  return { text: decode(text.replace(SPAN, inner)), remark: remark?.replace('</i>', '') };
}

const signOf = (table: SignTable, letter = '') =>
  Object.hasOwn(table, letter) ? table[letter] : table.other;

/** Removes features without a description. */
const describedFeatures = (features: readonly (BrandFeature | null)[]): BrandFeature[] =>
  features.filter((feature) => feature !== null).filter(({ Description }) => Boolean(Description));

export const featureRows = (
  features: readonly BrandFeature[],
  signs: SignTable,
  write: FeatureWriter = readFeature,
): FeatureRow[] =>
  describedFeatures(features).map(({ Description = '', ServiceType }, index) => {
    const { text, note } = write(Description);
    const hasFee = Description.includes("add'l fees apply");
    return { key: `${index}${Description}`, sign: signOf(signs, ServiceType), hasFee, text, note };
  });

/** Treats a list as ungrouped if its first feature has no heading. Such a list always shows all features. */
const isUngrouped = ([first]: readonly BrandFeature[]) => !first?.GroupName;

export function isFoldable(features: readonly BrandFeature[], most: number): boolean {
  const list = describedFeatures(features);
  return !isUngrouped(list) && list.length > most;
}

/**
 * Returns the features grouped under their headings, with at most `most` rows. Ungrouped features are all returned, in
 * one group.
 */
export function groupFeatures(
  features: readonly BrandFeature[],
  signs: SignTable,
  most: number,
  write?: FeatureWriter,
): FeatureGroup[] {
  const list = describedFeatures(features);
  if (isUngrouped(list)) return [{ rows: featureRows(list, signs, write) }];
  const groups = new Map<string, BrandFeature[]>();
  for (const feature of list) {
    const name = feature.GroupName ?? '';
    groups.set(name, [...(groups.get(name) ?? []), feature]);
  }
  let left = most;
  return [...groups].flatMap(([name, members]) => {
    const shown = members.slice(0, left);
    left -= shown.length;
    return shown.length ? [{ name, rows: featureRows(shown, signs, write) }] : [];
  });
}

type Party = { Total?: number; lapInfants?: number };

/** Divides the price for all travellers by the number of those with a seat. `isEachWay` halves the result. */
export function pricePerPerson(price: number, party: Party | undefined, isEachWay: boolean): number {
  const seated = (party?.Total ?? 0) - (party?.lapInfants ?? 0);
  return price / Math.max(seated, 1) / (isEachWay ? 2 : 1);
}
