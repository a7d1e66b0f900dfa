import type { BrandFeature } from '../../store/payment/records';

export type FeatureSign = 'included' | 'missing' | 'extra';

/** What the service's letters stand for, and any other. */
export type SignTable = { [letter: string]: FeatureSign | undefined; other?: FeatureSign };

export type FeatureRow = {
  key: string;
  sign?: FeatureSign;
  text: string;
  /** Its number among the footnotes. */
  note?: number;
  /** Included, but the airline asks for a fee. */
  hasFee: boolean;
};

export type FeatureGroup = { name?: string; rows: FeatureRow[] };

/** Writes the text of a feature; one with a remark may add it to the footnotes and give back its number. */
export type FeatureWriter = (description: string) => { text: string; note?: number };

const LINK = /<a\s[^>]*>(.*?)<\/a>/s;
const SPAN = /<span\s[^>]*>(.*?)<\/span>/s;
const REGISTERED = '256';

/** The services write special signs as a backslash with three digits. Of those only one is known. */
function decode(text: string): string {
  const [start = '', ...rest] = text.split('\\');
  const decoded = rest.map((piece) => {
    if (!/^\d{3}/.test(piece)) return piece;
    return (piece.startsWith(REGISTERED) ? '®' : '') + piece.slice(3);
  });
  return start + decoded.join('');
}

const inner = (_: string, text: string) => text;

/** The plain text of a feature, and the remark that it may carry. A text with a link has none. */
export function readFeature(description: string): { text: string; remark?: string } {
  if (description.includes('<a')) return { text: decode(description.replace(LINK, inner)) };
  const [text = '', remark] = description.split('<i>');
  return { text: decode(text.replace(SPAN, inner)), remark: remark?.replace('</i>', '') };
}

const signOf = (table: SignTable, letter = '') =>
  Object.hasOwn(table, letter) ? table[letter] : table.other;

/** Of a feature without a word there is nothing to say. */
const told = (features: readonly (BrandFeature | null)[]): BrandFeature[] =>
  features.filter((feature) => feature !== null).filter(({ Description }) => Boolean(Description));

export const featureRows = (
  features: readonly BrandFeature[],
  signs: SignTable,
  write: FeatureWriter = readFeature,
): FeatureRow[] =>
  told(features).map(({ Description = '', ServiceType }, index) => {
    const { text, note } = write(Description);
    const hasFee = Description.includes("add'l fees apply");
    return { key: `${index}${Description}`, sign: signOf(signs, ServiceType), hasFee, text, note };
  });

/** Without a heading for the first feature none of them has one, and all stand there at any time. */
const isUngrouped = ([first]: readonly BrandFeature[]) => !first?.GroupName;

/** Whether a folded list leaves rows out. */
export function isFoldable(features: readonly BrandFeature[], most: number): boolean {
  const list = told(features);
  return !isUngrouped(list) && list.length > most;
}

/** The features under their headings, with no more rows than `most`. */
export function groupFeatures(
  features: readonly BrandFeature[],
  signs: SignTable,
  most: number,
  write?: FeatureWriter,
): FeatureGroup[] {
  const list = told(features);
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

/** What each traveller with a seat pays of a price for all of them; `isEachWay` halves it. */
export function pricePerPerson(price: number, party: Party | undefined, isEachWay: boolean): number {
  const seated = (party?.Total ?? 0) - (party?.lapInfants ?? 0);
  return price / Math.max(seated, 1) / (isEachWay ? 2 : 1);
}
