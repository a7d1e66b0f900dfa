import { YOUNGEST_MINOR_ALONE } from '../../../common/tables/searchLimits';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import type { Traveler } from '../../store/payment/records';
import { birthdayAt, parseDate } from './birthDates';

/**
 * The checks below compare ages at a given date. A traveller without a readable birth date matches no age limit, except
 * that a senior always counts as above 18 and 21.
 */
type Party = readonly Pick<Traveler, 'Type' | 'BirthDate'>[];
type Member = Party[number];

const isOlderThan = (age: number, at: Date) => (member: Member) => {
  const born = parseDate(member.BirthDate);
  return Boolean(born && birthdayAt(born, age) < at);
};
const isYoungerThan = (age: number, at: Date) => (member: Member) => {
  const born = parseDate(member.BirthDate);
  return Boolean(born && birthdayAt(born, age) > at);
};

const adultsOf = (party: Party) => party.filter(({ Type }) => Type === 'ADULT');
const hasSenior = (party: Party) => party.some(({ Type }) => Type === 'SENIOR');

const anyTravelerAbove = (age: number) => (at: Date, party: Party) =>
  hasSenior(party) || adultsOf(party).some(isOlderThan(age, at));
export const anyTravelerAbove18 = anyTravelerAbove(18);
export const anyTravelerAbove21 = anyTravelerAbove(21);

const isAnyAdultUnder = (age: number) => (at: Date, party: Party) =>
  adultsOf(party).some(isYoungerThan(age, at));
export const isAnyAdultTravelerUnder18 = isAnyAdultUnder(18);
/** True if a traveller aged 11 or younger flies as an adult. */
export const isAnyAdultTravelerUnder11 = isAnyAdultUnder(12);

export const isAnyTravelerUnder5 = (at: Date, party: Party): boolean =>
  party.some(isYoungerThan(YOUNGEST_MINOR_ALONE, at));

/** True if all travellers booked as adults are minors between 16 and 18. */
export function isAllPaxUmnr(at: Date, party: Party): boolean {
  const adults = adultsOf(party);
  return (
    !hasSenior(party) &&
    adults.length > 0 &&
    adults.every(isYoungerThan(18, at)) &&
    adults.every(isOlderThan(16, at))
  );
}

type Names = Pick<Traveler, 'Title' | 'FirstName' | 'MiddleName' | 'LastName'>;

/**
 * True if two travellers have the same title and name, which airlines do not accept in one booking. Ignores letter case
 * and spaces.
 */
export function checkDuplicateTravelerName(party: readonly Partial<Names>[]): boolean {
  const names = party.map(({ Title, FirstName, MiddleName, LastName }) =>
    [Title, FirstName, MiddleName, LastName].join('').replaceAll(' ', '').toLowerCase(),
  );
  return names.filter(Boolean).length > 1 && new Set(names).size < names.length;
}

type Submitted = Member & Partial<Names>;
type PartyError = 'duplicatename' | 'adultminage' | 'umnrconfirm' | 'umnrmessage' | 'umnrerror';

/** Returns what keeps the party from continuing, if anything. */
export async function validateTravelerOnSubmit<One extends Submitted>(
  party: readonly One[],
  at: Date,
  umnrCheck: (party: readonly One[]) => Promise<number | null>,
): Promise<{ error?: PartyError }> {
  const refuseMinors = (error: PartyError) => {
    logEvent({ ...analyticsEvents.umnr, Label: 'shown', Value: {} });
    return { error };
  };
  if (checkDuplicateTravelerName(party)) return { error: 'duplicatename' };
  const hasGrownUp = anyTravelerAbove18(at, party);
  if (hasGrownUp && isAnyAdultTravelerUnder11(at, party)) return { error: 'adultminage' };
  if (isAllPaxUmnr(at, party)) return { error: 'umnrconfirm' };
  if (hasGrownUp) return {};
  if (isAnyTravelerUnder5(at, party)) return refuseMinors('umnrmessage');
  const youngest = await umnrCheck(party);
  return youngest === null || youngest === -1 ? refuseMinors('umnrerror') : {};
}
