import { getParsedData } from '../../../common/storage/parsedData';
import type { BrandMessage } from '../records/confirmationTrip';
import { getBaggageCapacity } from './baggageCapacity';
import { BaggageType } from './baggageKinds';

export const BaggageGroupName = 'Baggage';

export const BrandMessageServiceType = {
  FREE_SERVICE: 'F',
  NOT_OFFERED: 'N',
  CHARGEABLE: 'C',
  DISPLAYED_BUT_NOT_OFFERED: 'D',
} as const;

type Lines = readonly BrandMessage[] | null | undefined;

/** What the fare says about one kind of bag. */
export type BaggageItem = {
  id: BaggageType;
  type: BaggageType;
  title: string;
  capacity: string;
  isIncluded?: boolean;
};

const titleKeys = {
  PERSONAL_ITEMS: 'PersonalItem',
  CARRYON_BAG: 'CarryOnBag',
  CHECKED_BAG: 'CheckedBag',
  FIRST_CHECKED_BAG: 'FirstCheckedBag',
  SECOND_CHECKED_BAG: 'SecondCheckedBag',
} as const;

/**
 * Finds the fare's line about a kind of bag by the words for that kind. If several words match, the last one counts.
 */
export function getBaggageFromBrandMessage(
  lines: Lines,
  type: BaggageType = BaggageType.NONE,
): BaggageItem | null {
  const texts = globalThis.iLn.SelfServeResources;
  const keywords = getParsedData<Partial<Record<string, string[]>> | null>(texts.BaggageTypeIdentifiers, {});
  const line = (keywords?.[type] ?? [])
    .map((keyword) => lines?.find(({ Description }) => Description?.toLowerCase().includes(keyword)))
    .filter(Boolean)
    .at(-1);
  if (!line) return null;
  return {
    id: type,
    type,
    title: type === BaggageType.NONE ? '' : texts[titleKeys[type]],
    capacity: getBaggageCapacity(line.WebServiceDescription),
    isIncluded: line.ServiceType === BrandMessageServiceType.FREE_SERVICE,
  };
}

/**
 * Returns the fare's lines about bags. For the bags on offer, see the function of the same name in `siteBaggageLists`.
 */
export const getBaggageList = (lines?: Lines): BrandMessage[] =>
  (lines ?? []).filter(({ GroupName }) => GroupName === BaggageGroupName);

const countOf = (lines: Lines, keywords: string) =>
  (lines ?? []).filter(({ Description }) => Description?.includes(keywords)).length;

export const getCarryOnBaggageCount = (lines?: Lines): number => countOf(lines, 'CARRY ON HAND BAGGAGE');
export const getCheckedBaggageCount = (lines?: Lines): number => countOf(lines, 'CHECKED BAG');
