import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import {
  AdditionalServiceType,
  AncillaryPurchaseSourceOnApp as from,
  TripAddProductCategoryEventMap,
} from '../../domain/vocabulary/additionalServices';

const protectionSources = [
  from.ADDONS_TAB,
  from.RECOMMENDED_ADDONS,
  from.SHOW_MORE_TAB,
  from.UPCOMING_BOOKING_CARD,
];
const insuranceSources = [...protectionSources, from.INSURANCE_ICON];

type Step = [source?: string, action?: string];

const stepOf = (action?: string) => (action === 'add' ? 'ADD_TO_CART' : 'REMOVE_FROM_CART');

/**
 * Creates a function that returns the event for adding a product to the cart or removing it. Undefined if the product
 * is not sold at that place in the app.
 */
const eventOf =
  (product: string, sources: readonly string[]) =>
  (...[source = '', action]: Step): string | undefined =>
    sources.includes(source)
      ? (EventNames as Record<string, string>)[`${product}_${stepOf(action)}_${source.toUpperCase()}`]
      : undefined;

export const getInsuranceBasicEventName = eventOf('INSURANCE_BASIC', insuranceSources);
export const getInsuranceUpgradeEventName = eventOf('INSURANCE_UPGRADE', insuranceSources);
export const getBlueRibbonBagEventName = eventOf('BLUE_RIBBON_BAG', protectionSources);
export const getTravelAssistClassicEventName = eventOf('TRAVEL_ASSIST_CLASSIC', protectionSources);

const byCode: Readonly<Record<number, ReturnType<typeof eventOf>>> = {
  [AdditionalServiceType.Insurance_Basic]: getInsuranceBasicEventName,
  [AdditionalServiceType.Insurance_Upgrade]: getInsuranceUpgradeEventName,
  [AdditionalServiceType.Blue_Ribbon_Bag]: getBlueRibbonBagEventName,
  [AdditionalServiceType.Travel_Assist_Classic]: getTravelAssistClassicEventName,
};

/** Returns the event that the caller must log. For a trip-add extra, logs the event itself and returns undefined. */
export function getAddOnsEventName(
  cartItemType: string | undefined,
  item: { id?: number | string; tripAddCategory?: string } | null | undefined,
  ...[source, action]: Step
): string | undefined {
  if (cartItemType !== 'TRIP_ADD_EXTRAS') return byCode[Number(item?.id)]?.(source, action);
  const category = item?.tripAddCategory;
  const productName = category ? (TripAddProductCategoryEventMap[category] ?? category) : 'bundle';
  logEvent(`${EventNames.TRIP_ADD_EXTRAS}_${productName}_${EventNames[stepOf(action)]}`);
  return undefined;
}
