import Fuse from 'fuse.js/basic';
import { useEffect } from 'react';
import { oncePerRecord } from '../../../../common/oncePerRecord';
import { countryChoices } from '../../../../common/tables/countries';
import { PickerSheet } from '../../kit/PickerSheet';
import type { Country } from './passportRecords';

const listed = oncePerRecord((otherNames: Readonly<Record<string, string>>) => {
  const countries = countryChoices().map(({ value, text }) => ({
    code: value,
    name: text,
    others: otherNames[value]?.split(', '),
  }));
  const keys = ['name', 'code', 'others'];
  return { countries, index: new Fuse(countries, { keys, threshold: 0.2, ignoreDiacritics: true }) };
});

/** In the reader's language, whose record of other names is the sign of it. */
const countryList = () => listed(globalThis.iLn.OtherCountryNames);

function found(text?: string): readonly Country[] {
  const { countries, index } = countryList();
  // A keyboard that completes words leaves a blank behind them.
  const typed = text?.trim();
  return typed ? index.search(typed).map(({ item }) => item) : countries;
}

const isSameCode = (one?: string, other?: string) =>
  Boolean(one) && one?.toUpperCase() === other?.toUpperCase();

/** Only of the very code: it goes to the airline as the traveller's own. */
export const countryOf = (code?: string) =>
  countryList().countries.find((country) => isSameCode(country.code, code));

type CountryPickerModalProps = {
  visible: boolean;
  closeModal: () => void;
  /** Has the mark, and counts as chosen until `backgroundSelectionDone` says that it was taken. */
  activeCountry?: Country;
  backgroundSelectionDone?: boolean;
  searchText?: string;
  onSearchTextChange: (id: string | undefined, text: string) => void;
  /** `background` tells that the active country was taken, whether or not the list was open. */
  onSelectCountry: (name?: string, code?: string, background?: boolean) => void;
};

/** All countries, found by typing. */
export function CountryPickerModal({
  activeCountry,
  backgroundSelectionDone = false,
  searchText,
  ...props
}: CountryPickerModalProps) {
  const texts = globalThis.iLn.SelfServeResources;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another handler is no reason to choose once more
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
      rows={found(searchText)}
      keyOf={({ code }) => String(code)}
      textOf={({ name }) => name}
      isActive={({ code }) => isSameCode(code, activeCountry?.code)}
      onSelect={({ name, code }) => props.onSelectCountry(name, code)}
      emptyText={texts.NoCountryFound}
      name="country"
    />
  );
}
