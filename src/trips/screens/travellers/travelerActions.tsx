import type { ReactNode } from 'react';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { Passenger } from '../../domain/records/confirmationTrip';
import { PaxTypeStr } from '../../domain/vocabulary/passengerTypes';
import { labelsIn } from '../../services/optionalServices/serviceOptions';
import { Id } from '../../shell/elementIds';
import { SeatIcon } from '../kit/tripIcons';
import { FrequentFlyerIcon, MealIcon, WheelchairIcon } from './travellerIcons';
import type { useServiceAvailability } from './useServiceAvailability';

/** Services that can be requested from the airline. Each has its own sheet. */
export type ServiceName = 'meal' | 'specialRequest' | 'frequentFlyer';

export type TravelerAction = {
  id: string;
  icon: ReactNode;
  label: string;
  /** What the airline has on file, shown instead of the label. */
  value?: string;
  checked: boolean;
  disabled: boolean;
  /** Undefined for the seats, which open their own tab. */
  service?: ServiceName;
};

/** Events for opening a service's sheet, and for showing and closing the notice that the service is unavailable. */
export const serviceEvents = {
  meal: {
    press: EventNames.TRAVELERS_TAB_ADD_MEAL_CTA_PRESS,
    unavailable: EventNames.TRAVELERS_TAB_MEAL_UNAVAILABLE_PROMPT_TRIGGERED,
    closed: EventNames.TRAVELERS_TAB_MEAL_UNAVAILBLE_PROMPT_CLOSED,
  },
  specialRequest: {
    press: EventNames.TRAVELERS_TAB_SPECIAL_REQUEST_CTA_PRESS,
    unavailable: EventNames.TRAVELERS_TAB_SPECIAL_REQUEST_UNAVAILABLE_PROMPT_TRIGGERED,
    closed: EventNames.TRAVELERS_TAB_SPECIAL_REQUEST_UNAVAILABLE_PROMPT_CLOSED,
  },
  frequentFlyer: {
    press: EventNames.TRAVELERS_TAB_FREQUENT_FLYER_CTA_PRESS,
    unavailable: EventNames.TRAVELERS_TAB_FREQUENT_FLYER_UNAVAILABLE_PROMPT_TRIGGERED,
    closed: EventNames.TRAVELERS_TAB_FREQUENT_FLYER_UNAVAILABLE_PROMPT_CLOSED,
  },
} as const satisfies Record<ServiceName, object>;

type Facts = {
  passenger: Passenger;
  isUpcoming: boolean;
  availability: ReturnType<typeof useServiceAvailability>;
  hasNumber: boolean;
  isEveryNumberKnown: boolean;
  allSeatsPurchased: boolean;
};

/** Returns the four tiles of a traveller's card. */
export function travelerActions({ passenger, isUpcoming, availability, ...facts }: Facts): TravelerAction[] {
  const texts = globalThis.iLn.SelfServeResources;
  const meal = labelsIn(texts.MealPreferencesLabel)[passenger.mealPreference ?? '']?.trim();
  const request = labelsIn(texts.SpecialRequestsLabel)[passenger.specialRequest ?? '']?.trim();
  return [
    {
      id: Id.MEAL_TRAVELER_ACTION,
      icon: <MealIcon />,
      label: texts.TravelersTabMealActionLabel,
      value: meal,
      checked: Boolean(meal),
      disabled: !meal && !(isUpcoming && availability.meals),
      service: 'meal',
    },
    {
      id: Id.SPECIAL_REQUEST_TRAVELER_ACTION,
      icon: <WheelchairIcon />,
      label: texts.TravelersTabSpecialRequestActionLabel,
      value: request,
      checked: Boolean(request),
      disabled: !request && !(isUpcoming && availability.wheelchair),
      service: 'specialRequest',
    },
    {
      id: Id.FREQUENT_FLYER_TRAVELER_ACTION,
      icon: <FrequentFlyerIcon />,
      label: texts.TravelersTabFrequentFlyerActionLabel,
      checked: facts.isEveryNumberKnown,
      disabled: !facts.hasNumber && !(isUpcoming && availability.frequent_flyer),
      service: 'frequentFlyer',
    },
    {
      id: Id.SEATS_TRAVELER_ACTION,
      icon: <SeatIcon height={29} width={25} />,
      // For a completed or cancelled trip, the tile only shows the seats that were held.
      label: isUpcoming ? texts.TravelersTabSeatActionLabel : texts.TravelersTabHeldSeatsLabel,
      checked: facts.allSeatsPurchased,
      disabled: passenger.paxType === PaxTypeStr.INFANT_IN_LAP,
    },
  ];
}
