import pick from 'lodash/pick';
import type { SentCheckout } from '../../checkout/payment/sentPurchases';
import { createReducer, keepSame, replaceState, setField } from '../reducers';
import * as baggage from './baggageData';
import * as payment from './payment';
import { paymentActionTypes as T } from './paymentActionTypes';
import * as paymentMethods from './paymentMethods';
import * as price from './priceDetails';
import * as promo from './promoData';
import type { OptionalService, PellmoraData } from './records';
import * as seatMap from './seatMapData';
import * as traveler from './travelerData';
import * as upsell from './upsellDetails';

export type CheckoutStep =
  'review' | 'payment' | 'pax' | 'hotels' | 'seatmap' | 'book' | 'editpax' | 'addon' | 'protect';

export type AirPayment = {
  priceDetails: price.PriceDetails;
  payment: payment.Payment;
  upsellDetails: upsell.UpsellDetails;
  baggageData: baggage.BaggageData;
  promoData: promo.PromoData;
  paymentMethods: paymentMethods.PaymentMethods;
  travelerData: traveler.TravelerData;
  seatMapData: seatMap.SeatMapData;
  showSearchProgressMessage: boolean;
  nextStep: CheckoutStep | null;
  /** Set to "editpax" when a traveller is edited, so that the payment page then scrolls to the names. */
  prevStep: string | null;
  addLoadingClass: boolean;
  optionalServices: OptionalService[] | null;
  chargeInLocalCurrency: boolean | null;
  pellmoraData: PellmoraData | null;
  /** The purchase that was already sent. Set while the traveller is asked for another card to pay for it. */
  sent?: SentCheckout;
};

/** Fields that the total is calculated from. */
const priceFields = ['priceDetails', 'optionalServices'] as const satisfies (keyof AirPayment)[];

export const initialState: AirPayment = {
  priceDetails: price.initialState,
  payment: payment.initialState,
  upsellDetails: upsell.initialState,
  baggageData: baggage.initialState,
  promoData: promo.initialState,
  paymentMethods: paymentMethods.initialState,
  travelerData: traveler.initialState,
  seatMapData: seatMap.initialState,
  showSearchProgressMessage: false,
  nextStep: null,
  prevStep: null,
  addLoadingClass: false,
  optionalServices: null,
  chargeInLocalCurrency: null,
  pellmoraData: null,
};

const checkoutReducer = createReducer<AirPayment>(
  initialState,
  {
    [T.UPDATE_PAYMENT]: replaceState(),
    [T.RESET_PAYMENT]: replaceState(),
    [T.SET_SEARCH_PROGRESS]: setField('showSearchProgressMessage'),
    [T.SET_LOADING_CLASS]: setField('addLoadingClass'),
    [T.SET_NEXT_STEP]: setField('nextStep'),
    [T.SET_PREV_STEP]: setField('prevStep'),
    [T.UPDATE_OPTIONALSERVICES]: setField('optionalServices'),
    [T.SET_CHARGE_IN_LOCAL_CURRENCY]: setField('chargeInLocalCurrency'),
    [T.UPDATE_PELLMORA]: setField('pellmoraData'),
  },
  {
    otherwise: (state, action) => ({
      ...state,
      payment: payment.paymentReducer(state.payment, action),
      priceDetails: price.priceDetailsReducer(state.priceDetails, action),
      upsellDetails: upsell.upsellReducer(state.upsellDetails, action),
      baggageData: baggage.baggageReducer(state.baggageData, action),
      promoData: promo.promoReducer(state.promoData, action),
      paymentMethods: paymentMethods.paymentMethodsReducer(state.paymentMethods, action),
      travelerData: traveler.travelerReducer(state.travelerData, action),
      seatMapData: seatMap.seatMapReducer(state.seatMapData, action),
    }),
  },
);

/**
 * A purchase that was already sent has its final price. Data that is loaded or requested later does not change that
 * price.
 */
export const airPaymentReducer: typeof checkoutReducer = (state, action) => {
  const next = checkoutReducer(state, action);
  const isPriceFinal = state?.sent && next.sent === state.sent && next !== state;
  return isPriceFinal ? keepSame(state, { ...next, ...pick(state, priceFields) }) : next;
};
