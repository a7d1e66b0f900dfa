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

/**
 * Services whose update got no answer: they may have been saved, and the next update must not take them back. Kept by
 * passenger record, since a reloaded one shows what was saved.
 */
export const unconfirmedServices = new WeakMap<Passenger, ServicesRequest['servicesList']>();

/** The airline always hears of both services: what does not change is what stands on file, or may do so. */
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
