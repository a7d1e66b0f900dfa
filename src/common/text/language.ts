export type Language = 'en' | 'fr' | 'es';

/** Call it while rendering, since the host may change the language. */
export const languageNow = (): Language => {
  const [language] = /^(fr|es)/i.exec(globalThis.culture ?? '') ?? ['en'];
  return language.toLowerCase() as Language;
};

export const isEnglish = (): boolean => languageNow() === 'en';

/** True if a count takes the singular. In French that is every count below 2. */
export const isSingular = (count: number): boolean => (languageNow() === 'fr' ? count < 2 : count === 1);

/** Ends a sentence with a single full stop, even if it ends with an abbreviation such as "2 janv." */
export const withFullStop = (sentence: string): string => sentence.replace(/\.?$/, '.');

/** Quotes the name of a button within a sentence. English texts may use another quotation mark. */
export function inQuotes(name: string, mark = '"'): string {
  if (isEnglish()) return mark + name + mark;
  return languageNow() === 'fr' ? `«\u00a0${name}\u00a0»` : `"${name}"`;
}

/** Returns the word for "and". Spanish uses another one before the sound "i": "cargos e impuestos". */
export const andBefore = (next: string, and: string): string =>
  languageNow() === 'es' && /^h?i/i.test(next) ? 'e' : and;

/**
 * Capitalises a text from the services for use as a title. English capitalises every word, French and Spanish only the
 * first.
 */
export const asTitle = (text = '', capitalizeEach: (text: string) => string): string =>
  isEnglish() ? capitalizeEach(text) : text.charAt(0).toUpperCase() + text.slice(1);

/** Returns a label for use within a phrase. English keeps its capital letter, French and Spanish do not. */
export const inPhrase = (label = ''): string =>
  isEnglish() ? label : label.charAt(0).toLowerCase() + label.slice(1);
