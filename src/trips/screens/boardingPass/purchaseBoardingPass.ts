import type { HttpResult } from '../../../common/http/apiRequest';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { getCreateCheckInFeedback } from '../../domain/boardingPass/checkInFeedback';
import { getPortalFromConfirmationTrip } from '../../domain/booking/bookingPortal';
import { getBooking, getFlowType } from '../../domain/booking/getBooking';
import { getTransactionGuidFromConfirmationTrip } from '../../domain/booking/transactionGuid';
import { isNewCardAllowedForBoardingpass, isNonCardBooking } from '../../domain/payments/purchaseRules';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { getProfileUserIdSelector, getUidSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import {
  AdditionalServiceType,
  AncillaryPurchaseSourceOnApp,
} from '../../domain/vocabulary/additionalServices';
import { PaymentTypeSelection } from '../../domain/vocabulary/payments';
import {
  type CheckInAnswer,
  type CheckInRequest,
  createCheckIn,
  createCheckInReqResp,
  type NewCardCheckInRequest,
  updateBoardingPassPage,
} from '../../services/boardingPass/boardingPassActions';
import {
  callBoardingPassAvailablity,
  createCheckInCallback,
  createCheckInReqRespCallback,
} from '../../services/boardingPass/boardingPassCalls';
import { getIsBuyingCheckInSelector } from '../../services/boardingPass/boardingPassSelectors';
import { TravelDocumentType } from '../../services/boardingPass/checkInTables';
import { isSameGuid } from '../../services/frame/bookingInFront';
import { getUpcomingConfirmationSelector } from '../../services/homeCard/homeCardSelectors';
import { failureText, purchaseNotice } from '../../services/purchase/feedback/purchaseNotice';
import { finishPurchase } from '../../services/purchase/finishPurchase';
import { isAnswerLost } from '../../services/purchase/lostAnswer';
import { nameOf } from '../../services/purchase/paymentDoubts';
import { Id } from '../../shell/elementIds';
import { bookingOfRequest, cardOfRequest } from '../cart/cartRequest';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { createPassLog, logPassEvent } from './passLog';
import { getConvertedDate, getFieldWithId, type PaxPassportForm } from './passport/passportRecords';

const { NEW_CARD, SAVED_CARD } = PaymentTypeSelection;

type Result = HttpResult<CheckInAnswer>;

type CheckInPurchase = {
  trip: MaybeTrip;
  guid: string;
  transactionId?: string | number;
  price: number;
  /** Place in the app where the traveller started the purchase. */
  source?: string;
  isNewer: boolean;
  fromNotification?: boolean;
  passportFormShown: boolean;
  /** `forms` and `requiredList` return the passports at the time of the press, the latter in the partner's format. */
  forms: () => readonly PaxPassportForm[];
  requiredList: () => string | null;
  showSnackbar: ShowSnackbar;
  /** The purchase was already sent, but its response was lost. Only asks for the outcome. */
  isSent?: boolean;
};

/** A single item, because check-in is sold for all travellers together. */
export const CHECK_IN_GOODS: readonly string[] = [nameOf.checkIn()];

const boughtCheckIn = (TotalAmount: number) =>
  CHECK_IN_GOODS.map((name) => ({
    name,
    awaited: {
      checkIn: true as const,
      service: { ServiceTypeCode: AdditionalServiceType.Automated_CheckIn, Selected: true, TotalAmount },
    },
  }));

const Preferences = [
  { CheckInTime: 'earliest', Seating: 'window', LocationInPlane: 'front', PreferencesPolicy: 'relaxed' },
];

const passengerOf = (form: PaxPassportForm) => ({
  PaxOrder: form.paxOrder,
  TravelDocuments: [
    {
      Type: TravelDocumentType.PASSPORT,
      Number: getFieldWithId(Id.PASSPORT_NUMBER_INPUT, form),
      IssuingCountry: getFieldWithId(Id.PASSPORT_ISSUE_COUNTRY_INPUT, form),
      Issued: getConvertedDate(getFieldWithId(Id.PASSPORT_ISSUE_DATE_INPUT, form)),
      Expires: getConvertedDate(getFieldWithId(Id.PASSPORT_EXPIRY_DATE_INPUT, form)),
    },
  ],
  Preferences,
});

/** Buys check-in for all travellers of the booking, with the card selected at the time of the press. */
export function purchaseBoardingPass(purchase: CheckInPurchase): void {
  const { trip, guid, transactionId, price, source, fromNotification, isSent } = purchase;
  const portalId = getPortalFromConfirmationTrip(trip);
  const profileUserId =
    getProfileUserIdSelector(tripsState()) ||
    globalThis.selfServeParentReducers?.globalSettingsReducer?.personGuid;
  const { isDLocalBooking, dLocalCurrencyInfo } = bookingOfRequest(trip, guid);
  const card = cardOfRequest(trip, isNewCardAllowedForBoardingpass(), guid);
  const isNewCard = card.paymentTypeSelected === NEW_CARD;
  const log = createPassLog(purchase.isNewer, fromNotification);
  const lookUp = { bGuid: guid, pGuid: profileUserId, portalId };

  /** Logs the press, with the type of the card but without any other card or passport details. */
  const logPress = (payload: object) => {
    if (isSent) return;
    const { paymentTypeSelected = SAVED_CARD, newCardDetails } = card;
    const values = {
      payload,
      passportFormShown: purchase.passportFormShown,
      endPointType: isNewCard ? 'V2' : 'V1',
      paymentTypeSelected,
      cardType: newCardDetails?.cardType ?? '',
    };
    log('BOARDING_PASS_PURCHASE_PRESS', values, [{ payload, guid }, values]);
  };

  const buildForSavedCard = (): CheckInRequest => {
    const passengers = purchase.forms().map(passengerOf);
    const loggedFields = { transactionId, isDLocalBooking, dLocalCurrencyInfo };
    logPress({ ...loggedFields, passengers: passengers.map(({ TravelDocuments: _, ...rest }) => rest) });
    return { ...loggedFields, passengers, lookUp, isSent };
  };
  const buildForNewCard = (): NewCardCheckInRequest => {
    const loggedFields = {
      transactionId,
      guid,
      uid: getUidSelector(tripsState()),
      amount: price,
      paymentTypeSelected: card.paymentTypeSelected,
      isDLocalBooking,
      dLocalCurrencyInfo,
    };
    if (!isSent && isNonCardBooking(getBooking(trip, guid), getFlowType(trip, guid)))
      log('BOARDING_PASS_PURCHASES_ON_NON_CARD_BOOKING', {});
    logPress(loggedFields);
    return { ...loggedFields, ...card, requiredList: purchase.requiredList() ?? undefined, lookUp, isSent };
  };

  const isSuccess = ({ response }: Result) =>
    isNewCard ? response?.IsCheckInSuccess === 'true' : response?.success === true;
  const about = {
    transactionId,
    guid,
    profileUserId,
    portalId,
    method: isNewCard ? 'reqresp' : 'createcheckin',
    source,
  };
  const logOutcome = (success: boolean) => {
    if (!success) return logPassEvent('BOARDING_PASS_PURCHASE_FAILURE', about, fromNotification);
    if (!fromNotification && source === AncillaryPurchaseSourceOnApp.UPCOMING_BOOKING_CARD)
      logEvent(EventNames.BOARDING_PASS_PURCHASED_AFTER_UPCOMING_CARD_NUDGE_PRESS, about, about);
    logPassEvent('BOARDING_PASS_PURCHASE_SUCCESSFUL', about, fromNotification);
  };

  // What follows the response must not depend on the pages, which are mounted again while the booking loads.
  const shared = {
    booking: { guid, portalId },
    // Asking again for the outcome must not renew the payment doubt, which keeps its age.
    goods: isSent ? [] : CHECK_IN_GOODS,
    bought: (result: Result) => (isSuccess(result) ? boughtCheckIn(price) : []),
    uncertain: (result: Result) => (!isSent && isAnswerLost(result) ? CHECK_IN_GOODS : []),
    isRunning: getIsBuyingCheckInSelector,
    feedback: (result: Result) => {
      const success = isSuccess(result);
      if (success || !isSent) logOutcome(success);
      const withoutRefusal = failureText(result, '');
      if (withoutRefusal) return purchaseNotice(withoutRefusal, true);
      const { errorMessage, ErrorMessage } = result.response ?? {};
      return getCreateCheckInFeedback(success, errorMessage || ErrorMessage || result.message);
    },
    reload: (result: Result) => {
      if (!isSuccess(result)) return;
      callBoardingPassAvailablity(transactionId ?? '', guid, profileUserId, portalId);
      dispatchTrips(updateBoardingPassPage(0));
    },
    reloadAtHome: (result: Result) => {
      const atHome = getTransactionGuidFromConfirmationTrip(getUpcomingConfirmationSelector(tripsState()));
      if (isSuccess(result) && isSameGuid(guid, atHome)) globalThis.resetUpcomingBestBooking?.();
    },
    showSnackbar: purchase.showSnackbar,
  };
  const tid = transactionId ?? '';
  // `onAnswer` can be delayed until the boarding passes have loaded. The app may be closed by then, so `onStep` records
  // the payment first.
  if (isNewCard)
    finishPurchase<NewCardCheckInRequest, Result>({
      ...shared,
      buildRequest: buildForNewCard,
      action: (request, onAnswer, onStep) =>
        createCheckInReqResp(request, (result) => {
          onStep('check-in', result);
          createCheckInReqRespCallback(tid, guid, portalId, onAnswer, result);
        }),
    });
  else
    finishPurchase<CheckInRequest, Result>({
      ...shared,
      buildRequest: buildForSavedCard,
      action: (request, onAnswer, onStep) =>
        createCheckIn(request, (result) => {
          onStep('check-in', result);
          createCheckInCallback(tid, guid, portalId, onAnswer, result);
        }),
    });
}
