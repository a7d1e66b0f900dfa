import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { type EventName, EventNames } from '../../../../kit/analytics/tripsEventNames';
import { AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import { codeOf } from '../cartAfterPurchase';
import type { SoldAddOn } from '../purchaseRecords';
import { sourceOf } from './purchaseContext';
import type { PurchaseFacts } from './purchaseFeedback';
import { getAddOnsPurchaseSourceEventName } from './purchaseSources';

const protections = [
  {
    code: code.Blue_Ribbon_Bag,
    offer: 'BlueRibbonBag',
    event: 'BLUE_RIBBON_BAG_PURCHASE_SUCCESSFUL',
    recommended: 'BLUE_RIBBON_BAGGAGE_RECOMMENDED_PURCHASE_SUCCESSFUL',
  },
  {
    code: code.Travel_Assist_Classic,
    offer: 'TravelAssistClassic',
    event: 'TRAVEL_ASSIST_CLASSIC_PURCHASE_SUCCESSFUL',
    recommended: 'TRAVEL_ASSIST_CLASSIC_RECOMMENDED_PURCHASE_SUCCESSFUL',
  },
] as const;

const isInsurance = (entry: SoldAddOn) =>
  codeOf(entry) === code.Insurance_Basic || codeOf(entry) === code.Insurance_Upgrade;

export function logBoughtAddOns(sold: readonly SoldAddOn[], facts: PurchaseFacts): void {
  const { state, ids, paymentTypeSelected, leading } = facts;
  // If there are several insurances, a bought one takes precedence.
  const insuranceAncillary =
    sold.find((entry) => isInsurance(entry) && entry.Purchased) ?? sold.find(isInsurance);
  const log = (event: EventName | undefined, about?: object) =>
    event && logEvent(EventNames[event], { ...ids, ...about }, { paymentTypeSelected });
  const sourceEvent = (addOn: number) => getAddOnsPurchaseSourceEventName(addOn, sourceOf(state, addOn));

  if (insuranceAncillary && !insuranceAncillary.Purchased)
    log('INSURANCE_PURCHASE_FAILURE', { insuranceAncillary });
  if (insuranceAncillary?.Purchased) {
    const kind = codeOf(insuranceAncillary);
    const isUpgrade = kind === code.Insurance_Upgrade;
    const about = { insuranceAncillary };
    log('INSURANCE_PURCHASE_SUCCESSFUL', about);
    log(`INSURANCE_${isUpgrade ? 'UPGRADE' : 'BASIC'}_PURCHASE_SUCCESSFUL`, about);
    log(sourceEvent(kind), about);
    if (leading === 'Insurance' || leading === 'InsuranceUpgrade')
      log(`INSURANCE_${isUpgrade ? 'UPGRADED' : 'BASIC'}_RECOMMENDED_PURCHASE_SUCCESSFUL`, about);
  }

  for (const protection of protections) {
    if (!sold.some((entry) => entry.Purchased && codeOf(entry) === protection.code)) continue;
    log(protection.event);
    log(sourceEvent(protection.code), { insuranceAncillary });
    if (leading === protection.offer) log(protection.recommended);
  }
  log('ANCILLARY_PURCHASE_SUCCESSFUL', { purchasedAncillary: sold });
}
