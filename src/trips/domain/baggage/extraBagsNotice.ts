import { parameterizedString } from '../../../common/text/placeholders';
import { baggageRulesAddress } from '../../../kit/addresses/siteAddresses';
import type { BoughtBag, TripFlight } from '../records/confirmationTrip';
import { BaggageType, CheckedBaggageCategory } from './baggageKinds';
import { checkIfExtraBaggagesArePurchasable, type PaxBaggageOptions } from './bagsByTraveller';
import type { BaggageItem } from './fareBagLines';

export const BaggageNudgeType = {
  DEFAULT: 'DEFAULT',
  WARNING: 'WARNING',
  /** A warning across the full width. */
  FULL_COVERED_WARNING: 'FULL_COVERED_WARNING',
} as const;
export type BaggageNudgeType = keyof typeof BaggageNudgeType;

/** Placeholders for links in a notice. */
export const BaggageNudgeUrlMap = {
  AIRLINE_NAME: 'airline_name',
  AIRLINE_NAME_BAGGAGE_POLICY: 'airline_name_baggage_policy',
} as const;

/** The notice above the extra bags. Without `nudgeType`, it is a plain notice and not a warning. */
export type BaggageNudge = {
  show: boolean;
  nudgeType?: BaggageNudgeType;
  title?: string;
  description?: string;
  err?: unknown;
};

/**
 * Notices by three conditions: a checked bag is included, a carry-on bag is included, extra bags can be bought. For the
 * last one, only the kind that is not included counts: checked bags if neither is, any bag if both are.
 */
const nudges = {
  'true|true|true': [undefined, 'BaggageNudgeForCheckedCarryOnIncludedExtraPurchasable'],
  'true|true|false': ['FULL_COVERED_WARNING', 'BaggageNudgeForCheckedCarryonIncludedExtraNotPurchasable'],
  'true|false|true': ['WARNING', 'BaggageNudgeForCarryonNotIncludedExtraPurchasable'],
  'true|false|false': ['FULL_COVERED_WARNING', 'BaggageNudgeForCarryonNotIncludedExtraNotPurchasable'],
  'false|true|true': ['WARNING', 'BaggageNudgeForCheckedNotIncludedExtraPurchasable'],
  'false|true|false': ['FULL_COVERED_WARNING', 'BaggageNudgeForCheckedNotIncludedExtraNotPurchasable'],
  'false|false|true': ['WARNING', 'BaggageNudgeForCheckedCarryonNotIncludedExtraPurchasable'],
  'false|false|false': [
    'FULL_COVERED_WARNING',
    'BaggageNudgeForCheckedCarryonNotIncludedExtraNotPurchasable',
  ],
} as const;

type TextKey =
  | (typeof nudges)[keyof typeof nudges][1]
  | 'BaggageNudgeForIncludedUnknownExtraPurchasable'
  | 'BaggageNudgeForIncludedUnknownExtraNotPurchasable'
  | 'BaggageNudgeForPurchasedAndPurchasable';

function createNudge(nudgeType: BaggageNudgeType | undefined, key: TextKey): BaggageNudge {
  try {
    return { show: true, nudgeType, ...JSON.parse(globalThis.iLn.SelfServeResources[key] || '{}') };
  } catch (err) {
    return { show: false, err };
  }
}

export function getBaggageNudgeDetails(
  boughtBags?: readonly BoughtBag[] | null,
  allowance?: readonly BaggageItem[] | null,
  passengers?: readonly PaxBaggageOptions[] | null,
): BaggageNudge {
  const checked = allowance?.find(({ type }) => CheckedBaggageCategory.includes(type));
  const carryOn = allowance?.find(({ type }) => type === BaggageType.CARRYON_BAG);
  const { carryOnBagPurchasable, checkedBagPurchasable } = checkIfExtraBaggagesArePurchasable(passengers);
  const anyPurchasable = carryOnBagPurchasable || checkedBagPurchasable;

  if (!checked || !carryOn)
    return createNudge(
      'WARNING',
      anyPurchasable
        ? 'BaggageNudgeForIncludedUnknownExtraPurchasable'
        : 'BaggageNudgeForIncludedUnknownExtraNotPurchasable',
    );
  if (boughtBags?.length)
    return anyPurchasable
      ? createNudge(undefined, 'BaggageNudgeForPurchasedAndPurchasable')
      : { show: false };

  let extra = checkedBagPurchasable;
  if (checked.isIncluded) extra = carryOn.isIncluded ? anyPurchasable : carryOnBagPurchasable;
  const nudge = nudges[`${checked.isIncluded}|${carryOn.isIncluded}|${extra}` as keyof typeof nudges];
  return nudge ? createNudge(nudge[0], nudge[1]) : { show: false };
}

/** Returns the link for a placeholder in the notice. */
export function getBaggageNudgeLabelAndUrl(
  key: string,
  flight?: (TripFlight & { isDomesticBooking?: boolean }) | null,
): { url?: string; label?: string } {
  const { airlineCode, airlineName = '', isDomesticBooking } = flight ?? {};
  const url = baggageRulesAddress(airlineCode, isDomesticBooking);
  if (key === BaggageNudgeUrlMap.AIRLINE_NAME) return { url, label: airlineName };
  if (key === BaggageNudgeUrlMap.AIRLINE_NAME_BAGGAGE_POLICY)
    return {
      url,
      label: parameterizedString(globalThis.iLn.SelfServeResources.BaggagePolicyOf, airlineName),
    };
  return { url: undefined, label: undefined };
}
