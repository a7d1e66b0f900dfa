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

/**
 * Returns the data for all sections of the booking page. Each section takes its own part, and renders again if it
 * changes.
 */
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
    /** True while the experiment for the help section is loading. */
    actionsLoader: Boolean(useTripsSelector(getWhatCanWeHelpSectionExperimentLoaderSelector)),
    emailItineraryLoader: Boolean(useTripsSelector(getEmailItineraryLoaderSelector)),
    isEmailItineraryWanted: Boolean(useTripsSelector(getEmailItineraryModalVisibleSelector)),
    tripDetailsModalState: details.modalState,
    tripDetailsPayload: details.modalPayload,
    isTripDetailsModalVisible: details.modalState === 'OPEN',
    isTaxiSheetOpen: getModalItem('AIRPORT_TAXI', sheets).modalState === 'OPEN',
    // The cart is not part of the store. `cartUpdated` changes whenever the cart does.
    // biome-ignore lint/correctness/useExhaustiveDependencies: see above
    cartItemsCount: useMemo(() => getCartItems(record.tid).length, [record.tid, cartUpdated]),
  };
}

export type BookingPage = ReturnType<typeof useBookingPage>;
