import { FallBackErrorBoundary } from '../../ui/FallBackErrorBoundary';
import { bannerPlaces, referralUrl } from './bannerPlaces';
import type { ContractProps } from './contractProps';
import { inserts } from './inserts';

/** The offers that stand below the card. One that fails leaves the results as they are. */
export function CardBanners({ page }: { page: ContractProps }) {
  // Only a card of the list has a place among the others.
  if (typeof page.cntIndex !== 'number') return null;
  const { criteria, promoCode, setPromoCopied, userDetails } = page;
  const { PromoCodeSignup, AltNearbyBanner, AppPromoListingBanner, DovrelBanner } = inserts;
  return (
    <>
      {PromoCodeSignup && bannerPlaces.PromoCodeSignup(page) && (
        <FallBackErrorBoundary>
          <PromoCodeSignup
            showButton
            showPromoCode
            type={1}
            resources={globalThis.iLn.ListingResources}
            criteria={criteria}
            isPromoCodeApplied={promoCode?.isPromoCodeApplied}
            isPromoCodeAutoApply={promoCode?.isPromoCodeAutoApply}
            callOnlyNewsletterApi
            isContractList
            userDetails={userDetails}
            setPromoCopied={setPromoCopied}
          />
        </FallBackErrorBoundary>
      )}
      {AltNearbyBanner && bannerPlaces.AltNearbyBanner(page) && (
        <AltNearbyBanner
          selectedTab={page.selectedTab}
          flexiTabExist={page.flexiTabExist}
          flexiBannerIndex={page.flexiBannerIndex}
          toggleAltNearby={page.toggleAltNearby}
        />
      )}
      {AppPromoListingBanner && bannerPlaces.AppPromoListingBanner(page) && (
        <FallBackErrorBoundary>
          <AppPromoListingBanner setPromoCopied={setPromoCopied} criteria={criteria} />
        </FallBackErrorBoundary>
      )}
      {DovrelBanner && criteria && bannerPlaces.DovrelBanner(page) && (
        <FallBackErrorBoundary>
          <DovrelBanner referralUrl={referralUrl(criteria)} />
        </FallBackErrorBoundary>
      )}
    </>
  );
}
