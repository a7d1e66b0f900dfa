/*
 * Maps the traveller's own parts of the flight state to the values they take for the next
 * traveller. The table follows the shape of the state: plain values replace a field, while
 * functions derive the new value from the current one, so that part of a record can survive.
 * Several entries reuse the initial values of their slices, which keeps the two in step.
 */
import type { Personal } from '../../common/person';
import { initialState as noTripsFound } from './findBooking/myTrips';
import type { FlightState } from './index';
import { initialState as paymentMethods } from './payment/paymentMethods';
import { withoutPoints } from './payment/priceDetails';
import { blankTraveler } from './payment/travelerData';
import { initialState as redemptionPointData } from './redemptionPoints';
import type { Contract } from './types';

/**
 * An unmarked fare keeps its object. A marked one is copied, so the fare in the old state is not
 * altered.
 */
const unviewed = (fare: Contract): Contract =>
  fare.isRecentViewContract ? { ...fare, isRecentViewContract: undefined } : fare;

/** Parts of the store that belong to the signed-in traveller, with the values that the next traveller finds there. */
export const personalState: Personal<FlightState> = {
  userSessionData: { email: null },
  ztrPlusData: null,
  myTrips: () => noTripsFound,
  userActivity: {
    email: '',
    lmsPhoneNumber: '',
    isZTRPlusSubscribed: false,
    isZTRPlusPurchased: false,
    ztrPlusCid: null,
    isRedeemSubscribed: false,
    pointConsumptionData: null,
    pointsEarnAfterBooking: null,
    bonusRedemptionPointsData: null,
    joiningBonusPoints: null,
    loyaltyUserData: null,
    isEmailExist: false,
    // `maxAllowedRedeemAmount` comes with the fare and `variation` with the page, so both are kept.
    redemptionPointData: ({ maxAllowedRedeemAmount, variation }) => ({
      ...redemptionPointData,
      maxAllowedRedeemAmount,
      variation,
    }),
  },
  airListing: {
    contractList: { contracts: (fares) => fares.map(unviewed) },
    promoCode: {
      isNewsletterSignUp: false,
      isDealsSignUp: false,
      isFareAlertSignUp: false,
      isPromoCodeApplied: false,
      isPromoCodeAutoApply: false,
    },
  },
  airPayment: {
    priceDetails: withoutPoints,
    paymentMethods: {
      // The list of saved cards is cleared below, so 'savecard' would have no card to offer and
      // becomes 'cardpay'. Other methods stay selected.
      selectedPaymentMethod: (method) => (method === 'savecard' ? 'cardpay' : method),
      profileCreditCardList: null,
      billingInfo: null,
      cardInfo: null,
      paypalInfo: null,
      isMobileConsent: paymentMethods.isMobileConsent,
      isCardSaveForFuture: paymentMethods.isCardSaveForFuture,
    },
    travelerData: {
      // Two travellers become two blank records with the same `Type` and `Order`, and a null list
      // stays null.
      travelerList: (travelers) => travelers?.map(blankTraveler) ?? null,
      isTravelerValidated: false,
      isPaxFilledFromProfile: false,
      savedTravelerList: [],
      cubaDestinationDetail: null,
    },
  },
};
