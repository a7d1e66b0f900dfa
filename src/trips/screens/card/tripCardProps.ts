import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import type { SeatMapResponse } from '../../domain/records/seatMapResponse';
import type { TripListItem } from '../../domain/records/tripListItem';
import type { TripType } from '../../domain/vocabulary/bookingKinds';
import type { ChatbotFlowType } from '../../domain/vocabulary/chat';
import type { TripDetailsPayload } from '../../shell/modals/modalRecords';
import type { CoachMarkArea } from '../../shell/tours/coachMarkRecords';
import type { MarkRefs } from '../../shell/tours/markAreas';

/** What can be bought for a flight, and what has been. */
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
  /** Nothing is wrong with the booking that would have to be mended first. */
  purchasesAndRecommendationsAllowed?: boolean;
};

export type TripCardProps = AddOnStates & {
  /** The booking's entry in the lists. One that could not be had holds errors. */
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
  /** The card was declined. */
  isCCD?: boolean;
  /** The card is to be verified. */
  isCCV?: boolean;
  seatMapResponse?: SeatMapResponse | null;
  /** The page has its newer help section, which takes over some of the card's buttons. */
  showNewWhatCanWeHelpSection?: boolean;

  /** What the tour over the page points at, by the steps' names. */
  coachMarkRefs?: MarkRefs;
  /** What it adds to the place of its target, or puts there instead. */
  coachMarkDefaultValues?: Record<string, CoachMarkArea | undefined>;

  onReloadTrip?: () => void;
  /** Opens the sheet with the booking's details. */
  setTripDetailsModal?: (isVisible: boolean, payload: TripDetailsPayload) => void;
  onCCD?: (opensPage: boolean) => void;
  onScheduleChange?: () => void;
  onOpenChatbot?: (guid?: string, type?: ChatbotFlowType) => void;
  onLoungeAccess?: (isFromActions: boolean) => void;
  onBaggagePolicyTripOptionInfo?: (isFromActions: boolean) => void;
  onOpenEmailItineraryModal?: () => void;
};
