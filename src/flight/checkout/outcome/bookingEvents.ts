import { describeFailure } from '../../../common/safeLog';
import { textHash } from '../../../common/text/textHash';
import { daysBetween, readDate } from '../../../common/time/dates';
import { analyticsEvents } from '../../analytics/flightEvents';
import { gaPurchase } from '../../analytics/ga4';
import type { BookingStatusAnswer } from '../../analytics/ga4/items';
import { addAttribute, logEvent, logFirebaseEvent } from '../../analytics/logEvent';
import { logAnalyticsEvent } from '../../analytics/pageAnalytics';
import type { FlightState } from '../../store';
import { selectAirContext } from '../../store/airContext';
import { selectPayment, selectPriceDetails, selectTravelerData } from '../../store/payment/paymentSelectors';
import type { PriceDetails } from '../../store/payment/priceDetails';
import type { TravelerData } from '../../store/payment/travelerData';
import type { Criteria } from '../../store/types';
import { eventNames } from '../../webcommon/eventNames';
import type { StatusAnswer, StatusData } from './statusAnswer';

export function getHashCode(value: unknown): number {
  const text = typeof value === 'object' ? JSON.stringify(value) : value;
  return typeof text === 'string' ? textHash(text) : 0;
}

const reportFailure = (attribute: string, Label: string, error: unknown) => {
  addAttribute(attribute, describeFailure(error).message);
  logEvent({ ...analyticsEvents.bookingMidscreenErrorEvent, Label });
};

export function getAmpTravlersData(travelers: Pick<TravelerData, 'travelerList'> | null | undefined) {
  const list = travelers?.travelerList ?? [];
  const thisYear = new Date().getFullYear();
  return {
    Age: list.map(({ BirthDate }) => thisYear - readDate(BirthDate).getFullYear()),
    Gender: list.map(({ Gender }) => Gender),
  };
}

export function getBookToTravelDays(criteria: Criteria | null | undefined): number | null {
  const first = criteria?.flights[0]?.flightDate;
  return first ? daysBetween(new Date(), readDate(first)) : null;
}

type TrackedBooking = StatusAnswer & { priceDetails: PriceDetails };

export function TrackGAEcommEventAir(purchase: TrackedBooking): void {
  try {
    globalThis.APP_AIRBOOKINGRESPONSE = purchase.Data;
    gaPurchase({ ...purchase, Data: purchase.Data as BookingStatusAnswer });
  } catch (error) {
    reportFailure('ecomm_error', 'conversion_pixel', error);
  }
}

function completeRecord(booking: StatusData, state: FlightState, ccdHappend: boolean) {
  const { Age, Gender } = getAmpTravlersData(selectTravelerData(state));
  return {
    isInsurance: booking.IsInsuranceAdded,
    isRevPlus: booking.isPriceDropAssistanceAdded,
    isBaggage: booking.IsBaggageAdded,
    isSeat: booking.IsSeatAdded,
    isTAC: booking.IsTravelAssistClassicAdded,
    isUpgrade: false,
    isFlexible: booking.IsFlexibleTicketAdded,
    isPromo: selectPriceDetails(state).flightPrice.promoCode,
    isSupportPlatinum: booking.IsPlatinumSupportPackageAdded,
    isSupportPremium: booking.IsPremiumSupportPackageAdded,
    paymentMethod: booking.paymentmethod,
    isBEUpgrade: booking.IsUpgradedToUpperClass,
    isAltDate: booking.IsAlternateDate,
    isNearby: booking.IsNearByAirport,
    gender: Gender,
    age: Age,
    bookToTravelDays: getBookToTravelDays(selectPayment(state).criteria),
    altdate_daysid: globalThis.Ombrix?.attributes?.altdate_daysid ?? '',
    ccdHappend,
  };
}

/** Never throws, so that the confirmation always opens. */
export function sendEventsOnBookingComplete(
  answer: StatusAnswer,
  state: FlightState,
  isCardDeclined: boolean,
): void {
  try {
    const priceDetails = selectPriceDetails(state);
    TrackGAEcommEventAir({ ...answer, priceDetails });
    if (isCardDeclined) logEvent(analyticsEvents.bookingMidscreenCCDEvent);
    if (priceDetails) {
      const { Category, Action } = eventNames.booking_complete;
      const record = completeRecord(answer.Data ?? {}, state, isCardDeclined);
      logAnalyticsEvent(Category, Action, record);
      logEvent({ Category, Action, Value: record });
    }
    const { affiliateId, vqSubAffiliate } = selectAirContext(state);
    logFirebaseEvent('BookingCompleted', { vqaffiliate: affiliateId, vqsub: vqSubAffiliate });
  } catch (error) {
    reportFailure('error_message', 'pre_redirection', error);
  }
}
