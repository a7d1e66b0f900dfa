import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../../kit/animateLayout';
import { dispatchTrips } from '../../../domain/state/tripsState';
import { setEmailItineraryModalVisible } from '../../../shell/global/globalActions';
import { setModalItem } from '../../../shell/modals/modalCalls';
import { downloadInvoice } from '../../kit/downloadInvoice';
import { sendItinerary } from '../../kit/sendItinerary';
import type { SnackbarOptions } from '../../kit/snackbar/SnackbarWrapper';
import { sectionKeys } from '../sectionKeys';
import { cartHandlers } from './cartHandlers';
import { chatHandlers } from './chatHandlers';
import { detailsSheetHandlers } from './detailsSheetHandlers';
import type { PageHost } from './pageHost';
import { reloadHandlers } from './reloadHandlers';
import { routeHandlers } from './routeHandlers';
import { webPageHandlers } from './webPageHandlers';

const setEmailModal = (isVisible: boolean): void => dispatchTrips(setEmailItineraryModalVisible(isVisible));
const setTaxiSheet = (isVisible: boolean): void =>
  setModalItem('AIRPORT_TAXI', isVisible ? 'OPEN' : 'CLOSED');

/**
 * Returns the handlers of all presses on the booking page. Created once per page, so they read current data with
 * `page()`.
 */
export function bookingHandlers(host: PageHost) {
  const { page, scrollTo, showSnackbar } = host;
  const web = webPageHandlers(host);
  const chats = chatHandlers(host, web);
  const sheet = detailsSheetHandlers(host);
  return {
    ...web,
    ...chats,
    ...sheet,
    ...cartHandlers(host),
    ...reloadHandlers(host),
    ...routeHandlers(host, { ...web, ...chats, ...sheet }),

    setEmailModal,
    onOpenEmailItineraryModal: () => setEmailModal(true),
    closeEmailModal: () => setEmailModal(false),
    onSendEmail: (
      guid?: string,
      addresses: string[] = [],
      portalId?: number,
      showFeedback: (feedback: SnackbarOptions, isOpen?: boolean) => void = showSnackbar,
    ) =>
      sendItinerary({
        guid,
        portalId,
        addresses,
        event: EventNames.EMAIL_ITINERARY_BUTTON_PRESS,
        showFeedback,
        onSent: () => setEmailModal(false),
      }),

    /** The offers are further down on the same page. */
    onBookHotelPress: () => scrollTo(sectionKeys.hotels),
    onBookCarPress: () => scrollTo(sectionKeys.cars),
    setTaxiSheet,
    onOpenTaxiModal: () => {
      const { guid, showNewWhatCanWeHelpSection: fromWhatCanWeHelpSectionEnhancement } = page();
      logEvent(EventNames.BOOK_AIRPORT_TAXI_PRESS, { guid }, { guid, fromWhatCanWeHelpSectionEnhancement });
      setTaxiSheet(true);
    },
    onOthers: () => {
      const { guid } = page();
      logEvent(EventNames.OTHERS_ACTION_PRESS, { guid }, { guid });
      scrollTo(sectionKeys.actions);
      animateLayout();
    },
    onDownloadInvoice: () => downloadInvoice(page().invoice, showSnackbar),
  };
}

export type BookingHandlers = ReturnType<typeof bookingHandlers>;
