import type { FlightThunk } from '../../../store';
import { blankTraveler } from '../../../store/payment/travelerData';
import { contractName } from '../../contractNames';
import { namesOf, travellersOwners } from '../../travellers/passengerRequests';
import type { PaymentResponse } from '../paymentAnswer';
import type { PaymentRequest } from '../paymentRequest';

/**
 * Removes travellers that were not entered here, for example when a fare is opened by a link. Once a booking was sent
 * they stay, also on a fare that replaces a lost one.
 */
export const leaveOutStrangers =
  (answer: PaymentResponse, request: PaymentRequest): FlightThunk<Promise<PaymentResponse>> =>
  async (_dispatch, getState) => {
    const { contractLocatorKey, xmlid, pageType } = request;
    const { travelers, isTravelerValidated } = answer.PaxData;
    const name = contractName(contractLocatorKey, xmlid);
    const owners = travellersOwners(getState);
    const isSent = pageType === 'ccdpayment' || pageType === 'bookingmidscreen';
    if (isTravelerValidated) await owners.find(name, isSent);
    const { soldoutContract: lost } = getState().airListing.recommendedlisting;
    if (isTravelerValidated && pageType === 'recommendedpayment' && lost)
      await owners.takeOver(contractName(lost.ContractLocatorKey, lost.XmlId), name, namesOf(travelers));
    if (isTravelerValidated && !isSent) await owners.compare(name, namesOf(travelers));
    if (!owners.isStrangers(name)) return answer;
    const nobody = {
      travelers: travelers.map(blankTraveler),
      cubaDestinationDetail: null,
      isTravelerValidated: false,
    };
    return { ...answer, PaxData: { ...answer.PaxData, ...nobody } };
  };
