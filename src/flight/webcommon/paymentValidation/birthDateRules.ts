import { addToDate, startOfDay } from '../../../common/time/dates';
import { type AgeRule, type Fare, firstDeparture, lastDeparture, type Traveler } from './bookingRecords';
import type { PaymentMessageTable } from './createPaymentMessages';
import { fill } from './messageText';

export const BIRTH_FIELDS = ['birthDay', 'birthMonth', 'birthYear'] as const;
type BirthField = (typeof BIRTH_FIELDS)[number];

/** Results for the three inputs of a date of birth so far: a message for each, and whether each is valid. */
export type BirthDateState = Record<BirthField, string | null> & {
  validDay: boolean;
  validMonth: boolean;
  validYear: boolean;
};

export const newBirthDateState = (): BirthDateState => ({
  birthDay: null,
  birthMonth: null,
  birthYear: null,
  validDay: false,
  validMonth: false,
  validYear: false,
});

export const isBirthField = (field: string): field is BirthField =>
  BIRTH_FIELDS.some((name) => name === field);

const isValidDate = (day: number, month: number, year: number) =>
  month <= 12 && day <= new Date(year, month, 0).getDate();

const MESSAGE_KINDS: Readonly<Record<string, 'Adult' | 'Senior' | 'Child' | undefined>> = {
  ADULT: 'Adult',
  SENIOR: 'Senior',
  CHILD: 'Child',
};

/**
 * Creates the rules for the web site's forms, which have three inputs for a date of birth. The app's own forms are
 * checked by `travellers/birthDates`.
 */
export function createBirthDateRules(texts: () => PaymentMessageTable['travelerValidation']) {
  /**
   * Checks the age on the days of the first and the last flight. A traveller who reaches a limit on such a day is still
   * within it.
   */
  function validateTravelerAge(
    position: number,
    traveler: Traveler,
    birthDate: Date,
    fare: Fare,
    ageRules: readonly AgeRule[],
  ): string {
    const rule = ageRules.find(({ paxType }) => paxType === traveler.PaxType);
    if (!rule) return '';
    const days = [firstDeparture(fare), lastDeparture(fare)].map(startOfDay);
    const birthday = (age: number) => addToDate(startOfDay(birthDate), age, 'year');
    const isTooYoung = days.some((day) => day < birthday(rule.minAge));
    const isTooOld = days.some((day) => day > birthday(rule.maxAge));
    if (!isTooYoung && !isTooOld) return '';
    const kind = MESSAGE_KINDS[rule.paxType] ?? 'Infant';
    const text = texts()[`valid${kind}${isTooYoung ? 'Min' : 'Max'}Age`];
    return fill(fill(text, '#years#', isTooYoung ? rule.minAge : rule.maxAge), '##order#', position + 1);
  }

  /** Checks one input of a date of birth. Once all three inputs are valid, also checks the date as a whole. */
  function validateDateOfBirth(
    position: number,
    traveler: Traveler,
    field: string,
    _value: unknown,
    fare: Fare,
    ageRules: readonly AgeRule[],
    state: BirthDateState,
  ): BirthDateState {
    const { birthDay = '', birthMonth = '', birthYear = '' } = traveler;
    const day = Number.parseInt(birthDay, 10);
    const month = Number.parseInt(birthMonth, 10);
    const year = Number.parseInt(birthYear, 10);
    const messageFor = (key: 'valBirthDay' | 'valBirthMonth' | 'valBirthYear' | 'valBirthYearFuture') =>
      fill(texts()[key], '#order#', position + 1);

    if (field === 'birthDay') {
      state.validDay = /^\d{1,2}$/.test(birthDay) && day >= 1 && day <= 31;
      state.birthDay = state.validDay ? '' : messageFor('valBirthDay');
    } else if (field === 'birthMonth') {
      state.validMonth = month > 0;
      state.birthMonth = state.validMonth ? '' : messageFor('valBirthMonth');
    } else if (field === 'birthYear') {
      const isYear = /^\d{4}$/.test(birthYear);
      state.validYear = isYear && year <= new Date().getFullYear();
      state.birthYear = state.validYear ? '' : messageFor(isYear ? 'valBirthYearFuture' : 'valBirthYear');
    }

    if (!state.validDay || !state.validMonth || !state.validYear) return state;
    if (isValidDate(day, month, year)) {
      state.birthDay = '';
      const birthDate = new Date(year, month - 1, day);
      state.birthYear = validateTravelerAge(position, traveler, birthDate, fare, ageRules);
    } else {
      state.validDay = false;
      state.birthDay = messageFor('valBirthDay');
    }
    return state;
  }

  return { validateTravelerAge, validateDateOfBirth };
}
