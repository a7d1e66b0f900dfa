import type { Personal } from '../../common/person';
import { initialState as noTripsFound } from './findBooking/myTrips';
import type { FlightState } from './index';
import { initialState as paymentMethods } from './payment/paymentMethods';
import { withoutPoints } from './payment/priceDetails';
import { unnamed } from './payment/travelerData';
import { initialState as redemptionPointData } from './redemptionPoints';
import type { Contract } from './types';

/** The same record where nobody has looked at it. */
const unviewed = (fare: Contract): Contract =>
  fare.isRecentViewContract ? { ...fare, isRecentViewContract: undefined } : fare;

/** What of the store belongs to the person who is signed in, with what the next one finds there. */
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
    // How much of the fare points may pay is told by the fare.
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
      selectedPaymentMethod: (method) => (method === 'savecard' ? 'cardpay' : method),
      profileCreditCardList: null,
      billingInfo: null,
      cardInfo: null,
      paypalInfo: null,
      isMobileConsent: paymentMethods.isMobileConsent,
      isCardSaveForFuture: paymentMethods.isCardSaveForFuture,
    },
    travelerData: {
      travelerList: (travelers) => travelers?.map(unnamed) ?? null,
      isTravelerValidated: false,
      isPaxFilledFromProfile: false,
      savedTravelerList: [],
      cubaDestinationDetail: null,
    },
  },
};
