import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { BaggageType } from '../../../domain/baggage/baggageKinds';
import { getBaggageStatusBooking } from '../../../domain/baggage/includedBags';
import type { CartItem } from '../../../domain/cart/cartItems';
import {
  getBaggageDataSelector,
  getSegmentWiseSelectSameBaggageSelector,
} from '../../baggage/baggageSelectors';
import { sourceOf } from './purchaseContext';
import type { PurchaseFacts } from './purchaseFeedback';
import { bagSourceEvent } from './purchaseSources';

const checkedKinds: readonly unknown[] = [BaggageType.CHECKED_BAG, BaggageType.FIRST_CHECKED_BAG];

/** Logs the bags that were bought, along with those included in the fare. */
export function logBoughtBags(bags: readonly CartItem[], baggageBooked: unknown, facts: PurchaseFacts): void {
  const { state, trip, ids, paymentTypeSelected, leading } = facts;
  const flights = getBaggageDataSelector(state)?.BaggageSegments?.length;
  const { carryOnBagStatus, checkedBagStatus } = getBaggageStatusBooking(trip, flights);
  const carryOnBagsInCart = bags.filter(({ baggageType }) => baggageType === BaggageType.CARRYON_BAG).length;
  const checkedBagsInCart = bags.filter(({ baggageType }) => checkedKinds.includes(baggageType)).length;
  const counts = { carryOnBagsInCart, checkedBagsInCart };

  if (carryOnBagsInCart)
    logEvent(EventNames.CARRYON_BAGGAGE_PURCHASE_SUCCESSFUL, ids, {
      ...ids,
      carryOnBagStatus,
      paymentTypeSelected,
    });
  if (checkedBagsInCart)
    logEvent(EventNames.CHECKED_BAGGAGE_PURCHASE_SUCCESSFUL, ids, {
      ...ids,
      checkedBagStatus,
      paymentTypeSelected,
    });
  if (leading === 'Baggage')
    logEvent(EventNames.BAGGAGE_RECOMMENDED_PURCHASE_SUCCESSFUL, ids, { paymentTypeSelected });
  const source = bagSourceEvent(sourceOf(state, 'Bag'));
  if (source) logEvent(source, ids, ids);

  const segmentWiseSelectSameBaggage = getSegmentWiseSelectSameBaggageSelector(state) ?? {};
  const choices = Object.values(segmentWiseSelectSameBaggage);
  const params = { ...ids, baggageBooked };
  const attributes = { ...ids, ...counts, segmentWiseSelectSameBaggage };
  if (choices.some(Boolean))
    logEvent(EventNames.BAGGAGE_PURCHASED_WITH_SELECT_SAME_BAGGAGE, params, attributes);
  if (choices.some((isSame) => !isSame))
    logEvent(EventNames.BAGGAGE_PURCHASED_AFTER_SELECT_SAME_BAGGAGE, params, attributes);
  logEvent(EventNames.BAGGAGE_PURCHASE_SUCCESSFUL, params, {
    ...ids,
    ...counts,
    carryOnBagStatus,
    checkedBagStatus,
    paymentTypeSelected,
  });
}
