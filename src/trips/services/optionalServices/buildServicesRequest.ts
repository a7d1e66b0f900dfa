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
  /** One entry for each airline of the booking, even if its number is empty. */
  numbers?: readonly { code?: string; number: string }[];
};

/**
 * Updates that got no response, by passenger record. They may have been saved, so the next update repeats them. A
 * reloaded booking has new records and needs none.
 */
export const unconfirmedServices = new WeakMap<Passenger, ServicesRequest['servicesList']>();

/**
 * Builds the request that updates a passenger's services. The airline overwrites both the meal and the assistance, so
 * an unchanged one is sent as it was last saved or requested.
 */
export function buildServicesRequest(passenger: Passenger, change: Change): ServicesRequest {
  const [special = passenger.specialRequest, meal = passenger.mealPreference] =
    unconfirmedServices.get(passenger) ?? [];
  const { specialRequest = special, mealPreference = meal, numbers } = change;
  return {
    sSRRequestTypeList: numbers?.some(({ number }) => number) ? [1, 3, 2] : [1, 3],
    servicesList: [
      specialRequest || SpecialRequestsValues.NOSPECIALSERVICENEEDED,
      mealPreference || MealPreferencesValues.NOMEALSERVICENEEDED,
    ],
    ...(numbers && { fFNoInput: numbers.map(({ code, number }) => `${code},${number}`) }),
  };
}
