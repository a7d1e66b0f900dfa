import {
  MOST_INFANTS_PER_ADULT,
  MOST_LAP_INFANTS_PER_ADULT,
  MOST_OF_EACH_CHILD_TYPE,
  MOST_TRAVELLERS,
  YOUNGEST_CHILD,
} from '../../../common/tables/searchLimits';
import type { PaxDates } from '../../store/payment/records';
import type { Criteria, Travelers } from '../../store/types';

/** Traveller types, in the order that all records use. */
export const travelerTypes = [
  { name: 'adults', label: 'PartyAdult', plural: 'PartyAdults', most: MOST_TRAVELLERS },
  { name: 'seniors', label: 'PartySenior', plural: 'PartySeniors', most: MOST_TRAVELLERS },
  { name: 'child', label: 'PartyChild', plural: 'PartyChildren', most: MOST_OF_EACH_CHILD_TYPE },
  { name: 'infantsOnSeat', label: 'InfantOnSeat', plural: 'InfantsOnSeat', most: MOST_OF_EACH_CHILD_TYPE },
  { name: 'infantsOnLap', label: 'InfantOnLap', plural: 'InfantsOnLap', most: MOST_OF_EACH_CHILD_TYPE },
] as const;

export type TravelerKind = (typeof travelerTypes)[number]['name'];
type Ages = NonNullable<Travelers['childAge']>;
/** Number of travellers of each type, and the age of each child. An age is empty until it is chosen. */
export type Party = Record<TravelerKind, number> & { childAge: Ages };

const texts = () => globalThis.iLn.TravelerResources;

const AGE_OF_FORMER_CHILD = 7;
const USUAL_ADULT_AGE = 16;

export const adultAgeOf = (paxDates: readonly PaxDates[]): number =>
  paxDates.find(({ paxType }) => paxType === 'ADULT')?.minAge ?? USUAL_ADULT_AGE;

export function ageRange(kind: TravelerKind, adultAge: number): string {
  if (kind === 'adults') return `${adultAge}-64`;
  if (kind === 'seniors') return '65+';
  return kind === 'child' ? `${YOUNGEST_CHILD}-${adultAge - 1}` : texts().UnderTwo;
}

/** Returns the ages to choose from for a child. Includes an older current age, which a link may have set. */
export function childAges(adultAge: number, currentAge: number | string): number[] {
  const oldest = Math.max(adultAge - 1, Number(currentAge));
  return Array.from({ length: oldest - YOUNGEST_CHILD + 1 }, (_, index) => index + YOUNGEST_CHILD);
}

export function partyOf(travelers: Criteria['numTravelers'] | undefined): Party {
  const childAge = travelers?.childAge ?? [];
  return {
    adults: travelers?.adults ?? 0,
    seniors: travelers?.seniors ?? 0,
    child: childAge.length,
    infantsOnSeat: travelers?.seatInfants ?? 0,
    infantsOnLap: travelers?.lapInfants ?? 0,
    childAge: [...childAge],
  };
}

/**
 * Changes the number of travellers of one type. A child who replaces one of the original party gets a default age. The
 * age of any further child is still to be chosen.
 */
export function withTravelerCount(party: Party, kind: TravelerKind, count: number, start: Party): Party {
  if (kind !== 'child') return { ...party, [kind]: count };
  const ages = party.childAge.slice(0, count);
  while (ages.length < count) ages.push(ages.length < start.child ? AGE_OF_FORMER_CHILD : '');
  return { ...party, child: count, childAge: ages };
}

export const isSameParty = (one: Party, other: Party): boolean =>
  travelerTypes.every(({ name }) => one[name] === other[name]);

/** Returns the reasons why this party cannot travel. */
export function partyMessages(party: Party, start: Party): string[] {
  const { adults, seniors, child, infantsOnSeat, infantsOnLap, childAge } = party;
  const grownUps = adults + seniors;
  const t = texts();
  const total = grownUps + child + infantsOnSeat + infantsOnLap;
  if (total > MOST_TRAVELLERS) {
    const number = globalThis.torvikSetting?.ContactSettings?.GroupTravelNumber ?? '';
    return [t.PartyTooLarge.replace('##phone##', () => number)];
  }
  const rules: [isBroken: boolean, message: string][] = [
    [total === 0, t.PartyEmpty],
    // Children who already fly alone may be joined by more children.
    [grownUps === 0 && (total !== child || start.adults + start.seniors > 0), t.PartyWithoutGrownUp],
    [infantsOnLap > MOST_LAP_INFANTS_PER_ADULT * grownUps, t.PartyLapInfants],
    [infantsOnLap + infantsOnSeat > MOST_INFANTS_PER_ADULT * grownUps, t.PartyInfants],
    [child > start.child && childAge.includes(''), t.PartyAgeMissing],
  ];
  return rules.filter(([isBroken]) => isBroken).map(([, message]) => message);
}

/** Summarises the party, such as "2 Adults, 1 Child, 1 Lap Infant". */
export function getPassengerDetails(travelers: Criteria['numTravelers'] | undefined): string {
  if (!travelers) return '';
  const { adults, seniors, childAge, seatInfants, lapInfants } = travelers;
  const t = texts();
  const counts: [count: number, one: string, more: string][] = [
    [adults, t.PartyAdult, t.PartyAdults],
    [seniors, t.PartySenior, t.PartySeniors],
    [childAge?.length ?? 0, t.PartyChild, t.PartyChildren],
    [seatInfants, t.SeatInfant, t.SeatInfants],
    [lapInfants, t.LapInfant, t.LapInfants],
  ];
  return counts
    .filter(([count]) => count > 0)
    .map(([count, one, more]) => `${count} ${count > 1 ? more : one}`)
    .join(', ');
}
