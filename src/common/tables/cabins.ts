import type { Option } from './option';

type Cabin = {
  code: number;
  text: string;
  requestName: string;
  eventName: string;
  /** Key of the cabin's name in the texts of the search form. */
  textKey: 'Coach' | 'PremiumEconomy' | 'Business' | 'First';
};

/** Cabins in the order in which forms list them, with all spellings of their names. */
export const CABINS: readonly Cabin[] = [
  { code: 1, text: 'Coach', requestName: 'ECONOMY', eventName: 'ECONOMY', textKey: 'Coach' },
  {
    code: 5,
    text: 'Premium Economy',
    requestName: 'PREMIUMECONOMY',
    eventName: 'Premium Economy',
    textKey: 'PremiumEconomy',
  },
  { code: 2, text: 'Business', requestName: 'BUSINESS', eventName: 'Business', textKey: 'Business' },
  { code: 3, text: 'First', requestName: 'FIRST', eventName: 'First', textKey: 'First' },
];

export const classOptions: readonly Option<number>[] = CABINS.map(({ code, text }) => ({
  value: code,
  text,
}));
