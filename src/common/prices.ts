import type { Currency } from '../platform/globals';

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

function writeDigits(value: number, { decimals = 2, whole, groups }: PriceOptions): string {
  if (groups === 'device')
    return value.toLocaleString(undefined, {
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
    });
  // Filled up only once the noise of a multiplication is gone: 50 at 1.1 is 55, not 56.
  if (whole === 'up') return String(Math.ceil(Number(value.toFixed(6))));
  const [units = '0', cents] = value.toFixed(decimals).split('.');
  const front = groups === 'commas' ? units.replace(/\B(?=(\d{3})+$)/g, ',') : units;
  return cents === undefined || whole === 'cut' ? front : `${front}.${cents}`;
}

/** An amount that is already in its currency, with what stands before and behind it. */
export function amountTexts(value: number, { symbol = '$', code = '' }: Money, options: PriceOptions = {}) {
  const { otherDollars = 'codeBefore' } = options;
  const goesByCode = otherDollars !== 'symbol' && considerCurrencyCodeAsSymbol(symbol, code);
  const digits = writeDigits(value, options);
  if (!goesByCode) return { before: symbol, digits, after: '' };
  return otherDollars === 'codeAfter'
    ? { before: '', digits, after: ` ${code}` }
    : { before: `${code || symbol} `, digits, after: '' };
}

export function writeAmount(value: number, money: Money, options?: PriceOptions): string {
  const { before, digits, after } = amountTexts(value, money, options);
  return before + digits + after;
}

export type PriceParts = { dollar: string; cents: string; currencySymbol: string };

/** An amount in parts, for prices with small cents. It is converted into the currency. */
export function splitPrice(
  amount: number | string | null | undefined,
  currency?: Partial<Currency> | null,
): PriceParts {
  const { symbol, code, ratio } = currency ?? {};
  const value = (Number(amount) || 0) * (ratio || 1);
  const { before: currencySymbol, digits } = amountTexts(value, { symbol: symbol || '$', code });
  const [dollar = '0', cents = '00'] = digits.split('.');
  return { dollar, cents, currencySymbol };
}
