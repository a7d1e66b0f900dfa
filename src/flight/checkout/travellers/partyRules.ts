import type { Traveler } from '../../store/payment/records';
import { birthdayAt, parseDate } from './birthDates';

/** Tests of the whole party at the time when its trip begins. Who has no readable birth date matches none. */
type Party = readonly Pick<Traveler, 'Type' | 'BirthDate'>[];
type Member = Party[number];

const isPast = (age: number, at: Date) => (member: Member) => {
  const born = parseDate(member.BirthDate);
  return Boolean(born && birthdayAt(born, age) < at);
};
const isBefore = (age: number, at: Date) => (member: Member) => {
  const born = parseDate(member.BirthDate);
  return Boolean(born && birthdayAt(born, age) > at);
};

const adultsOf = (party: Party) => party.filter(({ Type }) => Type === 'ADULT');
const hasSenior = (party: Party) => party.some(({ Type }) => Type === 'SENIOR');

export const anyTravelerAbove18 = (at: Date, party: Party): boolean =>
  hasSenior(party) || adultsOf(party).some(isPast(18, at));

/** Somebody flies as an adult who is 11 or younger. */
export const isAnyAdultTravelerUnder11 = (at: Date, party: Party): boolean =>
  adultsOf(party).some(isBefore(12, at));

/** Nobody but minors between 16 and 18 flies as an adult. */
export function isAllPaxUmnr(at: Date, party: Party): boolean {
  const adults = adultsOf(party);
  return (
    !hasSenior(party) && adults.length > 0 && adults.every(isBefore(18, at)) && adults.every(isPast(16, at))
  );
}

type Names = Pick<Traveler, 'Title' | 'FirstName' | 'MiddleName' | 'LastName'>;

/** Airlines take no two travellers of one name in a booking; letter case and blanks do not tell them apart. */
export function checkDuplicateTravelerName(party: readonly Partial<Names>[]): boolean {
  const names = party.map(({ Title, FirstName, MiddleName, LastName }) =>
    [Title, FirstName, MiddleName, LastName].join('').replaceAll(' ', '').toLowerCase(),
  );
  return names.filter(Boolean).length > 1 && new Set(names).size < names.length;
}
