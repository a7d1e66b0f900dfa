import { joinPrice, splitPrice, writeAmount, writeCount } from './prices';

const before = globalThis.culture;
afterEach(() => {
  globalThis.culture = before;
});

const usd = { symbol: '$', code: 'USD' };
const cad = { symbol: 'C$', code: 'CAD' };

const plain = (text: string) => text.replaceAll('\u00a0', ' ');

test.each([
  [usd, 'commas', '$2,033.08', '2 033,08 $'],
  [cad, 'commas', 'C$2,033.08', '2 033,08 $ CA'],
  [{ symbol: '$', code: 'MXN' }, undefined, 'MXN 2033.08', '2 033,08 $ MX'],
  [{ symbol: '€', code: 'EUR' }, 'device', '€2,033.08', '2 033,08 €'],
  // Symbol from a host with a switch for French Canada.
  [{ symbol: '$ CA', code: 'CAD' }, 'commas', '$ CA2,033.08', '2 033,08 $ CA'],
] as const)(
  'an amount in %j with groups by %s is written as %s, in French as %s',
  (money, groups, english, french) => {
    expect(writeAmount(2033.08, money, { groups })).toBe(english);
    globalThis.culture = 'fr-CA';
    expect(plain(writeAmount(2033.08, money, { groups }))).toBe(french);
    expect(plain(joinPrice(splitPrice(2033.08, money)))).toBe(french);
  },
);

test('whole amounts and counts are written without decimals in French', () => {
  globalThis.culture = 'fr-CA';
  expect(plain(writeAmount(10_000.4, usd, { whole: 'up' }))).toBe('10 001 $');
  expect(plain(writeCount(12_500))).toBe('12 500');
});
