import type {
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import { Id } from '../../shell/elementIds';
import type { TabbarType } from '../../shell/header/Tab';

type TabRecord = { id: string; title: string; type: TripDetailModalTabType };

/** Heading and tabs that the details sheet shows together. Without tabs, the sheet shows a single view. */
export type TripDetailsTabList = {
  id: string;
  title?: string;
  defaultActiveTabType: TripDetailModalTabType;
  /** Active tab if the requested one is not in the list. */
  defaultActiveId?: string;
  tabbarType?: TabbarType;
  tabList: TabRecord[];
  /** Defaults to true. */
  showCartInModal?: boolean;
  showHelpIcon?: boolean;
};

/** An unknown type gets the tabs of a flight. */
export function getTabList(
  type: TripDetailsModalTabListType | undefined,
  transactionId?: string | number | null,
  bagsTitle?: string,
): TripDetailsTabList {
  const texts = globalThis.iLn.SelfServeResources;
  const bookingNumber = transactionId ? `${texts.CommonBookingNumberLabel}${transactionId}` : '';
  const receipt: TabRecord = { id: Id.RECEIPT_TAB, title: texts.Receipt, type: 'RECEIPT' };
  const single = (
    id: string,
    type: TripDetailModalTabType,
    overrides?: Partial<TripDetailsTabList>,
  ): TripDetailsTabList => ({
    id,
    defaultActiveTabType: type,
    tabList: [],
    showCartInModal: true,
    ...overrides,
  });
  const noCart = { showCartInModal: false };

  switch (type) {
    case 'HOTEL_AND_PAYMENT':
      return {
        id: Id.HOTEL_AND_PAYMENT_TABLIST,
        title: bookingNumber,
        defaultActiveTabType: 'HOTEL_DETAILS',
        defaultActiveId: Id.HOTEL_DETAILS_TAB,
        tabbarType: 'SECONDARY',
        tabList: [
          { id: Id.HOTEL_DETAILS_TAB, title: texts.HotelDetails, type: 'HOTEL_DETAILS' },
          { id: Id.GUEST_DETAILS_TAB, title: texts.GuestDetails, type: 'GUEST_DETAILS' },
          receipt,
        ],
      };
    case 'CAR_AND_PAYMENT':
      return {
        id: Id.CAR_AND_PAYMENT_TABLIST,
        title: bookingNumber,
        defaultActiveTabType: 'CAR_DETAILS',
        defaultActiveId: Id.CAR_DETAILS_TAB,
        tabbarType: 'SECONDARY',
        tabList: [
          { id: Id.CAR_DETAILS_TAB, title: texts.CarDetails, type: 'CAR_DETAILS' },
          { id: Id.DRIVER_DETAILS_TAB, title: texts.DriverDetails, type: 'DRIVER_DETAILS' },
          receipt,
        ],
      };
    case 'SEAT_AND_BAG':
      return {
        id: Id.SEAT_AND_BAG_TABLIST,
        title: texts.SeatAndBagTabTitle,
        defaultActiveTabType: 'BAGS',
        defaultActiveId: Id.BAGS_TAB,
        tabbarType: 'PRIMARY',
        tabList: [
          { id: Id.SEATS_TAB, title: texts.Seats, type: 'SEATS' },
          { id: Id.BAGS_TAB, title: texts.Bags, type: 'BAGS' },
        ],
        showCartInModal: true,
      };
    case 'SEATS':
      return single(Id.SEATS_TABLIST, 'SEATS', { title: texts.SeatTabTitle });
    case 'BAGS':
      return single(Id.BAGS_TABLIST, 'BAGS', { title: bagsTitle || texts.BagTabTitle });
    case 'SEAT_MAP':
      return single(Id.SEAT_MAP_TABLIST, 'SEAT_MAP', {
        title: texts.SelectSeat,
        showHelpIcon: true,
        ...noCart,
      });
    case 'INSURANCE':
      return single(Id.TRAVEL_PROTECTION_PLAN_TABLIST, 'INSURANCE');
    case 'INSURANCE_V2':
      return single(`${Id.TRAVEL_PROTECTION_PLAN_TABLIST}-v2`, 'INSURANCE_V2');
    case 'TRAVEL_ASSIST_CLASSIC':
      return single(Id.TRAVEL_ASSIST_CLASSIC_TABLIST, 'TRAVEL_ASSIST_CLASSIC');
    case 'BLUE_RIBBON_BAG':
      return single(Id.BLUE_RIBBON_BAG_TABLIST, 'BLUE_RIBBON_BAG');
    case 'BOARDING_PASS':
      return single(Id.BOARDING_PASS_TABLIST, 'BOARDING_PASS', noCart);
    case 'LOUNGE_ACCESS':
      return single(Id.LOUNGE_ACCESS_TABLIST, 'LOUNGE_ACCESS', {
        title: texts.LoungeAccessTabTitle,
        ...noCart,
      });
    case 'TAXI':
      return single(Id.TAXI_TABLIST, 'TAXI_DETAILS');
    default:
      return {
        id: Id.TRIP_AND_PAYMENT_TABLIST,
        title: bookingNumber,
        defaultActiveTabType: 'TRIP',
        defaultActiveId: Id.TRIP_TAB,
        tabbarType: 'SECONDARY',
        tabList: [
          { id: Id.TRIP_TAB, title: texts.Trip, type: 'TRIP' },
          { id: Id.TRAVELER_TAB, title: texts.Traveler, type: 'TRAVELLER' },
          { id: Id.ADDONS_TAB, title: texts.AddOns, type: 'ADDONS' },
          receipt,
        ],
        showCartInModal: true,
      };
  }
}
