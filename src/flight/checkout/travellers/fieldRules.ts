import { EMAIL_REGEX } from '../../../common/tables/patterns';
import { formatDate } from '../../../common/time/dates';
import { writeMask } from '../../../common/time/moments';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { PaxDates, TravelerType } from '../../store/payment/records';
import { birthdayAt, displayMask, fitsAgeBand, parseDate, readExactDate } from './birthDates';

/** Error message for an invalid value. Undefined for a valid one. */
type Message = string | undefined;
type Value = string | null | undefined;

const texts = () => globalThis.iLn.TravelerResources;

/** Reports which rule was broken, never the value that broke it. */
function reportError(message: string, Label: string, Value: string = Label): string {
  logEvent({ ...analyticsEvents.invalidFieldError, Label, Value });
  return message;
}

const SAME_FIVE_TIMES = /([A-Za-z0-9])\1{4}/;
const NAME = /^[A-Za-z\s\-'\\]*$/;

export function validateName(kind: 'first' | 'middle' | 'last', value: Value): Message {
  const { RequiredfirstName, RequiredlastName, InvalidCharMsg, ...t } = texts();
  if (!value?.trim()) {
    if (kind === 'middle') return undefined;
    return reportError(kind === 'first' ? RequiredfirstName : RequiredlastName, `required_${kind}`);
  }
  if (SAME_FIVE_TIMES.test(value)) {
    const invalid = { first: t.InvalidfirstName, middle: t.InvalidmiddleName, last: t.InvalidlastName };
    return reportError(invalid[kind], kind);
  }
  if (!NAME.test(value)) return reportError(InvalidCharMsg, kind);
  if (kind === 'last' && value.trim().length < 2) {
    return reportError(`${InvalidCharMsg} ${t.InvalidLastNameCharMsg}`, kind);
  }
  return undefined;
}

/** Age bands of the fare, and when its first and last parts begin. */
export type FareAges = { paxDates: readonly PaxDates[]; departure: Date; lastDeparture: Date };

const kindTexts = {
  ADULT: 'PartyAdult',
  SENIOR: 'PartySenior',
  CHILD: 'PartyChild',
  KID: 'PartyChild',
  INFANTINLAP: 'InfantOnLap',
  INFANTONSEAT: 'InfantOnSeat',
} as const satisfies Record<TravelerType, string>;

function ageMessage(type: TravelerType, band: PaxDates | undefined, isOldEnough: boolean): string {
  const t = texts();
  switch (type) {
    case 'SENIOR':
      return t.InvaliddateOfBirthSenior;
    case 'KID':
      return t.InvaliddateOfBirthKid;
    case 'CHILD':
      return t.InvaliddateOfBirthChild;
    case 'INFANTINLAP':
    case 'INFANTONSEAT':
      return `${t.InvaliddateOfBirthInfant.replace('\n', '')} ${t.UnderYearsOld.replace('##age##', String(band?.maxAge ?? 2))}`;
    default:
      return band && !isOldEnough
        ? t.InvaliddateOfBirthAdult.replace('##age##', String(band.minAge))
        : t.InvaliddateOfBirth;
  }
}

/**
 * If the age does not fit the traveller type, returns a message with the accepted ages and, if another type fits, the
 * type to search with instead.
 */
function wrongAge(born: Date, type: TravelerType, fare: FareAges): Message {
  const fits = (band: PaxDates | undefined) => fitsAgeBand(born, band, fare.departure, fare.lastDeparture);
  const band = fare.paxDates.find(({ paxType }) => paxType === type);
  if (fits(band)) return undefined;
  if (born > new Date()) return texts().InvaliddateOfBirth;
  const isOldEnough = band !== undefined && birthdayAt(born, band.minAge) <= fare.departure;
  const message = ageMessage(type, band, isOldEnough);
  const kind = (Object.keys(kindTexts) as TravelerType[]).find((one) =>
    fare.paxDates.some((other) => other.paxType === one && fits(other)),
  );
  // With a birthday during the trip, the traveller's type differs between the flights.
  const fitsOn = (day: Date) => fare.paxDates.some((other) => fitsAgeBand(born, other, day, day));
  if (!kind && fitsOn(fare.departure) && fitsOn(fare.lastDeparture))
    return `${message}. ${texts().BookEachWay}`;
  // An adult too old for every age band means that the year was mistyped.
  if (!kind && isOldEnough && (type === 'ADULT' || type === 'SENIOR')) return texts().InvaliddateOfBirth;
  return kind
    ? `${message}. ${texts().SearchAgainAs.replace('##kind##', texts()[kindTexts[kind]])}`
    : message;
}

export function validateDateofBirthForSingleMsg(value: Value, type: TravelerType, fare: FareAges): Message {
  const t = texts();
  if (!value) return t.RequireddateOfBirth;
  if (!parseDate(value)) return reportError(t.InvaliddateOfBirth, 'required_dateofbirth');
  const born = readExactDate(value);
  const message = born ? wrongAge(born, type, fare) : t.InvaliddateOfBirth;
  return message && reportError(message, 'dateofbirth');
}

/**
 * Like `validateDateofBirthForSingleMsg`, for a date typed in the displayed format. The message names that format, and
 * nothing is logged.
 */
export function validateDateofBirth(value: Value, type: TravelerType, fare: FareAges): Message {
  const t = texts();
  if (!value) return t.RequireddateOfBirth;
  const mask = displayMask().toLowerCase();
  const born = parseDate(value, mask);
  return born && formatDate(born, mask) === value ? wrongAge(born, type, fare) : asShown(t.InvaliddobFormat);
}

export const validateGender = (value: Value): Message =>
  value && value !== '0' ? undefined : reportError(texts().Requiredgender, 'required_gender');

export function validateEmail(value: Value): Message {
  if (!value) return reportError(texts().Requiredemail, 'required_email');
  return EMAIL_REGEX.test(value) ? undefined : reportError(texts().Invalidemail, 'email');
}

export const validatePassportNumber = (value: Value): Message =>
  value?.trim() ? undefined : texts().RequiredpassportNumber;
export const validateIssueCountry = (value: Value): Message =>
  value ? undefined : texts().RequiredissueCountry;
/** Validates the issuing country of a redress or known traveller number. */
export const validateIssuingCountry = (value: Value): Message =>
  value && value !== '0' ? undefined : texts().IssuingCountryValidation;

const asShown = (message: string) => message.replace('MM/DD/YYYY', writeMask(displayMask().toUpperCase()));

export function validatePassportIssueDate(value: Value, birthDate: Value, index: number): Message {
  const t = texts();
  const issued = readExactDate(value);
  if (!issued) return asShown(t.InvalidissuedateFormat);
  if (issued > new Date()) return t.RequiredissueDate;
  const born = parseDate(birthDate);
  return born && born > issued ? t.InvalidissueDate.replace('##order#', String(index + 1)) : undefined;
}

export function validatePassportExpiryDate(value: Value, lastDeparture: Date): Message {
  const expires = readExactDate(value);
  if (!expires) return asShown(texts().InvalidexpirydateFormat);
  return expires < lastDeparture ? texts().RequiredexpiryDate : undefined;
}

export const validateCubaReason = (value: Value): Message =>
  value && value !== 'Select' ? undefined : texts().RequiredTravelReason;
export const validateCubaPerson = (value: Value): Message =>
  value ? undefined : texts().RequiredCertifiedPerson;
export const savedPaxValidate = (value: Value): Message =>
  value ? undefined : `${texts().RequiredCertifiedPerson}.`;
