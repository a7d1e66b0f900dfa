import { useMemo } from 'react';
import { getCartItems } from '../../../domain/cart/cart';
import {
  getCartUpdatedSelector,
  getEmailItineraryModalVisibleSelector,
  getWhatCanWeHelpSectionExperimentLoaderSelector,
} from '../../../domain/state/tripsSelectors';
import { getEmailItineraryLoaderSelector } from '../../../services/emails/emailSelectors';
import { getInvoiceSelector } from '../../../services/invoice/invoiceSelectors';
import { getChatbotPayloadSelector } from '../../../shell/chatState/chatSelectors';
import { getModalItem, getModalListSelector } from '../../../shell/modals/modalCalls';
import { useTripsSelector } from '../../../shell/store/hooks';
import { type BookingOnScreen, useBookingRecord } from './useBookingRecord';
import { useOffers } from './useOffers';
import { useTripOptions } from './useTripOptions';

/** Everything that the sections of a booking's page are made from. Each takes what it needs, and draws anew for that. */
export function useBookingPage(screen: BookingOnScreen) {
  const record = useBookingRecord(screen);
  const options = useTripOptions(record);
  const offers = useOffers(screen, record, options);
  const cartUpdated = useTripsSelector(getCartUpdatedSelector);
  const sheets = useTripsSelector(getModalListSelector);
  const details = getModalItem('TRIP_DETAILS', sheets);
  return {
    ...screen,
    ...record,
    ...options,
    ...offers,
    invoice: useTripsSelector(getInvoiceSelector),
    chat: useTripsSelector(getChatbotPayloadSelector),
    /** It is being asked which form the help section has. */
    actionsLoader: Boolean(useTripsSelector(getWhatCanWeHelpSectionExperimentLoaderSelector)),
    emailItineraryLoader: Boolean(useTripsSelector(getEmailItineraryLoaderSelector)),
    isEmailItineraryWanted: Boolean(useTripsSelector(getEmailItineraryModalVisibleSelector)),
    tripDetailsModalState: details.modalState,
    tripDetailsPayload: details.modalPayload,
    isTripDetailsModalVisible: details.modalState === 'OPEN',
    isTaxiSheetOpen: getModalItem('AIRPORT_TAXI', sheets).modalState === 'OPEN',
    // The cart is no part of the store: this tells that it has changed.
    // biome-ignore lint/correctness/useExhaustiveDependencies: see above
    cartItemsCount: useMemo(() => getCartItems(record.tid).length, [record.tid, cartUpdated]),
  };
}

export type BookingPage = ReturnType<typeof useBookingPage>;
