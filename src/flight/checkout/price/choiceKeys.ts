import type { FlightState } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { contractKey } from '../contractNames';

// Session keys of everything selected in addition to a fare, grouped by what links a selection to its fare. Code that
// saves, restores or removes selections uses these groups. A new extra needs a key here and a price in `purchases.ts`,
// which `applyPayment.ts` recalculates when the fare is loaded and `forgetChoice.ts` when the traveller signs out.

/**
 * Keys that name no fare. Their values belong to the open fare, and `payment/checkoutCleanup.ts` swaps them when
 * another fare is opened.
 */
export const addOnKeys = { services: 'OptionalServices', protection: 'PellmoraData' } as const;

/**
 * Like `addOnKeys`, for redeemed points: the amount paid for each product, and the remaining balance. Removed as soon
 * as the member signs out.
 */
export const pointKeys = { redeemed: 'IR', wallet: 'UPDATE_POINT_CONSUMED' } as const;

export const openFareKeys: readonly string[] = [...Object.values(addOnKeys), ...Object.values(pointKeys)];

/** Keys whose stored record names its contract. */
export const partnerKeys = { hotel: 'selectedHotel', car: 'selectedCar' } as const;
const partners: readonly string[] = Object.values(partnerKeys);

/** Keys that end with the fare, so each fare has its own values. The prefix "selected" marks a traveller's choice. */
export const bagKeys = (state: FlightState) => {
  const fare = contractKey(selectPayment(state));
  return {
    selections: `selected_baggage_${fare}`,
    count: `selected_baggage_Count_${fare}`,
    fee: `selected_baggage_Fee_${fare}`,
  };
};

/** Keys for the seats of a fare, or of a booking if `owner` is its GUID. */
export const seatKeysOf = (owner: string) => ({
  chosen: `selected_seats_${owner}`,
  /** References needed to buy the seats. */
  info: `seatmap_info_${owner}`,
  assigned: `auto_selected_seats_${owner}`,
  /** Seat types, selected here and on an external seat map. */
  generic: `generic_seat_selection_${owner}`,
  outsideGeneric: `selected_generic_seats_${owner}`,
});
export const seatKeys = (state: FlightState) => seatKeysOf(contractKey(selectPayment(state)));

export const isOfFare = (state: FlightState, key: string): boolean =>
  [...openFareKeys, ...partners].includes(key) || key.endsWith(contractKey(selectPayment(state)));

/**
 * True if a traveller selected the value stored under `key`, for any fare, including values that `checkoutCleanup.ts`
 * has put away. Seats assigned by the app do not count.
 */
export const isChoice = (key: string): boolean =>
  [...Object.values<string>(addOnKeys), ...partners].includes(key) ||
  /^(selected|generic_seat_selection)_/.test(key);
