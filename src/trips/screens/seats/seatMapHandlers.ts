import { needsSeat } from '../../../common/seats/needsSeat';
import { getParsedData } from '../../../common/storage/parsedData';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { getCartItems } from '../../domain/cart/cart';
import type { Seat, SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { TripListItem } from '../../domain/records/tripListItem';
import {
  getAvailableSeatsCountInSegment,
  getBookedSeatsFromSeatMap,
  getPassengersFromSeatMap,
  getSeatMapDataForSegment,
  getSeatMapSegments,
} from '../../domain/seats/readSeatMap';
import {
  getAlreadySelectedSeat,
  getUpdatedSelectedSeatsAfterDeSelect,
  type SelectedSeat,
  takeSeat,
} from '../../domain/seats/selectedSeats';
import {
  doesAllSeatSelectedForSegment,
  getFirstPaxWithSeatNotSelectedForSegment,
  getPaxWithoutPurchasedSeatsForSegment,
} from '../../domain/seats/unseatedTravellers';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import { updateAddOnsSourceMapping } from '../../services/confirmation/confirmationActions';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { updatePaymentTypeSelected } from '../../services/payment/paymentActions';
import { refuseLockedSeats } from '../../services/purchase/lockedWhilePaying';
import {
  setActivePax,
  setActiveSegment,
  setSeatMapTooltipVisiblity,
  setSelectedSeats,
  setSelectedSeatsForCart,
} from '../../services/seatMap/seatMapActions';
import { hasSeatInCart } from '../../services/seatMap/seatMapSelectors';
import { getModalItem, getModalListSelector } from '../../shell/modals/modalCalls';
import type { TooltipPlace } from './tooltipPlace';

type SeatMapHost = {
  /** Returns the latest props of the screen. */
  inputs: () => {
    trip?: TripListItem;
    seatMapResponse?: SeatMapResponse | null;
    handleCartForSeatmap?: (isShown: boolean) => void;
  };
  showPassenger: (paxId: number, delay?: number) => void;
};

type More = Record<string, unknown>;

/** Places that lead to the seat map and are counted in events. */
const entries: Readonly<
  Record<string, 'UPCOMING_BOOKING_CARD' | 'SEAT_ICON' | 'TRAVELERS_TAB' | 'DEEPLINK'>
> = {
  upcoming_booking_card: 'UPCOMING_BOOKING_CARD',
  seat_icon: 'SEAT_ICON',
  travelers_tab: 'TRAVELERS_TAB',
  deeplink: 'DEEPLINK',
};

const purchaseSource = () =>
  getModalItem('TRIP_DETAILS', getModalListSelector(tripsState())).modalPayload?.source;

/** Returns the delays before the list of passengers scrolls, in ms. */
const scrollDelays = () =>
  getParsedData<{ firstPaxDelay?: number; paxChangeDelay?: number } | null>(
    globalThis.torvikSetting?.ServiceModeConfigurationSettings?.ServiceModeSeatMapScrollConfig,
    {},
  ) ?? {};

/** Each handler uses the state that the store has at the time of the press. */
export function createSeatMapHandlers({ inputs, showPassenger }: SeatMapHost) {
  const guid = () => getTransactionGuidFromTrip(inputs().trip);
  const answer = () => inputs().seatMapResponse;
  const readState = () => {
    const { activeSegmentId = 0, activePaxId = 0, selectedSeats } = tripsState().SeatMapReducer ?? {};
    const segment = getSeatMapDataForSegment(activeSegmentId, answer());
    return {
      activeSegmentId,
      activePaxId,
      segment,
      passengers: getPassengersFromSeatMap(segment),
      bookedSeats: getBookedSeatsFromSeatMap(segment),
      list: selectedSeats ?? [],
    };
  };

  const onSeatMapTooltipVisiblityChange = (isVisible: boolean, more: More = {}) => {
    const { activeSegmentId, activePaxId } = readState();
    dispatchTrips(
      setSeatMapTooltipVisiblity(isVisible, { segmentId: activeSegmentId, paxId: activePaxId, ...more }),
    );
  };
  const hideTooltip = () => onSeatMapTooltipVisiblityChange(false);

  /**
   * Makes a passenger active, or the next one who needs a seat. After the last passenger, the first one becomes active.
   */
  const onPaxChange = (target: number, more: More = {}, delay?: number) => {
    if (target < 0) return;
    const { passengers, activePaxId } = readState();
    const paxId =
      passengers.find(({ PaxId = 0, PaxType }) => PaxId >= target && needsSeat(PaxType))?.PaxId ?? 0;
    if (paxId === activePaxId) return;
    const id = guid();
    logEvent(EventNames.SEATMAP_PASSENGER_CHANGE, { guid: id, paxId }, { paxId, ...more });
    dispatchTrips(setActivePax(paxId));
    showPassenger(paxId, delay);
  };

  /** Once seats are in the cart, each later change of the selection updates them there. */
  const updatedSeatsAddedIntoCart = (selectedSeats: SelectedSeat[]) => {
    if (!hasSeatInCart(tripsState())) return;
    dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
    const { trip, handleCartForSeatmap } = inputs();
    if (!selectedSeats.length && !getCartItems(getTransactionIdFromTrip(trip)).length)
      handleCartForSeatmap?.(false);
  };
  const updateSelection = (selectedSeats: SelectedSeat[]) => {
    if (refuseLockedSeats(readState().list, selectedSeats)) return;
    dispatchTrips(setSelectedSeats({ selectedSeats }));
    updatedSeatsAddedIntoCart(selectedSeats);
  };

  const select = (seat: Seat, row: string, column: string, tooltip: More) => {
    const { activeSegmentId, activePaxId, segment, passengers, bookedSeats, list } = readState();
    const place = { segmentId: activeSegmentId, paxId: activePaxId, row, column };
    const nextSeats = takeSeat(list, { ...place, segment, seat });
    if (refuseLockedSeats(list, nextSeats)) return undefined;
    onSeatMapTooltipVisiblityChange(true, tooltip);
    if (!doesAllSeatSelectedForSegment(nextSeats, activeSegmentId, answer())) {
      const unseated = getPaxWithoutPurchasedSeatsForSegment(passengers, bookedSeats, activeSegmentId);
      const next = unseated.find(({ PaxId = -1 }) => PaxId > activePaxId) ?? unseated[0];
      onPaxChange(next?.PaxId ?? -1, { changedFrom: 'seatSelection' }, scrollDelays().paxChangeDelay);
    }
    return nextSeats;
  };

  return {
    onPaxChange,
    onSeatMapTooltipVisiblityChange,
    hideTooltip,

    /** Called when a flight becomes active. Makes the first passenger without a seat on this flight active. */
    startSegment() {
      const { activeSegmentId, activePaxId, passengers, bookedSeats, list } = readState();
      const first = getFirstPaxWithSeatNotSelectedForSegment(passengers, bookedSeats, list, activeSegmentId);
      const { firstPaxDelay } = scrollDelays();
      // The list of passengers is back at its start, so it has to scroll even if this passenger is already active.
      if (first === activePaxId) showPassenger(first, firstPaxDelay);
      else onPaxChange(first, { changedFrom: 'segmentChangePaxWithSeatNotSelected' }, firstPaxDelay);
    },

    onSegmentChange(segmentId: number, more: More = {}) {
      if (segmentId < 0 || segmentId >= getSeatMapSegments(answer()).length) return;
      const values = {
        segmentId,
        availableSeatsInSegment: getAvailableSeatsCountInSegment(segmentId, answer()),
      };
      logEvent(EventNames.SEATMAP_SEGMENT_CHANGE, { guid: guid(), ...values }, { ...values, ...more });
      dispatchTrips(setActiveSegment(segmentId));
      animateLayout();
    },

    onSeatSelection(
      seat: Seat,
      rowIndex: number | undefined,
      col: string,
      seatNumber: string,
      tooltipPosition: TooltipPlace,
    ) {
      const { activeSegmentId, activePaxId, passengers, bookedSeats, list } = readState();
      const values = { paxId: activePaxId, rowIndex, col, guid: guid() };
      logEvent(EventNames.SEATMAP_SEAT_PRESS, values, values);
      if (!passengers.some(({ PaxId }) => PaxId === activePaxId)) return;
      const row = String(rowIndex);
      const chosen = getAlreadySelectedSeat(activeSegmentId, row, col, list);
      const hasBought = bookedSeats.some(
        ({ PaxId, SegmentID }) => PaxId === activePaxId && SegmentID === activeSegmentId,
      );
      if (hasBought && !chosen) return;

      if (chosen) {
        onPaxChange(chosen.PaxId, { changedFrom: 'selectedSeatClicked' });
        logEvent(EventNames.SEATMAP_SEAT_DESELECT, values, values);
        updateSelection(getUpdatedSelectedSeatsAfterDeSelect(activeSegmentId, row, col, list));
        hideTooltip();
      } else {
        const nextSeats = select(seat, row, col, { seatNumber, tooltipPosition });
        if (!nextSeats) return;
        logEvent(EventNames.SEATMAP_SEAT_SELECT, values, values);
        updateSelection(nextSeats);
      }
      animateLayout();
    },

    removeSelectedSeat(seat: SelectedSeat) {
      logEvent(EventNames.SEATMAP_PAX_SEAT_CLEAR, { guid: guid() }, seat);
      const { SegmentID, RowNumber, ColumnNumber, PaxId } = seat;
      updateSelection(
        getUpdatedSelectedSeatsAfterDeSelect(SegmentID, RowNumber, ColumnNumber, readState().list),
      );
      onPaxChange(PaxId, { changedFrom: 'removeSelectedSeat' });
      hideTooltip();
    },

    /** Clears the selected seats on all flights. */
    onClearSeatSelections() {
      const id = guid();
      logEvent(EventNames.SEATMAP_CLEAR_SELECTION, { guid: id });
      const entry = entries[purchaseSource() ?? ''];
      if (entry) logEvent(EventNames[`SEATS_REMOVE_FROM_CART_${entry}`], { guid: id });
      hideTooltip();
      updateSelection([]);
      const { passengers, bookedSeats, activeSegmentId } = readState();
      onPaxChange(getFirstPaxWithSeatNotSelectedForSegment(passengers, bookedSeats, [], activeSegmentId), {
        changedFrom: 'clearAllSeat',
      });
      animateLayout();
    },

    /** Adds the selected seats to the cart. */
    onConfirmSeats() {
      const { list: selectedSeats } = readState();
      const source = purchaseSource();
      const values = { selectedSeats, guid: guid() };
      logEvent(EventNames.CONFIRM_SEAT_SELECTION_PRESS, values, {
        selectedSeats,
        seatsCount: selectedSeats.length,
      });
      const entry = entries[source ?? ''];
      if (entry) logEvent(EventNames[`SEATS_ADD_TO_CART_${entry}`], values, { selectedSeats });
      dispatchTrips(updateAddOnsSourceMapping('Seat', source));
      dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
      dispatchTrips(updatePaymentTypeSelected({ paymentTypeSelected: PaymentTypeSelection.SAVED_CARD }));
      inputs().handleCartForSeatmap?.(true);
      animateLayout();
    },
  };
}

export type SeatMapHandlers = ReturnType<typeof createSeatMapHandlers>;
