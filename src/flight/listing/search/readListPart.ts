import { withoutNulls } from '../../../common/withoutNulls';
import { isWholeFare } from '../../fare/isWholeFare';
import type { ListingTab } from '../../store/listing/results';
import type { Contract, Criteria, CriteriaFlight, FlexiFare } from '../../store/types';
import type { ListPart } from '../listingData';

type Read = Pick<ListPart, 'contracts' | 'flexiFares' | 'TabList'> & { criteria?: Criteria | null };

const isFare = (fare: Contract | null) =>
  isWholeFare(fare) && Number.isFinite(fare?.PriceDetails?.DisplayPrice);
const isPriced = (fare: FlexiFare | null) => Number.isFinite(fare?.price);
const isTab = (tab: ListingTab | null) => Boolean(tab?.Title && tab.Value);
const isSearch = ({ numTravelers, flights }: Partial<Criteria>) =>
  Boolean(numTravelers && flights?.every((flight: CriteriaFlight | null) => flight?.flightDate));

/** The list itself where nothing is left out. */
const only = <Item>(list: Item[] | null | undefined, isKept: (item: Item) => boolean) =>
  list?.every(isKept) === false ? list.filter(isKept) : list;

/**
 * What the listing service tells, without what can't be shown, or not be sold as it is: one such fare costs nobody the
 * others.
 */
export function readListPart<Answer extends Read>(answer: Answer | null | undefined): Answer | undefined {
  const read = withoutNulls(answer);
  if (!read) return undefined;
  const { contracts, flexiFares, TabList, criteria } = read;
  return {
    ...read,
    ...(contracts && { contracts: only(contracts, isFare) }),
    ...(flexiFares && { flexiFares: only(flexiFares, isPriced) }),
    ...(TabList && { TabList: only(TabList, isTab) }),
    ...(criteria && { criteria: isSearch(criteria) ? criteria : undefined }),
  };
}
