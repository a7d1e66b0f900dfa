import { FlowTypeTextFromFlowType } from '../../common/tables/flowTypes';
import { EventNames } from './tripsEventNames';

export type GARecord = { Category: string; Label: string; Action: string };
type GAMapping = GARecord & { IsFlowTypeRequired: boolean };

export const gaEventName = ({ Category, Label, Action }: GARecord, flowType?: number): string =>
  [Category, Label, flowType === undefined ? '' : FlowTypeTextFromFlowType[flowType]?.toLowerCase(), Action]
    .filter((part, place) => place === 0 || part)
    .join('_');

const upcomingCard = (kind?: string): GARecord => ({
  Category: 'hmpg',
  Label: kind ? `upcmbkg_card_${kind}` : 'upcmbkg_card',
  Action: '',
});

export const GAEventNames = {
  upcomingBookingVisible: (): GARecord => ({ Category: 'hmpg', Label: 'upcmbkg_card', Action: 'vsbl' }),
  upcomingBookingVisibleFlowType: upcomingCard,
  upcomingBookingVisibleSpecialType: upcomingCard,
  upcomingBookingViewDetailsClick: (): GARecord => ({
    Category: 'hmpg',
    Label: 'upcmbkg_viewdtls',
    Action: 'ckd',
  }),
  upcomingBookingCompletePaymentClick: (): GARecord => ({
    Category: 'hmpg',
    Label: 'upcmbkg_completepayment',
    Action: 'ckd',
  }),
  myTripsTabClick: (tab: string): GARecord => ({ Category: 'mytrps', Label: `${tab}tab`, Action: 'ckd' }),
  myTripsBookingClick: (list: string, flow: string | number): GARecord => ({
    Category: 'mytrps',
    Label: `${list}_${flow}booking`,
    Action: 'ckd',
  }),
  myTripsNoUpcomingBooking: (): GARecord => ({
    Category: 'mytrps',
    Label: 'no_upcoming_bookings',
    Action: '',
  }),
  bookingDetailsPageShown: (): GARecord => ({ Category: 'bkgdtls', Label: '', Action: 'sh' }),
  statusAlertShown: (kind: string): GARecord => ({
    Category: 'bkgdtls',
    Label: `${kind}booking`,
    Action: 'sh',
  }),
  viewDetailsModalTabClick: (tab: string): GARecord => ({
    Category: 'bkgdtls',
    Label: `viewdtls_${tab}tab`,
    Action: 'ckd',
  }),
};

const purchaseEvent = (product: string, IsFlowTypeRequired = false): GAMapping => ({
  Category: 'bkgdtls',
  Label: `${product}purchase`,
  Action: 'success',
  IsFlowTypeRequired,
});

/** Events that are also sent to page analytics: purchases made after a booking. */
const mappings: Readonly<Record<string, GAMapping>> = {
  [EventNames.SEAT_PURCHASE_SUCCESSFUL]: purchaseEvent('seat'),
  [EventNames.BAGGAGE_PURCHASE_SUCCESSFUL]: purchaseEvent('baggage'),
  [EventNames.INSURANCE_PURCHASE_SUCCESSFUL]: purchaseEvent('insurance', true),
  [EventNames.LOUNGE_PURCHASE_SUCCESSFUL]: purchaseEvent('lounge'),
  [EventNames.BOARDING_PASS_PURCHASE_SUCCESSFUL]: purchaseEvent('boardingpass'),
  [EventNames.TRIP_ADD_EXTRAS_PURCHASE_SUCCESSFUL]: purchaseEvent('extras', true),
  [EventNames.CAR_PURCHASE_SUCCESSFUL]: purchaseEvent('car', true),
  [EventNames.HOTEL_PURCHASE_SUCCESSFUL]: purchaseEvent('hotel', true),
  [EventNames.AIRPORT_TAXI_PURCHASE_SUCCESSFUL]: purchaseEvent('taxi', true),
};

/** All portals use the same names so far. */
export const getEventNameGAMapping = (name: string, _options?: { portal?: number }): GAMapping | undefined =>
  Object.hasOwn(mappings, name) ? mappings[name] : undefined;
