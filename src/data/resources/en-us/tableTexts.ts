import { COUNTRY_NAMES } from '../../../common/tables/countries';
import { mealOptions } from '../../../common/tables/meals';
import type { Option } from '../../../common/tables/option';
import { STATE_NAMES } from '../../../common/tables/states';
import { SPECIALSERVICE_OPTIONS } from '../../../common/tables/travellerOptions';

/** Names of what the tables in `src/common/tables/` list, by the code that is sent. */
export type TableTexts = Readonly<Record<string, string>>;

const texts = (options: readonly Option<string>[]): TableTexts =>
  Object.fromEntries(options.map(({ value, text }) => [value, text]));

/** Services misspell a name, and know the country by it. */
export const CountryNames: TableTexts = { ...COUNTRY_NAMES, BQ: 'Bonaire, Sint Eustatius and Saba' };

/** What else people type for a country. */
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
