import { readDate } from '../../../common/time/dates';
import type { FlightState } from '../../store';
import { selectContract, selectPayment, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { TravelerType } from '../../store/payment/records';
import type { FareAges } from './fieldRules';

type Services = { Meals?: boolean; Wheelchair?: boolean; Frequent_flyer?: boolean };

export type FareTerms = FareAges & {
  isLowCost: boolean;
  isDomestic: boolean;
  /** True if the airline is revealed only after the booking. */
  isSuperSaver: boolean;
  isPassportRequired: boolean;
  isPassportCountryMandatory: boolean;
  isCubaAllowed: boolean;
  services: Services | null;
};

export function readFareTerms(state: FlightState): FareTerms {
  const payment = selectPayment(state);
  const data = selectTravelerData(state);
  const contract = selectContract(state);
  const trips = contract?.trips ?? [];
  const begin = (trip: (typeof trips)[number] | undefined) => readDate(trip?.ListOfFlight[0]?.departDate);
  return {
    paxDates: data.paxDates,
    departure: begin(trips[0]),
    lastDeparture: begin(trips.at(-1)),
    isLowCost: payment.IsLCCContract,
    isDomestic: payment.criteria?.isInternationalSearch === false,
    isSuperSaver: (contract?.OpaqueType ?? 0) > payment.DefaultValueOpaqueType,
    isPassportRequired: data.isPassportRequired,
    isPassportCountryMandatory: data.isPassportCountryMandatory,
    isCubaAllowed: data.isCubaDestinationAllowed,
    services: payment.AncillarySpecialServiceData as Services | null,
  };
}

const isInfant = (type: TravelerType) => type === 'INFANTINLAP' || type === 'INFANTONSEAT';

/** Returns which details a traveller of this type is asked for, beyond names and documents. */
export const requestsFor = (
  type: TravelerType,
  { services, isDomestic, isLowCost, isSuperSaver }: FareTerms,
) => ({
  hasMeals: !isInfant(type) && (services ? Boolean(services.Meals) : !isDomestic),
  hasAssistance: !isInfant(type) && (!services || Boolean(services.Wheelchair)),
  hasSecurityNumbers: !isLowCost,
  hasFlyerNumbers: !isSuperSaver && (!services || Boolean(services.Frequent_flyer)),
});

export const hasOptionalRequests = ({ services, isLowCost }: FareTerms): boolean =>
  !isLowCost || Boolean(services && (services.Meals || services.Wheelchair || services.Frequent_flyer));
