import { useEffect, useMemo } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { useIsStill } from '../../../../common/ui/stillPage';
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

/** Coupons that this device has used up, as the service found out. */
const APP10_USED = 'app10_applied';
const LOYAL10_USED = 'loyal10_applied';

/** The listing's promotions, for the kind of search. */
export function useCoupons(): readonly Promotion[] {
  const { listingPromoData } = useHostPromotions();
  const isInternational = useAppSelector((state) => selectCriteria(state)?.isInternationalSearch);
  return useMemo(
    () => promotionsFor(listingPromoData, isInternational) ?? [],
    [listingPromoData, isInternational],
  );
}

/** The code of the month, where it counts for the destination and no better coupon is on offer. */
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

/** By what the service's English refusal holds. */
const headlines = [
  ['1st app booking', 'OnlyFirstAppBooking'],
  ['once per user', 'OncePerUser'],
] as const;
/** What the sheet says above the other coupons, unless `explain` has something better. */
export function headlineOf(refusal: string): string {
  const texts = globalThis.iLn.PaymentResources;
  // An empty field is refused by the app itself.
  if (refusal === texts.PromoErrorMessage1) return refusal;
  return texts[headlines.find(([part]) => refusal.includes(part))?.[1] ?? 'InvalidPromoCodeSentence'];
}

/** What the sheet says above or in place of its coupons; an empty text leaves it to the refusal. */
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

/** Once a code has been refused, opens the sheet that explains it and offers others. */
export function useOtherCoupons(host: PromoHost, coupons: readonly Coupon[]): void {
  const dispatch = useAppDispatch();
  const { promoErrorMessage: refusal } = useAppSelector(selectPromo);
  const isStill = useIsStill();

  const offer = async (isCurrent: () => boolean) => {
    const listed = dispatch((_, getState) => [...coupons, ...monthlyCoupon(getState(), coupons)]);
    host.setPromoList(listed);
    const usable = await withoutUsed(listed);
    if (!refusal || !isCurrent()) return;
    // Pressing the button has emptied the field.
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: each refusal is explained once, with what holds then
  useEffect(() => {
    if (isStill) return;
    let isCurrent = true;
    offer(() => isCurrent).catch((error) => logFailure('No other coupons can be offered', error));
    return () => {
      isCurrent = false;
    };
  }, [refusal]);
}
