import round from 'lodash/round';
import { readCookieNow } from '../../common/deviceCookies';
import { considerCurrencyCodeAsSymbol } from '../../common/prices';
import type { Currency } from '../../platform/globals';
import { reportFailure } from './hostLog';

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

const goesByCode = ({ symbol, code }: Currency) => considerCurrencyCodeAsSymbol(symbol, code);

/** A price as a web page's markup, with small cents. */
export function getFormattedPrice(amount?: number | null): string {
  if (!amount) return '';
  const [whole, cents] = round(amount, 2).toFixed(2).split('.');
  return `${settings()?.defaultCurrencySymbol ?? ''}<b>${whole}</b><sup>.${cents}</sup>`;
}

/** A base amount in the given currency, without its cents. */
export function getFormattedPriceString(
  amount: number | null | undefined,
  currency: Currency,
): string | undefined {
  if (!amount) return undefined;
  const digits = Math.trunc(round(amount * currency.ratio, 2));
  return goesByCode(currency) ? `${digits}${currency.code}` : `${currency.symbol}${digits}`;
}

/** How many characters a price takes, so that its box can be sized. */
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
