import Fuse from 'fuse.js/basic';
import { useEffect } from 'react';
import { oncePerRecord } from '../../../../common/records/oncePerRecord';
import { countryChoices } from '../../../../common/tables/countries';
import { PickerSheet } from '../../kit/PickerSheet';
import type { Country } from './passportRecords';

const buildCountryList = oncePerRecord((otherNames: Readonly<Record<string, string>>) => {
  const countries = countryChoices().map(({ value, text }) => ({
    code: value,
    name: text,
    others: otherNames[value]?.split(', '),
  }));
  const keys = ['name', 'code', 'others'];
  return { countries, index: new Fuse(countries, { keys, threshold: 0.2, ignoreDiacritics: true }) };
});

/**
 * Returns the countries in the current language. Every language has its own `OtherCountryNames`, which identifies the
 * list.
 */
const countryList = () => buildCountryList(globalThis.iLn.OtherCountryNames);

function findCountries(text?: string): readonly Country[] {
  const { countries, index } = countryList();
  // Keyboards that complete words add a space after them.
  const typed = text?.trim();
  return typed ? index.search(typed).map(({ item }) => item) : countries;
}

const isSameCode = (one?: string, other?: string) =>
  Boolean(one) && one?.toUpperCase() === other?.toUpperCase();

/** Returns the country with exactly this code. Similar ones must not match, because the airline receives the result. */
export const countryOf = (code?: string) =>
  countryList().countries.find((country) => isSameCode(country.code, code));

type CountryPickerModalProps = {
  visible: boolean;
  closeModal: () => void;
  /** Marked in the list, and selected automatically unless `backgroundSelectionDone` is set. */
  activeCountry?: Country;
  backgroundSelectionDone?: boolean;
  searchText?: string;
  onSearchTextChange: (id: string | undefined, text: string) => void;
  /**
   * `background` is true if the active country was selected automatically, which also happens while the list is closed.
   */
  onSelectCountry: (name?: string, code?: string, background?: boolean) => void;
};

export function CountryPickerModal({
  activeCountry,
  backgroundSelectionDone = false,
  searchText,
  ...props
}: CountryPickerModalProps) {
  const texts = globalThis.iLn.SelfServeResources;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler must not select the country again
  useEffect(() => {
    if (!activeCountry || backgroundSelectionDone) return;
    const { name, code } = countryOf(activeCountry.code) ?? {};
    props.onSelectCountry(name, code, true);
  }, [activeCountry, backgroundSelectionDone]);

  return (
    <PickerSheet
      visible={props.visible}
      closeModal={props.closeModal}
      title={texts.SelectCountryLabel}
      searchText={searchText}
      placeholder={texts.CountryPickerPlaceholder}
      onSearchTextChange={props.onSearchTextChange}
      rows={findCountries(searchText)}
      keyOf={({ code }) => String(code)}
      textOf={({ name }) => name}
      isActive={({ code }) => isSameCode(code, activeCountry?.code)}
      onSelect={({ name, code }) => props.onSelectCountry(name, code)}
      emptyText={texts.NoCountryFound}
      name="country"
    />
  );
}
