import { alertDialog } from '../../../platform/alertDialog';
import type { FlightThunk } from '../../store';
import type { SentBooking } from '../sentContracts';
import { noteStanding } from './sentBookings';

/**
 * Nobody can tell what became of an earlier booking of the same flights: the traveller decides whether to book again.
 */
export const offerSecondBooking =
  (earlier: SentBooking): FlightThunk =>
  (dispatch) => {
    const { SameFlightsNotKnownYet, ContinueAnyway } = globalThis.iLn.PaymentResources;
    // If the member has signed out since, the booking stays noted, so that the member does not book it twice.
    const forget = () => earlier.isHere() && dispatch(noteStanding(earlier, null));
    alertDialog('', SameFlightsNotKnownYet, [
      { text: globalThis.iLn.HomeResources.Close, style: 'cancel' },
      { text: ContinueAnyway, onPress: forget },
    ]);
  };
