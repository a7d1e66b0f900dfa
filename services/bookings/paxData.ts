import type { Contract } from '../offers/contract';
import { toCriteria } from '../offers/search';
import { paxTypes, travellersOf } from '../offers/travellers';
import { emptyTraveller, type Person, savedTravellers } from './member';

const reaches = ({ search }: Contract, airport: string) =>
  search.segments.some(({ from, to }) => from === airport || to === airport);

/**
 * Returns the travellers that were saved for this contract. Before that, returns empty records, the first of which
 * holds the details of a signed-in member.
 */
export function travellerList({ kept, search }: Contract, person: Person | undefined) {
  if (kept.paxinfo) return kept.paxinfo;
  const [member] = savedTravellers(person);
  return travellersOf(search).map(({ Type, Order }) =>
    Order === 0 && member?.Type === Type ? { ...member, Order } : emptyTraveller(Type, Order),
  );
}

export const needsPassport = ({ search }: Contract) => toCriteria(search).isInternationalSearch;

export function paxData(contract: Contract, person: Person | undefined) {
  const { kept } = contract;
  return {
    travelers: travellerList(contract, person),
    savedTravelerList: savedTravellers(person),
    paxDates: paxTypes.map(({ type, minAge, maxAge }) => ({ paxType: type, minAge, maxAge })),
    isTravelerValidated: Boolean(kept.paxinfo),
    isTitleRequired: false,
    isPassportRequired: needsPassport(contract),
    isPassportCountryMandatory: needsPassport(contract),
    isCubaRequired: reaches(contract, 'HAV'),
    cubaDestinationDetail: kept.cubaDestinationDetail ?? null,
  };
}
