import { getParsedData } from '../../../common/storage/parsedData';
import { getBooking } from '../booking/getBooking';
import { getFlights } from '../booking/tripFlights';
import type { BrandMessage, MaybeTrip } from '../records/confirmationTrip';
import { BaggageType, CheckedBaggageCategory } from './baggageKinds';
import { type BaggageItem, getBaggageFromBrandMessage, getBaggageList } from './fareBagLines';

export const getBaggagePolicyUrl = (trip?: MaybeTrip): string =>
  getBooking(trip).externalLinks?.baggageFees ?? '';

type FlightAllowance = {
  personalItems: BaggageItem | null;
  carryOnBaggage: BaggageItem | null;
  firstCheckedBaggage: BaggageItem | null;
  secondCheckedBaggage: BaggageItem | null;
  checkedBaggage: BaggageItem | null;
  includedItems: BaggageType[];
  notIncludedItems: BaggageType[];
};

/** Returns the bags that the fare of a flight mentions, and which of them are included. */
export function getIncludedNotIncludedBaggages(trip?: MaybeTrip, orderID = 0): FlightAllowance {
  const flight = getFlights(trip).find((one) => one.orderID === orderID);
  const messages = getParsedData<BrandMessage[]>(flight?.dbBrandMessage, []);
  const lines = getBaggageList(Array.isArray(messages) ? messages : []);

  const personalItems = getBaggageFromBrandMessage(lines, BaggageType.PERSONAL_ITEMS);
  const carryOnBaggage = getBaggageFromBrandMessage(lines, BaggageType.CARRYON_BAG);
  const firstCheckedBaggage = getBaggageFromBrandMessage(lines, BaggageType.FIRST_CHECKED_BAG);
  const secondCheckedBaggage = getBaggageFromBrandMessage(lines, BaggageType.SECOND_CHECKED_BAG);
  const checkedBaggage = getBaggageFromBrandMessage(lines, BaggageType.CHECKED_BAG);

  // The words "checked bag" also match the lines about the first and the second checked bag.
  const isGeneral = !firstCheckedBaggage && !secondCheckedBaggage;
  const found = [
    personalItems,
    carryOnBaggage,
    firstCheckedBaggage,
    secondCheckedBaggage,
    isGeneral ? checkedBaggage : null,
  ].filter((item) => item !== null);
  return {
    personalItems,
    carryOnBaggage,
    firstCheckedBaggage,
    secondCheckedBaggage,
    checkedBaggage,
    includedItems: found.filter(({ isIncluded }) => isIncluded).map(({ type }) => type),
    notIncludedItems: found.filter(({ isIncluded }) => !isIncluded).map(({ type }) => type),
  };
}

type BaggageInclusion = 'Included' | 'Not-Included' | 'Unknown';

/**
 * Returns for analytics whether the first flights include bags. Lines about a first or second checked bag do not count.
 */
export function getBaggageStatusBooking(trip?: MaybeTrip, flightCount = 0) {
  const allowances = Array.from({ length: flightCount }, (_, orderID) =>
    getIncludedNotIncludedBaggages(trip, orderID),
  );
  const statusOf = (type: BaggageType): BaggageInclusion => {
    if (allowances.some(({ includedItems }) => includedItems.includes(type))) return 'Included';
    return allowances.some(({ notIncludedItems }) => notIncludedItems.includes(type))
      ? 'Not-Included'
      : 'Unknown';
  };
  return {
    checkedBagStatus: statusOf(BaggageType.CHECKED_BAG),
    carryOnBagStatus: statusOf(BaggageType.CARRYON_BAG),
  };
}

/** Returns the baggage rows below a flight in the trip tab. */
export function getModifiedBaggageListDetails(items?: readonly BaggageItem[] | null) {
  const row = (type: BaggageType, title: string, types: readonly unknown[]) => {
    const ofKind = (items ?? []).filter((item) => types.includes(item.type));
    return ofKind.length
      ? [{ id: type, type, title, isIncluded: ofKind.some(({ isIncluded }) => isIncluded) }]
      : [];
  };
  return [
    ...row(BaggageType.PERSONAL_ITEMS, 'Personal Items', [BaggageType.PERSONAL_ITEMS]),
    ...row(BaggageType.CARRYON_BAG, 'Carry On Bag', [BaggageType.CARRYON_BAG]),
    ...row(BaggageType.CHECKED_BAG, 'Checked Bag', CheckedBaggageCategory),
  ];
}
