import type { Travelers } from '../types';

export type TravelerChange = { travelerType: string; value: number | string; index?: number };

const counts: Record<string, keyof Travelers> = {
  ADULTS: 'adults',
  SENIORS: 'seniors',
  IL: 'infantsOnLap',
  IS: 'infantsOnSeat',
};

export function changeTravelers(
  travelers: Travelers,
  { travelerType, value, index = 0 }: TravelerChange,
): Travelers {
  const ages = travelers.childAge ?? [];
  if (travelerType === 'CHILD') {
    const child = Number(value);
    return { ...travelers, child, childAge: Array.from({ length: child }, (_, place) => ages[place] ?? '') };
  }
  if (travelerType === 'CHILDAGE') {
    const age = value === '' ? '' : Number.parseInt(String(value), 10);
    const chosen = ages.length ? index : 0;
    // A search that was stored or linked may name fewer ages than children.
    const childAge = Array.from({ length: Math.max(ages.length, chosen + 1) }, (_, place) =>
      place === chosen ? age : (ages[place] ?? ''),
    );
    return { ...travelers, childAge };
  }
  const count = counts[travelerType];
  return count ? { ...travelers, [count]: value } : travelers;
}
