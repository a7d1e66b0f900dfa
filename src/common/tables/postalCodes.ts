const patterns: Readonly<Record<string, RegExp>> = {
  // The third character allows letters too, for codes in central London such as "W1D".
  GB: /^([A-PR-UWYZ0-9][A-HK-Y0-9][A-HJKMNPR-Y0-9]?[ABEHMNPRVWXY0-9]? {1,2}[0-9][ABD-HJLN-UW-Z]{2}|GIR 0AA)$/,
  CA: /^[ABCEGHJKLMNPRSTVXY]{1}\d{1}[A-Z]{1} *\d{1}[A-Z]{1}\d{1}$/,
  US: /^\d{5}(-\d{4})?$/,
};

/** Countries whose postal codes contain letters and cannot be typed on a numeric keyboard. */
const withLetters = 'AD AI AR AZ BB BM BN CA FK GB GG GI IE IM JE KY LC LV MD MT NL SO SZ TC VC VG WS';
export const hasPostalLetters = (country: string): boolean => withLetters.includes(country);

/**
 * Formats a postal code as its country writes it: "sw1a1aa" becomes "SW1A 1AA", and nine US digits become "12345-6789".
 */
export function writePostalCode(text: string, country: string | undefined): string {
  const code = text.trim().toUpperCase();
  if (country === 'GB') return code.replace(/\s*(\w{3})$/, ' $1');
  return country === 'US' ? code.replace(/^(\d{5})\s?(\d{4})$/, '$1-$2') : code;
}

/** Countries without a pattern accept any non-empty text. */
export const isPostalCode = (text: string | null | undefined, country: string | undefined): boolean =>
  Boolean(text) && (patterns[country ?? '']?.test(text!) ?? true);
