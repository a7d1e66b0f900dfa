import round from 'lodash/round';
import { considerCurrencyCodeAsSymbol } from '../../common/money/prices';
import { readCookieNow } from '../../common/storage/deviceCookies';
import type { Currency } from '../../platform/globals';
import { reportFailure } from './hostLog';

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

const goesByCode = ({ symbol, code }: Currency) => considerCurrencyCodeAsSymbol(symbol, code);

/** Returns a price as HTML, with small cents. */
export function getFormattedPrice(amount?: number | null): string {
  if (!amount) return '';
  const [whole, cents] = round(amount, 2).toFixed(2).split('.');
  return `${settings()?.defaultCurrencySymbol ?? ''}<b>${whole}</b><sup>.${cents}</sup>`;
}

/** Converts a base amount to the given currency, and formats it without cents. */
export function getFormattedPriceString(
  amount: number | null | undefined,
  currency: Currency,
): string | undefined {
  if (!amount) return undefined;
  const digits = Math.trunc(round(amount * currency.ratio, 2));
  return goesByCode(currency) ? `${digits}${currency.code}` : `${currency.symbol}${digits}`;
}

/** Returns the number of characters in a price, for sizing its box. */
export function getCurrencyLength(amount: string, currency?: Currency): number {
  try {
    if (!currency) throw new Error('No currency is selected');
    const digits = String(Math.round(currency.ratio * Number.parseInt(amount, 10)));
    return digits.length + (goesByCode(currency) ? currency.code : currency.symbol).length;
  } catch (error) {
    reportFailure('currency', 'error_getCurrencyLength', error);
    return amount.length + 1;
  }
}

export const getSelectedCurrency = (): { code: string } => ({
  code: readCookieNow('currency') || settings()?.defaultCurrency || 'USD',
});
