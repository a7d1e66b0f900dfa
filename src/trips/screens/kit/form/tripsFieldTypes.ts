import { named } from '../../../../common/records/named';

export const FormFieldType = named('TEXT', 'TEXT_INPUT', 'SELECT_DROPDOWN', 'DATE_INPUT');
export type FormFieldType = keyof typeof FormFieldType;

/** What a press on a field opens. The field itself only shows an arrow. */
export const ModalInputType = named(
  'NONE',
  'COUNTRY_PICKER',
  'DATE_PICKER',
  'LOCATION_SEARCH',
  'TRAVELLER_PICKER',
  'DROP_DOWN',
);
export type ModalInputType = keyof typeof ModalInputType;
