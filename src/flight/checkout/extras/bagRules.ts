import { writeAmount } from '../../../common/money/prices';
import { isEnglish } from '../../../common/text/language';
import type { Currency } from '../../../platform/globals';
import type { BaggageOption, BaggageSegment, PassengerBaggage } from '../../store/payment/records';
import { travellerKind } from '../travellerKinds';

export const CHECKED = 1;
export const CARRY_ON = 2;
export const NO_BAG = '-1';

export const isChosen = ({ SelectedBaggageIndex }: BaggageOption): boolean => SelectedBaggageIndex !== -1;

export const optionsOf = (bags?: PassengerBaggage) => ({
  carryOn: bags?.BaggageOptionData?.CarryOnBaggageOptions ?? [],
  checked: bags?.BaggageOptionData?.CheckedBaggageOptions ?? [],
});

export function hasOptions(bags?: PassengerBaggage): boolean {
  const { carryOn, checked } = optionsOf(bags);
  return carryOn.length + checked.length > 0;
}

/** Returns the first trip for which bags are sold, judging by the options of its first passenger. */
export const segmentWithBags = (segments: readonly BaggageSegment[]) =>
  segments.find(({ PassengerBaggage }) => hasOptions(PassengerBaggage?.[0]));

export const isAnyChosen = (segments: readonly BaggageSegment[]): boolean =>
  segments.some(({ PassengerBaggage }) =>
    PassengerBaggage.map(optionsOf).some(({ carryOn, checked }) => [...carryOn, ...checked].some(isChosen)),
  );

/** True if the fare includes a carry-on bag on every trip. */
export const isCarryOnFree = (segments: readonly BaggageSegment[]): boolean =>
  segments.length > 0 && segments.every(({ IsNDCUA }) => IsNDCUA);

/**
 * True if the choice for the outbound trip can also be applied to the return trip. Both must offer every passenger the
 * same number of carry-on and checked-bag options.
 */
export function isApplytoAllShow([outbound, inbound]: readonly BaggageSegment[]): boolean {
  if (!outbound || !inbound) return false;
  return outbound.PassengerBaggage.every((bags, passenger) => {
    const [there, home] = [optionsOf(bags), optionsOf(inbound.PassengerBaggage[passenger])];
    return (
      hasOptions(bags) &&
      there.carryOn.length === home.carryOn.length &&
      there.checked.length === home.checked.length
    );
  });
}

/** Returns the agency's fee per bag: that of the outbound trip or, without one, of the return trip. */
export const feePerBag = ([outbound, inbound]: readonly BaggageSegment[]): number =>
  outbound?.AOSChargePerBag || inbound?.AOSChargePerBag || 0;

/** Returns the agency's fee for all chosen bags. */
export function serviceFee(segments: readonly BaggageSegment[]): number {
  let bags = 0;
  for (const { PassengerBaggage } of segments) {
    for (const { carryOn, checked } of PassengerBaggage.map(optionsOf)) {
      bags += carryOn.filter(isChosen).length;
      for (const option of checked.filter(isChosen)) bags += option.BaggageCount;
    }
  }
  return bags * feePerBag(segments);
}

export function getOptionDisplay({ Title, Price }: BaggageOption, currency: Currency): string {
  const amount = Price * currency.ratio;
  const price =
    isEnglish() && globalThis.appSettings.DisplayFrCaSymbol
      ? `${amount.toFixed(2)} ${currency.symbol}`
      : writeAmount(amount, currency, { otherDollars: 'symbol' });
  return `${Title} = ${price}`;
}

/** Returns the entries of the drop-down list for checked bags. */
export const createOptionsForBaggage = (options: readonly BaggageOption[], currency: Currency) => [
  { value: NO_BAG, label: globalThis.iLn.PaymentResources.Select },
  ...options.map((option, index) => ({ value: String(index), label: getOptionDisplay(option, currency) })),
];

/** Removes the weight in parentheses from a label, because the closed drop-down list does not show it. */
export function getSelectedBaggageText(label: string): string {
  const [from, to] = [label.indexOf('('), label.indexOf(')')];
  return from < 0 || to < from ? label : label.slice(0, from).trimEnd() + label.slice(to + 1);
}

export function paxTypeText(type: string): string {
  const { SeatInfantWithBags, LapInfantWithBags } = globalThis.iLn.TravelerResources;
  const infants: Readonly<Record<string, string>> = {
    INFANTONSEAT: SeatInfantWithBags,
    INFANTINLAP: LapInfantWithBags,
  };
  return travellerKind(type) ?? infants[type] ?? type.charAt(0) + type.slice(1).toLowerCase();
}
