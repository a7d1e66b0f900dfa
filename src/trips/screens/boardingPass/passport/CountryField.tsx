import { useState } from 'react';
import { CountryPickerModal, countryOf } from './CountryPickerModal';
import { PickerField, type PickerFieldProps } from './PickerField';
import type { Country } from './passportRecords';

export function CountryField({ field, guid, isNewer, log, onChange }: PickerFieldProps) {
  const { id, value, initActiveCountry } = field;
  // The name is looked up again, because the language may have changed since the country was chosen.
  const displayValue = field.displayValue && (countryOf(value)?.name ?? field.displayValue);
  const [isOpen, setOpen] = useState(false);
  const [active, setActive] = useState<Country | undefined>(initActiveCountry);
  const [searchText, setSearchText] = useState(initActiveCountry?.name);
  const [isBackgroundSelectionDone, setBackgroundSelectionDone] = useState(!isNewer || Boolean(value));

  const open = () => {
    const country = { name: displayValue, code: value };
    log('OPEN_COUNTRY_PICKER_PRESS', { id, ...country, guid });
    setActive(country);
    if (displayValue) setSearchText(displayValue);
    setOpen(true);
  };
  const close = () => {
    log('CLOSE_COUNTRY_PICKER_PRESS', { id, guid }, [{ guid }]);
    setOpen(false);
    setActive(initActiveCountry);
    if (!isNewer) setSearchText('');
  };
  const select = (name?: string, code?: string, background = false) => {
    const values = { name, code, activeFieldId: id, guid };
    log('SELECT_COUNTRY_PRESS', values, [values]);
    onChange(code, name);
    if (background) setBackgroundSelectionDone(true);
    else close();
  };

  return (
    <>
      <PickerField field={{ ...field, displayValue }} isOpen={isOpen} onPress={open} />
      <CountryPickerModal
        visible={isOpen}
        closeModal={() => {
          close();
          onChange(value, displayValue);
        }}
        activeCountry={active}
        backgroundSelectionDone={isBackgroundSelectionDone}
        searchText={searchText}
        onSearchTextChange={(_, text) => setSearchText(text)}
        onSelectCountry={select}
      />
    </>
  );
}
