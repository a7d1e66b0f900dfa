import { getTheme } from '../../../../kit/theme/theme';
import { isFutureCreditAvailable } from '../../../domain/booking/statusFlags';
import { ChatbotFlowType } from '../../../domain/vocabulary/chat';
import { ChatbotCTAsDisabledScenarios } from '../../../domain/vocabulary/scheduleChanges';
import { isSameGuid } from '../../../services/frame/bookingInFront';
import { Id } from '../../../shell/elementIds';
import { BuildingsIcon, CarIcon, TaxiIcon } from '../../kit/productIcons';
import { BagIcon, LoungeIcon } from '../../kit/tripIcons';
import {
  AirplaneIcon,
  AirplaneIconV2,
  CancelIcon,
  DownloadRefundReceiptIcon,
  FutureCreditIcon,
  OtherIcon,
  TicketIcon,
  ViewRefundDetailsIcon,
} from '../bookingIcons';
import type { BookingHandlers } from '../handlers/bookingHandlers';
import type { BookingPage } from '../page/useBookingPage';
import type { BookingAction } from './ActionCardList';

/** True if the booking cannot be changed by chat, because the airline's schedule change is still being settled. */
export const isChatbotCTADisabled = (scenario?: number): boolean =>
  ChatbotCTAsDisabledScenarios.includes(scenario ?? -1);

/**
 * True if the traveller has opened a chat about this subject and booking, however briefly. The row then offers to
 * continue.
 */
export const checkForChatIntentInProcess = (
  { chat, guid }: Pick<BookingPage, 'chat' | 'guid'>,
  flow: ChatbotFlowType,
): boolean =>
  Boolean(chat) &&
  (!chat?.guid || isSameGuid(chat.guid, guid)) &&
  (chat?.type === flow || (chat?.type === ChatbotFlowType.GENERAL && chat.lastIntentType === flow));

/** Returns the actions that apply to the booking. There are none while its card is declined or being verified. */
export const getFilteredActionItemList = (
  { isCCD, isCCV, tripType }: Pick<BookingPage, 'isCCD' | 'isCCV' | 'tripType'>,
  actions: readonly BookingAction[],
): BookingAction[] =>
  isCCD || isCCV
    ? []
    : actions.filter(({ showFor, show = true }) => Boolean(tripType && showFor?.includes(tripType)) && show);

