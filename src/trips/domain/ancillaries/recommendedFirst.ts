import orderBy from 'lodash/orderBy';
import type { AncillariesAnswer, Propensity } from '../../services/ancillaries/ancillaryActions';
import type { OptionalService } from '../records/tripAddProducts';
import { AncillaryServiceNames } from '../vocabulary/additionalServices';
import { tripOptionIds } from '../vocabulary/tripOptions';
import { getTabIdFromServiceTypeCode } from './ancillaryStates';

export const likeliestFirst = (services: readonly OptionalService[]): OptionalService[] =>
  orderBy(
    services.filter(({ Selected }) => !Selected),
    ({ Propensity: value = 0 }) => value,
    'desc',
  );

/**
 * Returns the forecast for bags, seats and the services not bought yet, the most likely purchase first. Bags and seats
 * are included even if they were bought. With `checkInLeads`, check-in gets the highest value.
 */
export function rank(
  { OptionalServices = [], ...answer }: AncillariesAnswer,
  checkInLeads: boolean,
): Propensity[] {
  const { BaggagePropensity = 0, SeatMapPropensity = 0 } = answer.AncillaryPropensityList ?? {};
  const { BAGGAGE, SEAT, BOARDING_PASS } = AncillaryServiceNames;
  const ofServices = OptionalServices.filter(({ Selected }) => !Selected).flatMap(
    ({ ServiceType: type, ServiceTypeCode, Propensity: value = 0 }): Propensity[] => {
      if (checkInLeads && type === BOARDING_PASS)
        return [{ type, value: 1, tabId: tripOptionIds.BOARDING_PASS_TRIP_OPTION }];
      return value > 0 ? [{ type, value, tabId: getTabIdFromServiceTypeCode(ServiceTypeCode) }] : [];
    },
  );
  const all: Propensity[] = [
    { type: BAGGAGE, value: BaggagePropensity, tabId: tripOptionIds.BAGS_TRIP_OPTION },
    { type: SEAT, value: SeatMapPropensity, tabId: tripOptionIds.SEATS_TRIP_OPTION },
    ...ofServices,
  ];
  return orderBy(all, 'value', 'desc');
}

type Kind = (typeof AncillaryServiceNames)[keyof typeof AncillaryServiceNames];

/**
 * Returns the part of a purchase forecast that can still be bought. A kind that is missing in `offers` counts as
 * available.
 */
export const stillOffered = <Entry extends { type?: string }>(
  forecast: readonly Entry[],
  offers: Partial<Record<Kind, boolean>>,
): Entry[] => forecast.filter(({ type }) => offers[type as Kind] !== false);
