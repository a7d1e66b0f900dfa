import type { OptionalService } from '../records/tripAddProducts';
import { AdditionalServiceType as code } from '../vocabulary/additionalServices';
import type { BoardingPassStateType } from '../vocabulary/tripOptions';
import { getOptionalService, holds, type Records } from './ancillaryStates';

/** For those who know the services alone: AVAILABLE means on offer. This app asks the passes, in `boardingPassState`. */
export function getBoardingPassState(purchased?: Records, recommended?: Records): BoardingPassStateType {
  if (holds(purchased, code.Automated_CheckIn)) return 'PURCHASED';
  return holds(recommended, code.Automated_CheckIn) ? 'AVAILABLE' : 'NOT_APPLICABLE';
}

/** Whether the service is among those of the booking, bought or not. */
export const getIsAncillaryAvailable = (
  services: readonly OptionalService[] | null | undefined,
  isLoading: boolean,
  serviceCode: number,
): boolean => !isLoading && Boolean(getOptionalService(serviceCode, services));
