import type { RequiredField } from '../../../domain/boardingPass/passportFields';
import type { FormFieldType, ModalInputType } from '../../kit/form/tripsFieldTypes';

export type Country = { name?: string; code?: string };

type TextName = keyof typeof globalThis.iLn.SelfServeResources;

/** One input of a traveller's passport form. */
export type PassportField = {
  /** Also its test id. */
  id: string;
  /** These two by the names of their texts: the language may change while a form is kept. */
  label: TextName;
  placeholder: TextName;
  /** The typed number, the code of a country, or a day as "MM/DD/YYYY". */
  value?: string;
  /** What the form shows: the value, or the name of the country. */
  displayValue?: string;
  type: FormFieldType;
  /** The label by which the airline's wishes are matched. */
  fieldType: string;
  /** The row of the form. */
  fieldGroup: number;
  modalInputType?: ModalInputType;
  error?: string;
  /** What the booking already knows. The form takes it over when it first shows. */
  initActiveCountry?: Country;
  /** As it is written: a day that was read in another time zone may be the day before. */
  initActiveDate?: string;
};

export type PaxPassportForm = {
  paxOrder: number;
  fields: PassportField[];
  /** The traveller's page was confirmed, and nothing has been wrong since. */
  verified: boolean;
};

export type RequiredFields = readonly (RequiredField | undefined)[];

export const isRequired = (requiredFields: RequiredFields, fieldType?: string): boolean =>
  requiredFields.some((entry) => entry?.field === fieldType);

/** The value of an input, by its id. */
export const getFieldWithId = (id: string, form?: PaxPassportForm): string | undefined =>
  form?.fields.find((field) => field.id === id)?.value;

/** "MM/DD/YYYY" as "YYYY-MM-DD". */
export function getConvertedDate(text?: string): string {
  if (!text) return '';
  const [month, day, year] = text.split('/');
  return [year, month, day].join('-');
}
