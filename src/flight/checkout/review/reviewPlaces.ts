import type { ComponentType } from 'react';
import { SoldOutAlert } from '../../listing/notices/SoldOutAlert';
import { PromoCodeWrapper } from '../price/promo/PromoCodeWrapper';
import { BundleFlexibleTicket, FlexibleTicket } from './tiles/FlexibleTicket';
import { PurchaseBaggage } from './tiles/PurchaseBaggage';
import { SupportPackage } from './tiles/SupportPackage';
import { TravelAssistClassic } from './tiles/TravelAssistClassic';
import { TravelProtection } from './tiles/TravelProtection';
import { BrevassaUpsellTable } from './upgrades/BrevassaUpsellTable';
import { DynamicUpsellPopup } from './upgrades/DynamicUpsellPopup';
import { UpsellTable } from './upgrades/UpsellTable';

/** Blocks that have a page of the checkout around them and read everything else from the store. */
type ReviewPlaces = {
  /** Offers the next better brand of the fare when the page opens. */
  DynamicUpsellPopup: ComponentType;
  UpsellTable: ComponentType<{ isCapture: boolean }>;
  BrevassaUpsellTable: ComponentType;
  /** `location` is the number of the search that the results are asked for again. */
  SoldOutAlert: ComponentType<{
    showSoldout?: boolean;
    contract: { isSoldOut: boolean };
    location?: number | null;
  }>;
  TravelProtection: ComponentType<{ isChildOrInfantInPax: boolean }>;
  PurchaseBaggage: ComponentType<{ baggageUrl: string | undefined }>;
  SupportPackage: ComponentType;
  FlexibleTicket: ComponentType;
  BundleFlexibleTicket: ComponentType;
  TravelAssistClassic: ComponentType;
  /** The entry of codes, where it stands apart from the price. */
  PromoCodeWrapper: ComponentType<{ onSignIn: () => void; handleScrollToPromoRef: () => void }>;
};

/** A name that is not here draws nothing. */
export const places: { readonly [Name in keyof ReviewPlaces]?: ReviewPlaces[Name] } = {
  DynamicUpsellPopup,
  UpsellTable,
  BrevassaUpsellTable,
  SoldOutAlert,
  TravelProtection,
  PurchaseBaggage,
  SupportPackage,
  FlexibleTicket,
  BundleFlexibleTicket,
  TravelAssistClassic,
  PromoCodeWrapper,
};
