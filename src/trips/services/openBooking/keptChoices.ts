import uniqBy from 'lodash/uniqBy';
import { currentPersonKey } from '../../../common/person';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { openedBookingGuid } from '../frame/bookingInFront';
import { createTripsReducer } from '../frame/createTripsReducer';
import { type SelectedLounge, updateSelectedLoungeAccess } from '../lounge/loungeActions';
import { getSelectedLoungeAccessSelector } from '../lounge/loungeSelectors';
import { getPaymentDoubtsSelector, isBeingPaid, loungeGoods, nameOf } from '../purchase/paymentDoubts';
import { setSelectedSeats, setSelectedSeatsForCart } from '../seatMap/seatMapActions';
import { getSeatsAddedIntoCartSelector } from '../seatMap/seatMapSelectors';

type Choice = { seats: SelectedSeat[]; lounges: SelectedLounge[] };

/**
 * Seats and lounges in the carts of bookings that are not open. Like the rest of the cart, they are kept for the
 * traveller who chose them.
 */
export type KeptChoices = Record<string, Choice | undefined>;

const KEEP_CHOICE = 'KEEP_CHOICE';

export const KeptChoicesReducer = createTripsReducer<KeptChoices>({}, { [KEEP_CHOICE]: (kept) => kept });

const keyOf = (guid: string, person: string) => `${person} ${guid.toLowerCase()}`;
const setKeptChoice = (key: string, choice?: Choice) =>
  dispatchTrips({ type: KEEP_CHOICE, payload: { [key]: choice } });

/**
 * Saves the seats and lounges in the cart of a booking that is about to close. Items that are being paid for are not
 * saved, because a purchase usually removes them from the cart, whatever the response. If one does not, `returnToCart`
 * adds its items afterwards.
 */
export function saveBookingChoice(person = currentPersonKey()): void {
  const state = tripsState();
  const guid = openedBookingGuid();
  const isFree = (...goods: string[]) => !isBeingPaid(getPaymentDoubtsSelector(state), guid, goods);
  const seats = (getSeatsAddedIntoCartSelector(state) ?? []).filter(({ SegmentID, PaxId }) =>
    isFree(nameOf.seat(SegmentID, PaxId)),
  );
  const lounges = (getSelectedLoungeAccessSelector(state) ?? []).filter((one) =>
    isFree(...loungeGoods([one])),
  );
  if (guid && seats.length + lounges.length) setKeptChoice(keyOf(guid, person), { seats, lounges });
}

/**
 * Returns seats and lounges to the cart of a booking that was closed while they were being paid for. Call this if the
 * purchase was not tried, for example because the traveller has to sign in again.
 */
export function returnToCart(guid = '', person: string, { seats = [], lounges = [] }: Partial<Choice>): void {
  const key = keyOf(guid, person);
  const kept = tripsState().KeptChoicesReducer?.[key];
  setKeptChoice(key, {
    seats: uniqBy([...seats, ...(kept?.seats ?? [])], ({ SegmentID, PaxId }) =>
      nameOf.seat(SegmentID, PaxId),
    ),
    lounges: uniqBy([...lounges, ...(kept?.lounges ?? [])], 'id'),
  });
}

/**
 * Restores the saved seats and lounges of a booking that is being opened. Once the lists of seats and lounges have
 * loaded, items that are no longer available are removed.
 */
export function restoreBookingChoice(guid = ''): void {
  const key = keyOf(guid, currentPersonKey());
  const choice = tripsState().KeptChoicesReducer?.[key];
  if (!choice) return;
  setKeptChoice(key);
  dispatchTrips(setSelectedSeats({ selectedSeats: choice.seats }));
  dispatchTrips(setSelectedSeatsForCart({ selectedSeats: choice.seats }));
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess: choice.lounges }));
}
