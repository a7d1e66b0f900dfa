import { logFailure } from '../../../common/safeLog';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { flightSeatApi } from '../../config/apiClients';
import { sendTimeEvent, setTimer } from '../../config/helpers/userSegments';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment, selectSeatMap } from '../../store/payment/paymentSelectors';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { SeatMapSegment, SeatPriceSummary, SeatSelection } from '../../store/payment/seatRecords';
import { postponeTimeout } from '../../timeout/idle';
import { currentQuery, isAtWaitPage } from '../checkoutRoutes';
import { rememberBrand } from '../contractNames';
import { seatKeys } from '../price/choiceKeys';
import { updateSeatPrice, updateSeatPriceFromChoices } from '../price/lines';
import { sumOf } from '../price/money';
import { seatFee } from '../price/seatPrices';
import { autoAssignSeats } from './autoAssignSeats';
import { isAtBookingNext, isAtConfirmationSeatMap } from './pagesAfterBooking';
import { knownFlightsAndPassengers, readSeatMaps } from './readSeatMaps';
import { updateSeatMapWithSDK } from './seatSdk';
import { getSeatSegmentInfo, withReferences } from './seatSession';
import { firstSegment, restoreChoices, type SeatMapAnswer } from './seatsAfterReload';
import { showLoadedSegment, toSegmentView } from './shownFlight';

/** Calculates the price of seats chosen earlier, and adds it to the total. */
export const initSelectedSeatAndPrice =
  (restored: readonly SeatSelection[][]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { seatPriceSummary, esaTotal, genericSeatmapSelectionPreBook, ...seatMap } = selectSeatMap(
      getState(),
    );
    const before = seatPriceSummary ?? getInitialSeatPriceSummary();
    const seats = restored.flat();
    const AnySeatSelectedSeg = seats.length > 0 || genericSeatmapSelectionPreBook.length > 0;
    const EsaTotal = seatFee(AnySeatSelectedSeg, esaTotal);
    const Subtotal = before.Subtotal + sumOf(seats, ({ BasePrice, Tax }) => BasePrice + Tax);
    const summary: SeatPriceSummary = {
      AnySeatSelectedSeg,
      EsaTotal,
      Subtotal,
      Total: Subtotal + EsaTotal,
      TotalSeatSelected: before.TotalSeatSelected + seats.length,
    };
    dispatch({ type: T.UPDATE_SEAT_PRICE_SUMMARY, payload: summary });
    dispatch(updateSeatPrice(summary, seatMap.IsGenericSeatSelectionAllowedPrebooking));
  };

/** Action that stores what a response says about the whole contract, before any flight is shown. */
export const setSeatAvailability = (
  { IsGenericSeatSelectionAllowed, IsSeatMapAvailable }: SeatMapAnswer,
  first: SeatMapSegment | undefined,
) => ({
  type: T.CHECK_SEATMAP_AVAILABILITY,
  payload: {
    isGenericSeatSelectionAllowed: Boolean(IsGenericSeatSelectionAllowed),
    isSeatMapAvailable: IsSeatMapAvailable,
    seatMapBenefits: first?.SeatMapTopVerbiage?.Benefits ?? null,
    seatMapTopVerbiage: first?.SeatMapTopVerbiage ?? null,
    isSeatMapLoadCompleted: true,
  },
});

export const markLoadCompleted = {
  type: T.CHECK_SEATMAP_LOADCOMPLETED,
  payload: { isSeatMapLoadCompleted: true },
};

function expectedContract(state: FlightState) {
  const { locatorkey, cid } = selectPayment(state);
  const query = currentQuery();
  return {
    locatorKey: locatorkey || query.locatorkey,
    id: Number.parseInt(String(cid || query.cid), 10),
  };
}

async function requestSeatMaps(state: FlightState): Promise<SeatMapAnswer | null> {
  const { brandOrder, locatorkey, cid } = selectPayment(state);
  setTimer('paymentSeatTimer');
  const { data } = await flightSeatApi().post<SeatMapAnswer | null>(
    'Availability',
    { SelectedBrandOrderId: brandOrder, ContractLocatorKey: locatorkey, XmlId: cid },
    { headers: { source: 1 } },
  );
  sendTimeEvent('paymentSeatTimer', 'seatmap_api_time', 'seatmap_loaded');
  return data;
}

/**
 * Handles a response without seats on offer. Seats chosen from an earlier map are still booked, so they stay in the
 * price.
 */
const handleNoSeats =
  (isUpsellOffered: boolean): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: T.SHOW_SEAT_UPSELL, payload: isUpsellOffered });
    await dispatch(updateSeatPriceFromChoices());
  };

