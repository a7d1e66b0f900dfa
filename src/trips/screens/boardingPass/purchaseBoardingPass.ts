import type { HttpResult } from '../../../common/apiRequest';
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
import { Id } from '../../shell/testIds';
import { bookingOfRequest, cardOfRequest } from '../cart/cartRequest';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import { logTwin, passLog } from './passLog';
import { getConvertedDate, getFieldWithId, type PaxPassportForm } from './passport/passportRecords';

const { NEW_CARD, SAVED_CARD } = PaymentTypeSelection;

type Result = HttpResult<CheckInAnswer>;

type CheckInPurchase = {
  trip: MaybeTrip;
  guid: string;
  transactionId?: string | number;
  price: number;
  /** Where the traveller came from. */
  source?: string;
  isNewer: boolean;
  fromNotification?: boolean;
  passportFormShown: boolean;
  /** The passports as they are at the press: as forms, and as the whole check wrote them. */
  forms: () => readonly PaxPassportForm[];
  requiredList: () => string | null;
  showSnackbar: ShowSnackbar;
  /** It was paid for before, without an answer: only asks what became of it. */
  isSent?: boolean;
};

/** As one thing: it is sold to all travellers together. */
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

/** Buys check-in for all travellers of the booking, with the card that is chosen at the press. */
export function purchaseBoardingPass(given: CheckInPurchase): void {
  const { trip, guid, transactionId, price, source, fromNotification, isSent } = given;
  const portalId = getPortalFromConfirmationTrip(trip);
  const profileUserId =
    getProfileUserIdSelector(tripsState()) ||
    globalThis.selfServeParentReducers?.globalSettingsReducer?.personGuid;
  const { isDLocalBooking, dLocalCurrencyInfo } = bookingOfRequest(trip, guid);
  const card = cardOfRequest(trip, isNewCardAllowedForBoardingpass(), guid);
  const isNewCard = card.paymentTypeSelected === NEW_CARD;
  const log = passLog(given.isNewer, fromNotification);
  const lookUp = { bGuid: guid, pGuid: profileUserId, portalId };

  /** No papers and no card reach the events. */
  const tellPress = (payload: object) => {
    if (isSent) return;
    const { paymentTypeSelected = SAVED_CARD, newCardDetails } = card;
    const values = {
      payload,
      passportFormShown: given.passportFormShown,
      endPointType: isNewCard ? 'V2' : 'V1',
      paymentTypeSelected,
      cardType: newCardDetails?.cardType ?? '',
    };
    log('BOARDING_PASS_PURCHASE_PRESS', values, [{ payload, guid }, values]);
  };

  const buildForSavedCard = (): CheckInRequest => {
    const passengers = given.forms().map(passengerOf);
    const told = { transactionId, isDLocalBooking, dLocalCurrencyInfo };
    tellPress({ ...told, passengers: passengers.map(({ TravelDocuments: _, ...rest }) => rest) });
    return { ...told, passengers, lookUp, isSent };
  };
  const buildForNewCard = (): NewCardCheckInRequest => {
    const told = {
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
    tellPress(told);
    return { ...told, ...card, requiredList: given.requiredList() ?? undefined, lookUp, isSent };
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
  const tellOutcome = (success: boolean) => {
    if (!success) return logTwin('BOARDING_PASS_PURCHASE_FAILURE', about, fromNotification);
    if (!fromNotification && source === AncillaryPurchaseSourceOnApp.UPCOMING_BOOKING_CARD)
      logEvent(EventNames.BOARDING_PASS_PURCHASED_AFTER_UPCOMING_CARD_NUDGE_PRESS, about, about);
    logTwin('BOARDING_PASS_PURCHASE_SUCCESSFUL', about, fromNotification);
  };

  // What follows the answer asks nothing of the pages: they are made anew while the booking loads.
  const shared = {
    booking: { guid, portalId },
    // The doubt stays as old as it is when only the question is asked again.
    goods: isSent ? [] : CHECK_IN_GOODS,
    bought: (result: Result) => (isSuccess(result) ? boughtCheckIn(price) : []),
    uncertain: (result: Result) => (!isSent && isAnswerLost(result) ? CHECK_IN_GOODS : []),
    isRunning: getIsBuyingCheckInSelector,
    feedback: (result: Result) => {
      const success = isSuccess(result);
      if (success || !isSent) tellOutcome(success);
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
    showSnackbar: given.showSnackbar,
  };
  const tid = transactionId ?? '';
  // The screen hears of it after the passes were asked for. By then the app may be closed: first it is noted as paid.
  if (isNewCard)
    finishPurchase<NewCardCheckInRequest, Result>({
      ...shared,
      build: buildForNewCard,
      action: (request, onAnswer, onStep) =>
        createCheckInReqResp(request, (result) => {
          onStep('check-in', result);
          createCheckInReqRespCallback(tid, guid, portalId, onAnswer, result);
        }),
    });
  else
    finishPurchase<CheckInRequest, Result>({
      ...shared,
      build: buildForSavedCard,
      action: (request, onAnswer, onStep) =>
        createCheckIn(request, (result) => {
          onStep('check-in', result);
          createCheckInCallback(tid, guid, portalId, onAnswer, result);
        }),
    });
}
