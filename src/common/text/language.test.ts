/*
 * Checks quotation marks and the word for "and" per language by setting `globalThis.culture`,
 * which the functions read at each call.
 */
import { andBefore, inQuotes } from './language';

const { culture } = globalThis;
afterEach(() => {
  globalThis.culture = culture;
});

test.each([
  ['en-US', 'and', "'Book'", 'and taxes'],
  ['es-US', 'y', '"Book"', 'e impuestos'],
  ['es-US', 'y', '"Book"', 'y cargos'],
  ['fr-CA', 'et', '«\u00a0Book\u00a0»', 'et impôts'],
])(
  'text in %s has the quotation marks and the right form of "%s" for its language',
  (code, and, quoted, joined) => {
    globalThis.culture = code;
    // Drops the conjunction: "e impuestos" leaves "impuestos", whose first sound decides between
    // "y" and "e".
    const next = joined.replace(/^\w+ /, '');
    expect([inQuotes('Book', "'"), `${andBefore(next, and)} ${next}`]).toEqual([quoted, joined]);
  },
);
