import type { ComponentType } from 'react';
import type { OptionalService } from '../../../store/payment/records';
import type { PromoHost } from './usePromoHost';

/** Parts of the panel that are features of their own. What they need beside this they read from the store. */
type PanelPlaces = {
  /** The entry of codes, or the applied code with what takes it off. */
  PromoCode: ComponentType<{
    host: PromoHost;
    /** The total is lower than the sum of the lines. */
    showSuccessMessage: boolean;
    isCcdOnApps: boolean;
    isRevampSection: boolean;
    isRecommended: boolean;
  }>;
  /** Explains why a code was refused and offers others; shown while `host.showAlternateCode`. */
  AlternateCoupon: ComponentType<{
    host: PromoHost;
    onSignIn?: () => void;
    handleScrollToPromoRef?: () => void;
  }>;
  /** Lets points pay for add-ons. */
  InstantRedemptionAncillaries: ComponentType<{
    optionalServices: OptionalService[];
    showIRTop: boolean;
    isCcdOnApps: boolean;
  }>;
  /** The lenders' offers: Affirm takes the amount in cents. */
  AffirmView: ComponentType<{ amount: number; isReviewPage: boolean }>;
  PayBrightView: ComponentType<{ amount: number; isReviewPage: boolean }>;
};

/** A name that is not here draws nothing. */
export const places: { readonly [Name in keyof PanelPlaces]?: PanelPlaces[Name] } = {};
