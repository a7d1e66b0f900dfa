import { AdditionalServiceType } from '../../common/tables/additionalServices';
import { DeepLinkType } from '../../kit/redirection/vocabulary';
import { getTransactionGuidFromConfirmationTrip } from '../../trips/domain/booking/transactionGuid';
import type { MaybeTrip } from '../../trips/domain/records/confirmationTrip';
import {
  AncillaryPurchaseSourceOnApp,
  AncillaryServiceNames as kinds,
} from '../../trips/domain/vocabulary/additionalServices';
import { isSameGuid } from '../../trips/services/frame/bookingInFront';

/** Request to the host to open the Trips app at a booking. */
export type SelfServeDeepLink = {
  guid: string;
  deepLinkType: string;
  /** Query with further parameters for the Trips app. */
  url?: string;
  tid?: number | string;
  /** Whether the traveller pressed a recommendation on the card. */
  fromUpcomingCard?: boolean;
};

export const matchGuidsOfBookingAndBestBooking = (trip?: MaybeTrip, guid?: string | null): boolean =>
  isSameGuid(getTransactionGuidFromConfirmationTrip(trip), guid);

const SOURCE = `sourceOfOpening=${AncillaryPurchaseSourceOnApp.UPCOMING_BOOKING_CARD}`;

const section = (deepLinkType: string) => ({ deepLinkType, url: `?${SOURCE}` });
const addOn = (code: number) => ({ url: `?ast=${code}&${SOURCE}` });

/** Page that sells each kind of extra. All other kinds open the list of add-ons. */
const places: Readonly<Record<string, Partial<SelfServeDeepLink>>> = {
  [kinds.SEAT]: section(DeepLinkType.SEAT_SELECTION),
  [kinds.BAGGAGE]: section(DeepLinkType.BAGGAGE),
  [kinds.BLUE_RIBBON_BAG]: addOn(AdditionalServiceType.Blue_Ribbon_Bag),
  [kinds.INSURANCE]: addOn(AdditionalServiceType.Insurance_Basic),
  [kinds.INSURANCE_UPGRADE]: addOn(AdditionalServiceType.Insurance_Upgrade),
  [kinds.TRAVEL_ASSIST_CLASSIC]: addOn(AdditionalServiceType.Travel_Assist_Classic),
  [kinds.BOARDING_PASS]: addOn(AdditionalServiceType.Automated_CheckIn),
};

export const getDeeplinkRedirectionPayload = (
  kind: string,
  guid: string,
  tid?: number | string,
): SelfServeDeepLink => ({
  tid,
  deepLinkType: DeepLinkType.ADS,
  guid,
  fromUpcomingCard: true,
  ...places[kind],
});

export function handleAddOnRedirection(kind?: string, guid?: string, tid?: number | string): void {
  if (kind && guid)
    globalThis.openAgentApp?.(true, 'booking', getDeeplinkRedirectionPayload(kind, guid, tid));
}
