import { getParsedData } from '../../../../common/storage/parsedData';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { stillOffered } from '../../../domain/ancillaries/recommendedFirst';
import { getIsDepartureWithinNext3Days } from '../../../domain/boardingPass/checkInTime';
import { flownFlights } from '../../../domain/offers/flownFlights';
import type { PurchasesEnabled } from '../../../domain/payments/purchaseRules';
import {
  getAddOnPurchaseEnabledSelector,
  getBaggagePurchaseEnabledSelector,
  getBoardingPassPurchaseEnabledSelector,
  getSeatPurchaseEnabledSelector,
} from '../../../domain/state/tripsSelectors';
import { AncillaryServiceNames } from '../../../domain/vocabulary/additionalServices';
import { tripOptionIds as ids, type TripOptionId } from '../../../domain/vocabulary/tripOptions';
import type { Propensity } from '../../../services/ancillaries/ancillaryActions';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { TripCardProps } from '../tripCardProps';

/** Returns what can be bought for the booking at all, either with the card that paid for it or with a new one. */
export function usePurchasesEnabled(): PurchasesEnabled {
  return {
    addOns: Boolean(useTripsSelector(getAddOnPurchaseEnabledSelector)),
    seat: Boolean(useTripsSelector(getSeatPurchaseEnabledSelector)),
    baggage: Boolean(useTripsSelector(getBaggagePurchaseEnabledSelector)),
    boardingPass: Boolean(useTripsSelector(getBoardingPassPurchaseEnabledSelector)),
  };
}

/** Returns what the traveller will most likely buy next, out of what can still be bought. */
export function getRecommendedOption(
  propensities: readonly Propensity[] | null | undefined,
  card: TripCardProps,
  enabled: PurchasesEnabled,
  recommendsBoardingPass?: boolean,
): Propensity | undefined {
  if (flownFlights(card.confirmationTrip).areAllFlown) return undefined;
  const sellsPasses =
    enabled.boardingPass &&
    recommendsBoardingPass &&
    card.showBoardingPass &&
    !card.automatedCheckInPurchased;
  const [first] = stillOffered(propensities ?? [], {
    [AncillaryServiceNames.BOARDING_PASS]: Boolean(
      sellsPasses && getIsDepartureWithinNext3Days(card.confirmationTrip, card.guid),
    ),
    [AncillaryServiceNames.SEAT]: Boolean(
      enabled.seat && !card.seatPurchased && card.seatMapResponse?.IsSeatMapAvailable,
    ),
    [AncillaryServiceNames.BAGGAGE]: Boolean(enabled.baggage && card.showPurchaseBaggage),
    [AncillaryServiceNames.INSURANCE]: enabled.addOns,
    [AncillaryServiceNames.INSURANCE_UPGRADE]: enabled.addOns,
    [AncillaryServiceNames.BLUE_RIBBON_BAG]: enabled.addOns,
    [AncillaryServiceNames.TRAVEL_ASSIST_CLASSIC]: enabled.addOns,
  });
  return first && first.value > 0 ? first : undefined;
}

type Nudge = { text: string; shown: string; clicked: string };

const upgrade: Nudge = {
  text: 'insuranceUpgradeTripOption',
  shown: EventNames.INSURANCE_UPGRADED_RECOMMENDED_MESSAGE_DISPLAYED,
  clicked: EventNames.INSURANCE_UPGRADED_RECOMMENDED_ICON_CLICKED,
};
const nudges: Partial<Record<TripOptionId, Nudge>> = {
  [ids.SEATS_TRIP_OPTION]: {
    text: 'seatsTripOption',
    shown: EventNames.SEAT_MAP_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.SEAT_MAP_RECOMMENDED_ICON_CLICKED,
  },
  [ids.BAGS_TRIP_OPTION]: {
    text: 'bagsTripOption',
    shown: EventNames.BAGGAGE_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.BAGGAGE_RECOMMENDED_ICON_CLICKED,
  },
  [ids.INSURANCE_TRIP_OPTION]: {
    text: 'insuranceBasicTripOption',
    shown: EventNames.INSURANCE_BASIC_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.INSURANCE_BASIC_RECOMMENDED_ICON_CLICKED,
  },
  [ids.BOARDING_PASS_TRIP_OPTION]: {
    text: 'boardingPassTripOption',
    shown: EventNames.BOARDING_PASS_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.BOARDING_PASS_TRIP_OPTION_PRESS_WITH_ANCILLARY_NUDGE,
  },
  [ids.BLUE_RIBBON_BAG_TRIP_OPTION]: {
    text: 'blueRibbonBagTripOption',
    shown: EventNames.BLUE_RIBBON_BAGGAGE_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.BLUE_RIBBON_BAGGAGE_RECOMMENDED_ICON_CLICKED,
  },
  [ids.TRAVEL_ASSIST_CLASSIC_TRIP_OPTION]: {
    text: 'travelAssistClassicTripOption',
    shown: EventNames.TRAVEL_ASSIST_CLASSIC_RECOMMENDED_MESSAGE_DISPLAYED,
    clicked: EventNames.TRAVEL_ASSIST_CLASSIC_RECOMMENDED_ICON_CLICKED,
  },
};

/** Travellers with the basic protection are offered the upgrade. */
export const getNudge = (
  tabId: TripOptionId | undefined,
  { insurancePurchased, insuranceUpgradePurchased }: TripCardProps,
): Nudge | undefined =>
  tabId === ids.INSURANCE_TRIP_OPTION && insurancePurchased && !insuranceUpgradePurchased
    ? upgrade
    : tabId && nudges[tabId];

export function getNudgeText({ text }: Nudge, hasNewerTexts?: boolean): string {
  const texts = globalThis.iLn.SelfServeResources;
  const table = hasNewerTexts ? texts.AncillaryRecommenderMessagesV2 : texts.AncillaryRecommenderMessages;
  return getParsedData<Partial<Record<string, string>> | null>(table, {})?.[text] ?? '';
}
