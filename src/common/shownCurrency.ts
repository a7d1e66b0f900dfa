import type { Currency } from '../platform/globals';

/** What the traveller sees prices in. A host may tell it by its own store, which then counts first. */
export const shownCurrency = (): Partial<Currency> | undefined =>
  globalThis.selfServeParentReducers?.globalSettingsReducer?.selectedCurrency ??
  globalThis.appSettings?.selectedCurrency;
