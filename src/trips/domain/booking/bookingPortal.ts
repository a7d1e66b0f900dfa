import type { MaybeTrip } from '../records/confirmationTrip';

type WithPortal = { PortalID?: number; PortalId?: number; portalId?: number; portalID?: number };

/** Lists, the open booking and the services' responses each spell the field differently. */
export const getPortalIdFromBooking = (item?: WithPortal | null): number | undefined =>
  item?.PortalID || item?.PortalId || item?.portalId || item?.portalID || undefined;

export const getPortalFromConfirmationTrip = (trip?: MaybeTrip): number | undefined => trip?.portalId;
