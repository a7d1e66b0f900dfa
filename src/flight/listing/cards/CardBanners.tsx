import { FallBackErrorBoundary } from '../../ui/FallBackErrorBoundary';
import { AppPromoListingBanner } from '../notices/AppPromotions';
import { DovrelBanner } from '../notices/PriceMatchBanner';
import { PromoCodeSignup } from '../notices/PromoCodeSignup';
import { bannerPlaces, referralUrl } from './bannerPlaces';
import type { ContractProps } from './contractProps';
import { AltNearbyBanner } from './OtherDatesBanner';

/** An error in one of the banners does not affect the results. */
export function CardBanners({ page }: { page: ContractProps }) {
  // Banners are placed by the card's position in the list. Without a position, there are none.
  if (typeof page.cntIndex !== 'number') return null;
  const { criteria, setPromoCopied } = page;
  return (
    <>
      {bannerPlaces.PromoCodeSignup(page) && (
        <FallBackErrorBoundary>
          <PromoCodeSignup
            showButton
            type={1}
            resources={globalThis.iLn.ListingResources}
            callOnlyNewsletterApi
          />
        </FallBackErrorBoundary>
      )}
      {bannerPlaces.AltNearbyBanner(page) && (
        <AltNearbyBanner
          selectedTab={page.selectedTab}
          flexiTabExist={page.flexiTabExist}
          flexiBannerIndex={page.flexiBannerIndex}
          toggleAltNearby={page.toggleAltNearby}
        />
      )}
      {bannerPlaces.AppPromoListingBanner(page) && (
        <FallBackErrorBoundary>
          <AppPromoListingBanner setPromoCopied={setPromoCopied} criteria={criteria} />
        </FallBackErrorBoundary>
      )}
      {criteria && bannerPlaces.DovrelBanner(page) && (
        <FallBackErrorBoundary>
          <DovrelBanner referralUrl={referralUrl(criteria)} />
        </FallBackErrorBoundary>
      )}
    </>
  );
}
