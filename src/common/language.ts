export const isEnglish = (): boolean => !/^(fr|es)/i.test(globalThis.culture ?? '');

/** A label in the middle of a phrase. English keeps its capital there; French and Spanish do not. */
export const inPhrase = (label = ''): string =>
  isEnglish() ? label : label.charAt(0).toLowerCase() + label.slice(1);
