import { named } from '../../../../common/named';

/** What a field shows: words, an input, a list to choose from, a date. */
export const FormFieldType = named('TEXT', 'TEXT_INPUT', 'SELECT_DROPDOWN', 'DATE_INPUT');
export type FormFieldType = keyof typeof FormFieldType;

/** What a press on a field opens. The field only shows that there is something to open. */
export const ModalInputType = named(
  'NONE',
  'COUNTRY_PICKER',
  'DATE_PICKER',
  'LOCATION_SEARCH',
  'TRAVELLER_PICKER',
  'DROP_DOWN',
);
export type ModalInputType = keyof typeof ModalInputType;