/** Stores the seat maps of all flights and shows one of them. Resolves to false if there is nothing to show. */
const applySeatMaps =
  (
    answer: SeatMapAnswer,
    { segment, isAfterBooking }: { segment: number; isAfterBooking: boolean },
    isStillCurrent: () => boolean,
  ): FlightThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const keys = seatKeys(getState());
    const [saved, generic] = await Promise.all([
      getDataFromSessionStorage<SeatSelection[][]>(keys.chosen),
      getDataFromSessionStorage<unknown[]>(keys.generic),
    ]);
    if (!isStillCurrent()) return false;

    const segments = readSeatMaps(answer.SeatMapSegment, knownFlightsAndPassengers(getState()));
    const isGenericAllowed = Boolean(answer.IsGenericSeatSelectionAllowedPrebooking && !isAfterBooking);
    const { SeatMapsList, TotalSelectedSeats, restored } = restoreChoices(
      segments,
      saved ?? [],
      isAtWaitPage(),
    );
    const isAnyGeneric = Boolean(answer.IsGenericSeatSelectionAllowed) || isGenericAllowed;
    const shownSegment = segment
      ? SeatMapsList.find(({ SegmentId }) => SegmentId === segment)
      : firstSegment(SeatMapsList, isAnyGeneric);
    const IsSeatMapAvailable = answer.IsSeatMapAvailable && Boolean(shownSegment);

    dispatch({ type: T.UPDATE_GENERIC_SEATMAP_ALLOWED_PREBOOKING, payload: isGenericAllowed });
    dispatch({ type: T.UPDATE_GENERIC_SEATMAP_PREBOOKING, payload: generic ?? [] });
    if (answer.IsGenericSeatSelectionAllowed) logEvent(analyticsEvents.GenericSeatmapDisplayedOnBookingNext);
    dispatch(setSeatAvailability({ ...answer, IsSeatMapAvailable }, segments[0]));
    if (!IsSeatMapAvailable || !shownSegment) {
      await dispatch(handleNoSeats(Boolean(answer.IsEligibleForPopupUpsell)));
      return false;
    }

    dispatch({
      type: T.UPDATE_SEAT_DATA,
      payload: {
        ...toSegmentView(shownSegment, getInitialSeatPriceSummary()),
        SeatMapsList,
        totalSeatMapSegmentst: SeatMapsList,
        TotalSelectedSeats,
        firstAvailableSegmentWithSeat: shownSegment.SegmentId,
        singlePaxSeatImageTest: false,
        showSeatImageOnMweb: false,
      },
    });
    dispatch({ type: T.UPDATE_SEAT_AVAILABILITY, payload: true });
    void dispatch(initSelectedSeatAndPrice(restored));
    if (saved && restored.flat().length < saved.flat().length) {
      void saveInSessionStorage(keys.chosen, withReferences(restored, SeatMapsList));
    }
    void saveInSessionStorage(keys.info, getSeatSegmentInfo(SeatMapsList));
    if (shownSegment.SeatMap?.IsChildSeatingWithAdultMandatory) await dispatch(autoAssignSeats(SeatMapsList));
    else await saveInSessionStorage(keys.assigned, null);
    return true;
  };

/**
 * Loads the seat maps of the current contract, or shows another flight if they are already loaded (`isLoad` is false).
 * When loading, segment 0 stands for the first flight with something to choose.
 */
export const updateSeatMap =
  (
    segment: number,
    isLoad: boolean,
    hideSeatMap = false,
    _unused?: unknown,
    done?: (() => void) | null,
    preloaded?: { data?: SeatMapAnswer | null } | null,
    isFromBookingNext = false,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAfterBooking = isFromBookingNext || isAtBookingNext();
    if (selectPayment(getState()).loadSeatmapSDK && !isAfterBooking) {
      await dispatch(updateSeatMapWithSDK(hideSeatMap));
      return;
    }
    dispatch(postponeTimeout());
    if (!isLoad || isAtConfirmationSeatMap()) {
      dispatch(showLoadedSegment(segment));
      done?.();
      return;
    }

    const expected = expectedContract(getState());
    // A late response for a previous fare or brand must not set the seats of the current one.
    const isSame = rememberBrand(getState);
    const isStillCurrent = () => isAfterBooking || isSame();
    const showNextButtonLoader = selectSeatMap(getState()).currSegment < segment;
    dispatch({ type: T.UPDATE_SEAT, payload: { showNextButtonLoader, hideSeatMap } });
    let answer = preloaded?.data;
    if (!preloaded) {
      try {
        answer = await requestSeatMaps(getState());
      } catch (error) {
        logFailure('The seat maps were not loaded', error);
      }
    }
    if (!isStillCurrent()) return;
    const [first] = answer?.SeatMapSegment ?? [];
    const isOfContract =
      (first?.ContractLocatorKey ?? expected.locatorKey) === expected.locatorKey &&
      Number(first?.XmlID ?? expected.id) === expected.id;
    if (!isAfterBooking && !isOfContract) return;

    if (!answer?.SeatMapSegment) {
      dispatch(markLoadCompleted);
      await dispatch(updateSeatPriceFromChoices());
    } else if (!(await dispatch(applySeatMaps(answer, { segment, isAfterBooking }, isStillCurrent)))) {
      return;
    }
    done?.();
  };

/** Shows another flight whose map is already loaded. */
export const showSeatsOf = (segment: number, done?: () => void) =>
  updateSeatMap(segment, false, false, true, done);

export const checkSeatMapAvailability = (): FlightThunk<Promise<void>> => async (dispatch) => {
  if (!globalThis.torvikSetting.NativeSettings?.EnableSeatmap) return;
  await dispatch(updateSeatMap(0, true, true, false));
};
