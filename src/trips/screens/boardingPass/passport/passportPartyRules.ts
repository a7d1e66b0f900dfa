import { BoardingPassIdRequiredFieldMapping } from '../../../services/boardingPass/checkInTables';
import { Id } from '../../../shell/elementIds';
import { expiresBeforeLanding, hasPassportNumberFormat, hasPassportNumberLength } from './passportFieldRules';
import { getFieldWithId, type PaxPassportForm } from './passportRecords';

/** Names of the possible faults. The traveller sees the same message for all of them. */
const checkInTexts = {
  PassPortDuplicate: 'Duplicate passport',
  ValidDate: 'Valid date',
  ValidDateExp: 'Valid expiry date',
  DateValidation: 'Date validation',
  ExpiryDateValidation: 'Expiry Date Validation',
  PassPortValidation: 'Passport validation',
  CountryValidation: 'Country validation',
};
type Texts = typeof checkInTexts;
type TextName = keyof Texts;

const isNumberInRange = (value: string, from: number, to = Number.POSITIVE_INFINITY) =>
  /^\d+$/.test(value) && Number(value) >= from && Number(value) <= to;
const isChosen = (value?: string): value is string => Boolean(value) && value !== 'Select';

type Test = [passes: (value?: string) => boolean, whenEmpty: TextName, otherwise?: TextName];

const dateTests = (key: string, missing: TextName, wrong: TextName): Record<string, Test> => ({
  [`${key}_day`]: [(value) => isNumberInRange(value ?? '', 1, 31), missing, wrong],
  [`${key}_month`]: [(value) => value !== 'Select' && value !== '', missing],
  [`${key}_month_mobile`]: [(value) => isNumberInRange(value ?? '', 1, 12), missing],
  [`${key}_year`]: [(value) => isNumberInRange(value ?? '', 1900), missing, wrong],
});

const tests: Readonly<Record<string, Test | undefined>> = {
  ...dateTests('passport_issued', 'DateValidation', 'ValidDate'),
  ...dateTests('passport_expires', 'ExpiryDateValidation', 'ValidDateExp'),
  passportNo: [
    (value) => isChosen(value) && hasPassportNumberLength(value) && hasPassportNumberFormat(value),
    'PassPortValidation',
  ],
  country: [isChosen, 'CountryValidation'],
};

/** Returns an empty string if the value passes the test called `key`, otherwise the fault from `texts`. */
export function validateInput(texts: Texts, key: string, value?: string): string {
  const test = tests[key];
  if (!test) return '';
  const [passes, whenEmpty, otherwise = whenEmpty] = test;
  return passes(value) ? '' : texts[value === '' ? whenEmpty : otherwise];
}

/** Converts "mm/dd/yyyy" to a comparable number, or to undefined if the text is not a date. */
function dayNumber(text?: string): number | undefined {
  const [month, day, year] = (text ?? '').split('/').map(Number);
  const number = Date.UTC(year ?? Number.NaN, (month ?? 0) - 1, day);
  return Number.isNaN(number) ? undefined : number;
}

const isAfter = (one?: number, other?: number) => one !== undefined && other !== undefined && one > other;

type Trip = { firstDeparture?: number; lastArrival?: number; bookedOn?: number };
type Dates = { passport_issued?: number; passport_expires?: number };

/** Returns the rule that the dates of a traveller's passport break, if any. */
function ValidateIssueExpirayDate(
  key: keyof Dates,
  { passport_issued: issued, passport_expires: expires }: Dates,
  { firstDeparture, lastArrival, bookedOn }: Trip,
): TextName | undefined {
  const isIssuedLate =
    key === 'passport_issued' && (isAfter(issued, firstDeparture) || isAfter(issued, bookedOn));
  if (isAfter(issued, expires) || isIssuedLate) return 'ValidDate';
  const isKnown = expires !== undefined && lastArrival !== undefined;
  return key === 'passport_expires' && isKnown && expiresBeforeLanding(expires, lastArrival)
    ? 'ValidDateExp'
    : undefined;
}

function findRepeatedNumber(forms: readonly PaxPassportForm[]): PaxPassportForm | undefined {
  const seen = new Set<string>();
  return forms.find((form) => {
    const number = getFieldWithId(Id.PASSPORT_NUMBER_INPUT, form);
    if (number === undefined) return false;
    return seen.size === seen.add(number).size;
  });
}

type Report = {
  setErrorMessage: (text: string | null) => void;
  /** Called for every invalid value. */
  markInvalid?: (paxOrder: number, fieldId: string) => void;
  texts?: Texts;
};

/**
 * Checks the passports of all travellers against each other and against the trip, and returns them in the partner's
 * format. Dates have the form "mm/dd/yyyy". Dates that the booking lacks are not compared.
 */
export function checkPassports(
  forms: readonly PaxPassportForm[],
  dates: { firstDeparture?: string; lastArrival?: string; bookedOn?: string },
  { setErrorMessage, markInvalid = () => {}, texts = checkInTexts }: Report,
): { requiredList: string } | undefined {
  const trip: Trip = {
    firstDeparture: dayNumber(dates.firstDeparture),
    lastArrival: dayNumber(dates.lastArrival),
    bookedOn: dayNumber(dates.bookedOn),
  };
  const fail = () => {
    setErrorMessage(globalThis.iLn.SelfServeResources.PassportDetailsInvalid);
    return undefined;
  };
  const passes = (key: string, value?: string) => !validateInput(texts, key, value);

  const entriesOf = ({ paxOrder, fields }: PaxPassportForm) => {
    const dates: Dates = {};
    /** Returns the value in the partner's format, or undefined if the value is invalid. */
    const PassPortValidator = (key: string, value?: string): string | undefined => {
      if (key !== 'passport_issued' && key !== 'passport_expires')
        return passes(key === 'passport_number' ? 'passportNo' : 'country', value) ? value : undefined;
      const [month, day, year] = (value ?? '').split('/');
      dates[key] = dayNumber(value);
      const broken = ValidateIssueExpirayDate(key, dates, trip);
      if (broken) setErrorMessage(`${texts[broken]} # ${paxOrder + 1}`);
      const isDate =
        passes(`${key}_day`, day) && passes(`${key}_month_mobile`, month) && passes(`${key}_year`, year);
      return isDate && !broken ? `${year}-${month}-${day?.padStart(2, '0')}` : undefined;
    };
    return fields.map(({ id, value }) => {
      const key = BoardingPassIdRequiredFieldMapping[id] ?? '';
      const listed = PassPortValidator(key, value);
      if (!listed) markInvalid(paxOrder, id);
      return listed && `${paxOrder}-${key},${listed}`;
    });
  };

  const entries = forms.flatMap(entriesOf);
  if (!entries.every(Boolean)) return fail();
  const repeated = findRepeatedNumber(forms);
  if (repeated) {
    setErrorMessage(texts.PassPortDuplicate);
    markInvalid(repeated.paxOrder, Id.PASSPORT_NUMBER_INPUT);
    return fail();
  }
  setErrorMessage(null);
  return { requiredList: entries.join('|') };
}

/** Like `checkPassports`, with the positional parameters that the agency's other apps use. */
export const DoCheckIn = (
  forms: readonly PaxPassportForm[],
  firstDeparture: string | undefined,
  lastArrival: string | undefined,
  bookedOn: string | undefined,
  setErrorMessage: (text: string | null) => void,
  texts?: Texts,
) => checkPassports(forms, { firstDeparture, lastArrival, bookedOn }, { setErrorMessage, texts });
