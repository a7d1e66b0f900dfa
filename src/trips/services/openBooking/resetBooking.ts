import { dispatchTrips } from '../../domain/state/tripsState';
import { setPurchasesAndRecommendationsAllowed } from '../../shell/global/globalActions';
import { resetCoachMarks } from '../../shell/tours/coachMarksActions';
import { resetAncillariesData } from '../ancillaries/ancillaryActions';
import { resetBaggageData } from '../baggage/baggageActions';
import { resetBoardingPass } from '../boardingPass/boardingPassActions';
import { resetCars } from '../cars/carActions';
import { resetConfirmation } from '../confirmation/confirmationActions';
import { setOpenedBooking } from '../frame/bookingInFront';
import { resetHotels } from '../hotels/hotelActions';
import { resetInvoice } from '../invoice/invoiceActions';
import { updateSelectedLoungeAccess } from '../lounge/loungeActions';
import {
  resetExistingCards,
  resetNewCardDetails,
  resetPaymentTypeSelected,
  resetSelectedExistingCard,
} from '../payment/paymentActions';
import { resetSeatMap } from '../seatMap/seatMapActions';
import { resetTerminal } from '../terminals/terminalActions';
import { resetTripAddExtras } from '../tripAdd/tripAddActions';
import { saveBookingChoice } from './keptChoices';

/**
 * Clears the details of the open booking, but not its list entry, and ignores responses that are still to come for it.
 * The seats and lounges in its cart are saved first.
 */
export function resetBooking(): void {
  saveBookingChoice();
  setOpenedBooking();
  const resets = [
    resetConfirmation(),
    resetCars(),
    resetHotels(),
    resetInvoice(),
    resetSeatMap(),
    resetBaggageData(),
    resetAncillariesData(),
    resetBoardingPass(),
    resetNewCardDetails(),
    resetExistingCards(),
    resetSelectedExistingCard(),
    resetPaymentTypeSelected(),
    resetTerminal(),
    updateSelectedLoungeAccess({ selectedLoungeAccess: [] }),
    resetCoachMarks(),
    setPurchasesAndRecommendationsAllowed(false),
    resetTripAddExtras(),
  ];
  for (const reset of resets) dispatchTrips(reset);
}
