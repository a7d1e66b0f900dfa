import { createReducer, fromRecord, setField } from '../reducers';
import { paymentActionTypes as T } from './paymentActionTypes';

/** Messages for the promo code, gift card and points fields. */
export type PromoData = {
  promoErrorMessage: string;
  showPromoCodeComponent?: boolean;
  isPromoApplied: boolean;
  redeemPointErrorMessage: string;
  ztrPlusErrorMessage: string | null;
  isMonthlyPromoApplicable: boolean;
};

export const initialState: PromoData = {
  promoErrorMessage: '',
  showPromoCodeComponent: true,
  isPromoApplied: false,
  redeemPointErrorMessage: '',
  ztrPlusErrorMessage: null,
  isMonthlyPromoApplicable: false,
};

export const promoReducer = createReducer<PromoData>(initialState, {
  // The promo code of the results page handles this type as well, with fields of its own.
  [T.UPDATE_PROMOCODE]: fromRecord(
    (state, payload: Pick<PromoData, 'promoErrorMessage' | 'showPromoCodeComponent'>) => ({
      ...state,
      promoErrorMessage: payload.promoErrorMessage,
      showPromoCodeComponent: payload.showPromoCodeComponent,
      isPromoApplied: true,
    }),
  ),
  [T.UPDATE_PROMOERRORMESSAGE]: setField('promoErrorMessage'),
  [T.SHOW_PROMOSECTION]: setField('showPromoCodeComponent'),
  [T.UPDATE_REDEEMPOINTERRORMESSAGE]: setField('redeemPointErrorMessage'),
  [T.ZTR_PLUS_ERROR_MESSAGE]: setField('ztrPlusErrorMessage'),
  [T.SET_MONTHLY_PROMO_APPLICABLE]: setField('isMonthlyPromoApplicable'),
});
