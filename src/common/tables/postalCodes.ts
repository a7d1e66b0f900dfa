const patterns: Readonly<Record<string, RegExp>> = {
  GB: /^([A-PR-UWYZ0-9][A-HK-Y0-9][AEHMNPRTVXY0-9]?[ABEHMNPRVWXY0-9]? {1,2}[0-9][ABD-HJLN-UW-Z]{2}|GIR 0AA)$/,
  CA: /^[ABCEGHJKLMNPRSTVXY]{1}\d{1}[A-Z]{1} *\d{1}[A-Z]{1}\d{1}$/,
  US: /^\d{5}(-\d{4})?$/,
};

/** Whether a text can be a postal code of the country; countries without a pattern take any text but an empty one. */
export const isPostalCode = (text: string | null | undefined, country: string | undefined): boolean =>
  Boolean(text) && (patterns[country ?? '']?.test(text!) ?? true);
