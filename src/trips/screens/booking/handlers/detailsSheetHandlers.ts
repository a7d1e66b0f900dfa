import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import type { TripDetailModalTabType } from '../../../../kit/redirection/vocabulary';
import { manageModalHistory, setModalItem } from '../../../shell/modals/modalCalls';
import type { TripDetailsPayload } from '../../../shell/modals/modalRecords';
import type { ChangeTabList } from '../../details/detailsRecords';
import type { PageHost } from './pageHost';

export function detailsSheetHandlers({ page }: PageHost) {
  /** A closing sheet keeps its payload, so that its tab does not change before the sheet has disappeared. */
  const setTripDetailsModal = (isVisible: boolean, payload?: TripDetailsPayload): void =>
    isVisible
      ? setModalItem('TRIP_DETAILS', 'OPEN', payload)
      : setModalItem('TRIP_DETAILS', 'CLOSED', page().tripDetailsPayload);

  const onChangeTabList: ChangeTabList = (
    tripDetailTabListType,
    tripDetailActiveTabType,
    showTabList = true,
    { source, serviceTypeCode } = {},
    edit = false,
  ) => {
    const payload: TripDetailsPayload = {
      guid: page().guid,
      showTabList,
      tripDetailTabListType,
      tripDetailActiveTabType,
      source: source || undefined,
      serviceTypeCode: serviceTypeCode || undefined,
    };
    logEvent(EventNames.CHANGE_TAB_LIST_TRIGGER, payload, payload);
    if (page().tripDetailsModalState !== 'OPEN') setTripDetailsModal(true, payload);
    manageModalHistory('TRIP_DETAILS', edit ? 'EDIT' : 'PUSH', payload);
  };

  /** Opens the sheet with a single tab. */
  const openTab = (type: 'BAGS' | 'LOUNGE_ACCESS', event: string, attributes: object = {}) => {
    const { guid } = page();
    const payload: TripDetailsPayload = {
      guid,
      showTabList: false,
      tripDetailTabListType: type,
      tripDetailActiveTabType: type,
    };
    logEvent(event, payload, { guid, ...attributes });
    setTripDetailsModal(true, payload);
  };

  const openFromHelp = (event: string, tab: TripDetailModalTabType) => {
    const { guid, tripType, flightTripType } = page();
    const values = { guid, tripType, flightType: flightTripType, fromWhatCanWeHelpSectionEnhancement: true };
    logEvent(event, values, values);
    onChangeTabList('TRIP_AND_PAYMENT', tab);
  };

  return {
    setTripDetailsModal,
    onChangeTabList,
    onLoungeAccess: (isFromActions = true) => {
      const { isLoungeAvailable, isLoungePurchased } = page();
      const event = isFromActions
        ? EventNames.LOUNGE_ACCESS_ACTION_PRESS
        : EventNames.LOUNGE_ACCESS_TRIP_OPTION_PRESS;
      openTab('LOUNGE_ACCESS', event, { isLoungeAvailable, isLoungePurchased });
    },
    onBaggagePolicyTripOptionInfo: (isFromActions?: boolean) =>
      openTab(
        'BAGS',
        isFromActions ? EventNames.BAGGAGE_POLICY_ACTION_PRESS : EventNames.BAGGAGE_POLICY_TRIP_OPTION_PRESS,
      ),
    onSpecialRequest: () => {
      const payload: TripDetailsPayload = {
        guid: page().guid,
        tripDetailTabListType: 'TRIP_AND_PAYMENT',
        tripDetailActiveTabType: 'TRAVELLER',
      };
      logEvent(EventNames.SPECIAL_REQUEST_ACTION_PRESS, payload, payload);
      setTripDetailsModal(true, payload);
    },
    onAirlineConfirmation: () =>
      openFromHelp(EventNames.BOOKING_CARD_AIRLINE_CONFIRMATION_ACTION_PRESS, 'TRIP'),
    onETicket: () => openFromHelp(EventNames.BOOKING_CARD_E_TICKET_ACTION_PRESS, 'TRAVELLER'),
  };
}
