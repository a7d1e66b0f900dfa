/*
 * Answers what a booking has bought and what it can still buy. Insurance is judged from plain
 * records with an `id`, while the functions for a single service read `ServiceTypeCode` and
 * `Selected` from the booking's own list. A missing list counts as empty.
 */
import type { OptionalService } from '../records/tripAddProducts';
import { AdditionalServiceType as code } from '../vocabulary/additionalServices';
import { type InsuranceState, type TripOptionId, tripOptionIds } from '../vocabulary/tripOptions';

type Services = readonly OptionalService[] | null | undefined;
/** Records whose `id` is the code of a service. */
export type Records = readonly { id?: number }[] | null | undefined;

export const includesService = (records: Records, ...codes: number[]): boolean =>
  Boolean(records?.some(({ id }) => id !== undefined && codes.includes(id)));

export const hasInsurance = (records?: Records): boolean =>
  includesService(records, code.Insurance_Basic, code.Insurance_Upgrade);

/**
 * The order of the checks matters: a booking with both insurances counts as UPGRADED.
 * `recommended` only decides when neither was bought.
 */
export function getInsuranceState(purchased?: Records, recommended?: Records): InsuranceState {
  if (includesService(purchased, code.Insurance_Upgrade)) return 'UPGRADED';
  if (includesService(purchased, code.Insurance_Basic)) return 'BASIC';
  return hasInsurance(recommended) ? 'NOT_PURCHASED' : 'UNAVAILABLE';
}

/**
 * Both insurances share one tab. A code that is not listed here falls back to the tab for add-ons.
 */
const tabs: Readonly<Record<number, TripOptionId | undefined>> = {
  [code.Blue_Ribbon_Bag]: tripOptionIds.BLUE_RIBBON_BAG_TRIP_OPTION,
  [code.Travel_Assist_Classic]: tripOptionIds.TRAVEL_ASSIST_CLASSIC_TRIP_OPTION,
  [code.Insurance_Basic]: tripOptionIds.INSURANCE_TRIP_OPTION,
  [code.Insurance_Upgrade]: tripOptionIds.INSURANCE_TRIP_OPTION,
  [code.Automated_CheckIn]: tripOptionIds.BOARDING_PASS_TRIP_OPTION,
};

export const getTabIdFromServiceTypeCode = (serviceCode?: number): TripOptionId =>
  tabs[serviceCode ?? -1] ?? tripOptionIds.ADDONS_TRIP_OPTION;

export const getOptionalService = (serviceCode: number, services?: Services): OptionalService | undefined =>
  services?.find(({ ServiceTypeCode }) => ServiceTypeCode === serviceCode);

/**
 * False while loading, so false does not prove that the service was not bought. Any selected
 * record with the code is enough, whereas `isAncillaryAvailable` looks at the first one.
 */
export const getIsAncillaryPurchased = (
  services: Services,
  isLoading: boolean,
  serviceCode: number,
): boolean =>
  !isLoading &&
  Boolean(services?.some(({ ServiceTypeCode, Selected }) => ServiceTypeCode === serviceCode && Selected));

/** Returns whether the service can still be bought. */
export function isAncillaryAvailable(serviceCode: number, services?: Services): boolean {
  const service = getOptionalService(serviceCode, services);
  return Boolean(service && !service.Selected);
}