export function getBookingActions(page: BookingPage, handlers: BookingHandlers): BookingAction[] {
  const texts = globalThis.iLn.SelfServeResources;
  const { Primary } = getTheme().Colors;
  const { tripType, invoice, showNewWhatCanWeHelpSection: isHelpSection } = page;
  const hasInvoice = Boolean(invoice?.isAvailable);
  // Changes remain possible after the departure time, because the flight may be late.
  const canChange = !isChatbotCTADisabled(page.scheduleChangeScenario);
  const chat = (type: ChatbotFlowType) => ({
    showChatAction: true,
    onPress: () => handlers.openChatAbout(type),
  });
  const inProcess = (type: ChatbotFlowType) => checkForChatIntentInProcess(page, type);

  const changes: BookingAction[] = [
    {
      id: Id.MODIFY_BOOKING_ACTION,
      title: inProcess(ChatbotFlowType.MODIFICATION)
        ? texts.ContinueChangeProcessAction
        : texts.MakeChangeToBooking,
      icon: <AirplaneIcon />,
      showFor: ['UPCOMING'],
      show: canChange,
      ...chat(ChatbotFlowType.MODIFICATION),
    },
    {
      id: Id.CANCEL_BOOKING_ACTION,
      title: inProcess(ChatbotFlowType.CANCELLATION)
        ? texts.ContinueCancellationProcessAction
        : texts.CancelBooking,
      icon: <CancelIcon />,
      showFor: ['UPCOMING'],
      show: canChange,
      ...chat(ChatbotFlowType.CANCELLATION),
    },
  ];
  const refund: BookingAction = {
    id: Id.VIEW_REFUND_ACTION,
    title: texts.ViewRefundDetails,
    icon: <ViewRefundDetailsIcon />,
    showFor: ['CANCELLED'],
    ...chat(ChatbotFlowType.REFUND_DETAILS),
  };
  const credit: BookingAction[] = [
    {
      id: Id.FUTURE_CREDIT_ACTION,
      title: texts.FutureCreditDetails,
      icon: <FutureCreditIcon />,
      showFor: ['CANCELLED'],
      show: isFutureCreditAvailable(page.booking),
      ...chat(ChatbotFlowType.FUTURE_CREDIT_DETAILS),
    },
    {
      id: Id.DOWNLOAD_REFUND_RECEIPT_ACTION,
      title: texts.DownloadRefundReceipt,
      icon: <DownloadRefundReceiptIcon />,
      showFor: ['CANCELLED'],
      show: hasInvoice,
      onPress: handlers.onDownloadInvoice,
    },
  ];
  if (isHelpSection)
    return [
      ...changes,
      {
        id: Id.AIRLINE_CONFIRMATION_NUMBER_ACTION,
        title: texts.ViewAirlineConfirmationAction,
        icon: <AirplaneIconV2 />,
        showFor: ['UPCOMING'],
        onPress: handlers.onAirlineConfirmation,
      },
      {
        id: Id.E_TICKET_NUMBER_ACTION,
        title: texts.ViewETicketNumberAction,
        icon: <TicketIcon />,
        showFor: ['UPCOMING'],
        onPress: handlers.onETicket,
      },
      refund,
      ...credit,
    ];

  const otherActions: BookingAction[] = [
    {
      id: Id.EMAIL_ITINERARY_ACTION,
      title: texts.EmailItinerary,
      showFor: ['UPCOMING'],
      onPress: handlers.onOpenEmailItineraryModal,
    },
    {
      id: Id.DOWNLOAD_INVOICE_ACTION,
      title: texts.DownloadInvoice,
      showFor: hasInvoice ? ['UPCOMING'] : [],
      onPress: handlers.onDownloadInvoice,
    },
    {
      id: Id.FREQUENT_FLYER_ACTION,
      title: texts.FrequentFlyerSpecialRequest,
      showFor: ['UPCOMING', 'CANCELLED'],
      onPress: handlers.onSpecialRequest,
    },
  ];
  const offer = (
    id: string,
    title: string,
    icon: BookingAction['icon'],
    show: boolean,
    onPress: () => void,
  ) => ({
    id,
    title,
    icon,
    show,
    onPress,
    showFor: ['UPCOMING'] as const,
    isCrossSellAction: true,
  });
  return [
    ...changes,
    {
      id: Id.BAGGAGE_POLICY_ACTION,
      title: texts.BaggagePolicyTripAction,
      icon: <BagIcon height={22} width={22} />,
      showFor: ['UPCOMING'],
      onPress: () => handlers.onBaggagePolicyTripOptionInfo(true),
    },
    {
      id: Id.LOUNGE_ACCESS_ACTION,
      title: texts.LoungeAccessTripAction,
      icon: <LoungeIcon />,
      showFor: ['UPCOMING'],
      show: page.showLoungeOption && page.purchasesAndRecommendationsAllowed,
      onPress: () => handlers.onLoungeAccess(true),
    },
    refund,
    offer(
      Id.BOOK_CAR_ACTION,
      texts.BookCarTripAction,
      <CarIcon height={18} width={18} fill={Primary} />,
      page.showCar,
      handlers.onBookCarPress,
    ),
    offer(
      Id.BOOK_HOTEL_ACTION,
      texts.BookHotelTripAction,
      <BuildingsIcon height={22} width={22} fill={Primary} />,
      page.showHotel,
      handlers.onBookHotelPress,
    ),
    offer(
      Id.BOOK_AIRPORT_TAXI,
      texts.BookAirportTaxiAction,
      <TaxiIcon height={22} width={22} fill={Primary} />,
      page.showAirportTaxi,
      handlers.onOpenTaxiModal,
    ),
    ...credit,
    {
      id: Id.OTHER_ACTION,
      title: texts.Others,
      icon: <OtherIcon />,
      showFor: ['UPCOMING', 'CANCELLED'],
      hasDropDown: true,
      dropDownActionList: otherActions.filter(({ showFor }) => tripType && showFor?.includes(tripType)),
      onPress: handlers.onOthers,
    },
  ];
}
