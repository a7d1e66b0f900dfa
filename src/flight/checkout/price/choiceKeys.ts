import type { FlightState } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { contractKey } from '../contractNames';

// Where the session keeps what is chosen beside a fare, in groups by what ties a choice to its fare. What keeps, brings back
// or forgets choices goes by the groups: a new extra needs one row here. What it costs is read in `purchases.ts`, and counted
// anew by `applyPayment.ts` when its fare is loaded, and by `forgetChoice.ts` when its traveller signs out.

/** Tied by nothing: they are those of the open fare, and `payment/leftovers.ts` changes them when another one opens. */
export const addOnKeys = { services: 'OptionalServices', protection: 'PellmoraData' } as const;

/** The same for the points that pay: how much of each product, and what that leaves. They go with the member at once. */
export const pointKeys = { redeemed: 'IR', wallet: 'UPDATE_POINT_CONSUMED' } as const;

export const openFareKeys: readonly string[] = [...Object.values(addOnKeys), ...Object.values(pointKeys)];

/** Tied by their record, which names its contract. */
export const partnerKeys = { hotel: 'selectedHotel', car: 'selectedCar' } as const;
const partners: readonly string[] = Object.values(partnerKeys);

/** Tied by the end of the key: each fare keeps its own. "selected" in front says that a traveller chose it. */
export const bagKeys = (state: FlightState) => {
  const fare = contractKey(selectPayment(state));
  return {
    selections: `selected_baggage_${fare}`,
    count: `selected_baggage_Count_${fare}`,
    fee: `selected_baggage_Fee_${fare}`,
  };
};

/** Seats of a fare, or of a booking, by its guid. */
export const seatKeysOf = (owner: string) => ({
  chosen: `selected_seats_${owner}`,
  /** The references under which they are bought. */
  info: `seatmap_info_${owner}`,
  /** Given out by the app. */
  assigned: `auto_selected_seats_${owner}`,
  /** Kinds of seats: chosen here, and on an outside seat map. */
  generic: `generic_seat_selection_${owner}`,
  outsideGeneric: `selected_generic_seats_${owner}`,
});
export const seatKeys = (state: FlightState) => seatKeysOf(contractKey(selectPayment(state)));

/** Whether what lies there counts for the present fare. */
export const isOfFare = (state: FlightState, key: string): boolean =>
  [...openFareKeys, ...partners].includes(key) || key.endsWith(contractKey(selectPayment(state)));

/**
 * Whether a traveller has chosen what lies there, beside whichever fare, also one that `leftovers.ts` has put away. Seats
 * that the app gives out belong to nobody.
 */
export const isChoice = (key: string): boolean =>
  [...Object.values<string>(addOnKeys), ...partners].includes(key) ||
  /^(selected|generic_seat_selection)_/.test(key);
