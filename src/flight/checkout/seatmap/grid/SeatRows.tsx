import type { Ref } from 'react';
import type { View } from 'react-native';
import { isOpenSeat } from '../../../../common/seats/adjacentSeats';
import { columnWord, seatNumber } from '../../../../common/seats/cabin';
import type { SeatPress, SeatState } from '../../../../common/seats/SeatCell';
import { SeatGrid } from '../../../../common/seats/SeatGrid';
import type { SeatLook, SeatSign } from '../../../../common/seats/SeatIcon';
import type { Currency } from '../../../../platform/globals';
import { useAppSelector } from '../../../store/hooks';
import { selectTravelers } from '../../../store/payment/paymentSelectors';
import type { Traveler } from '../../../store/payment/records';
import type {
  Seat,
  SeatMap,
  SeatPassenger,
  SeatRow,
  SeatSelection,
} from '../../../store/payment/seatRecords';
import { writePrice } from '../../../ui/Currency';
import { useSkin } from '../../../ui/skins/airSkin';
import { type ModalInfo, nextPassengerId } from '../seatAssignment';
import { isEligible, priceFor } from '../seatForPassenger';
import { passengerName } from './SeatSelectModal';

const STAR_CODES = ['1', '2'];
const TWO_STARS = '3';

type SeatRowsProps = {
  seatmap: SeatMap;
  passengers: readonly SeatPassenger[] | null;
  selectedSeats: readonly SeatSelection[] | null;
  modalInfo: ModalInfo | null;
  currency: Currency;
  isAccessibleShown: boolean;
  /** Row that the map scrolls to. */
  targetRow?: number;
  targetRef: Ref<View>;
  onPress: SeatPress<Seat, SeatRow>;
};

const columnTexts = () => {
  const { WindowSeat, MiddleSeat, AisleSeat } = globalThis.iLn.PaymentResources;
  return { Window: WindowSeat, Middle: MiddleSeat, Aisle: AisleSeat };
};

/** Returns a function that describes how to render each seat. What all seats share is computed once per render. */
function cabinState(
  { passengers, selectedSeats, currency, isAccessibleShown }: SeatRowsProps,
  travelers: Traveler[] | null,
  openSeat: string | undefined,
) {
  const next = nextPassengerId(passengers, selectedSeats);
  // Passenger numbers by seat, as shown beside the names in the pop-up.
  const holders = new Map(selectedSeats?.map(({ SeatNumber, PaxId }) => [SeatNumber, PaxId + 1]));
  const nameOf = (number: string) => {
    const holder = selectedSeats?.find(({ SeatNumber }) => SeatNumber === number);
    const passenger = passengers?.find(({ PaxId }) => PaxId === holder?.PaxId);
    return passenger && `${SeatOf} ${passengerName(passenger, travelers)}`;
  };
  const columnLabels = columnTexts();
  const { SeatOf, Accessible } = globalThis.iLn.PaymentResources;

  const lookOf = (seat: Seat, number: string): SeatLook => {
    if (holders.has(number)) return 'chosen';
    return isOpenSeat(seat) && isEligible(seat, next) ? 'free' : 'taken';
  };
  const signOf = (seat: Seat, look: SeatLook): SeatSign | undefined => {
    if (look === 'chosen') return undefined;
    if (seat.IsHandicapped && isAccessibleShown) return 'accessible';
    if (look === 'taken') return undefined;
    const code = String(seat.SeatCode);
    if (code === TWO_STARS) return 'stars';
    return STAR_CODES.includes(code) ? 'star' : undefined;
  };
  return (row: SeatRow, seat: Seat, type: number): SeatState => {
    const name = seatNumber(row, seat);
    const look = lookOf(seat, name);
    const number = holders.get(name);
    const price = priceFor(seat, next)?.SeatPriceDetail.TotalPrice;
    const label = [
      name,
      columnLabels[columnWord(type)],
      price !== undefined && writePrice(price, currency),
      seat.IsHandicapped && Accessible,
      number && nameOf(name),
    ];
    return {
      look,
      text: number,
      sign: signOf(seat, look),
      label: label.filter(Boolean).join(', '),
      isOpen: name === openSeat,
    };
  };
}

/** Seats of the current flight, with the availability and prices for the next passenger to be seated. */
export function SeatRows(props: SeatRowsProps) {
  const { seatmap, modalInfo, targetRow, targetRef, onPress } = props;
  const openSeat = modalInfo?.type === 'paidSeat' ? modalInfo.seatNumber : undefined;
  return (
    <SeatGrid
      cabin={seatmap}
      getSeatState={cabinState(props, useAppSelector(selectTravelers), openSeat)}
      exitText={globalThis.iLn.PaymentResources.EXIT}
      wingColor={useSkin().seatWing.backgroundColor}
      {...{ targetRow, targetRef, onPress }}
    />
  );
}
