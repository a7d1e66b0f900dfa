import { alertDialog } from '../../../platform/alertDialog';
import type { FlightThunk } from '../../store';
import type { SentBooking } from '../sentContracts';
import { recordBookingStatus } from './sentBookings';

/**
 * Asks the traveller whether to book again, when it is unknown what became of an earlier booking of the same flights.
 */
export const offerSecondBooking =
  (earlier: SentBooking): FlightThunk =>
  (dispatch) => {
    const { SameFlightsNotKnownYet, ContinueAnyway } = globalThis.iLn.PaymentResources;
    // If the member has signed out meanwhile, keep the record, so that they cannot book the same flights twice.
    const forget = () => earlier.isSameTraveller() && dispatch(recordBookingStatus(earlier, null));
    alertDialog('', SameFlightsNotKnownYet, [
      { text: globalThis.iLn.HomeResources.Close, style: 'cancel' },
      { text: ContinueAnyway, onPress: forget },
    ]);
  };
