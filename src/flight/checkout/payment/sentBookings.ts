import type { FlightState, FlightThunk } from '../../store';
import { selectContract } from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import { contractName, presentContract } from '../contractNames';

/** Nobody knows what became of a booking whose answer was lost, or whose wait has ended without an outcome. */
export type Standing = 'running' | 'unknown' | 'booked';

export type ContractIds = { locatorkey?: string | null; cid?: number | string | null };

export type SentBooking = ContractIds & {
  /** A new search gives the same flights under another contract. */
  flights: string;
  standing: Standing;
};

function flightsOf(state: FlightState): string {
  const flights = selectContract(state)?.trips?.flatMap(({ ListOfFlight }) => ListOfFlight) ?? [];
  return flights
    .map(({ AirlineCode, FlightNumber, departDate }) => `${AirlineCode}${FlightNumber}@${departDate}`)
    .join();
}

/** Notes what is known of a booking. One that was refused, or that asks for something, is none any more. */
export const noteStanding =
  ({ locatorkey, cid }: ContractIds, standing: Standing | null): FlightThunk =>
  (_dispatch, getState) => {
    const { sent } = bookingLife(getState);
    const contract = contractName(locatorkey, cid);
    if (!standing) {
      sent.delete(contract);
      return;
    }
    const isPresent = contract === presentContract(getState());
    const flights = sent.get(contract)?.flights || (isPresent ? flightsOf(getState()) : '');
    sent.set(contract, { locatorkey, cid, flights, standing });
  };

/** The booking that keeps the present fare from being booked: its own, or one of the same flights that may still run. */
export const bookingInTheWay = (): FlightThunk<SentBooking | undefined> => (_dispatch, getState) => {
  const { sent } = bookingLife(getState);
  const own = sent.get(presentContract(getState()));
  if (own) return own;
  const flights = flightsOf(getState());
  return [...sent.values()].find((one) => flights && one.flights === flights && one.standing !== 'booked');
};
