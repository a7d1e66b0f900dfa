import type { Currency } from '../platform/globals';
import { languageNow } from './language';

/** A bare "$" would be taken for US dollars, so that other dollars and pesos go by their code. */
export const considerCurrencyCodeAsSymbol = (symbol = '$', code = ''): boolean =>
  symbol === '$' && code !== 'USD';

export type PriceOptions = {
  /** Digits behind the point; 2 unless told. */
  decimals?: number;
  /** No digits behind the point: the cents are cut off, or fill up the amount. */
  whole?: 'cut' | 'up';
  /** Puts thousands apart, by commas or as the device does it. */
  groups?: 'commas' | 'device';
  /** What tells dollars of other countries: their code before the amount unless told, or nothing but the symbol. */
  otherDollars?: 'codeBefore' | 'codeAfter' | 'symbol';
};

type Money = Partial<Pick<Currency, 'symbol' | 'code'>>;

// No line breaks within an amount.
const NO_BREAK = '\u00a0';

function writeDigits(value: number, { decimals = 2, whole, groups }: PriceOptions): [string, string] {
  // Filled up only once the noise of a multiplication is gone: 50 at 1.1 is 55, not 56.
  const amount = whole === 'up' ? Math.ceil(Number(value.toFixed(6))) : value;
  const [units = '0', cents = ''] = amount.toFixed(whole === 'up' ? 0 : decimals).split('.');
  const isFrench = languageNow() === 'fr';
  if (groups === 'device' && !isFrench) {
    const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
    return [value.toLocaleString(undefined, digits), ''];
  }
  const front = groups || isFrench ? units.replace(/\B(?=(\d{3})+$)/g, isFrench ? NO_BREAK : ',') : units;
  return [front, cents && whole !== 'cut' ? (isFrench ? ',' : '.') + cents : ''];
}

/** Behind the amount; the country tells dollars apart, and those without one are of the United States. */
function frenchSign(symbol: string, code: string): string {
  const isOtherDollar = symbol.includes('$') && code && code !== 'USD';
  const sign = isOtherDollar ? `$${NO_BREAK}${code.slice(0, 2)}` : symbol.trim();
  return sign && NO_BREAK + sign;
}

export type AmountTexts = Record<'before' | 'units' | 'cents' | 'after', string>;

/**
 * An amount that is already in its currency, as the reader's language writes it: "C$1,786.50", in French "1 786,50 $ CA".
 * Its parts may be drawn in different sizes; the cents begin with their point.
 */
export function amountTexts(
  value: number,
  { symbol = '$', code = '' }: Money,
  options: PriceOptions = {},
): AmountTexts {
  const [units, cents] = writeDigits(value, options);
  if (languageNow() === 'fr') return { before: '', units, cents, after: frenchSign(symbol, code) };
  const { otherDollars = 'codeBefore' } = options;
  const goesByCode = otherDollars !== 'symbol' && considerCurrencyCodeAsSymbol(symbol, code);
  if (!goesByCode) return { before: symbol, units, cents, after: '' };
  return otherDollars === 'codeAfter'
    ? { before: '', units, cents, after: ` ${code}` }
    : { before: `${code || symbol} `, units, cents, after: '' };
}

export function writeAmount(value: number, money: Money, options?: PriceOptions): string {
  const { before, units, cents, after } = amountTexts(value, money, options);
  return before + units + cents + after;
}

/** A measure, such as a distance. */
export const writeDecimal = (value: number): string =>
  String(value).replace('.', languageNow() === 'fr' ? ',' : '.');

/** A number of points or travellers, in groups of three. */
export const writeCount = (count: number): string =>
  amountTexts(count, {}, { groups: 'commas', decimals: 0 }).units;

/** The sign stands before the amount, and its cents behind a point, unless `after` and `point` tell otherwise. */
export type PriceParts = {
  dollar: string;
  cents: string;
  currencySymbol: string;
  point?: string;
  after?: string;
};

/** An amount in parts, for prices with small cents. It is converted into the currency. */
export function splitPrice(
  amount: number | string | null | undefined,
  currency?: Partial<Currency> | null,
): PriceParts {
  const { symbol, code, ratio } = currency ?? {};
  const value = (Number(amount) || 0) * (ratio || 1);
  const { before, units, cents, after } = amountTexts(value, { symbol: symbol || '$', code });
  const parts = { dollar: units, cents: cents.slice(1), currencySymbol: before };
  return after ? { ...parts, point: cents[0], after } : parts;
}

export const joinPrice = ({ currencySymbol, dollar, point = '.', cents, after = '' }: PriceParts): string =>
  currencySymbol + dollar + point + cents + after;
