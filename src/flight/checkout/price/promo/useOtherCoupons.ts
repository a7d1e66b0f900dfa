import { useEffect, useMemo } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../../config/airStorage';
import { hasCode } from '../../../config/helpers/codes';
import {
  isFirstBookingCoupon,
  type Promotion,
  promotionsFor,
  useHostPromotions,
} from '../../../listing/notices/hostPromotions';
import { checkMonthlyEligibility } from '../../../listing/notices/monthlyCodes';
import type { FlightState, FlightThunk } from '../../../store';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectCriteria, selectListingPromoCode } from '../../../store/listing/listingSelectors';
import { selectPriceDetails, selectPromo } from '../../../store/payment/paymentSelectors';
import { selectIsCodeSaving } from './AppliedCode';
import { codeState } from './codeState';
import type { Coupon } from './couponOffer';
import { isBestDeal } from './PromocodeError';
import { isGiftCard, pointsConflict } from './promoCodeRules';
import type { PromoHost } from './usePromoHost';

/** Storage keys that mark coupons as used up on this device, once the service has refused them for that reason. */
const APP10_USED = 'app10_applied';
const LOYAL10_USED = 'loyal10_applied';

/** Returns the promotions of the results page for this kind of search, domestic or international. */
export function useCoupons(): readonly Promotion[] {
  const { listingPromoData } = useHostPromotions();
  const isInternational = useAppSelector((state) => selectCriteria(state)?.isInternationalSearch);
  return useMemo(
    () => promotionsFor(listingPromoData, isInternational) ?? [],
    [listingPromoData, isInternational],
  );
}

/** Returns the code of the month if it is valid for the destination and no first-booking coupon is on offer. */
function monthlyCoupon(state: FlightState, coupons: readonly Coupon[]): Coupon[] {
  const { promoCodeDetails } = selectListingPromoCode(state);
  const destination = selectCriteria(state)?.flights[0]?.destinationAirportCode;
  if (!hasCode('alt_coupon_monthly_promo') || !promoCodeDetails || !destination) return [];
  if (coupons.some(isFirstBookingCoupon)) return [];
  return checkMonthlyEligibility(promoCodeDetails.code, destination) ? [promoCodeDetails] : [];
}

async function withoutUsed(coupons: readonly Coupon[]): Promise<Coupon[]> {
  const [isApp10Used, isLoyal10Used] = await Promise.all([
    getDataFromLocalStorage<boolean>(APP10_USED),
    getDataFromLocalStorage<boolean>(LOYAL10_USED),
  ]);
  return coupons.filter(
    (coupon) =>
      !(isFirstBookingCoupon(coupon) && (isLoyal10Used || (isApp10Used && coupon.code === 'APP10'))),
  );
}

/** Headlines by a part of the service's English refusal. */
const headlines = [
  ['1st app booking', 'OnlyFirstAppBooking'],
  ['once per user', 'OncePerUser'],
] as const;
/** Returns the sheet's headline for a refusal. Used only if `explain` returns no message. */
export function headlineOf(refusal: string): string {
  const texts = globalThis.iLn.PaymentResources;
  // The app itself refuses an empty field. If the fare accepts gift cards, it does so with this text.
  if (refusal === texts.PromoErrorMessage1) return refusal;
  return texts[headlines.find(([part]) => refusal.includes(part))?.[1] ?? 'InvalidPromoCodeSentence'];
}

/**
 * Returns the message that the sheet shows instead of other coupons, or an empty string if it should offer them. Also
 * marks coupons that the service refused as used.
 */
const explain =
  (refusal: string, code: string, hasOthers: boolean): FlightThunk<string> =>
  (dispatch, getState) => {
    const prices = selectPriceDetails(getState());
    const { SignInForCode, NoCodeOnDeal } = globalThis.iLn.PaymentResources;
    if (refusal.includes('sign in to apply this coupon')) return SignInForCode;
    if (refusal.includes('coupon code is only applicable for your 1st app booking')) {
      void saveInLocalStorage(APP10_USED, true);
      return '';
    }
    if (refusal.includes('only once per user')) {
      void saveInLocalStorage(LOYAL10_USED, true);
      void saveInLocalStorage(APP10_USED, true);
      dispatch({ type: 'UPDATE_LISTING_PROMOS_DATA', payload: [] });
      return '';
    }
    return isBestDeal(refusal, prices.flightPrice, hasOthers) ? NoCodeOnDeal : pointsConflict(code, prices);
  };

/** After a code has been refused, opens a sheet that explains why and offers other coupons. */
export function useOtherCoupons(host: PromoHost, coupons: readonly Coupon[]): void {
  const dispatch = useAppDispatch();
  const { promoErrorMessage: refusal } = useAppSelector(selectPromo);
  const isSnapshot = useIsSnapshot();

  const offer = async (isCurrent: () => boolean) => {
    const listed = dispatch((_, getState) => [...coupons, ...monthlyCoupon(getState(), coupons)]);
    host.setPromoList(listed);
    const usable = await withoutUsed(listed);
    if (!refusal || !isCurrent()) return;
    // The button has already cleared the field.
    const tried = host.code || globalThis.lastPromoCodeApplied || '';
    const refused = usable.findIndex(({ code }) => code === tried.toUpperCase());
    const others = usable.filter((_, index) => index !== refused);
    host.setPromoList(others);
    const isSheetWanted = dispatch(
      (_, getState) => !selectIsCodeSaving(getState()) && !codeState(getState).isCodePromised,
    );
    if (isGiftCard(host.code) || !isSheetWanted) return;
    host.setCode('');
    host.promoMessage(dispatch(explain(refusal, host.code, others.length > 0)));
    host.toggleAlternateCode(true);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each refusal, with the values at that time
  useEffect(() => {
    if (isSnapshot) return;
    let isCurrent = true;
    offer(() => isCurrent).catch((error) => logFailure('Failed to load the other coupons', error));
    return () => {
      isCurrent = false;
    };
  }, [refusal]);
}
