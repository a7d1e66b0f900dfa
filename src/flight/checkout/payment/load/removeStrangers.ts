import type { FlightThunk } from '../../../store';
import { blankTraveler } from '../../../store/payment/travelerData';
import { contractName } from '../../contractNames';
import { comparableNames, travellersOwners } from '../../travellers/passengerRequests';
import type { PaymentRequest } from '../paymentRequest';
import type { PaymentResponse } from '../paymentResponse';

/**
 * Removes travellers that the current traveller did not enter on this phone, for example if a link opened the fare.
 * Those entered for a sold-out fare stay on the fare that replaces it. Once a booking was sent, only those of another
 * member are removed.
 */
export const removeStrangers =
  (answer: PaymentResponse, request: PaymentRequest): FlightThunk<Promise<PaymentResponse>> =>
  async (_dispatch, getState) => {
    const { contractLocatorKey, xmlid, pageType } = request;
    const { travelers, isTravelerValidated } = answer.PaxData;
    const name = contractName(contractLocatorKey, xmlid);
    const owners = travellersOwners(getState);
    const isSent = pageType === 'ccdpayment' || pageType === 'bookingmidscreen';
    if (isTravelerValidated) await owners.find(name, isSent);
    const { soldoutContract: soldOutFare } = getState().airListing.recommendedlisting;
    if (isTravelerValidated && pageType === 'recommendedpayment' && soldOutFare)
      await owners.takeOver(
        contractName(soldOutFare.ContractLocatorKey, soldOutFare.XmlId),
        name,
        comparableNames(travelers),
      );
    if (isTravelerValidated && !isSent) await owners.compare(name, comparableNames(travelers));
    if (!owners.isStrangers(name)) return answer;
    const unnamed = {
      travelers: travelers.map(blankTraveler),
      cubaDestinationDetail: null,
      isTravelerValidated: false,
    };
    return { ...answer, PaxData: { ...answer.PaxData, ...unnamed } };
  };
