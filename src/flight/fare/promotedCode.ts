import { createHttpClient } from '../../common/http/createHttpClient';
import { withoutNulls } from '../../common/http/withoutNulls';
import { saveInSessionStorage } from '../config/airStorage';
import { paymentApi } from '../config/apiClients';
import { isBFCMBannerhide } from '../config/helpers/portalRules';
import { AXIOS_DEFAULT_CONFIG } from '../config/requestDefaults';
import type { FlightThunk } from '../store';
import { listingActionTypes as L } from '../store/listing/listingActionTypes';
import type { ListingPromoCode, PromoCodeDetails } from '../store/listing/listingChoices';
import { selectCriteria, selectListingPromoCode } from '../store/listing/listingSelectors';
import { paymentActionTypes as T } from '../store/payment/paymentActionTypes';
import { selectPayment } from '../store/payment/paymentSelectors';
import type { Criteria } from '../store/types';

/** Requests the promo code that the agency promotes for a search. Only offered where travellers can sign in. */
export const getPromotionalPromoCode =
  ({ portalid, criteria }: { portalid: number; criteria: Criteria | null }): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { ApplicationSettings, VersionSettings } = globalThis.torvikSetting;
    if (!criteria || !ApplicationSettings || ApplicationSettings.DisableSignIn) return;
    const body = JSON.stringify({ portalid, criteria, appcode: VersionSettings?.Codes });
    const { status, data } = await createHttpClient(AXIOS_DEFAULT_CONFIG).post<PromoCodeDetails | null>(
      `${globalThis.URL_PREFIX}/promocodeapi/promocode`,
      body,
    );
    const promoCodeDetails = status === 200 && data ? withoutNulls(data, ['code']) : null;
    dispatch({ type: L.PROMOCODE_API_RESPONSE, payload: { promoCodeDetails } });
  };

/** Session key that marks the promoted code as accepted by the traveller. */
export const PROMO_CODE_ACCEPTED = '_isPromoCodeApplied';

/** Records that the traveller accepted the promoted code, so that the checkout applies it. */
export const applyPromotionalPromoCode = (): FlightThunk<Promise<void>> => async (dispatch) => {
  await saveInSessionStorage(PROMO_CODE_ACCEPTED, true);
  const payload = { isPromoCodeApplied: true, showPromoCode: true, isPromoCodeAutoApply: true };
  dispatch({ type: L.UPDATE_PROMOCODE, payload });
};

export const getInitialPromoCode = (isNewsletterSignUp: boolean, isPromoCodeApplied: boolean) => ({
  isNewsletterSignUp,
  isPromoCodeApplied,
  showPromoCode: true,
});

type CodeVariant = {
  promoCodeType?: string;
  code?: string;
  amount?: number;
  campaignCode?: string;
  content?: unknown;
  learnMoreKey?: string;
};

/** Returns the promoted code. Within a campaign, it depends on the culture and on whether the trip is international. */
export function getPromoCodeDetails(
  { promoCodeDetails }: Pick<ListingPromoCode, 'promoCodeDetails'>,
  isInternational?: boolean,
): CodeVariant {
  if (!promoCodeDetails) return {};
  const { type, campaignCode, content, ...codes } = promoCodeDetails;
  const common = { promoCodeType: type, campaignCode, content };
  if (campaignCode && isBFCMBannerhide()) {
    return { ...common, code: codes.code_frca, amount: codes.amount_frca, learnMoreKey: 'learnMore' };
  }
  if (campaignCode && isInternational) {
    const { internationalCode: code, internationalAmount: amount } = codes;
    return { ...common, code, amount, learnMoreKey: 'learnMoreInt' };
  }
  return { ...common, code: codes.code, amount: codes.amount, learnMoreKey: 'learnMore' };
}

/** Checks whether the code would apply to the current fare. Only done for the contexts enabled in the settings. */
export const isCodeApplicableForContract =
  (code: string | undefined, context = ''): FlightThunk<Promise<boolean>> =>
  async (_dispatch, getState) => {
    const setting = globalThis.torvikSetting.ApplicationSettings.IsCallPromocodeApplicableApi;
    const contexts = setting ? (JSON.parse(setting) as Record<string, unknown>) : {};
    if (!contexts[context] || !code) return false;
    const { locatorkey, cid } = selectPayment(getState());
    const client = await paymentApi();
    const { data } = await client.post<{ IsSuccess?: boolean } | null>('ispromocodeapplicable', {
      contractLocatorKey: locatorkey,
      xmlId: Number.parseInt(String(cid), 10),
      Code: code,
      emailId: '',
    });
    return data?.IsSuccess === true;
  };

export const isMonthlyPromoApplicableForContract =
  (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
    const criteria = selectPayment(getState()).criteria ?? selectCriteria(getState());
    if (!selectListingPromoCode(getState()).promoCodeDetails?.code) {
      await dispatch(getPromotionalPromoCode({ portalid: globalThis.appSettings.portalId, criteria }));
    }
    const { code } = getPromoCodeDetails(selectListingPromoCode(getState()), criteria?.isInternationalSearch);
    const payload = await dispatch(isCodeApplicableForContract(code, 'monthlyPromo'));
    dispatch({ type: T.SET_MONTHLY_PROMO_APPLICABLE, payload });
  };
