import { COUNTRY_NAMES } from '../../../common/tables/countries';
import { mealOptions } from '../../../common/tables/meals';
import type { Option } from '../../../common/tables/option';
import { STATE_NAMES } from '../../../common/tables/states';
import { SPECIALSERVICE_OPTIONS } from '../../../common/tables/travellerOptions';

/** Names of the entries in the tables of `src/common/tables/`, keyed by the code that is sent to the services. */
export type TableTexts = Readonly<Record<string, string>>;

const texts = (options: readonly Option<string>[]): TableTexts =>
  Object.fromEntries(options.map(({ value, text }) => [value, text]));

/**
 * `COUNTRY_NAMES` misspells one country as the services do, so that the name is recognised in their responses.
 * Travellers see the correct name.
 */
export const CountryNames: TableTexts = { ...COUNTRY_NAMES, BQ: 'Bonaire, Sint Eustatius and Saba' };

/** Other names under which travellers may search for a country. */
export const OtherCountryNames: TableTexts = {
  US: 'USA, America',
  GB: 'UK, Great Britain, England',
  AE: 'UAE',
  CZ: 'Czechia',
  MK: 'North Macedonia',
  MM: 'Burma',
  NL: 'Holland',
  SZ: 'Eswatini',
};

export const StateNames: TableTexts = STATE_NAMES;
export const MealNames: TableTexts = texts(mealOptions('passenger'));
export const AssistanceNames: TableTexts = texts(SPECIALSERVICE_OPTIONS);
