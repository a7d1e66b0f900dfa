import type { TravelerResources } from '../../data/resources/en-us/TravelerResources';

/** What the services call the kinds of travellers, in small letters, and the age that two of them are told by. */
const kinds: Readonly<Record<string, readonly [text: keyof typeof TravelerResources, ages?: string]>> = {
  adult: ['PartyAdult'],
  senior: ['PartySenior'],
  child: ['PartyChild', '2-11'],
  kid: ['PartyChild', '12-15'],
  infantonseat: ['InfantOnSeat'],
  'seat infant': ['InfantOnSeat'],
  infantinlap: ['InfantOnLap'],
  'lap infant': ['InfantOnLap'],
  infants: ['InfantOnLap'],
};

/** A kind of traveller in the traveller's own language; nothing in English, where the lists have their own words. */
export function travellerKind(type: string, hasAges = false): string | undefined {
  if (/^en/i.test(globalThis.culture)) return undefined;
  const [key, ages] = kinds[type.toLowerCase()] ?? [];
  if (!key) return undefined;
  const text = globalThis.iLn.TravelerResources[key];
  return hasAges && ages ? `${text} (${ages})` : text;
}
