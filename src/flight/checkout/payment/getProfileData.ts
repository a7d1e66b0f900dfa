import { logFailure } from '../../../common/safeLog';
import { paymentApi } from '../../config/apiClients';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import {
  selectPayment,
  selectPaymentMethods,
  selectPriceDetails,
  selectTravelerData,
} from '../../store/payment/paymentSelectors';
import type { ProfileCard } from '../../store/payment/records';
import { selectUser } from '../../store/session';
import { currentContractName } from '../contractNames';
import { fillBlankTravelers } from '../travellers/blankTravelers';
import { travellersOwners } from '../travellers/passengerRequests';
import { managePayMethod } from './methodActions';
import { paymentForm } from './paymentForm';
import { defaultMethod, getProfileCards } from './preselectedMethod';
import { type ProfileReply, readProfile } from './readPayment';

/**
 * True if the traveller is typing a new card or has selected another payment method. Loading the saved cards must not
 * change that.
 */
function isPayingOtherwise(state: FlightState, hasCards: boolean): boolean {
  const { selectedPaymentMethod: method, cardInfo } = selectPaymentMethods(state);
  if (method !== 'cardpay') return method !== 'savecard';
  const { cardNumber, accountHolder, expiryDate, cvvNumber } = cardInfo?.[0] ?? {};
  return hasCards && Boolean(cardNumber || accountHolder || expiryDate || cvvNumber);
}

const showCards =
  (cards: ProfileCard[] | null): FlightThunk =>
  (dispatch, getState) => {
    dispatch({ type: T.UPDATE_PROFILE_CARD_DATA, payload: cards });
    paymentForm(getState).saveTypedValues?.();
    if (!isPayingOtherwise(getState(), Boolean(cards))) dispatch(managePayMethod(defaultMethod(cards)));
  };

/**
 * Loads the saved cards and travellers of a member who signs in during the checkout, and removes them at a sign-out.
 * Sends one request per member and fare.
 */
export const getProfileData = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const user = selectUser(state);
  const { profileCreditCardList } = selectPaymentMethods(state);
  const { LastArrivalTime, locatorkey, cid } = selectPayment(state);
  if (Boolean(user) === Boolean(profileCreditCardList) || !LastArrivalTime || !locatorkey) return;
  const form = paymentForm(getState);
  const requestKey = `${user?.PersonId ?? user?.Email ?? (user ? 'member' : 'guest')}@${currentContractName(state)}`;
  if (form.cardsRequestKey === requestKey) return;
  form.cardsRequestKey = requestKey;
  const isStillCurrent = () =>
    form.cardsRequestKey === requestKey &&
    Boolean(selectUser(getState())) === Boolean(user) &&
    currentContractName(getState()) === currentContractName(state);

  // Clears the cards before the request, because a former member's cards must not be used for a booking.
  if (!user) dispatch(showCards(null));
  let data: ProfileReply['Data'];
  try {
    const body = { LastArrivalTime, ContractLocatorKey: locatorkey, xmlid: cid };
    const answer = await (await paymentApi()).post<ProfileReply | null>('/getprofiledatav2', body);
    data = readProfile(answer.data);
  } catch (error) {
    logFailure('The profile was not loaded', error);
  }
  if (!isStillCurrent()) return;
  if (!data) {
    form.cardsRequestKey = '';
    return;
  }
  const { travelerList, isTravelerValidated } = selectTravelerData(getState());
  if (data.travelerList?.length) {
    const payload = {
      savedTravelerList: data.savedTravelerList ?? [],
      // Travellers who were already entered belong to this booking. The service may still return those of a former
      // member.
      travelerList:
        isTravelerValidated || travellersOwners(getState).isStrangers(currentContractName(state))
          ? travelerList
          : fillBlankTravelers(travelerList ?? [], data.travelerList),
    };
    dispatch({ type: T.UPDATE_PROFILE_TRAVELER_DATA, payload });
  }
  if (!user) return;
  const accepted = selectPriceDetails(getState()).flightPrice.CardFeeList;
  dispatch(showCards(getProfileCards(data.profileCardsList, accepted)));
};
