import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { TripListItem } from '../../domain/records/tripListItem';
import type { TripType } from '../../domain/vocabulary/bookingKinds';
import type { ChatbotFlowType } from '../../domain/vocabulary/chat';
import type { TripDetailsPayload } from '../../shell/modals/modalRecords';
import type { CoachMarkArea } from '../../shell/tours/coachMarkRecords';
import type { MarkRefs } from '../../shell/tours/markAreas';

type AddOnStates = {
  showPurchaseBaggage?: boolean;
  showBaggagePolicyTripOption?: boolean;
  showInsurance?: boolean;
  showBoardingPass?: boolean;
  showLoungeOption?: boolean;
  travelAssistClassicAvailable?: boolean;
  blueRibbonBagAvailable?: boolean;
  isExtraBaggageAvailable?: boolean;
  seatPurchased?: boolean;
  baggagePurchased?: boolean;
  insurancePurchased?: boolean;
  insuranceUpgradePurchased?: boolean;
  automatedCheckInPurchased?: boolean;
  isAllLoungePurchased?: boolean;
  travelAssistClassicPurchased?: boolean;
  blueRibbonBagPurchased?: boolean;
  hasAddonsToBePurchased?: boolean;
  /** The booking has no problem that must be resolved before anything can be bought for it. */
  purchasesAndRecommendationsAllowed?: boolean;
};

export type TripCardProps = AddOnStates & {
  /** Contains `errors` if the service does not know the booking. */
  trip?: TripListItem & { errors?: unknown };
  guid?: string;
  /** The booking's number. */
  tid?: string | number;
  loader?: boolean;
  upcomingBookingCardEnhancementLoader?: boolean;
  ancillaryLoader?: boolean;
  boardingPassAvailabilityLoader?: boolean;
  flowType?: number;
  tripType?: keyof typeof TripType;
  confirmationTrip?: MaybeTrip;
  /** The payment card was declined. */
  isCCD?: boolean;
  /** The payment card must be verified. */
  isCCV?: boolean;
  seatMapResponse?: SeatMapResponse | null;
  /** The page has its newer help section, which replaces some of the card's buttons. */
  showNewWhatCanWeHelpSection?: boolean;

  /** Elements that the tour of the page points at, by the names of its steps. */
  coachMarkRefs?: MarkRefs;
  /** What the tour adds to the measured position of an element, or uses instead of it. */
  coachMarkDefaultValues?: Record<string, CoachMarkArea | undefined>;

  onReloadTrip?: () => void;
  setTripDetailsModal?: (isVisible: boolean, payload: TripDetailsPayload) => void;
  onCCD?: (opensPage: boolean) => void;
  onScheduleChange?: () => void;
  onOpenChatbot?: (guid?: string, type?: ChatbotFlowType) => void;
  onLoungeAccess?: (isFromActions: boolean) => void;
  onBaggagePolicyTripOptionInfo?: (isFromActions: boolean) => void;
  onOpenEmailItineraryModal?: () => void;
};
