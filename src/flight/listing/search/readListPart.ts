import mapValues from 'lodash/mapValues';
import { withoutNulls } from '../../../common/http/withoutNulls';
import { FARE_TEXTS, isCompleteFare } from '../../fare/isCompleteFare';
import { CHOICE_FIELDS } from '../../filters/filterTables';
import type { ListingTab } from '../../store/listing/results';
import type { Contract, Criteria, CriteriaFlight, FilterOption, FlexiFare } from '../../store/types';
import type { ListPart } from '../listingData';

type CheckedParts = Pick<ListPart, 'contracts' | 'flexiFares' | 'TabList' | 'DefaultFlightFilter'> & {
  criteria?: Criteria | null;
  selectedTrip?: Contract | null;
  soldoutContract?: Contract | null;
};

const TEXTS = [...FARE_TEXTS, ...Object.values(CHOICE_FIELDS), 'Code', 'Text'];

/** True if a fare can be shown and opened. Opening a fare requires its ids. */
const isFare = (fare: Contract | null) =>
  isCompleteFare(fare) &&
  fare!.XmlId !== undefined &&
  Boolean(fare!.ContractLocatorKey) &&
  Number.isFinite(fare?.PriceDetails?.DisplayPrice);
const isPriced = (fare: FlexiFare | null) => Number.isFinite(fare?.price);
const isTab = (tab: ListingTab | null) => Boolean(tab?.Title && tab.Value);
const isOption = (option: FilterOption | null) => Boolean(option?.Code);
const isSearch = ({ numTravelers, flights }: Partial<Criteria>) =>
  Boolean(numTravelers && flights?.every((flight: CriteriaFlight | null) => flight?.flightDate));

const completeFare = (fare: Contract) => (isCompleteFare(fare) ? fare : undefined);

/** Filters a list. Returns the same array if nothing is removed. */
const keepValid = <Item>(list: Item[] | null | undefined, isKept: (item: Item) => boolean) =>
  list?.every(isKept) === false ? list.filter(isKept) : list;

/**
 * Returns a response of the listing service without anything that cannot be shown or sold. One such fare must not hide
 * the others.
 */
export function readListPart<Answer extends CheckedParts>(
  answer: Answer | null | undefined,
): Answer | undefined {
  const read = withoutNulls(answer, TEXTS);
  if (!read) return undefined;
  const { contracts, selectedTrip, soldoutContract, flexiFares, TabList, criteria } = read;
  const { DefaultFlightFilter: filter } = read;
  return {
    ...read,
    ...(contracts && { contracts: keepValid(contracts, isFare) }),
    ...(selectedTrip && { selectedTrip: completeFare(selectedTrip) }),
    ...(soldoutContract && { soldoutContract: completeFare(soldoutContract) }),
    ...(flexiFares && { flexiFares: keepValid(flexiFares, isPriced) }),
    ...(TabList && { TabList: keepValid(TabList, isTab) }),
    ...(filter && {
      // All lists in the filter contain options.
      DefaultFlightFilter: mapValues(filter, (all) => (Array.isArray(all) ? keepValid(all, isOption) : all)),
    }),
    ...(criteria && { criteria: isSearch(criteria) ? criteria : undefined }),
  };
}
