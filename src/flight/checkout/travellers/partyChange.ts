import type { Criteria, Travelers } from '../../store/types';

/** The kinds of traveller in the order of every record. */
export const travelerTypes = [
  { name: 'adults', label: 'Adult', plural: 'Adults', range: '16-64', most: 9 },
  { name: 'seniors', label: 'Senior', plural: 'Seniors', range: '65+', most: 9 },
  { name: 'child', label: 'Child', plural: 'Children', range: '2-15', most: 8 },
  { name: 'infantsOnSeat', label: 'Infant on Seat', plural: 'Infants on Seat', range: 'under 2', most: 8 },
  { name: 'infantsOnLap', label: 'Infant on Lap', plural: 'Infants on Lap', range: 'under 2', most: 8 },
] as const;

export type TravelerKind = (typeof travelerTypes)[number]['name'];
type Ages = NonNullable<Travelers['childAge']>;
/** A party whose children have an age each; an empty text where none is chosen yet. */
export type Party = Record<TravelerKind, number> & { childAge: Ages };

const LARGEST = 9;
const AGE_OF_FORMER_CHILD = 7;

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

/** One more or one less of a kind. A child that takes the place of one who travelled before needs no new age. */
export function countTravelers(party: Party, kind: TravelerKind, count: number, start: Party): Party {
  if (kind !== 'child') return { ...party, [kind]: count };
  const ages = party.childAge.slice(0, count);
  while (ages.length < count) ages.push(ages.length < start.child ? AGE_OF_FORMER_CHILD : '');
  return { ...party, child: count, childAge: ages };
}

export const isSameParty = (one: Party, other: Party): boolean =>
  travelerTypes.every(({ name }) => one[name] === other[name]);

/** Why nobody could fly in this party. */
export function partyMessages(party: Party, start: Party): string[] {
  const { adults, seniors, child, infantsOnSeat, infantsOnLap, childAge } = party;
  const grownUps = adults + seniors;
  const total = grownUps + child + infantsOnSeat + infantsOnLap;
  if (total > LARGEST) {
    const number = globalThis.torvikSetting?.ContactSettings?.GroupTravelNumber ?? '';
    return [
      `Our site can search for flights for up to 9 passengers at once. If you are planning to travel with a group, please call our Group Travel Experts at ${number}. We will find your group the best deal!`,
    ];
  }
  const rules: [isBroken: boolean, message: string][] = [
    [total === 0, 'Please select at least one traveler.'],
    [grownUps === 0, 'Please select at least 1 adult or 1 senior.'],
    [infantsOnLap > grownUps, 'Each infant on Lap must have a corresponding adult or senior.'],
    [infantsOnLap + infantsOnSeat > 2 * grownUps, 'Maximum 2 Infants are allowed with one Adult or Senior.'],
    [child > start.child && childAge.includes(''), 'Please confirm age of the child to continue'],
  ];
  return rules.filter(([isBroken]) => isBroken).map(([, message]) => message);
}

/** "2 Adults, 1 Child, 1 Lap Infant" */
export function getPassengerDetails(travelers: Criteria['numTravelers'] | undefined): string {
  if (!travelers) return '';
  const { adults, seniors, childAge, seatInfants, lapInfants } = travelers;
  const counts: [count: number, one: string, more: string][] = [
    [adults, 'Adult', 'Adults'],
    [seniors, 'Senior', 'Seniors'],
    [childAge?.length ?? 0, 'Child', 'Children'],
    [seatInfants, 'Seat Infant', 'Seat Infants'],
    [lapInfants, 'Lap Infant', 'Lap Infants'],
  ];
  return counts
    .filter(([count]) => count > 0)
    .map(([count, one, more]) => `${count} ${count > 1 ? more : one}`)
    .join(', ');
}
