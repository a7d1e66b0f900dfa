import { logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { postBookingSeatApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectSeatMap } from '../../store/payment/paymentSelectors';
import { getInitialSeatPriceSummary } from '../../store/payment/seatMapData';
import type { SeatSelection } from '../../store/payment/seatRecords';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { currentQuery } from '../checkoutRoutes';
import { seatKeys } from '../price/choiceKeys';
import { initSelectedSeatAndPrice, markLoadCompleted, setSeatAvailability } from './loadSeatMaps';
import { readSeatMaps } from './readSeatMaps';
import { firstSegment, restoreChoices, type SeatMapAnswer } from './seatsAfterReload';
import { showLoadedSegment, toSegmentView } from './shownFlight';
import { getSourceName } from './siteSeats';

const applyBookedSeatMaps =
  (answer: SeatMapAnswer, segment: number): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const segments = readSeatMaps(answer.SeatMapSegment);
    if (answer.IsGenericSeatSelectionAllowed) logEvent(analyticsEvents.GenericSeatmapDisplayedOnConfirmation);
    dispatch(setSeatAvailability(answer, segments[0]));
    if (!answer.IsSeatMapAvailable) {
      dispatch({ type: T.UPDATE_SEAT_AVAILABILITY_STATUS, payload: false });
    }
    const saved = await getDataFromSessionStorage<SeatSelection[][]>(seatKeys(getState()).chosen);
    const { SeatMapsList, TotalSelectedSeats, restored } = restoreChoices(segments, saved ?? []);
    const isFirstShown = segment === 0 && answer.IsGenericSeatSelectionAllowed;
    const shownSegment = isFirstShown
      ? firstSegment(SeatMapsList, true)
      : SeatMapsList.find(({ SegmentId }) => SegmentId === segment);
    if (!shownSegment || !selectSeatMap(getState()).isSeatSelectionAllowed) return;
    const lists = { SeatMapsList, totalSeatMapSegmentst: SeatMapsList, TotalSelectedSeats };
    dispatch({
      type: T.UPDATE_SEAT_DATA,
      payload: {
        ...toSegmentView(shownSegment, getInitialSeatPriceSummary()),
        ...lists,
        Trips: answer.Trips,
      },
    });
    await dispatch(initSelectedSeatAndPrice(restored));
  };

/** Like `updateSeatMap`, for an existing booking. */
export const updateSeatMapConfirmation =
  (
    segment: number,
    isLoad: boolean,
    hideSeatMap = false,
    _unused?: unknown,
    done?: (() => void) | null,
    guid = '',
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    if (!isLoad) {
      dispatch(showLoadedSegment(segment));
      done?.();
      return;
    }
    const showNextButtonLoader = selectSeatMap(getState()).currSegment < segment;
    dispatch({ type: T.UPDATE_SEAT, payload: { showNextButtonLoader, hideSeatMap } });
    if (guid) {
      const headers = { source: getSourceName(currentQuery().source?.toLowerCase()) };
      const { data } = await postBookingSeatApi().post<SeatMapAnswer | null>(
        'PostBookingAvailability',
        { Guid: guid },
        { headers },
      );
      if (data?.SeatMapSegment) await dispatch(applyBookedSeatMaps(data, segment));
      else dispatch(markLoadCompleted);
    }
    done?.();
  };
