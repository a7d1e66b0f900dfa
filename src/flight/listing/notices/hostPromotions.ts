import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import type { PromoContent } from './promoContent';

export type Promotion = {
  /** "domestic", "international" or both. */
  category?: string | string[];
  code: string;
  amount: number;
  content?: PromoContent;
  showFooter?: boolean;
  bannerBackgroundImage?: string;
  jsonStyleObj?: {
    mainBannerContainer?: ViewStyle;
    promoTextView1?: TextStyle;
    promoTextDiscount?: TextStyle;
    promoTextView2Touchable?: ViewStyle;
    promoTextView2Text?: TextStyle;
    codeCopyBotton?: TextStyle;
    footerContentStyle?: TextStyle;
  };
};

/** Sizes and styles of the slides. Widths are fractions of the screen width. */
export type PromotionStyle = {
  mainOuterContainerStyle: ViewStyle & { height: number };
  mainOuterContainerWidth: number;
  mainBannerContainerWidth: number;
  bannerContainerStyle?: ViewStyle & ImageStyle;
  copyButtonStyle?: ViewStyle;
  copyButtonContainerWidth: number;
  footerContainerStyle?: ViewStyle;
};

/** Settings that only a host with its own store provides. Without them, all switches are off. */
export type HostPromotions = {
  selfServEnabled?: boolean;
  listingPromoData?: Promotion[];
  listingPromoStyle?: PromotionStyle;
  slickListingPromoStyle?: { autoplay?: boolean; autoplayTimeout?: number };
  /** Shows one built-in promotion instead of the host's list. */
  dynamicPromoTest?: boolean;
};

const NONE: HostPromotions = {};

export const useHostPromotions = (): HostPromotions =>
  useSelector((state: { globalSettingsReducer?: HostPromotions }) => state.globalSettingsReducer ?? NONE);

/** Returns the promotions for domestic or international searches, or all promotions if none match. */
export function promotionsFor(promotions: Promotion[] | undefined, isInternational?: boolean) {
  const kind = isInternational ? 'international' : 'domestic';
  const matching = promotions?.filter(({ category }) => category?.includes(kind));
  return matching?.length ? matching : promotions;
}

/** True for the promo codes of a first booking in the app or as a member. */
export const isFirstBookingCoupon = ({ code }: { code?: string }): boolean =>
  code === 'APP10' || code === 'LOYAL10';
