import type { BaggageOption } from '../records/baggageAnswer';

/**
 * Returns the price of all bags in an option. With a single selection, the price of that selection is more accurate.
 */
export const optionPrice = ({ BookBaggageSelections: selections, Price }: BaggageOption) =>
  selections?.length === 1 ? selections[0]?.TotalPrice : Price;

/** Returns whether the agency charges a fee for each bag, in addition to the airline's price. */
export const chargesBagFee = (): boolean =>
  globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableBaggageFeePerBaggage ?? false;

type ChosenOption = BaggageOption & { AOSChargePerBag?: number };

/** Returns the agency's fees for all bags in the cart. */
export const getTotalAOSFeesForBaggage = (
  lines?: readonly (ChosenOption | null | undefined)[] | null,
): number =>
  (lines ?? []).reduce(
    (total, line) => total + (line?.AOSChargePerBag ?? 0) * (line?.BookBaggageSelections?.length ?? 0),
    0,
  );
