/*
 * Checks traveller details one field at a time or for a whole party, and answers with texts from
 * the message table passed in. A single field goes through validateTravelers, which lets
 * checkField choose the text and then puts in the traveller's number. A whole party goes through
 * validateAllTravelers, which runs validateOneTraveler for each person and then adds the checks
 * that compare travellers. The separate birth date inputs take their own path, because their
 * results are gathered in one state object that is created anew for each traveller.
 */
import { toInteger } from '../../../common/text/wholeNumber';
import { addToDate, readDate } from '../../../common/time/dates';
import { parseSvrDate } from '../helpers/serverDates';
import { BIRTH_FIELDS, createBirthDateRules, isBirthField, newBirthDateState } from './birthDateRules';
import { type AgeRule, type Fare, firstDeparture, lastDeparture, type Traveler } from './bookingRecords';
import type { PaymentMessages } from './createPaymentMessages';
import { fill, fillEscaped } from './messageText';

/**
 * The order matters: validateOneTraveler lists its messages in this order, followed by those for
 * email, lap infant and passport.
 */
export const travelerFields = [
  'Title',
  'FirstName',
  'LastName',
  'BirthDate',
  'IsMale',
  ...BIRTH_FIELDS,
] as const;
export const passportFields = ['passportNumber', 'issueDate', 'expiryDate', 'issueCountry'] as const;

const readServerDate = (value: string | number | undefined) => readDate(parseSvrDate(value));
/**
 * Joins the parts without a separator and keeps their case, so "Mr", "Ann" and "Lee" give
 * "MrAnnLee". The title is included, so the same name under another title counts as a different
 * traveller.
 */
const getFullName = ({ Title = '', FirstName = '', MiddleName = '', LastName = '' }: Traveler) =>
  Title + FirstName + MiddleName + LastName;

/**
 * Creates the traveller checks for the web site. A check of one field returns the message of the rule that failed, or
 * an empty text. A check of whole travellers returns a list of messages.
 */
