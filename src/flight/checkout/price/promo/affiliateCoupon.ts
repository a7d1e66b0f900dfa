import { createHttpClient } from '../../../../common/http/createHttpClient';
import { logFailure } from '../../../../common/safeLog';
import { isCodeApplicableForContract } from '../../../fare/promotedCode';
import type { FlightThunk } from '../../../store';
import type { RedemptionPoints } from '../../../store/redemptionPoints';
import type { UserDetails } from '../../../store/session';
import { CDN_BASE_URL } from '../../../ui/cdn';
import { getPersonGuid } from '../../../webcommon/personId';

type ListedCoupon = {
  code: string;
  amount: number;
  svgName: string;
  publisher: string;
  learnMore: string;
  /** Ids joined by commas. */
  subAffiliates: string;
  validTo: string;
};
export type CustomCoupon = Partial<Omit<ListedCoupon, 'subAffiliates' | 'validTo'>>;

async function fetchCoupon(visitorFrom: string): Promise<CustomCoupon> {
  const { CustomizeCouponCodePath } = globalThis.torvikSetting.ApplicationSettings;
  const address = `${CDN_BASE_URL}/n/Portals/${globalThis.PORTAL_ID}/js/${CustomizeCouponCodePath}`;
  const { data } = await createHttpClient({}).get<ListedCoupon[]>(address, { shape: 'array' });
  const found = data.find(
    ({ subAffiliates, validTo }) =>
      Date.parse(validTo) >= Date.now() &&
      subAffiliates.split(',').some((id) => id !== '' && visitorFrom.includes(id)),
  );
  if (!found) return {};
  const { code, amount, svgName, publisher, learnMore } = found;
  const host = CDN_BASE_URL.replace(/^https?:/, '');
  const picture = `${host}/n/Portals/air/personalised-coupon/${svgName}.webp`;
  return { code, amount, svgName: picture, publisher, learnMore };
}

/** Resolves to the coupon that an affiliate publishes for its visitors, or to an empty record if there is none. */
export const getCustomizeCouponCode =
  (isChecked: boolean): FlightThunk<Promise<CustomCoupon>> =>
  async (dispatch) => {
    const visitorFrom = globalThis.appSettings.vqSubAffiliate;
    if (!globalThis.torvikSetting.ApplicationSettings.EnableAffiliateCouponCode || !visitorFrom) return {};
    try {
      const coupon = await fetchCoupon(visitorFrom);
      const isGiven = !isChecked || (await dispatch(isCodeApplicableForContract(coupon.code)));
      return isGiven ? coupon : {};
    } catch (error) {
      logFailure('Exception in getCustomizeCouponCode:', error);
      return {};
    }
  };

/** Resolves to true for unidentified visitors and for members without points. */
export async function ShowNewPromoBanner(
  user?: UserDetails | null,
  wallet?: Partial<RedemptionPoints> | null,
): Promise<boolean> {
  const personGuid = await getPersonGuid();
  const points = user?.loyaltyData?.TotalPoint ?? wallet?.availablePoints ?? 0;
  return personGuid ? points === 0 : !user;
}
