import type { BaggageOption, BaggageSegment, PassengerSummary } from '../records/baggageAnswer';
import type { BoughtBag } from '../records/confirmationTrip';
import { BaggageType } from './baggageKinds';
import { getPassengerBaggageOptions } from './bagsOnSale';

export const getMinCostFromOptions = (options?: readonly BaggageOption[] | null): number =>
  options?.length ? Math.min(...options.map(({ Price = 0 }) => Price)) : 0;

/** One kind of bag for a passenger, in the plain lists that exist in addition to the option groups. */
type BaggageListEntry = {
  id: string;
  title: string;
  baggageTitle: string;
  type: BaggageType;
  options: BaggageOption[];
  minCost?: number;
};

const checked = (title: string): BaggageListEntry => ({
  id: 'checked-baggage-purchased',
  title,
  baggageTitle: globalThis.iLn.SelfServeResources.AdditionalCheckedBaggageTitle,
  type: BaggageType.FIRST_CHECKED_BAG,
  options: [],
});

const carryOn = (title: string): BaggageListEntry => ({
  id: 'carry-on-baggage-purchased',
  title,
  baggageTitle: globalThis.iLn.SelfServeResources.AdditionalCarryOnBaggageTitle,
  type: BaggageType.CARRYON_BAG,
  options: [],
});

export function getBaggageListForPassenger(
  segment: BaggageSegment | null | undefined,
  paxOrder: number,
): BaggageListEntry[] {
  const { BuyAdditionalCheckedBaggage, BuyAdditionalCarryOnBaggage } = globalThis.iLn.SelfServeResources;
  const { CheckedBaggageOptions, CarryOnBaggageOptions } = getPassengerBaggageOptions(paxOrder, segment);
  const withOptions = (entry: BaggageListEntry, options?: BaggageOption[]) =>
    options?.length ? [{ ...entry, options, minCost: getMinCostFromOptions(options) }] : [];
  return [
    ...withOptions(checked(BuyAdditionalCheckedBaggage), CheckedBaggageOptions),
    ...withOptions(carryOn(BuyAdditionalCarryOnBaggage), CarryOnBaggageOptions),
  ];
}

type PassengerBaggageList = {
  id?: number;
  passenger: PassengerSummary;
  baggageListForPassenger: BaggageListEntry[];
};

/**
 * Returns each passenger's bags on offer. For the fare's lines, see the function of the same name in `fareBagLines`.
 */
export const getBaggageList = (
  segment: BaggageSegment | null | undefined,
  passengers: readonly PassengerSummary[] | null | undefined,
  purchasable: boolean,
): PassengerBaggageList[] =>
  (passengers ?? []).map((passenger) => ({
    id: passenger.PaxOrder,
    passenger,
    baggageListForPassenger: purchasable ? getBaggageListForPassenger(segment, passenger.PaxOrder ?? -1) : [],
  }));

export const checkForPurchasableBaggagesInList = (list?: readonly PassengerBaggageList[] | null): boolean =>
  (list ?? []).some(({ baggageListForPassenger }) => baggageListForPassenger.length > 0);

export function getPurchasedBaggageListForPassenger(bags?: readonly BoughtBag[] | null): BaggageListEntry[] {
  const { CheckedBaggage, CarryOnBaggage } = globalThis.iLn.SelfServeResources;
  const hasBought = (kind: string) => (bags ?? []).some(({ baggageType }) => baggageType === kind);
  return [
    ...(hasBought('Checked') ? [checked(CheckedBaggage)] : []),
    ...(hasBought('CarryOn') ? [carryOn(CarryOnBaggage)] : []),
  ];
}
