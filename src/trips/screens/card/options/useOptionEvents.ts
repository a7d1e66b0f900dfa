import { useEffect } from 'react';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { batchUpdates } from '../../../../kit/store/createEffectStore';
import { FLIGHT_FLOWS } from '../../../domain/booking/travellers';
import { getFrontBookingLoggedEventsSelector } from '../../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../../domain/state/tripsState';
import { TripType } from '../../../domain/vocabulary/bookingKinds';
import { type TripOptionId, tripOptionIds } from '../../../domain/vocabulary/tripOptions';
import { updateFrontBookingLoggedEvents } from '../../../services/lists/frontBookingActions';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { TripCardProps } from '../tripCardProps';
import { getNudge } from './nudges';

/** Returns the names of the events that say what can be bought for the booking, and what has been bought. */
function getShownEvents(card: TripCardProps, recommended?: TripOptionId): string[] {
  const { purchasesAndRecommendationsAllowed: isAllowed, insurancePurchased: basic } = card;
  const { showInsurance, insuranceUpgradePurchased: upgrade, automatedCheckInPurchased: hasCheckIn } = card;
  const forSale = (isShown?: boolean, isBought?: boolean) => isAllowed && isShown && !isBought;
  const rows: [string, unknown][] = [
    [EventNames.BOOKING_CARD_SEATS_AVAILABLE, !card.seatPurchased],
    [EventNames.BOOKING_CARD_SEATS_PURCHASED, card.seatPurchased],
    [EventNames.BOOKING_CARD_BAGGAGE_AVAILABLE, forSale(card.showPurchaseBaggage, card.baggagePurchased)],
    [EventNames.BOOKING_CARD_BAGGAGE_PURCHASED, card.baggagePurchased],
    [EventNames.BOOKING_CARD_TRAVEL_PROTECTION_BASIC_AVAILABLE, forSale(showInsurance, basic)],
    [EventNames.BOOKING_CARD_TRAVEL_PROTECTION_UPGRADE_AVAILABLE, forSale(showInsurance, upgrade)],
    [EventNames.BOOKING_CARD_TRAVEL_PROTECTION_BASIC_PURCHASED, basic],
    [EventNames.BOOKING_CARD_TRAVEL_PROTECTION_UPGRADE_PURCHASED, upgrade],
    [EventNames.BOOKING_CARD_BOARDING_PASS_AVAILABLE, forSale(card.showBoardingPass, hasCheckIn)],
    [EventNames.BOOKING_CARD_BOARDING_PASS_PURCHASED, hasCheckIn],
    [
      EventNames.BOOKING_CARD_LOUNGE_ACCESS_AVAILABLE,
      forSale(card.showLoungeOption, card.isAllLoungePurchased),
    ],
    [EventNames.BOOKING_CARD_LOUNGE_ACCESS_PURCHASED, card.isAllLoungePurchased],
    [
      EventNames.BOOKING_CARD_TRAVEL_ASSIST_CLASSIC_AVAILABLE,
      forSale(card.travelAssistClassicAvailable, card.travelAssistClassicPurchased),
    ],
    [EventNames.BOOKING_CARD_TRAVEL_ASSIST_CLASSIC_PURCHASED, card.travelAssistClassicPurchased],
    [
      EventNames.BOOKING_CARD_BLUE_RIBBON_BAG_AVAILABLE,
      forSale(card.blueRibbonBagAvailable, card.blueRibbonBagPurchased),
    ],
    [EventNames.BOOKING_CARD_BLUE_RIBBON_BAG_PURCHASED, card.blueRibbonBagPurchased],
    [
      EventNames.BOARDING_PASS_PURCHASED_AFTER_ANCILLARY_NUDGE_PRESS,
      hasCheckIn && recommended === tripOptionIds.BOARDING_PASS_TRIP_OPTION,
    ],
  ];
  return rows.filter(([, isTrue]) => isTrue).map(([name]) => name);
}

/**
 * Logs each event about what the card offers only once for each booking. The recommendation is logged again whenever the
 * row of options changes.
 */
export function useOptionEvents(card: TripCardProps, recommended?: TripOptionId): void {
  const { guid, tid, tripType, flowType } = card;
  const logged = useTripsSelector(getFrontBookingLoggedEventsSelector);
  const isReady =
    Boolean(guid) &&
    !card.loader &&
    !card.ancillaryLoader &&
    tripType === TripType.UPCOMING &&
    FLIGHT_FLOWS.includes(flowType) &&
    !card.isCCD &&
    !card.isCCV;
  const unloggedEvents = isReady
    ? getShownEvents(card, recommended).filter((name) => !logged?.includes(name))
    : [];
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names of the events contain everything that can change
  useEffect(() => {
    const facts = { guid, tid, tripType, flowType };
    batchUpdates(() => {
      for (const name of unloggedEvents) {
        logEvent(name, facts, facts);
        dispatchTrips(updateFrontBookingLoggedEvents(name));
      }
    });
  }, [guid, unloggedEvents.join()]);

  const shownEvent = card.purchasesAndRecommendationsAllowed && getNudge(recommended, card)?.shown;
  const { showPurchaseBaggage, showBaggagePolicyTripOption, showInsurance, showBoardingPass } = card;
  // biome-ignore lint/correctness/useExhaustiveDependencies: logged again when the options in the row change
  useEffect(() => {
    if (shownEvent) logEvent(shownEvent, { guid }, { guid });
  }, [
    shownEvent,
    showPurchaseBaggage,
    showBaggagePolicyTripOption,
    showInsurance,
    showBoardingPass,
    card.showLoungeOption,
  ]);
}
