import type { Currency } from '../../platform/globals';

/**
 * Returns the currency in which prices are shown. The host's own store, if any, takes precedence over the app's
 * settings.
 */
export const shownCurrency = (): Partial<Currency> | undefined =>
  globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency ??
  globalThis.appSettings?.selectedCurrency;
