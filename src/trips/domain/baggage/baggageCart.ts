/*
 * Turns the bags in the cart into priced lines for display and into the selections of the purchase
 * request. A cart item only refers to a bag, by passenger, flight and option title, and
 * `findOption` looks up the rest in the offer for both uses. Prices therefore follow the offer
 * that is passed in, not the moment when the bag was chosen.
 */
import type {
  BaggageAnswer,
  BaggageOption,
  BaggageSegment,
  BaggageSelection,
  PassengerSummary,
} from '../records/baggageAnswer';
import { CartItemType } from '../vocabulary/additionalServices';
import { BaggageType, CheckedBaggageCategory } from './baggageKinds';
import { chargesBagFee, getTotalAOSFeesForBaggage, optionPrice } from './bagPrices';
import { getBaggageSegments, getPassengerBaggageOptions } from './bagsOnSale';

/** A bag in the cart. `segment` is the index of the flight in the offer, and `title` identifies the option. */
export type BaggageCartItem = {
  type?: string;
  /**
   * Matched against `PaxOrder`, so it is not a position in the passenger list.
   */
  paxOrder?: number;
  /**
   * A position in the list of segments, so the items only fit the offer from which they were
   * chosen.
   */
  segment?: number;
  baggageSegment?: string;
  title?: string | number;
  baggageType?: string;
  displayTitle?: string;
};

type BaggageCartLine = BaggageOption &
  BaggageCartItem & {
    AOSChargePerBag?: number;
    passenger?: PassengerSummary;
    description?: string;
    /** True if the line cannot be removed. */
    disabled?: boolean;
  };

export function getBaggageTitleForCart(type: string | undefined, suffix = ''): string {
  const { CarryOnBagCartTitle, CheckedBagCartTitle } = globalThis.iLn.SelfServeResources;
  if (type === BaggageType.CARRYON_BAG) return `${CarryOnBagCartTitle} ${suffix}`;
  return CheckedBaggageCategory.includes(type) ? `${CheckedBagCartTitle} ${suffix}` : suffix;
}

/**
 * Returns an object even if nothing matches. It then has no price or selections, so the bag adds
 * nothing to the fees or the request.
 */
function findOption(
  { paxOrder, baggageType, title }: BaggageCartItem,
  segment?: BaggageSegment,
): BaggageOption & { AOSChargePerBag?: number } {
  const { AOSChargePerBag, CarryOnBaggageOptions, CheckedBaggageOptions } = getPassengerBaggageOptions(
    paxOrder ?? -1,
    segment,
  );
  let options: BaggageOption[] | undefined;
  if (baggageType === BaggageType.CARRYON_BAG) options = CarryOnBaggageOptions;
  else if (baggageType === BaggageType.CHECKED_BAG || baggageType === BaggageType.FIRST_CHECKED_BAG)
    options = CheckedBaggageOptions;
  // Taken from the last option of the list and spread after the chosen one, so it replaces that
  // option's own value.
  const isListLate = options?.at(-1)?.isListLate;
  return { ...options?.find((option) => option.Title === title), isListLate, AOSChargePerBag };
}

const passengerOf = (item: BaggageCartItem, passengers?: readonly PassengerSummary[] | null) =>
  passengers?.find(({ PaxOrder }) => PaxOrder === item.paxOrder);

/**
 * `lines` must be the bag lines alone. They only decide on the description, which is left empty if
 * the cart has no checked bag.
 */
function feeLine(lines: BaggageCartLine[], total: number): BaggageCartLine {
  const { BaggageFeeTitle, BaggageFeeDescription } = globalThis.iLn.SelfServeResources;
  const hasCheckedBag = lines.some(({ baggageType }) => CheckedBaggageCategory.includes(baggageType));
  return {
    Price: total,
    displayTitle: BaggageFeeTitle,
    description: hasCheckedBag ? BaggageFeeDescription : '',
    type: CartItemType.EXTRA_BAGGAGE,
    disabled: true,
  };
}

/** Returns the cart lines for the chosen bags, plus one for the agency's fee if there is any. */
export function getAllBaggageDetails(
  items?: readonly BaggageCartItem[] | null,
  segments?: readonly BaggageSegment[] | null,
  passengers?: readonly PassengerSummary[] | null,
): BaggageCartLine[] {
  // The order of the spreads matters: fields of the item win over those of the option, and `Price`
  // comes last to replace the option's own with the result of `optionPrice`. An item without a
  // segment looks up index -1, finds none and gets no route.
  const lines = (items ?? []).map((item): BaggageCartLine => {
    const passenger = passengerOf(item, passengers);
    const segment = segments?.[item.segment ?? -1];
    const option = findOption(item, segment);
    const name = [passenger?.FirstName, passenger?.LastName].filter(Boolean).join(' ');
    const route = segment ? `(${segment.Origin} - ${segment.Destination})` : '';
    return {
      ...option,
      ...item,
      passenger,
      Price: optionPrice(option),
      description: `${name} ${route}`,
    };
  });

  // Each line counts its fee once per selection, so a charge of 10 with two selections adds 20.
  // The sum needs the fields that `findOption` put on the lines. The extra line appears only if
  // the agency charges per bag and the sum is above 0.
  const fees = getTotalAOSFeesForBaggage(lines);
  return chargesBagFee() && fees > 0 ? [...lines, feeLine(lines, fees)] : lines;
}

/** Returns the part of the purchase request for the bags in the cart. */
export const getBookBaggageSelectionList = (
  answer?: BaggageAnswer | null,
  items?: readonly BaggageCartItem[] | null,
): BaggageSelection[] =>
  (items ?? [])
    .filter((item) => passengerOf(item, answer?.PassengerList))
    .flatMap(
      (item) => findOption(item, getBaggageSegments(answer)[item.segment ?? -1]).BookBaggageSelections ?? [],
    );
