import { askVariation } from '../../../../common/askExperiment';
import { callNoteAPI } from '../../../analytics/abandonment';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';
import type { FlightThunk } from '../../../store';
import { checkHotel } from '../../hotel/hotelOffer';
import { updatePaymentAffirmPageType } from '../../paymentActions';
import type { PaymentResponse } from '../paymentResponse';
import { priceRange, trackingEvent } from './visitor';

export type LoadOptions = {
  /** Set when a page opens the fare, not when the fare is only loaded again. */
  isFirst?: boolean;
  /** Looks for a hotel to offer with the flight. Default: true. */
  checksHotel?: boolean;
  /** Records the search, in case the traveller abandons the checkout. */
  recordsSearch?: boolean;
};

const loadLenderPageType = (): FlightThunk<Promise<void>> => async (dispatch) => {
  const variation = await askVariation('affirm_price_details_page_type', 'control');
  if (variation && variation !== 'control') dispatch(updatePaymentAffirmPageType(variation));
};

export const reportVerification = (answer: PaymentResponse): void => {
  const { VerificationStatus, PriceDetails } = answer;
  addAttribute('selected_contract_price_range', priceRange(PriceDetails.flightCost));
  logEvent({
    ...analyticsEvents.verificationMessageEvent,
    Action: 'verification_message',
    Label: VerificationStatus,
  });
  logGA4Event('payment', 'verification_status', VerificationStatus);
};

export const startFareSideTasks =
  (answer: PaymentResponse, { checksHotel = true, recordsSearch = false }: LoadOptions): FlightThunk =>
  (dispatch) => {
    if (!answer.Criteria || !answer.ContractDetail) return;
    trackingEvent(answer);
    const isCardChange = airHistory.location.pathname.includes('air/ccdpayment');
    if (checksHotel && !isCardChange) dispatch(checkHotel(answer));
    if (recordsSearch)
      void dispatch(callNoteAPI('air/review', undefined, undefined, undefined, answer.Criteria));
    if (answer.PaymentMethodSettings?.AffirmSettings?.IsEnabled) void dispatch(loadLenderPageType());
  };
