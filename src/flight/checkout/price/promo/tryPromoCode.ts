import { hasShape } from '../../../../common/http/answerShape';
import { rememberPerson } from '../../../../common/person';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { gaSelectPromotion } from '../../../analytics/ga4';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { paymentApi } from '../../../config/apiClients';
import type { FlightThunk } from '../../../store';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { currentContractName, rememberContract } from '../../contractNames';
import { ownersByContract } from '../../ownersByContract';
import { analyticsPage } from '../analyticsPage';
import { repriceInTurn, requestPrice } from '../repriceInTurn';
import { updatePriceDetails } from '../serverPrice';
import { codeState } from './codeState';
import {
  type CodeKind,
  isCodeShown,
  isCustomCoupon,
  isGiftCard,
  pointsConflict,
  promoCodeError,
  REMOVE,
} from './promoCodeRules';

/** Who applied a code or gift card to each contract. The next person must not pay with it. */
export const codeOwners = ownersByContract('codeOwners');

type CodeAnswer = { Data?: FlightPrice | null; Message?: string };

export const updatePromoErrorMessage = (message: string | undefined) => ({
  type: T.UPDATE_PROMOERRORMESSAGE,
  payload: message,
});

const hasGiftCard = ({ giftCardAmount, giftCardCode }: FlightPrice) =>
  Boolean(giftCardAmount) && Boolean(giftCardCode);

function reportOutcome(
  code: string,
  isForHotel: boolean,
  price: FlightPrice,
  message: string,
  cntkey: unknown,
) {
  const { promoDiscount } = price;
  if (message.includes('Invalid gift card')) addAttribute('gift_card_error', 'Invalid gift card');
  else if (message.includes('email address associated')) addAttribute('gift_card_error', 'Invalid email');

  let outcome = code === REMOVE ? 'remove' : '';
  if (isForHotel) outcome = 'removed-forhotel';
  else if (hasGiftCard(price)) outcome = 'gift_applied';
  else if (promoDiscount) {
    outcome = 'applied';
    addAttribute('promocode_amount', promoDiscount);
  }
  const suffix = isCustomCoupon(code) ? '_customizeCoupon' : '';
  logEvent({
    ...analyticsEvents.promoCodeEvent,
    Label: `${outcome}_${analyticsPage()}${suffix}`,
    Value: { cntkey, promoDiscount },
  });
}

function reportApplied(code: string, isApplied: boolean): void {
  const { giftCardApplySuccess, giftCardApplyFail, promoApplySuccess, promoApplyFail } = analyticsEvents;
  const [success, failure] = isGiftCard(code)
    ? [giftCardApplySuccess, giftCardApplyFail]
    : [promoApplySuccess, promoApplyFail];
  logEvent(isApplied ? success : failure);
}

const sendCode =
  (code: string, emailId: string | null): FlightThunk<Promise<CodeAnswer>> =>
  async (dispatch, getState) => {
    const { locatorkey, cid } = selectPayment(getState());
    const contract = currentContractName(getState());
    const owners = codeOwners(getState);
    // From now on the code may be applied, even if no response arrives.
    if (code !== REMOVE && !owners.known.has(contract)) owners.note(contract);
    if (emailId) codeState(getState).giftCards.set(code.trim().toUpperCase(), emailId);
    const client = await paymentApi();
    const body = {
      contractLocatorKey: locatorkey,
      xmlId: Number.parseInt(String(cid), 10),
      Code: code,
      emailId,
    };
    const postCode = async () => {
      const { data } = await client.post<CodeAnswer>('applypromocodeorgiftcard', body, {
        showLoader: true,
      });
      if (!hasShape(data, {}) || !(data.Data || data.Message))
        throw new Error('The service returned no result for the promo code');
      return data;
    };
    const answer = await dispatch(requestPrice(postCode, ({ Data }) => Data, false));
    if (answer.Data && !isCodeShown(answer.Data)) owners.forget(contract);
    return answer;
  };

/**
 * Tries a code immediately, as part of another price change. Otherwise use `managePromoGiftCode`, which waits for its
 * turn.
 */
export const tryCode =
  (
    code: string,
    texts: Parameters<typeof promoCodeError>[2],
    kind: CodeKind = '',
    isForHotel = false,
    email: string | null = null,
    isEmailNeeded = false,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    globalThis.lastPromoCodeApplied = code;
    const prices = selectPriceDetails(getState());
    const refusal = promoCodeError({ code, kind, email, isEmailNeeded }, prices, texts);
    // A gift card's number is worth money, so it is left out of all analytics.
    if (!isGiftCard(code) && code !== REMOVE) addAttribute('promocode', code);
    if (refusal) {
      if (refusal === pointsConflict(code, prices)) logEvent(analyticsEvents.disabledPromoCodeClicked);
      dispatch(updatePromoErrorMessage(refusal));
      return;
    }

    const isSameFare = rememberContract(getState);
    const { locatorkey } = selectPayment(getState());
    const clicked = isCustomCoupon(code) ? analyticsEvents.customizeCoupon : analyticsEvents.promoCodeEvent;
    logEvent({ ...clicked, Label: `clicked_${analyticsPage()}` });
    const answer = await dispatch(sendCode(code, email));
    const price = answer.Data;
    // If the traveller has left this fare, its price must not replace that of the current one.
    if (!isSameFare()) return;

    if (!price) {
      reportApplied(code, false);
      dispatch(updatePromoErrorMessage(answer.Message));
      return;
    }
    // The traveller applied points while the code was being tried.
    const conflict = isCodeShown(price) && pointsConflict(code, selectPriceDetails(getState()));
    if (conflict) {
      await dispatch(tryCode(REMOVE, {}));
      dispatch(updatePromoErrorMessage(conflict));
      return;
    }
    if (code === REMOVE) dispatch({ type: T.UPDATE_REDEEMPOINTERRORMESSAGE, payload: '' });
    await dispatch(updatePriceDetails(price));
    const isApplied = Boolean(price.couponlocatorKey) || hasGiftCard(price);
    reportApplied(code, isApplied);
    dispatch(
      isApplied
        ? { type: T.UPDATE_PROMOCODE, payload: { promoErrorMessage: '' } }
        : updatePromoErrorMessage(answer.Message),
    );
    reportOutcome(code, isForHotel, price, answer.Message ?? '', locatorkey);
    void gaSelectPromotion(isGiftCard(code) ? 'GC' : code, price.discount, answer.Message);
  };

/**
 * Tries a promo code or gift card on the current fare, or removes the applied one ("REMOVE"). Rejects if the service
 * does not respond.
 */
export const managePromoGiftCode =
  (...code: Parameters<typeof tryCode>): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const codes = codeState(getState);
    if (code[0] === REMOVE) codes.promisedCodeDone.set(currentContractName(getState()), rememberPerson());
    const attempt: FlightThunk<Promise<void>> = () => {
      codes.isCodePromised = false;
      return dispatch(tryCode(...code));
    };
    return dispatch(repriceInTurn(attempt));
  };
