import isEmpty from 'lodash/isEmpty';
import { useEffect, useRef, useState } from 'react';
import { useIsMounted } from '../../../common/ui/useIsMounted';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import {
  checkNoThanksForSitTogetherModal,
  setNoThanksForSitTogetherModal,
} from '../../domain/seats/declinedSitTogether';
import { getSeatMapDataForSegment } from '../../domain/seats/readSeatMap';
import { checkForSitTogetherInAnySegment } from '../../domain/seats/seatsTogether';
import { getSelectedSeatsForSegment, takeSeat } from '../../domain/seats/selectedSeats';
import { getSitTogetherExperimentSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { askTripsExperiment } from '../../services/frame/askTripsExperiment';
import { refuseLockedSeats } from '../../services/purchase/lockedWhilePaying';
import { setSelectedSeats, setSelectedSeatsForCart } from '../../services/seatMap/seatMapActions';
import {
  getActiveSeatSegmentIdSelector,
  getSelectedSeatsSelector,
  getSitTogetherDataSelector,
  hasSeatInCart,
} from '../../services/seatMap/seatMapSelectors';
import { ExperimentCodes, ExperimentMode, setSitTogetherExperiment } from '../../shell/global/experiments';
import { useTripsSelector } from '../../shell/store/hooks';
import { seatmapCoachMarksInitiation } from './seatTour';

const DECIDE_AFTER_MS = 400;
const TOUR_AFTER_MS = 150;

const offerOf = (segmentId: number) => getSitTogetherDataSelector(tripsState())[segmentId];

/**
 * Returns the traveller's variation of the experiment with adjacent seats, or nothing if it cannot be loaded. Requests
 * it only once.
 */
async function sitTogetherVariation(): Promise<string | null | undefined> {
  const storedVariation = () => getSitTogetherExperimentSelector(tripsState()) as string | null | undefined;
  if (!storedVariation())
    await askTripsExperiment({ code: ExperimentCodes.SIT_TOGETHER, value: setSitTogetherExperiment });
  return storedVariation();
}

/** Decides whether to offer adjacent seats on a flight, or to start the tour of the seat map. */
async function decide(segmentId: number, guid: string): Promise<'offer' | 'tour' | undefined> {
  const isPossibleAnywhere = checkForSitTogetherInAnySegment(getSitTogetherDataSelector(tripsState()));
  const variation =
    isPossibleAnywhere || getSitTogetherExperimentSelector(tripsState())
      ? await sitTogetherVariation()
      : ExperimentMode.CONTROL;
  if (!variation) return undefined;
  const hasChosen = getSelectedSeatsForSegment(segmentId, getSelectedSeatsSelector(tripsState())).length > 0;
  const isOffered =
    variation === ExperimentMode.VARIATION && !hasChosen && offerOf(segmentId)?.isSitTogetherPossible;
  return isOffered && !(await checkNoThanksForSitTogetherModal(guid)) ? 'offer' : 'tour';
}

/** State of the offer of adjacent seats, decided again for each flight that becomes active. */
export function useSitTogether(guid: string, answer?: SeatMapResponse | null) {
  const activeSegmentId = useTripsSelector(getActiveSeatSegmentIdSelector) ?? 0;
  const data = useTripsSelector((state) => getSitTogetherDataSelector(state)[activeSegmentId]?.data);
  const [isShown, setShown] = useState(false);
  const segment = getSeatMapDataForSegment(activeSegmentId, answer);
  const hasSeatMap = !isEmpty(segment.SeatMap);
  const tourTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isOpen = useIsMounted();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a later response alone must not repeat the decision
  useEffect(() => {
    if (!hasSeatMap) return;
    let isInFront = true;
    const timer = setTimeout(async () => {
      const next = await decide(activeSegmentId, guid);
      if (!isInFront) return;
      if (next === 'tour') void seatmapCoachMarksInitiation(guid, () => isInFront);
      if (next !== 'offer') return;
      setShown(true);
      logEvent(EventNames.SIT_TOGETHER_SHOWN, { guid }, { guid, segment: activeSegmentId });
    }, DECIDE_AFTER_MS);
    return () => {
      isInFront = false;
      clearTimeout(timer);
    };
  }, [activeSegmentId]);
  useEffect(() => () => clearTimeout(tourTimer.current), []);

  const log = (event: string) => logEvent(event, { guid }, { guid, activeSegmentId });
  const close = () => {
    setShown(false);
    clearTimeout(tourTimer.current);
    tourTimer.current = setTimeout(() => {
      if (hasSeatMap) void seatmapCoachMarksInitiation(guid, isOpen);
    }, TOUR_AFTER_MS);
  };

  return {
    isModalVisible: isShown,
    sitTogetherData: data || undefined,
    showESAFeeApplies: (segment.EsaTotal ?? 0) > 0,
    closeSitTogetherModal: close,
    onOverlayPress() {
      close();
      log(EventNames.SIT_TOGETHER_OVERLAY_CLICKED);
    },
    onBackButtonPress() {
      close();
      log(EventNames.SIT_TOGETHER_BACK_BUTTON_CLICKED);
    },
    onSitTogetherNoThanksPress() {
      void setNoThanksForSitTogetherModal(guid);
      setShown(false);
      log(EventNames.SIT_TOGETHER_NO_THANKS_CLICKED);
    },
    selectSitTogetherSeats() {
      const seats = data || [];
      const before = getSelectedSeatsSelector(tripsState()) ?? [];
      const selectedSeats = seats.reduce(
        (list, { paxId, rowIndex: row, columnName: column, seat }) =>
          takeSeat(list, { segmentId: activeSegmentId, paxId, row, column, segment, seat }),
        before,
      );
      setShown(false);
      if (refuseLockedSeats(before, selectedSeats)) return;
      dispatchTrips(setSelectedSeats({ selectedSeats, addedFromSitTogetherSelectSeats: seats.length }));
      if (hasSeatInCart(tripsState())) dispatchTrips(setSelectedSeatsForCart({ selectedSeats }));
      log(EventNames.SIT_TOGETHER_SELECT_SEATS_CLICKED);
    },
  };
}
