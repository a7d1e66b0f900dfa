/*
 * Shows the promotions of the host app on the results page as a carousel, with a slide for the
 * monthly code where it applies. Host data and the search decide which slides are built, and a
 * shared callback lets each slide copy its code. Opening the terms from the monthly slide sets a
 * state that both shows them and holds the automatic page turning.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Carousel } from '../../../common/ui/Carousel';
import { logEvent } from '../../analytics/logEvent';
import { hasCode } from '../../config/helpers/codes';
import { useAppSelector } from '../../store/hooks';
import { selectListingPromoCode } from '../../store/listing/listingSelectors';
import type { Criteria } from '../../store/types';
import { CODE_COPIED_MS } from '../screen/Toast';
import { CurrencyResourceLoader } from './CurrencyResourceLoader';
import { isFirstBookingCoupon, type Promotion, promotionsFor, useHostPromotions } from './hostPromotions';
import { checkMonthlyEligibility } from './monthlyCodes';
import { PromoCodeMonthly } from './PromoCodeMonthly';
import { PromoTerms } from './PromoTerms';
import { DealsContainer, DealsContainerVariation, textsOfDeal } from './PromotionSlide';
import { ENGLISH, textsIn } from './promoContent';

declare global {
  var copyToClipboard: ((text: string) => void) | undefined;
  /** Promo code that the traveller copied last. The checkout offers to apply it. */
  var copiedCode: string | undefined;
}

type AppPromoListingBannerProps = {
  criteria?: Criteria | null;
  /** Shows the text in a toast. An empty text hides it. */
  setPromoCopied?: (text: string) => void;
};

/**
 * Used when the host turns autoplay on but gives no timeout, or a timeout of 0.
 */
const DEFAULT_PAGE_MS = 5000;
const DOT_COLOR = '#006EE3';

/**
 * Returns whether to show the monthly promo code of the search as well. A code that names no month keeps the previous
 * answer.
 */
function useIsMonthlyShown(shownPromotions: Promotion[] | undefined, criteria?: Criteria | null): boolean {
  const { promoCodeDetails } = useAppSelector(selectListingPromoCode);
  const [isShown, setShown] = useState(false);
  const code = promoCodeDetails?.code;
  const destination = criteria?.flights[0]?.destinationAirportCode;
  useEffect(() => {
    // Waits until both the code and the promotions are there. The effect runs again when either
    // arrives.
    if (!code || !shownPromotions || !hasCode('dynamic_monthly_promo')) return;
    // A first booking coupon among the promotions leaves the answer as it is, so the monthly code
    // is not added next to it.
    if (shownPromotions.some(isFirstBookingCoupon)) return;
    // A null or undefined result means that the code names no month, hence `??`: a result of false
    // must still hide the slide.
    setShown((before) => checkMonthlyEligibility(code, destination) ?? before);
  }, [code, shownPromotions, destination]);
  return isShown;
}

export function AppPromoListingBanner({ criteria, setPromoCopied }: AppPromoListingBannerProps) {
  const host = useHostPromotions();
  const { listingPromoData, listingPromoStyle: look, slickListingPromoStyle: slick, dynamicPromoTest } = host;
  const isInternational = criteria?.isInternationalSearch;
  // Memoized because the list is a dependency of the effect in `useIsMonthlyShown`. A new array on
  // each render would run that effect every time.
  const shownPromotions = useMemo(
    () => promotionsFor(listingPromoData, isInternational),
    [listingPromoData, isInternational],
  );
  const isMonthlyShown = useIsMonthlyShown(shownPromotions, criteria);
  const monthly = useAppSelector(selectListingPromoCode).promoCodeDetails;
  const [learnMore, setLearnMore] = useState(false);
  const { width } = useWindowDimensions();

  const copyCode = useCallback(
    (code: string, message = '') => {
      // The host may not provide a clipboard function. The code is still logged and kept for the
      // checkout then.
      globalThis.copyToClipboard?.(code);
      logEvent({ Category: 'air_listing', Action: 'dynamic_promocode_copied', Label: '', Value: { code } });
      globalThis.copiedCode = code;
      setPromoCopied?.(message);
      setTimeout(() => setPromoCopied?.(''), CODE_COPIED_MS);
    },
    [setPromoCopied],
  );
  // Placed after all hooks, since React needs the same hooks in the same order on every render.
  if (!look) return null;

  // The test variation replaces the whole list of promotions with a single slide. Otherwise
  // promotions without texts are dropped.
  const slides: { key: string; content: ReactNode }[] = dynamicPromoTest
    ? [{ key: 'first app', content: <DealsContainerVariation copyCode={copyCode} /> }]
    : (shownPromotions ?? []).filter(textsOfDeal).map((promotion) => ({
        key: `${promotion.code}${promotion.amount}`,
        content: <DealsContainer promotion={promotion} look={look} copyCode={copyCode} />,
      }));
  if (isMonthlyShown) {
    // Sized from the window and the host's container: a window 400 wide gives a slide of 380. The
    // right margin is removed only when there are no promotions from the host.
    const style = {
      width: 0.95 * width,
      height: look.mainOuterContainerStyle.height - 12,
      marginTop: 2,
      ...(!shownPromotions?.length && { marginRight: 0 }),
    };
    slides.push({
      key: 'monthly',
      content: <PromoCodeMonthly copyCode={copyCode} setLearnMore={setLearnMore} style={style} />,
    });
  }
  if (!slides.length) return null;
  // The host gives the timeout in seconds, so 4 becomes 4000 ms. No interval is passed while the
  // terms are open or autoplay is off.
  return (
    <View testID="appPromotions">
      <Carousel
        label={globalThis.iLn.ListingResources.Promotions}
        pages={slides}
        dotColor={DOT_COLOR}
        turnsAfterMs={
          slick?.autoplay && !learnMore ? (slick.autoplayTimeout ?? 0) * 1000 || DEFAULT_PAGE_MS : undefined
        }
      />
      {learnMore && (
        <PromoTerms onClose={() => setLearnMore(false)}>
          <CurrencyResourceLoader resourcesObj={textsIn(monthly?.content, ENGLISH)?.learnMore} />
        </PromoTerms>
      )}
    </View>
  );
}
