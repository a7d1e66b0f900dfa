import type { AncillaryServiceNames } from '../vocabulary/additionalServices';

type Kind = (typeof AncillaryServiceNames)[keyof typeof AncillaryServiceNames];

/** What of a forecast of purchases can still be bought. A kind that is not named counts as on offer. */
export const stillOffered = <Entry extends { type?: string }>(
  forecast: readonly Entry[],
  offers: Partial<Record<Kind, boolean>>,
): Entry[] => forecast.filter(({ type }) => offers[type as Kind] !== false);
