import { isEnglish } from '../../common/text/language';

/** Text key of each traveller type, by the services' names in lower case. Ages tell the two types of children apart. */
const kinds: Readonly<Record<string, readonly [text: keyof typeof plurals, ages?: string]>> = {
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

const plurals = {
  PartyAdult: 'PartyAdults',
  PartySenior: 'PartySeniors',
  PartyChild: 'PartyChildren',
  InfantOnSeat: 'InfantsOnSeat',
  InfantOnLap: 'InfantsOnLap',
} as const;

/** Returns the traveller type in the current language. Undefined in English, where the lists have their own words. */
export function travellerKind(type: string, hasAges = false, count = 1): string | undefined {
  if (isEnglish()) return undefined;
  const [key, ages] = kinds[type.toLowerCase()] ?? [];
  if (!key) return undefined;
  const text = globalThis.iLn.TravelerResources[count > 1 ? plurals[key] : key];
  return hasAges && ages ? `${text} (${ages})` : text;
}
