export type Language = 'en' | 'fr' | 'es';

/** The language that the app is read in. The host may change it: ask while drawing. */
export const languageNow = (): Language => {
  const [language] = /^(fr|es)/i.exec(globalThis.culture ?? '') ?? ['en'];
  return language.toLowerCase() as Language;
};

export const isEnglish = (): boolean => languageNow() === 'en';

/** Whether a thing counted so often is told in the singular. French has no plural below two. */
export const isSingular = (count: number): boolean => (languageNow() === 'fr' ? count < 2 : count === 1);

/** Ends a sentence with one full stop, also where an abbreviation has brought it already: "2 janv." */
export const withFullStop = (sentence: string): string => sentence.replace(/\.?$/, '.');

/** The name of a button within a sentence; English may set it between marks of its own. */
export function inQuotes(name: string, mark = '"'): string {
  if (isEnglish()) return mark + name + mark;
  return languageNow() === 'fr' ? `«\u00a0${name}\u00a0»` : `"${name}"`;
}

/** Spanish has another "and" before the sound of an "i": "cargos e impuestos". */
export const andBefore = (next: string, and: string): string =>
  languageNow() === 'es' && /^h?i/i.test(next) ? 'e' : and;

/** A title made of a service's words. English writes each of them with a capital, French and Spanish the first alone. */
export const asTitle = (text = '', capitalizeEach: (text: string) => string): string =>
  isEnglish() ? capitalizeEach(text) : text.charAt(0).toUpperCase() + text.slice(1);

/** A label in the middle of a phrase. English keeps its capital there; French and Spanish do not. */
export const inPhrase = (label = ''): string =>
  isEnglish() ? label : label.charAt(0).toLowerCase() + label.slice(1);
