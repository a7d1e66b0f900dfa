import type { Currency } from '../platform/globals';

/** The host's own store, if any, takes precedence. */
export const shownCurrency = (): Partial<Currency> | undefined =>
  globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency ??
  globalThis.appSettings?.selectedCurrency;
