/*
 * Holds the two-letter codes and upper-case English names of the states, provinces and territories
 * of the United States and Canada, and derives the other lookups from that one table.
 * `STATE_NAMES` and `BILLING_STATE` are built once when the module loads, so their texts stay
 * English. `stateChoices` builds its list at each call, since it takes translated names from
 * `globalThis.iLn`, which must be set by then.
 */
import type { Option } from './option';

/**
 * Lists built from this table keep the order written here, so the armed forces codes come after
 * Wyoming rather than among the other codes with A. The outer keys are also the countries that
 * `stateChoices` accepts.
 */
const names = {
  US: {
    AK: 'ALASKA',
    AL: 'ALABAMA',
    AR: 'ARKANSAS',
    AS: 'AMERICAN SAMOA',
    AZ: 'ARIZONA',
    CA: 'CALIFORNIA',
    CO: 'COLORADO',
    CT: 'CONNECTICUT',
    DC: 'DISTRICT OF COLUMBIA',
    DE: 'DELAWARE',
    FL: 'FLORIDA',
    FM: 'FEDERATED STATES OF MICRONESIA',
    GA: 'GEORGIA',
    GU: 'GUAM',
    HI: 'HAWAII',
    IA: 'IOWA',
    ID: 'IDAHO',
    IL: 'ILLINOIS',
    IN: 'INDIANA',
    KS: 'KANSAS',
    KY: 'KENTUCKY',
    LA: 'LOUISIANA',
    MA: 'MASSACHUSETTS',
    MD: 'MARYLAND',
    ME: 'MAINE',
    MH: 'MARSHALL ISLANDS',
    MI: 'MICHIGAN',
    MN: 'MINNESOTA',
    MO: 'MISSOURI',
    MP: 'NORTHERN MARIANA ISLANDS',
    MS: 'MISSISSIPPI',
    MT: 'MONTANA',
    NC: 'NORTH CAROLINA',
    ND: 'NORTH DAKOTA',
    NE: 'NEBRASKA',
    NH: 'NEW HAMPSHIRE',
    NJ: 'NEW JERSEY',
    NM: 'NEW MEXICO',
    NV: 'NEVADA',
    NY: 'NEW YORK',
    OH: 'OHIO',
    OK: 'OKLAHOMA',
    OR: 'OREGON',
    PA: 'PENNSYLVANIA',
    PR: 'PUERTO RICO',
    PW: 'PALAU',
    RI: 'RHODE ISLAND',
    SC: 'SOUTH CAROLINA',
    SD: 'SOUTH DAKOTA',
    TN: 'TENNESSEE',
    TX: 'TEXAS',
    UT: 'UTAH',
    VA: 'VIRGINIA',
    VI: 'VIRGIN ISLANDS',
    VT: 'VERMONT',
    WA: 'WASHINGTON',
    WI: 'WISCONSIN',
    WV: 'WEST VIRGINIA',
    WY: 'WYOMING',
    AA: 'ARMED FORCES AMERICAS',
    AE: 'ARMED FORCES ELSEWHERE',
    AP: 'ARMED FORCES PACIFIC',
  },
  CA: {
    AB: 'ALBERTA',
    BC: 'BRITISH COLUMBIA',
    MB: 'MANITOBA',
    NB: 'NEW BRUNSWICK',
    NF: 'NEWFOUNDLAND',
    NS: 'NOVA SCOTIA',
    NT: 'NORTHWEST TERRITORIES',
    NU: 'NUNAVUT',
    ON: 'ONTARIO',
    PE: 'PRINCE EDWARD ISLAND',
    QC: 'QUEBEC',
    SK: 'SASKATCHEWAN',
    YT: 'YUKON TERRITORY',
  },
};

/** No code occurs in both countries. */
export const STATE_NAMES: Readonly<Record<string, string>> = { ...names.US, ...names.CA };

/**
 * Returns a new object and leaves `names` as it is: QC with "QUEBEC" becomes QC with "QC -
 * QUEBEC".
 */
const withCodes = (states: Record<string, string>): Readonly<Record<string, string>> =>
  Object.fromEntries(Object.entries(states).map(([code, name]) => [code, `${code} - ${name}`]));

export const BILLING_STATE = { US: withCodes(names.US), CA: withCodes(names.CA) } as const;

/** Returns a country's states as form options in the current language, such as "QC - Québec". */
export const stateChoices = (country: keyof typeof names): Option<string>[] =>
  Object.entries(names[country]).map(([value, name]) => ({
    value,
    text: `${value} - ${globalThis.iLn.StateNames[value] ?? name}`,
  }));
