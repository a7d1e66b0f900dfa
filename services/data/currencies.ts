/** The currencies that the portals offer, against the US dollar. */
export const currencies = [
  { code: 'USD', symbol: '$', ratio: 1 },
  { code: 'CAD', symbol: 'C$', ratio: 1.37 },
  { code: 'GBP', symbol: '£', ratio: 0.79 },
  { code: 'EUR', symbol: '€', ratio: 0.92 },
  { code: 'AUD', symbol: 'A$', ratio: 1.52 },
  { code: 'MXN', symbol: 'MX$', ratio: 18.4 },
];

/** Those in which a booking can be charged: also some that no portal counts in. */
export const chargedCurrencies = [...currencies, { code: 'COP', symbol: 'COL$', ratio: 3950 }];

const portalCurrency: Record<string, string> = { 91: 'GBP', 93: 'CAD', 200: 'AUD', 201: 'MXN' };

/** The currency that a portal counts in; the services answer their prices in that one. */
export const currencyOf = (portal: string | number | undefined): { code: string; ratio: number } =>
  currencies.find(({ code }) => code === portalCurrency[String(portal)]) ?? currencies[0]!;

/** What a dollar is in the portal's currency. */
export const portalRate = (portal: string | number | undefined): number => currencyOf(portal).ratio;
