import type { ComponentType } from 'react';
import type { ListingTab } from '../../store/listing/results';
import type { UserDetails } from '../../store/session';
import type { Contract, Criteria } from '../../store/types';
import { AppPromoListingBanner } from '../notices/AppPromoListingBanner';
import { DovrelBanner } from '../notices/DovrelBanner';
import { PromoCodeSignup } from '../notices/PromoCodeSignup';
import { SoldOutAlert } from '../notices/SoldOutAlert';
import { AltNearbyBanner } from './AltNearbyBanner';

type Texts = typeof globalThis.iLn.ListingResources;
type PromoCopied = { setPromoCopied?: (text: string) => void };

/** What stands below single cards of the results, with what the card hands it. */
export type InsertProps = {
  PromoCodeSignup: PromoCopied & {
    showButton: boolean;
    showPromoCode: boolean;
    type: number;
    resources: Texts;
    criteria?: Criteria | null;
    isPromoCodeApplied?: boolean;
    isPromoCodeAutoApply?: boolean;
    callOnlyNewsletterApi: boolean;
    isContractList: boolean;
    userDetails?: UserDetails | null;
  };
  AltNearbyBanner: {
    selectedTab?: string;
    flexiTabExist?: ListingTab | null;
    flexiBannerIndex?: number;
    toggleAltNearby?: () => void;
  };
  AppPromoListingBanner: PromoCopied & { criteria?: Criteria | null };
  /** Of the price match. */
  DovrelBanner: { referralUrl: string };
  SoldOutAlert: { showPostBookingSoldout: boolean; contract: Pick<Contract, never> & { isSoldOut: boolean } };
};

/** A name that is not here draws nothing. */
export const inserts: { readonly [Name in keyof InsertProps]?: ComponentType<InsertProps[Name]> } = {
  PromoCodeSignup,
  AltNearbyBanner,
  AppPromoListingBanner,
  DovrelBanner,
  SoldOutAlert,
};
