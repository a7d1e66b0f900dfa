import type {
  BaggageAnswer,
  BaggageOption,
  BaggageSegment,
  PassengerBaggage,
} from '../records/baggageAnswer';

type Answer = BaggageAnswer | null | undefined;
type Segment = BaggageSegment | null | undefined;

export const getBaggageSegments = (answer: Answer): BaggageSegment[] => answer?.BaggageSegments ?? [];

export const getAllPassengerBaggages = (answer: Answer): (PassengerBaggage[] | undefined)[] =>
  getBaggageSegments(answer).map(({ PassengerBaggage }) => PassengerBaggage);

export const getPassengerBaggageByPaxOrder = (
  paxOrder: number,
  segment: Segment,
): PassengerBaggage | undefined => segment?.PassengerBaggage?.[paxOrder];

type PassengerBaggageOptions = NonNullable<PassengerBaggage['BaggageOptionData']> & {
  AOSChargePerBag?: number;
};

export function getPassengerBaggageOptions(paxOrder: number, segment: Segment): PassengerBaggageOptions {
  const baggage = getPassengerBaggageByPaxOrder(paxOrder, segment);
  return baggage ? { ...baggage.BaggageOptionData, AOSChargePerBag: segment?.AOSChargePerBag } : {};
}

const optionLists = (segments: readonly BaggageSegment[] | null | undefined) =>
  (segments ?? [])
    .flatMap((segment) => segment?.PassengerBaggage ?? [])
    .map((baggage) => ({
      carryOn: baggage?.BaggageOptionData?.CarryOnBaggageOptions ?? [],
      checked: baggage?.BaggageOptionData?.CheckedBaggageOptions ?? [],
    }));

export const hasPurchasedBaggage = (answer: Answer): boolean =>
  optionLists(getBaggageSegments(answer)).some(({ carryOn, checked }) =>
    [...carryOn, ...checked].some((option) => option.IsBaggagePurchased),
  );

/** True if no more bags can be bought. Each option has one bag more than the one before, so the last one decides. */
export const isUsedUp = (options: readonly BaggageOption[]): boolean =>
  !options.length || Boolean(options.at(-1)?.IsBaggagePurchased);

export const hasAllExtraBaggagesPurchased = (answer: Answer): boolean =>
  hasPurchasedBaggage(answer) &&
  optionLists(getBaggageSegments(answer)).every(
    ({ carryOn, checked }) => isUsedUp(carryOn) && isUsedUp(checked),
  );

/** Returns for each kind of bag whether any passenger on any flight has an option that is not bought yet. */
export function checkExtraBaggagesInAllLegs(segments?: readonly BaggageSegment[] | null) {
  const lists = optionLists(segments);
  const isOffered = (kind: 'carryOn' | 'checked') =>
    lists.some((list) => list[kind].some((option) => !option.IsBaggagePurchased));
  return { carryOnBag: isOffered('carryOn'), checkedBag: isOffered('checked') };
}
