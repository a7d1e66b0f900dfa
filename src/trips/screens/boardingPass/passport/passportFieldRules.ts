import { Id } from '../../../shell/testIds';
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
 * Letters, then digits, or the other way round, with at least one more behind where they change. British passports and many
 * of the United States have nine digits alone.
 */
const passportForm = /^(?:(?:[a-z]+\d|\d+[a-z])[a-z\d]+|\d{9})$/i;

export const hasPassportForm = (value: string): boolean => passportForm.test(value);
export const hasPassportLength = (value: string): boolean =>
  value.length >= MIN_LENGTH && value.length <= MAX_LENGTH;

/** How long a passport has to last: until the last flight has landed. */
export const runsOutEarly = (expires: Date | number, lastLanding: Date | number): boolean =>
  expires < lastLanding;

const dayOf = (year = '', month = '', day = ''): Date | undefined => {
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  return date.getDate() === Number(day) && date.getMonth() === Number(month) - 1 ? date : undefined;
};

/** Form fields write the month first. */
function readPassportDay(text?: string): Date | undefined {
  const [, month, day, year] = /(\d{2})\/(\d{2})\/(\d{4})/.exec(text ?? '') ?? [];
  return dayOf(year, month, day);
}

/** The end of the trip is written with the day first. */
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
  /** When the last flight lands, "DD/MM/YYYY". */
  referenceDate: string;
  /** What the form says of both dates, where they are compared. */
  issueDate?: string;
  expiryDate?: string;
};
type Texts = typeof globalThis.iLn.SelfServeResources;

function passportNumberValidator({ value = '' }: Given, texts: Texts): string | undefined {
  if (!hasPassportLength(value.trim()))
    return texts.PassportNumberInvalidLengthError?.replace('{{min_length}}', String(MIN_LENGTH)).replace(
      '{{max_length}}',
      String(MAX_LENGTH),
    );
  return hasPassportForm(value) ? undefined : texts.PassportNumberInvalidError;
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

function expiryDateValidator(given: Given, texts: Texts): string | undefined {
  const { value, issueDate, referenceDate } = given;
  if (!value) return texts.PassportExpiryDateEmptyError;
  if (isLater(issueDate, value)) return texts.PassportExpiryDateLessThanIssueDateError;
  const day = readPassportDay(value);
  const tripEnd = readReferenceDay(referenceDate);
  return day && !(tripEnd && runsOutEarly(day, tripEnd)) ? undefined : texts.PassportExpiryDateInvalidError;
}

const validators: Readonly<Record<string, (given: Given, texts: Texts) => string | undefined>> = {
  [Id.PASSPORT_NUMBER_INPUT]: passportNumberValidator,
  [Id.PASSPORT_ISSUE_COUNTRY_INPUT]: issuingCountryValidator,
  [Id.PAX_CITIZEN_COUNTRY_INPUT]: passengerCitizenshipCountryValidator,
  [Id.PASSPORT_ISSUE_DATE_INPUT]: issueDateValidator,
  [Id.PASSPORT_EXPIRY_DATE_INPUT]: expiryDateValidator,
};

/** What is wrong with a value, for the traveller to read; nothing when all is well or the airline does not ask for it. */
export function passportFault(
  { id, fieldType }: Pick<PassportField, 'id' | 'fieldType'>,
  requiredFields: RequiredFields,
  given: Given,
): string | undefined {
  if (!isRequired(requiredFields, fieldType)) return undefined;
  return validators[id]?.(given, globalThis.iLn.SelfServeResources);
}

/** The same for those who know this order of values. */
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

/** The dates of a form, which are compared with each other. */
export const datesIn = (form: PaxPassportForm) => ({
  issueDate: getFieldWithId(Id.PASSPORT_ISSUE_DATE_INPUT, form),
  expiryDate: getFieldWithId(Id.PASSPORT_EXPIRY_DATE_INPUT, form),
});

/** What to tell of a value that the check of all passports has refused. */
export function refusalOf(
  field: PassportField,
  form: PaxPassportForm,
  requiredFields: RequiredFields,
  referenceDate: string,
): string {
  const texts = globalThis.iLn.SelfServeResources;
  const { id, value } = field;
  const own = passportFault(field, requiredFields, { value, referenceDate, ...datesIn(form) });
  if (own) return own;
  if (id === Id.PASSPORT_NUMBER_INPUT) return texts.PassportNumberRepeatedError;
  return id === Id.PASSPORT_ISSUE_DATE_INPUT
    ? texts.PassportIssuedAfterBookingError
    : texts.PassportDetailsInvalid;
}

/** Whether a traveller's page cannot be left forward yet. The last page also waits for the pages before it. */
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
