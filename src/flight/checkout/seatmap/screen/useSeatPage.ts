import { useEffect, useMemo, useRef, useState } from 'react';
import { singleFlight } from '../../../../common/singleFlight';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectSeatMap } from '../../../store/payment/paymentSelectors';
import type { Seat, SeatPassenger, SeatRow } from '../../../store/payment/seatRecords';
import { eventNames } from '../../../webcommon/eventNames';
import { tellPriceNotLoaded } from '../../price/serverPrice';
import { manageUpsellService } from '../../review/upgrades/changeBrand';
import { showSeatsOf, updateSeatMap } from '../loadSeatMaps';
import {
  moveOnWhenSeated,
  moveToSegment,
  RedirectToNextAvailableSegments,
  reportSkip,
  showFirstSegment,
  skipSeats,
  tidySeats,
} from '../nextFlight';
import { clearAll, updatePrice } from '../seatChoice';
import { seatedPassengers } from '../seatForPassenger';
import { takeBlock } from '../sitTogether';
import { assignSeats, type ModalInfo, type SeatModalInfo, seatModalInfo } from '../whoseSeat';

/** Time to see what has changed before another flight comes on show. */
const LOOK_MS = 1000;

/** Runs something later, unless the step is left or a newer one takes its place. */
function useLater() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return (act: () => void) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(act, LOOK_MS);
  };
}

/** What the seat step shows, and what is done on it. */
export function useSeatPage() {
  const store = useAppStore();
  const isSeatMapAvailable = useAppSelector((state) => selectSeatMap(state).isSeatMapAvailable);
  const [expandDetails, setExpanded] = useState(false);
  const [modalInfo, setModal] = useState<ModalInfo | null>(null);
  const [showSeatMap, setShowSeatMap] = useState(false);
  const later = useLater();

  useEffect(() => {
    logEvent(eventNames.air_payment_seat);
    // What was kept on the way out is in the store by then.
    return () => void setTimeout(() => store.dispatch(tidySeats()));
  }, [store]);

  // The map may still be on its way when the step opens.
  const isOpened = useRef(false);
  useEffect(() => {
    if (isSeatMapAvailable) void store.dispatch(showFirstSegment(!isOpened.current));
    isOpened.current = true;
  }, [isSeatMapAvailable, store]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `later` only holds a timer
  const actions = useMemo(() => {
    const { dispatch } = store;
    const seats = () => selectSeatMap(store.getState());
    const closeModal = () => setModal(null);
    const next = (segment = seats().currSegment + 1, isNothingLeft = false, isFromHeader = false) => {
      void dispatch(moveToSegment(segment, isNothingLeft, isFromHeader));
      setExpanded(false);
      closeModal();
    };
    /** Unless the traveller has gone on already. */
    const laterIfStillThere = (act: () => void) => {
      const { currSegment, selectedSeats } = seats();
      later(() => {
        const now = seats();
        if (now.currSegment === currSegment && now.selectedSeats === selectedSeats) act();
      });
    };

    return {
      next,
      closeModal,
      skip: () => dispatch(skipSeats()),
      toggleDetails: () => setExpanded((isExpanded) => !isExpanded),
      openClearAllPrompt: () => setModal({ type: 'confirmAction', action: 'clearAll' }),
      /** Takes all seats back, then shows the first flight that has some. */
      clearSeatData: () => {
        closeModal();
        setExpanded(false);
        void dispatch(clearAll());
        laterIfStillThere(() => dispatch(RedirectToNextAvailableSegments(true)));
      },
      /** From the list of chosen seats back to the map, of the flight given or of the first with something to offer. */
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
        // The screen may be a moment behind: a seat of the flight before is none of the one that has come on show.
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
        const block = takeBlock(seatMapSegment, row, startingIndex, passengers ?? []);
        dispatch(updatePrice(block, selectedSeats ?? []));
        laterIfStillThere(() => dispatch(moveOnWhenSeated(block.length, next)));
      },
      /** Buys the brand in which seats can be chosen, and opens its map. */
      UpsellFromSeatMap: singleFlight(async (value: 0 | 1, _isFromSeatMap: boolean, brandName: string) => {
        const tell = dispatch(tellPriceNotLoaded());
        try {
          await dispatch(manageUpsellService(value, false, 1, brandName));
        } catch (error) {
          // The fare stays as it was, and so does the offer.
          tell(error);
          return;
        }
        if (!seats().isSeatMapAvailable) return;
        const redirect = () => dispatch(RedirectToNextAvailableSegments());
        await dispatch(updateSeatMap(0, true, false, true, redirect));
        setExpanded(false);
      }),
    };
  }, [store]);

  return { ...actions, expandDetails, modalInfo, showSeatMap, isSeatMapAvailable };
}

export type SeatPage = ReturnType<typeof useSeatPage>;
