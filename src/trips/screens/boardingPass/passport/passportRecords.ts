import type { RequiredField } from '../../../domain/boardingPass/passportFields';
import type { FormFieldType, ModalInputType } from '../../kit/form/tripsFieldTypes';

export type Country = { name?: string; code?: string };

type TextName = keyof typeof globalThis.iLn.SelfServeResources;

export type PassportField = {
  /** Also part of the input's test id. */
  id: string;
  /** `label` and `placeholder` are names of texts, because the language may change while the form is kept. */
  label: TextName;
  placeholder: TextName;
  /** The typed number, a country code, or a date as "MM/DD/YYYY". */
  value?: string;
  /** What the form shows: the value, or the name of the country. */
  displayValue?: string;
  type: FormFieldType;
  /** Label of the field in `BoardingPassField`, which matches it to the airline's required fields. */
  fieldType: string;
  /** Row of the form that contains the field. */
  fieldGroup: number;
  modalInputType?: ModalInputType;
  error?: string;
  /** Country known from the booking. Filled in when the form is first shown. */
  initActiveCountry?: Country;
  /** Date known from the booking, as text: a date that was parsed in another time zone could be the previous day. */
  initActiveDate?: string;
};

export type PaxPassportForm = {
  paxOrder: number;
  fields: PassportField[];
  /** The traveller's page was confirmed, and has had no errors since. */
  verified: boolean;
};

export type RequiredFields = readonly (RequiredField | undefined)[];

export const isRequired = (requiredFields: RequiredFields, fieldType?: string): boolean =>
  requiredFields.some((entry) => entry?.field === fieldType);

/** Returns the value of the input with this id. */
export const getFieldWithId = (id: string, form?: PaxPassportForm): string | undefined =>
  form?.fields.find((field) => field.id === id)?.value;

/** Converts "MM/DD/YYYY" to "YYYY-MM-DD". */
export function getConvertedDate(text?: string): string {
  if (!text) return '';
  const [month, day, year] = text.split('/');
  return [year, month, day].join('-');
}
