/** Currencies that the portals offer. `ratio` is the value of one US dollar. */
export const currencies = [
  { code: 'USD', symbol: '$', ratio: 1 },
  { code: 'CAD', symbol: 'C$', ratio: 1.37 },
  { code: 'GBP', symbol: '£', ratio: 0.79 },
  { code: 'EUR', symbol: '€', ratio: 0.92 },
  { code: 'AUD', symbol: 'A$', ratio: 1.52 },
  { code: 'MXN', symbol: 'MX$', ratio: 18.4 },
];

/** Currencies that a booking can be charged in, including some that no portal uses. */
export const chargedCurrencies = [...currencies, { code: 'COP', symbol: 'COL$', ratio: 3950 }];

const portalCurrency: Record<string, string> = { 91: 'GBP', 93: 'CAD', 200: 'AUD', 201: 'MXN' };

/** Returns the portal's own currency, in which the services send the prices of flights and bookings. */
export const currencyOf = (portal: string | number | undefined): { code: string; ratio: number } =>
  currencies.find(({ code }) => code === portalCurrency[String(portal)]) ?? currencies[0]!;

/** Returns the value of one US dollar in the portal's currency. */
export const portalRate = (portal: string | number | undefined): number => currencyOf(portal).ratio;
