import type { BaggageOption, BaggageSegment, PassengerSummary } from '../records/baggageAnswer';
import type { BoughtBag } from '../records/confirmationTrip';
import { BaggageType } from './baggageKinds';
import { getPassengerBaggageOptions, isUsedUp } from './bagsOnSale';

export type OptionGroup<Option> = {
  type: BaggageType;
  title: string;
  titleWhenSomePurchased?: string;
  options: Option[];
};

/** What the bags tab shows for one passenger: bags on sale and bags already bought. */
export type PaxBaggageOptions = {
  id?: number;
  passenger: PassengerSummary;
  checkedBaggageDetails: OptionGroup<BaggageOption>;
  carryOnBaggageDetails: OptionGroup<BaggageOption>;
  purchasedCheckedBaggageDetails: OptionGroup<BoughtBag>;
  purchasedCarryOnBaggageDetails: OptionGroup<BoughtBag>;
};

const texts = () => globalThis.iLn.SelfServeResources;

/** Sorts the options in place, the fewest bags first. Each option contains one bag more than the one before. */
const putFewestFirst = (options: BaggageOption[]): BaggageOption[] =>
  options.sort((one, other) => Number(one.Title) - Number(other.Title) || 0);

export function getCheckedAndCarryOnBaggageDetails(
  segment: BaggageSegment | null | undefined,
  paxOrder: number,
  purchasable: boolean,
) {
  const options = purchasable ? getPassengerBaggageOptions(paxOrder, segment) : {};
  const group = (
    type: BaggageType,
    title: string,
    titleWhenSomePurchased: string,
    list?: BaggageOption[],
  ): OptionGroup<BaggageOption> => ({
    type,
    title,
    titleWhenSomePurchased,
    options: putFewestFirst([...(list ?? [])]),
  });
  return {
    checkedBaggageDetails: group(
      BaggageType.CHECKED_BAG,
      texts().PurchasableCheckedBaggageTitle,
      texts().PurchasableCheckedBaggageTitle2,
      options.CheckedBaggageOptions,
    ),
    carryOnBaggageDetails: group(
      BaggageType.CARRYON_BAG,
      texts().PurchasableCarryOnBagTitle,
      texts().PurchasableCarryOnBagTitle2,
      options.CarryOnBaggageOptions,
    ),
  };
}

export function getPaxPurchasedBaggageDetails(bags?: readonly BoughtBag[] | null, paxOrder = 0) {
  const bought = (kind: string) =>
    (bags ?? []).filter(({ paxId, baggageType }) => paxId === paxOrder && baggageType === kind);
  const checkedBaggageDetails: OptionGroup<BoughtBag> = {
    type: BaggageType.CHECKED_BAG,
    title: texts().PurchasedCheckedBaggageTitle,
    options: bought('Checked'),
  };
  const carryOnBaggageDetails: OptionGroup<BoughtBag> = {
    type: BaggageType.CARRYON_BAG,
    title: texts().PurchasedCarryOnBagTitle,
    options: bought('CarryOn'),
  };
  return { checkedBaggageDetails, carryOnBaggageDetails };
}

/** Returns the passengers of a flight who can buy bags or have bought some. */
export function getAllPaxBaggageOptionsList(
  segment: BaggageSegment | null | undefined,
  passengers: readonly PassengerSummary[] | null | undefined,
  boughtBags: readonly BoughtBag[] | null | undefined,
  purchasable: boolean,
): PaxBaggageOptions[] {
  return (passengers ?? [])
    .map((passenger) => {
      const id = passenger.PaxOrder;
      const bought = getPaxPurchasedBaggageDetails(boughtBags, id);
      return {
        id,
        passenger,
        ...getCheckedAndCarryOnBaggageDetails(segment, id ?? -1, purchasable),
        purchasedCheckedBaggageDetails: bought.checkedBaggageDetails,
        purchasedCarryOnBaggageDetails: bought.carryOnBaggageDetails,
      };
    })
    .filter((record) =>
      [
        record.checkedBaggageDetails,
        record.carryOnBaggageDetails,
        record.purchasedCheckedBaggageDetails,
        record.purchasedCarryOnBaggageDetails,
      ].some(({ options }) => options.length > 0),
    );
}

type OnSale = Partial<Pick<PaxBaggageOptions, 'checkedBaggageDetails' | 'carryOnBaggageDetails'>>;

export const checkForAnyPurchasableBaggages = (records?: readonly OnSale[] | null): boolean =>
  (records ?? []).some(
    ({ checkedBaggageDetails, carryOnBaggageDetails }) =>
      checkedBaggageDetails?.options.length || carryOnBaggageDetails?.options.length,
  );

/**
 * Returns for each kind of bag whether any passenger can add one. Also sorts the options in place, because other apps
 * pass their own lists and render them in that order.
 */
export function checkIfExtraBaggagesArePurchasable(records?: readonly OnSale[] | null) {
  const canAnyoneAdd = (kind: keyof OnSale): boolean =>
    (records ?? [])
      .map((record) => putFewestFirst(record[kind]?.options ?? []))
      .some((options) => !isUsedUp(options));
  return {
    carryOnBagPurchasable: canAnyoneAdd('carryOnBaggageDetails'),
    checkedBagPurchasable: canAnyoneAdd('checkedBaggageDetails'),
  };
}
