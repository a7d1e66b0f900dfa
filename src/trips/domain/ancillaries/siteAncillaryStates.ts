import type { OptionalService } from '../records/tripAddProducts';
import { AdditionalServiceType as code } from '../vocabulary/additionalServices';
import type { BoardingPassStateType } from '../vocabulary/tripOptions';
import { getOptionalService, includesService, type Records } from './ancillaryStates';

/**
 * Returns the state of check-in by the services alone. AVAILABLE means on offer here, unlike in `boardingPassState`,
 * which also checks the passes and is what this app uses.
 */
export function getBoardingPassState(purchased?: Records, recommended?: Records): BoardingPassStateType {
  if (includesService(purchased, code.Automated_CheckIn)) return 'PURCHASED';
  return includesService(recommended, code.Automated_CheckIn) ? 'AVAILABLE' : 'NOT_APPLICABLE';
}

/** Returns whether the booking lists the service, bought or not. */
export const getIsAncillaryAvailable = (
  services: readonly OptionalService[] | null | undefined,
  isLoading: boolean,
  serviceCode: number,
): boolean => !isLoading && Boolean(getOptionalService(serviceCode, services));
