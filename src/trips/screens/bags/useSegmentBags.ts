/*
 * Works out, for one flight of the open booking, which bags the screen can show and whether more
 * can be sold. The hook takes the baggage answer, its loading state and the flight tabs from
 * useBaggage, and two switches from the store. One memo joins these with the bags already bought,
 * and the derived values are returned beside the raw answer. Nothing is written back to the store
 * here.
 */
import { useMemo } from 'react';
import { BaggageStatus } from '../../domain/baggage/baggageKinds';
import {
  checkIfExtraBaggagesArePurchasable,
  getAllPaxBaggageOptionsList,
  type PaxBaggageOptions,
} from '../../domain/baggage/bagsByTraveller';
import { getPurchasedBaggagesForSegment } from '../../domain/baggage/boughtBags';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import {
  getBaggagePurchaseEnabledSelector,
  getPurchasesAndRecommendatiosAllowed,
} from '../../domain/state/tripsSelectors';
import { getPassengersFromConfirmation } from '../../domain/travellers/passengerLists';
import { useTripsSelector } from '../../shell/store/hooks';
import { useBaggage } from '../booking/useBaggage';

/**
 * One bought bag of either kind is enough to make this false; both lists must be empty.
 */
const hasNoBag = (bags: PaxBaggageOptions): boolean =>
  !bags.purchasedCheckedBaggageDetails.options.length && !bags.purchasedCarryOnBaggageDetails.options.length;

/** Returns the bags on one flight of the open booking: those included in the fare, those bought, and those on sale. */
export function useSegmentBags(tripDetails: MaybeTrip, guid: string | undefined, segment: number) {
  const { baggage, loader, error, baggageSegmentsForTabbar: tabs } = useBaggage(tripDetails, segment);
  const isEnabled = Boolean(useTripsSelector(getBaggagePurchaseEnabledSelector));
  const isAllowed = Boolean(useTripsSelector(getPurchasesAndRecommendatiosAllowed));
  // The id of the tab at the flight's index selects the flight's bought bags below. It is
  // undefined while there is no tab at that index.
  const orderID = tabs[segment]?.baggageSegmentId;

  const bags = useMemo(() => {
    const { list, baggageSegment, passengerList } = baggage;
    const travellers = getPassengersFromConfirmation(tripDetails, guid);
    const purchasedBaggages = getPurchasedBaggagesForSegment(tripDetails, guid, orderID);
    const isBought = purchasedBaggages.length > 0;
    // The passenger list of the baggage answer comes first. The booking's travellers replace it
    // only if it is null or undefined, so an empty list is used as it is.
    const baggageList = getAllPaxBaggageOptionsList(
      baggageSegment,
      passengerList ?? travellers,
      purchasedBaggages,
      isEnabled && isAllowed,
    );
    const { carryOnBagPurchasable, checkedBagPurchasable } = checkIfExtraBaggagesArePurchasable(baggageList);
    const isPurchasable = carryOnBagPurchasable || checkedBagPurchasable;
    // The larger count decides, because the answer may lack its passenger list: no list and two
    // travellers give max(0, 2) = 2, which is a party.
    const isParty = Math.max(passengerList?.length ?? 0, travellers.length) > 1;
    return {
      /** Passengers who have bags or can buy some. */
      baggageList,
      purchasedBaggages,
      isPurchasable,
      /** If bags were bought and no more are on sale, bags that the fare does not include are of no interest. */
      includedBaggageList: isPurchasable || !isBought ? list : list.filter(({ isIncluded }) => isIncluded),
      showPurchasedBaggageWarning:
        isBought && isPurchasable && travellers.length > 1 && baggageList.some(hasNoBag),
      isCCDForBaggage: purchasedBaggages.some(
        ({ paymentStatus }) => paymentStatus === BaggageStatus.CREDIT_CARD_DECLINE,
      ),
      showSelectSameBaggage: isEnabled && !isBought && isParty && isPurchasable,
    };
  }, [baggage, tripDetails, guid, orderID, isEnabled, isAllowed]);

  return { ...bags, baggage, tabs, loader, error };
}

export type SegmentBags = ReturnType<typeof useSegmentBags>;
