import type { BaggageOption, BaggageSegment, PassengerSummary } from '../records/baggageAnswer';
import type { BoughtBag } from '../records/confirmationTrip';
import { BaggageType } from './baggageKinds';
import { getPassengerBaggageOptions } from './baggageOffer';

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

/** The lists are copies, which may be sorted. */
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
    list: BaggageOption[] = [],
  ): OptionGroup<BaggageOption> => ({ type, title, titleWhenSomePurchased, options: [...(list ?? [])] });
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

/** The passengers of a flight who can buy bags or have bought some. */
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

/** Puts the options into order where they lie, the fewest bags first, and tells whether the last is still to be had. */
function isLastOnSale(group?: OptionGroup<BaggageOption>): boolean {
  const options = group?.options ?? [];
  options.sort((one, other) => Number(one.Title) - Number(other.Title) || 0);
  return options.length > 0 && !options.at(-1)?.IsBaggagePurchased;
}

/** Whether any passenger can add a bag. The screens then show the options in the order that this leaves. */
export function checkIfExtraBaggagesArePurchasable(records?: readonly OnSale[] | null) {
  let [carryOnBagPurchasable, checkedBagPurchasable] = [false, false];
  for (const { carryOnBaggageDetails, checkedBaggageDetails } of records ?? []) {
    carryOnBagPurchasable = isLastOnSale(carryOnBaggageDetails) || carryOnBagPurchasable;
    checkedBagPurchasable = isLastOnSale(checkedBaggageDetails) || checkedBagPurchasable;
  }
  return { carryOnBagPurchasable, checkedBagPurchasable };
}
