import type { ComponentType } from 'react';
import type { TripDetailModalTabType } from '../../../kit/redirection/vocabulary';
import {
  getBoardingPassEnhancementExperimentLoaderSelector,
  getAddonsEnhancementExperimentLoaderSelector as isAskingForAddOns,
} from '../../domain/state/tripsSelectors';
import type { TripsState } from '../../domain/state/tripsState';
import { AncillaryPurchaseSourceOnApp as source } from '../../domain/vocabulary/additionalServices';
import { getAncillariesLoaderSelector } from '../../services/ancillaries/ancillarySelectors';
import { hasBoardingPassFailed } from '../../services/boardingPass/boardingPassSelectors';
import { AddonsTabView } from '../addOns/tabs/AddonsTabView';
import {
  BaggageProtectionTabView,
  InsuranceTabView,
  InsuranceTabViewV2,
  TravelAssistClassicTabView,
} from '../addOns/tabs/protectionTabs';
import { BagTabViewV3 } from '../bags/BagTabView';
import { BoardingPassTabView } from '../boardingPass/BoardingPassTabView';
import { LoungeAccessTabViewV2 } from '../lounge/LoungeAccessTabView';
import { SeatMapTabViewV2 } from '../seats/SeatMapTabView';
import { SeatTabView } from '../seats/SeatTabView';
import { TravelerTabViewV2 } from '../travellers/TravelerTabView';
import { CarDetailsTabView } from './car/CarDetailsTabView';
import type { TabProps } from './detailsRecords';
import { HotelDetailsTabView } from './hotel/HotelDetailsTabView';
import { DriverDetailsTabView, GuestDetailsTabView } from './people/peopleTabs';
import { ReceiptTabView } from './receipt/ReceiptTabView';
import type { SheetLook } from './sheetLooks';
import { TaxiDetailsTabView } from './taxi/TaxiDetailsTabView';
import { TripTabView } from './trip/TripTabView';

type TabView = {
  /** Returns the component. Its module is loaded when the tab is first opened. */
  view: () => ComponentType<TabProps>;
  testID?: string;
  look: SheetLook;
  /** The state of the seat map comes from the component that shows the sheet. */
  isLoading?: (state: TripsState, tabProps: Pick<TabProps, 'seatMapLoader'>) => boolean | undefined;
  hasFailed?: (state: TripsState) => boolean;
  /**
   * Keeps the tab on screen while the booking is reloaded after a purchase or a saved request, so that travellers keep
   * their place and what they typed.
   */
  staysDuringReload?: boolean;
  canGoBack?: boolean;
  /** Origin of a purchase in events, unless the place from which the sheet was opened has its own name. */
  source?: string;
  /** Like `source`, but used wherever the sheet was opened from. */
  fixedSource?: string;
};

const areOffersLoading = (state: TripsState) => getAncillariesLoaderSelector(state);
const areAddOnsLoading = (state: TripsState) =>
  getAncillariesLoaderSelector(state) || isAskingForAddOns(state);

/** View of each tab in the details sheet. `tabLists.ts` defines which tabs appear together. */
export const tabViews: { readonly [Type in TripDetailModalTabType]?: TabView } = {
  TRIP: { view: () => TripTabView, testID: 'trip-tab-view', look: 'standard' },
  TRAVELLER: {
    view: () => TravelerTabViewV2,
    testID: 'traveler-tab-view',
    look: 'standard',
    staysDuringReload: true,
  },
  RECEIPT: { view: () => ReceiptTabView, testID: 'receipt-tab-view', look: 'standard' },
  HOTEL_DETAILS: { view: () => HotelDetailsTabView, testID: 'hotel-details-tab-view', look: 'standard' },
  GUEST_DETAILS: { view: () => GuestDetailsTabView, testID: 'guest-details-tab-view', look: 'standard' },
  CAR_DETAILS: { view: () => CarDetailsTabView, testID: 'car-details-tab-view', look: 'standard' },
  DRIVER_DETAILS: { view: () => DriverDetailsTabView, testID: 'driver-details-tab-view', look: 'standard' },
  TAXI_DETAILS: { view: () => TaxiDetailsTabView, testID: 'taxi-details-tab-view', look: 'fitted' },
  ADDONS: {
    view: () => AddonsTabView,
    testID: 'add-ons-tab-view',
    look: 'standard',
    isLoading: areAddOnsLoading,
    source: source.ADDONS_TAB,
  },
  // No `isLoading`: this tab waits for its bags itself, so that the selected flight stays selected.
  BAGS: {
    view: () => BagTabViewV3,
    testID: 'bag-tab-v2-view',
    look: 'full',
    staysDuringReload: true,
    canGoBack: true,
  },
  SEATS: { view: () => SeatTabView, testID: 'seat-tab-view', look: 'standard', canGoBack: true },
  SEAT_MAP: {
    view: () => SeatMapTabViewV2,
    testID: 'seat-map-tab-view',
    look: 'full',
    isLoading: (_, { seatMapLoader }) => seatMapLoader,
    canGoBack: true,
  },
  INSURANCE: {
    view: () => InsuranceTabView,
    testID: 'insurance-tab-view',
    look: 'offer',
    isLoading: areAddOnsLoading,
    source: source.INSURANCE_ICON,
  },
  INSURANCE_V2: {
    view: () => InsuranceTabViewV2,
    testID: 'insurance-tab-view-v2',
    look: 'offer',
    isLoading: areOffersLoading,
    fixedSource: source.SHOW_MORE_TAB,
  },
  TRAVEL_ASSIST_CLASSIC: {
    view: () => TravelAssistClassicTabView,
    testID: 'travel-assist-classic-tab-view',
    look: 'offer',
    isLoading: areOffersLoading,
    fixedSource: source.SHOW_MORE_TAB,
  },
  BLUE_RIBBON_BAG: {
    view: () => BaggageProtectionTabView,
    testID: 'blue-ribbon-bag-tab-view',
    look: 'offer',
    isLoading: areOffersLoading,
    fixedSource: source.SHOW_MORE_TAB,
  },
  BOARDING_PASS: {
    view: () => BoardingPassTabView,
    testID: 'boarding-pass-tab-view',
    look: 'fitted',
    isLoading: (state) =>
      state.BoardingPassReducer?.availabilityLoader ||
      getBoardingPassEnhancementExperimentLoaderSelector(state),
    hasFailed: hasBoardingPassFailed,
    canGoBack: true,
  },
  LOUNGE_ACCESS: { view: () => LoungeAccessTabViewV2, look: 'full', staysDuringReload: true },
};