export function createTravelerRules(messages: PaymentMessages, emailRegex: RegExp) {
  // Reads the table at each use instead of once, so a table that is replaced later in the messages
  // object takes effect here and in the birth date rules.
  const texts = () => messages.globalPaymentMessage.travelerValidation;
  const { validateTravelerAge, validateDateOfBirth } = createBirthDateRules(texts);

  // Both failures share one text, which gets either a full stop or the length hint as its ending.
  // The #order# placeholder is still in the result, and validateTravelers fills it.
  function checkName(field: 'FirstName' | 'LastName', value: string): string {
    const text = fill(texts().rangeNameVal, '#name#', texts()[field]);
    // The pattern finds the same letter or digit at least five times in a row, and case counts:
    // "Annnnn" is refused, "Annnn" is not.
    if (!value || /([A-Za-z0-9])(\1{4,})/.test(value)) return `${text}.`;
    return value.length < 2 ? text + texts().rangeNameValLength : '';
  }

  function checkIssueDate(traveler: Traveler | undefined, value: string): string {
    const issued = readServerDate(value);
    // A comparison with an unreadable date is false. An unreadable birth date therefore skips this
    // rule, while an unreadable issue date falls through to the message of the next line.
    if (readServerDate(traveler?.BirthDate) > issued) return texts().ValidIssueDateWithDOB;
    return issued < new Date() ? '' : texts().validPassportIssueDate;
  }

  // An order id of -1 stands for an infant without an adult. If two lap infants both carry order
  // id 1, each finds the other, so both get the message.
  function checkLapInfant(position: number, travelers: readonly Traveler[], value: unknown): string {
    const orderId = toInteger(value);
    if (orderId === -1) return texts().validAssociateLap;
    const isTaken = travelers.some(
      (other, index) =>
        index !== position &&
        other.PaxType === 'INFANTINLAP' &&
        toInteger(other.AssociatedOrderId) === orderId,
    );
    return isTaken ? texts().validAssociateLapSameTraveler : '';
  }

  function checkField(
    position: number,
    travelers: readonly Traveler[],
    field: string,
    value: unknown,
    fare: Fare,
    ageRules: readonly AgeRule[],
    skipEmail = false,
    isTitleMandatory = false,
  ): string {
    const traveler = travelers[position];
    // Null, undefined, 0 and false all become an empty text, so the cases below treat them as not
    // filled in.
    const text = value ? String(value) : '';
    switch (field) {
      case 'Title':
        // The word "Title" counts as no choice, just like an empty value.
        return isTitleMandatory && (!text || text === 'Title') ? texts().title : '';
      case 'FirstName':
      case 'LastName':
        return checkName(field, text);
      case 'BirthDate': {
        // The date comes from the traveller's record and not from the value argument, so a caller
        // must store a new date in the record before this check.
        const birthDate = readServerDate(traveler?.BirthDate);
        return traveler && !Number.isNaN(birthDate.getTime())
          ? validateTravelerAge(position, traveler, birthDate, fare, ageRules)
          : fillEscaped(texts().dateOfBirthVal, '#paxType#', traveler?.PaxType ?? '');
      }
      case 'IsMale':
        // Only the text "0" means that no gender was chosen. The number 0 or an empty value gives
        // no message.
        return value === '0' ? texts().ValidateGender : '';
      case 'PaxEmail':
        if (skipEmail) return '';
        if (!text) return texts().emptyPrimaryEmail;
        return emailRegex.test(text) ? '' : texts().primaryEmail;
      case 'passportNumber':
        return text ? '' : texts().validReqPassportNumber;
      case 'issueDate':
        return checkIssueDate(traveler, text);
      case 'expiryDate': {
        // A Date object is passed on as it is, because turning it into text first would force it
        // to be parsed again.
        const expiry = readDate(value instanceof Date ? value : text);
        // The passport must expire after the last departure. An equal or unreadable date fails,
        // because the comparison is then false.
        return expiry > lastDeparture(fare) ? '' : texts().validPassportExpiryDate;
      }
      case 'issueCountry':
        return !text || text === '0' ? texts().validReqPassportCountry : '';
      case 'AssociatedOrderId':
        return checkLapInfant(position, travelers, value);
      default:
        return '';
    }
  }

  // Positions start at 0 but travellers are numbered from 1, so position 0 turns "##order#" into
  // "#1". An empty text has no placeholder and stays empty.
  const validateTravelers = (...check: Parameters<typeof checkField>): string =>
    fill(checkField(...check), '#order#', check[0] + 1);

  /** Runs all three checks before any message is read, because the date is complete only after the last input. */
  function validateAllTravelerDateOfBirth(
    position: number,
    traveler: Traveler,
    fields: readonly (keyof Traveler)[],
    fare: Fare,
    ageRules: readonly AgeRule[],
  ) {
    // A new state for each call keeps the results of one traveller out of the next one's.
    const birthDateState = newBirthDateState();
    for (const field of fields.filter(isBirthField)) {
      validateDateOfBirth(position, traveler, field, traveler[field], fare, ageRules, birthDateState);
    }
    return birthDateState;
  }

  function validateOneTraveler(
    traveler: Traveler,
    position: number,
    travelers: readonly Traveler[],
    fare: Fare,
    ageRules: readonly AgeRule[],
    needsPassport = false,
    skipEmail = false,
    isTitleMandatory = false,
  ): string[] {
    // Fields that the record lacks are dropped, so they produce no message. The email is checked
    // for the first traveller only, and the associated adult for lap infants only.
    const fields = [
      ...travelerFields,
      ...(position === 0 ? (['PaxEmail'] as const) : []),
      ...(traveler.PaxType === 'INFANTINLAP' ? (['AssociatedOrderId'] as const) : []),
    ].filter((field) => Object.hasOwn(traveler, field));

    const birthDate = validateAllTravelerDateOfBirth(position, traveler, fields, fare, ageRules);
    const check = (field: string, value: unknown, ...flags: boolean[]) =>
      validateTravelers(position, travelers, field, value, fare, ageRules, ...flags);
    // Birth inputs must be looked up in the state, because checkField has no case for them and
    // would return an empty text.
    const found = fields.map((field) =>
      isBirthField(field) ? birthDate[field] : check(field, traveler[field], skipEmail, isTitleMandatory),
    );
    if (needsPassport) {
      // Unlike the fields above, passport fields are not dropped when they are missing. A
      // traveller without passport details gets a message for the missing number and country.
      found.push(...passportFields.map((field) => check(field, traveler.passportDetail?.[field])));
    }
    return found.filter((text): text is string => Boolean(text));
  }

  /** True if minors may travel alone, if one traveller is over 18, or if all travellers are over 16. */
  function mayTravel(travelers: readonly Traveler[], fare: Fare): boolean {
    if (globalThis.torvikSetting?.ApplicationSettings?.EnableSearchWidgetUMNR) return true;
    // Ages count on the day of the first departure, not today. A party aged 19 and 12 passes by
    // the first rule and one aged 17 and 17 by the second, but 17 and 12 fails both.
    const isPast = (age: number) => (traveler: Traveler) =>
      addToDate(readServerDate(traveler.BirthDate), age, 'year') < firstDeparture(fare);
    return travelers.some(isPast(18)) || travelers.every(isPast(16));
  }

  function validateAllTravelers(
    travelers: readonly Traveler[],
    fare: Fare,
    ageRules: readonly AgeRule[],
    ...flags: [needsPassport?: boolean, skipEmail?: boolean, isTitleMandatory?: boolean]
  ): string[] {
    const found = travelers.flatMap((traveler, position) =>
      validateOneTraveler(traveler, position, travelers, fare, ageRules, ...flags),
    );
    // Empty names are removed first, since two travellers who are not filled in yet would
    // otherwise count as duplicates.
    const names = travelers.map(getFullName).filter(Boolean);
    // A set keeps equal names once, so three names with two alike give 2 < 3. The message is added
    // once, however many names repeat.
    if (new Set(names).size < names.length) found.push(texts().validDuplicateTravelerName);
    if (!mayTravel(travelers, fare)) found.push(texts().validTravelerMessage);
    return found.filter(Boolean);
  }

  /**
   * Returns a notice if the middle and the last name are the same. This is not an error, because the names may really
   * be equal.
   */
  function validateMiddleLastName(position: number, travelers: readonly Traveler[], field: string): string {
    if (field !== 'LastName' && field !== 'MiddleName') return '';
    const { MiddleName = '', LastName = '' } = travelers[position] ?? {};
    // The middle name must not be empty, or two blank fields would count as equal. Case is
    // ignored, so "Lee" and "LEE" give the notice.
    const isSame = MiddleName !== '' && MiddleName.toLowerCase() === LastName.toLowerCase();
    return isSame ? texts().valMiddleAndLastName : '';
  }

  return {
    validateTravelers,
    validateAllTravelers,
    validateOneTraveler,
    validateSingleTraveler: validateOneTraveler,
    validateDateOfBirth,
    validateMiddleLastName,
  };
}
