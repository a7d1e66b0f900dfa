// Rewrites texts where a country or brand differs from the texts of its language.

/** Converts American to Canadian spelling. Skips placeholders such as `{{travelers}}`. */
export const canadianSpelling = (text: string) =>
  text
    .replace(/\{\{\w+\}\}|(travel|cancel|refuel|total)(er|ed|ing)/gi, (words, stem, end) =>
      stem ? `${stem}l${end}` : words,
    )
    // The word "license" becomes "licence", but "licensed" stays.
    .replace(/\b(licen)se\b/gi, '$1ce')
    .replace(/\b(fib)er\b/gi, '$1re')
    .replace(/\b(neighb)or/gi, '$1our')
    .replace(/\b(instal)l(ments?)\b/gi, '$1$2')
    .replace(/\bzip( code)?\b/gi, (_, __, start) => (start ? 'postal code' : 'Postal code'));

/**
 * Replaces the main brand's name with the second brand's, except in the text `Zentaro`, which must name the main brand
 * on both portals.
 */
export const secondBrand = (text: string, key: string) =>
  key === 'Zentaro' ? text : text.replace(/Zentaro/g, 'Halvora').replace(/zentaro/g, 'halvora');

/**
 * Applies French typography: curly apostrophes, non-breaking spaces before ":" and inside quotation marks, and no space
 * before "?" and "!".
 */
export const frenchSigns = (text: string) =>
  text
    .replace(/ (?=[:»])/g, '\u00a0')
    .replace(/« /g, '«\u00a0')
    .replace(/\s(?=[?!])/g, '')
    .replace(/(?<=[a-zà-ÿ])'(?=[a-zà-ÿœ])/gi, '’');
