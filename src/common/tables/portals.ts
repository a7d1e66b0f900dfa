type Portal = {
  id: number;
  /** How the host names it. */
  code?: string;
  /** What its prices are shown in until the traveller chooses, and its sign. */
  currency?: string;
  symbol?: string;
  /** Its number on the content network. */
  contentNumber?: string;
  /** It has settings and texts of its own; the others use those of the main portal. */
  hasSettings?: boolean;
  /** The screens for choosing a portal offer it. */
  isOffered?: boolean;
};

export const BRITISH_PORTAL = 91;
export const MAIN_PORTAL = 92;
export const CANADIAN_PORTAL = 93;
export const SECOND_BRAND_PORTAL = 95;
export const MEXICAN_PORTAL = 201;
export const SPANISH_PORTAL = 205;
/** Flights only: it knows no accounts and shows no fares in the calendar. */
export const PLAIN_PORTAL = 85;

/** The agency's portals with a column for each spelling. */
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

/** The one that the host has led the app to. */
export const presentPortal = (): number => Number(globalThis.PORTAL_ID);

/** The portal of a code that the host sends. */
export const portalOfCode = (code?: string): number | undefined =>
  code ? rows.find((portal) => portal.code === code)?.id : undefined;

/** The portals that have settings and texts of their own. */
export const APP_PORTALS: readonly number[] = rows.filter((row) => row.hasSettings).map(({ id }) => id);

const offered = rows.filter((row) => row.isOffered);

export const PORTALS: Readonly<Record<number, string>> = Object.fromEntries(
  offered.map(({ id, code }) => [id, code!]),
);
export const PORTAL_ID: Readonly<Record<string, number>> = Object.fromEntries(
  offered.map(({ id, code }) => [code!, id]),
);

/** A portal that is missing here starts in US dollars. */
export const DEFAULT_CURRENCY: Readonly<Record<number, string>> = Object.fromEntries(
  rows.flatMap(({ id, currency }) => (currency ? [[id, currency]] : [])),
);
