import type { BaggageOption } from '../records/baggageAnswer';

/** Of all the bags of an option together. The service that is bought knows it best, where there is only one. */
export const optionPrice = ({ BookBaggageSelections: selections, Price }: BaggageOption) =>
  selections?.length === 1 ? selections[0]?.TotalPrice : Price;

/** Whether the agency charges a fee for each bag, beside the airline's price. */
export const chargesBagFee = (): boolean =>
  globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableBaggageFeePerBaggage ?? false;

type ChosenOption = BaggageOption & { AOSChargePerBag?: number };

/** That fee for all bags of the cart. */
export const getTotalAOSFeesForBaggage = (
  lines?: readonly (ChosenOption | null | undefined)[] | null,
): number =>
  (lines ?? []).reduce(
    (total, line) => total + (line?.AOSChargePerBag ?? 0) * (line?.BookBaggageSelections?.length ?? 0),
    0,
  );
