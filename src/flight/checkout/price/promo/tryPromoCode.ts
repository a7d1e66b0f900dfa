import { hasShape } from '../../../../common/answerShape';
import { noteQuestion } from '../../../../common/noteQuestion';
import { isOwn, notePerson } from '../../../../common/person';
import { logFailure } from '../../../../common/safeLog';
import { isOwnHere } from '../../../../common/signIn/presentSession';
import { tryAgainIfCut } from '../../../../common/tryTwice';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { gaSelectPromotion } from '../../../analytics/ga4';
import { addAttribute, logEvent } from '../../../analytics/logEvent';
import { paymentApi } from '../../../config/apiClients';
import type { FlightThunk } from '../../../store';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment, selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { FlightPrice } from '../../../store/payment/priceDetails';
import { updateUserTouchTime } from '../../../store/userActivityActions';
import { bookingLife } from '../../bookingLife';
import { contractName, presentContract } from '../../contractNames';
import { keptByContract } from '../../keptByContract';
import { repriceInTurn } from '../repriceInTurn';
import { pageWord } from '../reviewOrBook';
import { updatePriceDetails } from '../serverPrice';
import {
  type CodeKind,
  isCodeShown,
  isCustomCoupon,
  isGiftCard,
  pointsConflict,
  promoCodeError,
  REMOVE,
} from './promoCodeRules';

/** Whose code a fare holds, for the next start of the app; neither the code nor a name. */
const keptCodes = keptByContract<{ sentAt: number }>('codeOwners');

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
    Label: `${outcome}_${pageWord()}${suffix}`,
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

/** Tries a code at once, as a part of another change of the price. */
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
    // A gift card's number is money: it stays out of all reports.
    if (!isGiftCard(code) && code !== REMOVE) addAttribute('promocode', code);
    if (refusal) {
      if (refusal === pointsConflict(code, prices)) logEvent(analyticsEvents.disabledPromoCodeClicked);
      dispatch(updatePromoErrorMessage(refusal));
      return;
    }

    const isStillAsked = noteQuestion(() => {
      const { locatorkey, cid } = selectPayment(getState());
      return [locatorkey, cid];
    });
    const { locatorkey, cid } = selectPayment(getState());
    const clicked = isCustomCoupon(code) ? analyticsEvents.customizeCoupon : analyticsEvents.promoCodeEvent;
    logEvent({ ...clicked, Label: `clicked_${pageWord()}` });
    const { codes } = bookingLife(getState);
    const contract = contractName(locatorkey, cid);
    // From now on it may be applied, whether an answer comes or not.
    if (code !== REMOVE && !codes.has(contract)) {
      codes.set(contract, notePerson());
      keptCodes.keep(contract, { sentAt: Date.now() });
    }
    const client = await paymentApi();
    const question = {
      contractLocatorKey: locatorkey,
      xmlId: Number.parseInt(String(cid), 10),
      Code: code,
      emailId: email,
    };
    // The code may have been applied although the first answer got lost.
    const answer = await tryAgainIfCut(async () => {
      const { data } = await client.post<CodeAnswer>('applypromocodeorgiftcard', question, {
        showLoader: true,
      });
      if (!hasShape(data, {})) throw new Error('The service did not tell what became of the code');
      return data;
    });
    const price = answer.Data;
    if (price && !isCodeShown(price)) {
      codes.delete(contract);
      keptCodes.keep(contract, null);
    }
    // The price of a fare that was left meanwhile must not replace that of the present one.
    if (!isStillAsked()) return;

    if (!price) {
      reportApplied(code, false);
      dispatch(updatePromoErrorMessage(answer.Message));
      return;
    }
    if (code === REMOVE) dispatch({ type: T.UPDATE_REDEEMPOINTERRORMESSAGE, payload: '' });
    await dispatch(updatePriceDetails(price));
    const isApplied = Boolean(price.couponlocatorKey) || hasGiftCard(price);
    bookingLife(getState).giftCardEmail = isApplied ? email : null;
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
 * Tries a promo code or gift card on the chosen fare, or takes off what is applied ("REMOVE"). Rejects when the service
 * cannot be asked.
 */
export const managePromoGiftCode =
  (...code: Parameters<typeof tryCode>): FlightThunk<Promise<void>> =>
  (dispatch, getState) => {
    const life = bookingLife(getState);
    if (code[0] === REMOVE) life.codesSettled.set(presentContract(getState()), notePerson());
    const attempt: FlightThunk<Promise<void>> = () => {
      life.isCodePromised = false;
      return dispatch(tryCode(...code));
    };
    return dispatch(repriceInTurn(attempt));
  };

/** Whose a code is that a fare was found with: that of a guest, or of another phone, belongs to whoever finds it. */
async function noteOwner(contract: string): Promise<() => boolean> {
  const owner = await keptCodes.ownerOf(contract);
  return (await isOwnHere(owner)) ? notePerson() : () => isOwn(owner);
}

/**
 * Takes off what somebody who has left put on the present fare. Resolves with whether nothing of his is left on it. A fare
 * that is being booked keeps its code.
 */
export const dropStrangersCode = (): FlightThunk<Promise<boolean>> => async (dispatch, getState) => {
  const life = bookingLife(getState);
  const { codes, sent } = life;
  const contract = presentContract(getState());
  if (!codes.has(contract) && isCodeShown(selectPriceDetails(getState()).flightPrice)) {
    const isHere = await noteOwner(contract);
    if (!codes.has(contract)) codes.set(contract, isHere);
  }
  const isStrangers = () => codes.get(contract)?.() === false && !sent.has(contract);
  if (!isStrangers()) return true;
  // While his gift card is still there, it must not follow to the next fare either.
  life.giftCardEmail = null;
  const drop: FlightThunk<Promise<void>> = async () => {
    if (isStrangers()) await dispatch(tryCode(REMOVE, {}));
  };
  await dispatch(repriceInTurn(drop)).catch((error) =>
    logFailure('The price still holds something of the former person', error),
  );
  return !isStrangers();
};
