// In what the texts of a country or a brand differ from those of its language.

/** Canada's English. Names in braces are those of values, not words. */
export const canadianSpelling = (text: string) =>
  text
    .replace(/\{\{\w+\}\}|(travel|cancel|refuel|total)(er|ed|ing)/gi, (words, stem, end) =>
      stem ? `${stem}l${end}` : words,
    )
    // The noun alone: an insurer is licensed.
    .replace(/\b(licen)se\b/gi, '$1ce')
    .replace(/\b(fib)er\b/gi, '$1re')
    .replace(/\b(neighb)or/gi, '$1our')
    .replace(/\b(instal)l(ments?)\b/gi, '$1$2')
    .replace(/\bzip( code)?\b/gi, (_, __, start) => (start ? 'postal code' : 'Postal code'));

/** The second brand's own name. One text is the main brand's on the screens of either portal. */
export const secondBrand = (text: string, key: string) =>
  key === 'Zentaro' ? text : text.replace(/Zentaro/g, 'Halvora').replace(/zentaro/g, 'halvora');

/** One kind of apostrophe; no line begins with a colon or a closing quote, and nothing stands before "?" and "!". */
export const frenchSigns = (text: string) =>
  text
    .replace(/ (?=[:»])/g, '\u00a0')
    .replace(/« /g, '«\u00a0')
    .replace(/\s(?=[?!])/g, '')
    .replace(/(?<=[a-zà-ÿ])'(?=[a-zà-ÿœ])/gi, '’');
