import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import type { PromoContent } from './promoContent';

/** A promotion that the host keeps for the results. */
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

/** Sizes and styles of the slides; widths are shares of the screen's. */
export type PromotionStyle = {
  mainOuterContainerStyle: ViewStyle & { height: number };
  mainOuterContainerWidth: number;
  mainBannerContainerWidth: number;
  bannerContainerStyle?: ViewStyle & ImageStyle;
  copyButtonStyle?: ViewStyle;
  copyButtonContainerWidth: number;
  footerContainerStyle?: ViewStyle;
};

/** What a host with a store of its own tells there; without it all switches are off. */
export type HostPromotions = {
  selfServEnabled?: boolean;
  listingPromoData?: Promotion[];
  listingPromoStyle?: PromotionStyle;
  slickListingPromoStyle?: { autoplay?: boolean; autoplayTimeout?: number };
  /** One fixed promotion of the app takes the place of the list. */
  dynamicPromoTest?: boolean;
};

const NONE: HostPromotions = {};

export const useHostPromotions = (): HostPromotions =>
  useSelector((state: { globalSettingsReducer?: HostPromotions }) => state.globalSettingsReducer ?? NONE);

/** Those for the kind of search; where there are none, all. */
export function promotionsFor(promotions: Promotion[] | undefined, isInternational?: boolean) {
  const kind = isInternational ? 'international' : 'domestic';
  const matching = promotions?.filter(({ category }) => category?.includes(kind));
  return matching?.length ? matching : promotions;
}

/** For the first booking in the app, and for the first as a member. */
export const isFirstBookingCoupon = ({ code }: { code?: string }): boolean =>
  code === 'APP10' || code === 'LOYAL10';
