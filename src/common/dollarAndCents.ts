import type { Currency } from '../platform/globals';

export type PriceParts = { dollar: string; cents: string; currencySymbol: string };

/** A bare "$" would be taken for US dollars, so that other dollars and pesos go by their code. */
export const considerCurrencyCodeAsSymbol = (symbol = '$', code = ''): boolean =>
  symbol === '$' && code !== 'USD';

/** An amount in parts, for prices with small cents. It is converted into the currency. */
export function splitPrice(
  amount: number | string | null | undefined,
  currency?: Partial<Currency> | null,
): PriceParts {
  const { symbol, code, ratio } = currency ?? {};
  const currencySymbol = considerCurrencyCodeAsSymbol(symbol || '$', code)
    ? `${code || '$'} `
    : symbol || '$';
  const [dollar = '0', cents = '00'] = ((Number(amount) || 0) * (ratio || 1)).toFixed(2).split('.');
  return { dollar, cents, currencySymbol };
}
