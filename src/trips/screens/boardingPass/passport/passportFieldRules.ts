import { Id } from '../../../shell/elementIds';
import {
  getFieldWithId,
  isRequired,
  type PassportField,
  type PaxPassportForm,
  type RequiredFields,
} from './passportRecords';

const MIN_LENGTH = 7;
const MAX_LENGTH = 10;

/**
 * Letters followed by digits, or digits followed by letters, with at least one more character after the change. British
 * and many US passport numbers are nine digits.
 */
const passportNumberFormat = /^(?:(?:[a-z]+\d|\d+[a-z])[a-z\d]+|\d{9})$/i;

export const hasPassportNumberFormat = (value: string): boolean => passportNumberFormat.test(value);
export const hasPassportNumberLength = (value: string): boolean =>
  value.length >= MIN_LENGTH && value.length <= MAX_LENGTH;

export const expiresBeforeLanding = (expires: Date | number, lastLanding: Date | number): boolean =>
  expires < lastLanding;

const dayOf = (year = '', month = '', day = ''): Date | undefined => {
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  return date.getDate() === Number(day) && date.getMonth() === Number(month) - 1 ? date : undefined;
};

/** Parses a date of the form, which has the month first: "MM/DD/YYYY". */
function readPassportDay(text?: string): Date | undefined {
  const [, month, day, year] = /(\d{2})\/(\d{2})\/(\d{4})/.exec(text ?? '') ?? [];
  return dayOf(year, month, day);
}

/** Parses the end of the trip, which has the day first: "DD/MM/YYYY". */
function readReferenceDay(text: string): Date | undefined {
  const [day, month, year] = text.split('/');
  return dayOf(year, month, day);
}

const isLater = (one?: string, other?: string): boolean => {
  const [first, second] = [readPassportDay(one), readPassportDay(other)];
  return Boolean(first && second && first > second);
};

type Given = {
  value?: string;
  /** When the last flight lands, as "DD/MM/YYYY". */
  referenceDate: string;
  /** Dates in the same passport form, if they are to be compared with each other. */
  issueDate?: string;
  expiryDate?: string;
};
type Texts = typeof globalThis.iLn.SelfServeResources;

function passportNumberValidator({ value = '' }: Given, texts: Texts): string | undefined {
  if (!hasPassportNumberLength(value.trim()))
    return texts.PassportNumberInvalidLengthError?.replace('{{min_length}}', String(MIN_LENGTH)).replace(
      '{{max_length}}',
      String(MAX_LENGTH),
    );
  return hasPassportNumberFormat(value) ? undefined : texts.PassportNumberInvalidError;
}

const issuingCountryValidator = ({ value }: Given, texts: Texts) =>
  value ? undefined : texts.PassportIssuingCountryEmptyError;

const passengerCitizenshipCountryValidator = ({ value }: Given, texts: Texts) =>
  value ? undefined : texts.PassportPassengerCitizenshipCountryEmptyError;

function issueDateValidator({ value, expiryDate }: Given, texts: Texts): string | undefined {
  if (!value) return texts.PassportIssueDateEmptyError;
  if (isLater(value, expiryDate)) return texts.PassportIssueDateGreaterThanExpiryDateError;
  const day = readPassportDay(value);
  const now = new Date();
  const isPast = day && day.getFullYear() >= now.getFullYear() - 100 && day <= now;
  return isPast ? undefined : texts.PassportIssueDateInvalidError;
}

function expiryDateValidator(values: Given, texts: Texts): string | undefined {
  const { value, issueDate, referenceDate } = values;
  if (!value) return texts.PassportExpiryDateEmptyError;
  if (isLater(issueDate, value)) return texts.PassportExpiryDateLessThanIssueDateError;
  const day = readPassportDay(value);
  const tripEnd = readReferenceDay(referenceDate);
  return day && !(tripEnd && expiresBeforeLanding(day, tripEnd))
    ? undefined
    : texts.PassportExpiryDateInvalidError;
}

const validators: Readonly<Record<string, (values: Given, texts: Texts) => string | undefined>> = {
  [Id.PASSPORT_NUMBER_INPUT]: passportNumberValidator,
  [Id.PASSPORT_ISSUE_COUNTRY_INPUT]: issuingCountryValidator,
  [Id.PAX_CITIZEN_COUNTRY_INPUT]: passengerCitizenshipCountryValidator,
  [Id.PASSPORT_ISSUE_DATE_INPUT]: issueDateValidator,
  [Id.PASSPORT_EXPIRY_DATE_INPUT]: expiryDateValidator,
};

/** Returns the error text for a value, or undefined if the value is valid or the airline does not require it. */
export function passportFault(
  { id, fieldType }: Pick<PassportField, 'id' | 'fieldType'>,
  requiredFields: RequiredFields,
  values: Given,
): string | undefined {
  if (!isRequired(requiredFields, fieldType)) return undefined;
  return validators[id]?.(values, globalThis.iLn.SelfServeResources);
}

/** Like `passportFault`, with the positional parameters that the agency's other apps use. */
export const passportFieldValidator = (
  referenceDate: string,
  requiredFields: RequiredFields,
  id: string,
  fieldType: string,
  value?: string,
  issueDate?: string,
  expiryDate?: string,
  notRequired = false,
): string | undefined =>
  notRequired
    ? undefined
    : passportFault({ id, fieldType }, requiredFields, { value, referenceDate, issueDate, expiryDate });

export const datesIn = (form: PaxPassportForm) => ({
  issueDate: getFieldWithId(Id.PASSPORT_ISSUE_DATE_INPUT, form),
  expiryDate: getFieldWithId(Id.PASSPORT_EXPIRY_DATE_INPUT, form),
});

/** Returns the error text for a value that failed the check of all passports. */
export function rejectionText(
  field: PassportField,
  form: PaxPassportForm,
  requiredFields: RequiredFields,
  referenceDate: string,
): string {
  const texts = globalThis.iLn.SelfServeResources;
  const { id, value } = field;
  const fault = passportFault(field, requiredFields, { value, referenceDate, ...datesIn(form) });
  if (fault) return fault;
  if (id === Id.PASSPORT_NUMBER_INPUT) return texts.PassportNumberRepeatedError;
  return id === Id.PASSPORT_ISSUE_DATE_INPUT
    ? texts.PassportIssuedAfterBookingError
    : texts.PassportDetailsInvalid;
}

/**
 * True if the traveller cannot continue from this page yet. The last page also requires all other pages to be complete.
 */
export function passportFormValidator(
  paxOrder: number,
  forms: readonly PaxPassportForm[],
  requiredFields: RequiredFields,
  isLastPassenger = false,
): boolean {
  const fields = forms.find((form) => form.paxOrder === paxOrder)?.fields ?? [];
  const isBlocked = fields.some(
    ({ fieldType, value, error }) =>
      isRequired(requiredFields, fieldType) && (value?.trim() === '' || Boolean(error?.trim())),
  );
  return (
    isBlocked ||
    (isLastPassenger &&
      forms.some((form) => form.paxOrder !== paxOrder && form.fields.length > 0 && !form.verified))
  );
}
