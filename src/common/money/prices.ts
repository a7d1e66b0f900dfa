import type { Currency } from '../../platform/globals';
import { languageNow } from '../text/language';

/**
 * True if an amount needs its currency code instead of "$", which would be mistaken for US dollars. This applies to
 * other dollars and to pesos.
 */
export const considerCurrencyCodeAsSymbol = (symbol = '$', code = ''): boolean =>
  symbol === '$' && code !== 'USD';

export type PriceOptions = {
  /** Defaults to 2. */
  decimals?: number;
  /** Shows no decimals: the cents are cut off ("cut") or the amount is rounded up ("up"). */
  whole?: 'cut' | 'up';
  /**
   * Separates thousands with commas or, ignoring `whole`, as the device does. By default, only French amounts are
   * separated.
   */
  groups?: 'commas' | 'device';
  /**
   * How dollars of other countries are marked: with their code before the amount (default) or after it, or only with
   * the symbol.
   */
  otherDollars?: 'codeBefore' | 'codeAfter' | 'symbol';
};

type Money = Partial<Pick<Currency, 'symbol' | 'code'>>;

const NO_BREAK = '\u00a0';

function writeDigits(value: number, { decimals = 2, whole, groups }: PriceOptions): [string, string] {
  // Removes the error of a floating-point multiplication before rounding up: 50 × 1.1 is 55, not 56.
  const amount = whole === 'up' ? Math.ceil(Number(value.toFixed(6))) : value;
  const [units = '0', cents = ''] = amount.toFixed(whole === 'up' ? 0 : decimals).split('.');
  const isFrench = languageNow() === 'fr';
  if (groups === 'device' && !isFrench) {
    const digits = { minimumFractionDigits: decimals, maximumFractionDigits: decimals };
    return [value.toLocaleString(undefined, digits), ''];
  }
  const grouped = groups || isFrench ? units.replace(/\B(?=(\d{3})+$)/g, isFrench ? NO_BREAK : ',') : units;
  return [grouped, cents && whole !== 'cut' ? (isFrench ? ',' : '.') + cents : ''];
}

/**
 * Returns the currency sign that follows a French amount. Other dollars than those of the United States include their
 * country.
 */
function frenchSign(symbol: string, code: string): string {
  const isOtherDollar = symbol.includes('$') && code && code !== 'USD';
  const sign = isOtherDollar ? `$${NO_BREAK}${code.slice(0, 2)}` : symbol.trim();
  return sign && NO_BREAK + sign;
}

export type AmountTexts = Record<'before' | 'units' | 'cents' | 'after', string>;

/**
 * Formats an amount that is already in its currency, in the app's language: "C$1,786.50", in French "1 786,50 $ CA".
 * Returned in parts, which can have different sizes. `cents` includes the decimal point.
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

/** Formats a measurement, such as a distance. */
export const writeDecimal = (value: number): string =>
  String(value).replace('.', languageNow() === 'fr' ? ',' : '.');

/** Formats a count, such as points or travellers, with separated thousands. */
export const writeCount = (count: number): string =>
  amountTexts(count, {}, { groups: 'commas', decimals: 0 }).units;

/** The currency symbol comes before the amount and the cents after a point, unless `after` and `point` are set. */
export type PriceParts = {
  dollar: string;
  cents: string;
  currencySymbol: string;
  point?: string;
  after?: string;
};

/** Converts an amount into the currency and splits it, for prices with small cents. */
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
