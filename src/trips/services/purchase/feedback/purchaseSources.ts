import { type EventName, EventNames } from '../../../../kit/analytics/tripsEventNames';
import {
  AdditionalServiceType as code,
  AncillaryPurchaseSourceOnApp as from,
} from '../../../domain/vocabulary/additionalServices';

const protectionSources: readonly string[] = [
  from.ADDONS_TAB,
  from.RECOMMENDED_ADDONS,
  from.SHOW_MORE_TAB,
  from.UPCOMING_BOOKING_CARD,
];
const insuranceSources = [...protectionSources, from.INSURANCE_ICON];

/**
 * Creates a function that returns the event for a purchase by the place in the app where it began. Undefined if the
 * product is not sold at that place.
 */
const eventOf =
  (product: string, sources: readonly string[]) =>
  (source?: string): EventName | undefined =>
    source && sources.includes(source)
      ? (`${product}_PURCHASE_SUCCESSFUL_${source.toUpperCase()}` as EventName)
      : undefined;

const byCode: Readonly<Record<number, ReturnType<typeof eventOf> | undefined>> = {
  [code.Insurance_Basic]: eventOf('INSURANCE_BASIC', insuranceSources),
  [code.Insurance_Upgrade]: eventOf('INSURANCE_UPGRADE', insuranceSources),
  [code.Blue_Ribbon_Bag]: eventOf('BLUE_RIBBON_BAG', protectionSources),
  [code.Travel_Assist_Classic]: eventOf('TRAVEL_ASSIST_CLASSIC', protectionSources),
};

export const getAddOnsPurchaseSourceEventName = (addOn: number, source?: string): EventName | undefined =>
  byCode[addOn]?.(source);

const seatSources: readonly string[] = [
  from.UPCOMING_BOOKING_CARD,
  from.SEAT_ICON,
  from.TRAVELERS_TAB,
  from.DEEPLINK,
];
export const seatSourceEvent = eventOf('SEATS', seatSources);

const bagEvents: Readonly<Record<string, string | undefined>> = {
  [from.UPCOMING_BOOKING_CARD]: EventNames.BAGGAGE_PURCHASE_SUCCESSFUL_UPCOMING_BOOKING_CARD,
  [from.TRIPS_TAB]: EventNames.BAGGAGE_PURCHASE_SUCCESSFUL_TRIPS_TAB,
};
export const bagSourceEvent = (source?: string): string | undefined => bagEvents[source ?? ''];
