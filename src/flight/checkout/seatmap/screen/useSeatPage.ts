import { useEffect, useMemo, useRef, useState } from 'react';
import { ignoreWhileRunning } from '../../../../common/async/ignoreWhileRunning';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectSeatMap } from '../../../store/payment/paymentSelectors';
import type { Seat, SeatPassenger, SeatRow } from '../../../store/payment/seatRecords';
import { eventNames } from '../../../webcommon/eventNames';
import { createPriceErrorHandler } from '../../price/serverPrice';
import { manageUpsellService } from '../../review/upgrades/changeBrand';
import { showSeatsOf, updateSeatMap } from '../loadSeatMaps';
import {
  moveOnWhenSeated,
  moveToSegment,
  RedirectToNextAvailableSegments,
  reportSkip,
  resetToSavedSeats,
  showFirstSegment,
  skipSeats,
} from '../nextFlight';
import { assignSeats, type ModalInfo, type SeatModalInfo, seatModalInfo } from '../seatAssignment';
import { clearAll, updatePrice } from '../seatChoice';
import { seatedPassengers } from '../seatForPassenger';
import { seatsInBlock } from '../sitTogether';

/** Time for the traveller to see what has changed before another flight is shown, in ms. */
const LOOK_MS = 1000;

/**
 * Returns a function that delays an action. The action is dropped if the traveller leaves the step or a newer one
 * replaces it.
 */
function useLater() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (act: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(act, LOOK_MS);
  };
}

export function useSeatPage() {
  const store = useAppStore();
  const isSeatMapAvailable = useAppSelector((state) => selectSeatMap(state).isSeatMapAvailable);
  const [expandDetails, setExpanded] = useState(false);
  const [modalInfo, setModal] = useState<ModalInfo | null>(null);
  const [showSeatMap, setShowSeatMap] = useState(false);
  const later = useLater();

  useEffect(() => {
    logEvent(eventNames.air_payment_seat);
    // Delayed until seats that are saved while leaving the step are in the store.
    return () => void setTimeout(() => store.dispatch(resetToSavedSeats()));
  }, [store]);

  // The seat map may still be loading when the step opens.
  const isOpened = useRef(false);
  useEffect(() => {
    if (isSeatMapAvailable) void store.dispatch(showFirstSegment(!isOpened.current));
    isOpened.current = true;
  }, [isSeatMapAvailable, store]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: every version of `later` uses the same timer
  const actions = useMemo(() => {
    const { dispatch } = store;
    const seats = () => selectSeatMap(store.getState());
    const closeModal = () => setModal(null);
    const next = (segment = seats().currSegment + 1, isNothingLeft = false, isFromHeader = false) => {
      void dispatch(moveToSegment(segment, isNothingLeft, isFromHeader));
      setExpanded(false);
      closeModal();
    };
    /** Delays an action, and drops it if the traveller has moved on or changed seats meanwhile. */
    const laterIfStillThere = (act: () => void) => {
      const { currSegment, selectedSeats } = seats();
      later(() => {
        const latest = seats();
        if (latest.currSegment === currSegment && latest.selectedSeats === selectedSeats) act();
      });
    };

    return {
      next,
      closeModal,
      skip: () => dispatch(skipSeats()),
      toggleDetails: () => setExpanded((isExpanded) => !isExpanded),
      openClearAllPrompt: () => setModal({ type: 'confirmAction', action: 'clearAll' }),
      clearSeatData: () => {
        closeModal();
        setExpanded(false);
        void dispatch(clearAll());
        laterIfStillThere(() => dispatch(RedirectToNextAvailableSegments(true)));
      },
      /**
       * Returns from the list of chosen seats to the map of the given flight, or of the first one with something to
       * choose.
       */
      showMap: (segment?: number) => {
        reportSkip();
        if (segment === undefined) void dispatch(showFirstSegment());
        else void dispatch(showSeatsOf(segment));
        setShowSeatMap(true);
      },
      onSeatClick: (
        seat: Seat,
        row: SeatRow,
        _columnType: number,
        isUnavailable: boolean,
        isOpen: boolean,
        isExitRow: boolean,
      ) => {
        setShowSeatMap(true);
        const { seatMapSegment, selectedSeats } = seats();
        // The rendered map may be outdated: a seat of the previous flight must not be chosen on the current one.
        if (isUnavailable || isOpen || !seatMapSegment?.SeatMap?.SeatRows.includes(row)) return;
        logEvent(analyticsEvents.seatclick);
        setModal(seatModalInfo(seatMapSegment, row, seat, isExitRow, selectedSeats));
      },
      assignSeatToPassenger: ({ PaxId }: SeatPassenger, info: SeatModalInfo) => {
        closeModal();
        const { seatMapSegment, selectedSeats, passengers } = seats();
        if (!seatMapSegment) return;
        const before = selectedSeats ?? [];
        dispatch(updatePrice(assignSeats(seatMapSegment, info, PaxId, before), before));
        dispatch(moveOnWhenSeated(seatedPassengers(passengers).length, next));
      },
      assignSitTogether: ({ row, startingIndex }: SeatModalInfo) => {
        closeModal();
        setExpanded(false);
        const { seatMapSegment, selectedSeats, passengers } = seats();
        if (!seatMapSegment) return;
        const block = seatsInBlock(seatMapSegment, row, startingIndex, passengers ?? []);
        dispatch(updatePrice(block, selectedSeats ?? []));
        laterIfStillThere(() => dispatch(moveOnWhenSeated(block.length, next)));
      },
      /** Buys the brand that allows seat selection, and opens its seat map. */
      UpsellFromSeatMap: ignoreWhileRunning(
        async (value: 0 | 1, _isFromSeatMap: boolean, brandName: string) => {
          const handlePriceError = dispatch(createPriceErrorHandler());
          try {
            await dispatch(manageUpsellService(value, false, 1, brandName));
          } catch (error) {
            // The fare stays as it was, and the offer stays open.
            handlePriceError(error);
            return;
          }
          if (!seats().isSeatMapAvailable) return;
          const redirect = () => dispatch(RedirectToNextAvailableSegments());
          await dispatch(updateSeatMap(0, true, false, true, redirect));
          setExpanded(false);
        },
      ),
    };
  }, [store]);

  return { ...actions, expandDetails, modalInfo, showSeatMap, isSeatMapAvailable };
}

export type SeatPage = ReturnType<typeof useSeatPage>;
