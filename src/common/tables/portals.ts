type Portal = {
  id: number;
  /** The host's name for the portal. */
  code?: string;
  /** Currency of prices until the traveller chooses another one, and its symbol. */
  currency?: string;
  symbol?: string;
  /** The portal's number on the content network. */
  contentNumber?: string;
  /** The portal has its own settings and texts. Others use those of the main portal. */
  hasSettings?: boolean;
  /** The portal is listed on the screens for choosing a portal. */
  isOffered?: boolean;
};

export const BRITISH_PORTAL = 91;
export const MAIN_PORTAL = 92;
export const CANADIAN_PORTAL = 93;
export const SECOND_BRAND_PORTAL = 95;
export const MEXICAN_PORTAL = 201;
export const SPANISH_PORTAL = 205;
/** Portal with flights only. Has no accounts and shows no fares in the calendar. */
export const PLAIN_PORTAL = 85;

const rows: readonly Portal[] = [
  { id: BRITISH_PORTAL, code: 'UK', currency: 'GBP', symbol: '£', hasSettings: true },
  { id: MAIN_PORTAL, code: 'US', currency: 'USD', contentNumber: '2', hasSettings: true, isOffered: true },
  {
    id: CANADIAN_PORTAL,
    code: 'CA',
    currency: 'CAD',
    symbol: 'C$',
    contentNumber: '3',
    hasSettings: true,
    isOffered: true,
  },
  {
    id: SECOND_BRAND_PORTAL,
    code: 'KQ',
    currency: 'USD',
    contentNumber: '8',
    hasSettings: true,
    isOffered: true,
  },
  { id: 200, code: 'AU', currency: 'AUD', symbol: 'A$' },
  { id: MEXICAN_PORTAL, code: 'MX', currency: 'MXN', symbol: 'MX$', hasSettings: true, isOffered: true },
  { id: SPANISH_PORTAL },
];

export const portalOf = (id: unknown): Portal | undefined => rows.find((portal) => portal.id === Number(id));

export const currentPortal = (): number => Number(globalThis.PORTAL_ID);

export const portalOfCode = (code?: string): number | undefined =>
  code ? rows.find((portal) => portal.code === code)?.id : undefined;

export const APP_PORTALS: readonly number[] = rows.filter((row) => row.hasSettings).map(({ id }) => id);

const offered = rows.filter((row) => row.isOffered);

export const PORTALS: Readonly<Record<number, string>> = Object.fromEntries(
  offered.map(({ id, code }) => [id, code!]),
);
export const PORTAL_ID: Readonly<Record<string, number>> = Object.fromEntries(
  offered.map(({ id, code }) => [code!, id]),
);

/** Portals that are missing here start in US dollars. */
export const DEFAULT_CURRENCY: Readonly<Record<number, string>> = Object.fromEntries(
  rows.flatMap(({ id, currency }) => (currency ? [[id, currency]] : [])),
);
