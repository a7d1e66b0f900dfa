import { useReducer } from 'react';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getBaggageTitleForCart } from '../../domain/baggage/baggageCart';
import { BaggageType } from '../../domain/baggage/baggageKinds';
import { optionPrice } from '../../domain/baggage/bagPrices';
import { getIncludedNotIncludedBaggages } from '../../domain/baggage/includedBags';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import type { CartItem } from '../../domain/cart/cartItems';
import type { BaggageOption, BaggageSegment } from '../../domain/records/baggageAnswer';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { TripListItem } from '../../domain/records/tripListItem';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { AncillaryPurchaseSourceOnApp, CartItemType } from '../../domain/vocabulary/additionalServices';
import { updateAddOnsSourceMapping } from '../../services/confirmation/confirmationActions';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { getModalItem, getModalListSelector } from '../../shell/modals/modalCalls';
import { useInCart } from '../addOns/useInCart';

/** The flight to buy bags for, and the booking whose cart they are added to. */
export type BagOffer = {
  trip?: TripListItem;
  tripDetails?: MaybeTrip;
  baggageSegment?: BaggageSegment;
  /** Index of the flight in the offer. */
  segment: number;
  /** Adds a bag to the cart, or removes it. */
  onAddBaggage?: (item: CartItem) => void;
};

/** Returns the option with a title for the traveller and the total price of its bags. */
export function shownOption(option: BaggageOption): BaggageOption {
  const { Bag, Bags } = globalThis.iLn.SelfServeResources;
  const count = option.BookBaggageSelections?.length ?? 0;
  return {
    ...option,
    Price: optionPrice(option),
    displayTitle: `${count} ${count > 1 ? Bags : Bag}`,
  };
}

const { UPCOMING_BOOKING_CARD, TRIPS_TAB } = AncillaryPurchaseSourceOnApp;

/** Records where the traveller opened the sheet from, so that the purchase is credited to that place. */
function recordPurchaseSource(isSelected: boolean, about: { guid: string; type: string }): void {
  const { source } = getModalItem('TRIP_DETAILS', getModalListSelector(tripsState())).modalPayload ?? {};
  if (source === UPCOMING_BOOKING_CARD)
    logEvent(
      EventNames[`BAGGAGE_${isSelected ? 'REMOVE_FROM' : 'ADD_TO'}_CART_UPCOMING_BOOKING_CARD`],
      { guid: about.guid },
      about,
    );
  const isCredited = !isSelected && (source === UPCOMING_BOOKING_CARD || source === TRIPS_TAB);
  dispatchTrips(updateAddOnsSourceMapping('Bag', isCredited ? source : undefined));
}

type BagChoice = { offer: BagOffer; option: BaggageOption; type: string; paxOrder?: number };

export function useBagChoice({ offer, option, type, paxOrder }: BagChoice, checkBoxForSelection?: boolean) {
  const { trip, tripDetails, baggageSegment, segment, onAddBaggage } = offer;
  const item: CartItem = {
    paxOrder,
    baggageSegment: `${baggageSegment?.Origin}-${baggageSegment?.Destination}`,
    title: option.Title,
    displayTitle: getBaggageTitleForCart(type, option.displayTitle),
    baggageType: type,
    segment,
  };
  const isSelected = useInCart(getTransactionIdFromTrip(trip), CartItemType.EXTRA_BAGGAGE, item);
  // When the cart becomes empty, the store only reports that after the cart bar has slid out. The checkbox must react
  // at once.
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  const onSelect = () => {
    const guid = getTransactionGuidFromTrip(trip);
    const kind = type === BaggageType.CARRYON_BAG ? 'CARRYON' : 'CHECKED';
    const { includedItems, notIncludedItems } = getIncludedNotIncludedBaggages(tripDetails, segment);
    logEvent(
      EventNames[`${kind}_BAGGAGE_OPTION_PRESS_TO_${isSelected ? 'DESELECT' : 'SELECT'}`],
      { guid },
      { guid, type, checkBoxForSelection, includedItems, notIncludedItems },
    );
    recordPurchaseSource(isSelected, { guid, type });
    onAddBaggage?.(item);
    rerender();
  };
  return { isSelected, onSelect };
}
