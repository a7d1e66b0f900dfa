import type { Passenger } from '../../domain/records/confirmationTrip';
import type { OptionalServicesRequest } from './optionalServicesActions';
import { MealPreferencesValues, SpecialRequestsValues } from './serviceCodes';

export type ServicesRequest = Pick<
  OptionalServicesRequest,
  'sSRRequestTypeList' | 'servicesList' | 'fFNoInput'
>;

type Change = {
  mealPreference?: string;
  specialRequest?: string;
  /** For each airline of the booking, an empty number included. */
  numbers?: readonly { code?: string; number: string }[];
};

/** The airline always hears of both services: what does not change is what stands on file. */
export function buildServicesRequest(passenger: Passenger, change: Change): ServicesRequest {
  const { mealPreference, specialRequest } = { ...passenger, ...change };
  const { numbers } = change;
  return {
    sSRRequestTypeList: numbers?.some(({ number }) => number) ? [1, 3, 2] : [1, 3],
    servicesList: [
      specialRequest || SpecialRequestsValues.NOSPECIALSERVICENEEDED,
      mealPreference || MealPreferencesValues.NOMEALSERVICENEEDED,
    ],
    ...(numbers && { fFNoInput: numbers.map(({ code, number }) => `${code},${number}`) }),
  };
}
