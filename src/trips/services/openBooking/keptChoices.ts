import { presentName } from '../../../common/person';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { notedBooking } from '../frame/bookingInFront';
import { createTripsReducer } from '../frame/createTripsReducer';
import { type SelectedLounge, updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods, nameOf } from '../purchase/paymentDoubts';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector } from '../seatMap/seatMapSelectors';

type Choice = { seats: SelectedSeat[]; lounges: SelectedLounge[] };

/** The seats in the cart of each booking that isn't open, and its lounges. Like the cart itself they wait for their owner. */
export type KeptChoices = Record<string, Choice | undefined>;

const KEEP_CHOICE = 'KEEP_CHOICE';

export const KeptChoicesReducer = createTripsReducer<KeptChoices>({}, { [KEEP_CHOICE]: (kept) => kept });

const keyOf = (guid: string, person: string) => `${person} ${guid.toLowerCase()}`;
const keep = (key: string, choice?: Choice) =>
  dispatchTrips({ type: KEEP_CHOICE, payload: { [key]: choice } });

/** For a booking that is about to close. What is being paid for leaves its cart with any answer, so it isn't kept. */
export function keepChoice(person = presentName()): void {
  const state = tripsState();
  const guid = notedBooking();
  const isFree = (...goods: string[]) => !isBeingPaid(getPaymentDoubtsSelector(state), guid, goods);
  const seats = (getSeatsAddedIntoCartSelector(state) ?? []).filter(({ SegmentID, PaxId }) =>
    isFree(nameOf.seat(SegmentID, PaxId)),
  );
  const lounges = (getSelectedLoungeAccessSelector(state) ?? []).filter((one) =>
    isFree(...loungeGoods([one])),
  );
  if (guid && seats.length + lounges.length) keep(keyOf(guid, person), { seats, lounges });
}

/** For a booking that opens. Its lists, which are still to come, take out what can't be had any more. */
export function bringBackChoice(guid = ''): void {
  const key = keyOf(guid, presentName());
  const choice = tripsState().KeptChoicesReducer?.[key];
  if (!choice) return;
  keep(key);
  dispatchTrips(setSelectedSeats({ selectedSeats: choice.seats }));
  dispatchTrips(setSelectedSeatsForCart({ selectedSeats: choice.seats }));
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess: choice.lounges }));
}
