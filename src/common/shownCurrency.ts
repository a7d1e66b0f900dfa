import type { Currency } from '../platform/globals';

/** What the traveller sees prices in: the host's store tells it, or else what the host has told the app. */
export function shownCurrency(): Partial<Currency> | undefined {
  const told = globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency;
  if (told) return told;
  const { selectedCurrency } = globalThis.appSettings ?? {};
  return selectedCurrency && { ...selectedCurrency, symbol: selectedCurrency.symbol || '$' };
}
