import type { MaybeTrip } from '../records/confirmationTrip';

type WithPortal = { PortalID?: number; PortalId?: number; portalId?: number; portalID?: number };

/** Lists, the booking in front and the services' answers each spell the field their own way. */
export const getPortalIdFromBooking = (item?: WithPortal | null): number | undefined =>
  item?.PortalID || item?.PortalId || item?.portalId || item?.portalID || undefined;

export const getPortalFromConfirmationTrip = (trip?: MaybeTrip): number | undefined => trip?.portalId;
