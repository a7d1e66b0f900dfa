import { flownFlights } from '../../../domain/offers/flownFlights';
import { AdditionalServiceType } from '../../../domain/vocabulary/additionalServices';
import { FlowType, TripType } from '../../../domain/vocabulary/bookingKinds';
import type { TripOptionId } from '../../../domain/vocabulary/tripOptions';
import { Id } from '../../../shell/elementIds';
import { addOnPictures } from '../../addOns/icons/addOnPictures';
import {
  BagIcon,
  BoardingPassIcon,
  InsuranceIcon,
  LoungeIcon,
  SeatIcon,
  TravelAssistClassicIcon,
} from '../../kit/tripIcons';
import type { CardHandlers } from '../cardHandlers';
import type { TripCardProps } from '../tripCardProps';
import type { TripOptionEntry } from './TripOption';

type Row = TripOptionEntry & { isAvailable: boolean | undefined };

const bagOptions = (card: TripCardProps, handlers: CardHandlers): Row[] => {
  const texts = globalThis.iLn.SelfServeResources;
  const { showNewWhatCanWeHelpSection: isNewer, showPurchaseBaggage } = card;
  return [
    {
      id: Id.BAGS_TRIP_OPTION,
      svg: <BagIcon />,
      title: isNewer ? texts.BagsTripOption : texts.PurchaseBagsTripOption,
      purchased: card.baggagePurchased,
      onPress: handlers.onBaggageInfo,
      isAvailable: isNewer || showPurchaseBaggage,
    },
    {
      id: Id.BAGGAGE_POLICY_TRIP_OPTION,
      svg: <BagIcon />,
      title: texts.BaggagePolicyTripOption,
      onPress: handlers.onBaggagePolicy,
      isAvailable: !isNewer && !showPurchaseBaggage && card.showBaggagePolicyTripOption,
    },
  ];
};

/** True for an upcoming trip whose payment card is neither declined nor being verified. */
export const hasTripOptions = ({ tripType, isCCD, isCCV }: TripCardProps): boolean =>
  tripType === TripType.UPCOMING && !isCCD && !isCCV;

export function getTripOptions(card: TripCardProps, handlers: CardHandlers): TripOptionEntry[] {
  if (card.flowType !== FlowType.AIR) return [];
  const texts = globalThis.iLn.SelfServeResources;
  const canChooseSeats = !card.seatPurchased && !flownFlights(card.confirmationTrip).areAllFlown;
  const seats = canChooseSeats ? texts.AddSeatsTripOption : texts.SeatDetailsTripOption;
  const rows: Row[] = [
    {
      id: Id.SEATS_TRIP_OPTION,
      svg: <SeatIcon />,
      title: card.showNewWhatCanWeHelpSection ? texts.SeatsTripOption : seats,
      purchased: card.seatPurchased,
      onPress: handlers.onSeatInfo,
      isAvailable: true,
    },
    ...bagOptions(card, handlers),
    {
      id: Id.INSURANCE_TRIP_OPTION,
      svg: <InsuranceIcon />,
      title: texts.InsuranceTripOption,
      purchased: card.insuranceUpgradePurchased,
      onPress: handlers.onInsuranceInfo,
      isAvailable: card.showInsurance,
    },
    {
      id: Id.BOARDING_PASS_TRIP_OPTION,
      svg: <BoardingPassIcon />,
      title: card.automatedCheckInPurchased
        ? texts.BoardingPassTripOption
        : texts.PurchasedBoardingPassTripOption,
      purchased: card.automatedCheckInPurchased,
      onPress: handlers.onBoardingPassInfo,
      isAvailable: card.showBoardingPass,
    },
    {
      id: Id.LOUNGE_ACCESS_TABLIST,
      svg: <LoungeIcon height={27} width={27} />,
      title: texts.LoungeDetailsTripOption,
      onPress: handlers.onLounges,
      isAvailable: card.showLoungeOption,
    },
    {
      id: Id.ADDONS_TRIP_OPTION,
      svg: <addOnPictures.other height={23} width={23} testID="addons-icon" />,
      title: card.hasAddonsToBePurchased ? texts.PurchasedAddonsTripOption : texts.ViewAddonsTripOption,
      onPress: handlers.onViewAddons,
      isAvailable: true,
    },
  ];
  return rows.filter(({ isAvailable }) => isAvailable);
}

/** Returns the option of an add-on that only has one while it is recommended. */
function getNudgedOption(tabId: TripOptionId, handlers: CardHandlers): TripOptionEntry | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  if (tabId === Id.BLUE_RIBBON_BAG_TRIP_OPTION)
    return {
      id: tabId,
      svg: <BagIcon />,
      title: texts.BlueRibbonBagTripOption,
      onPress: () => handlers.onViewAddons(tabId, AdditionalServiceType.Blue_Ribbon_Bag),
    };
  if (tabId === Id.TRAVEL_ASSIST_CLASSIC_TRIP_OPTION)
    return {
      id: tabId,
      svg: <TravelAssistClassicIcon />,
      title: texts.TravelAssistClassicTripOption,
      onPress: () => handlers.onViewAddons(tabId, AdditionalServiceType.Travel_Assist_Classic),
    };
  return undefined;
}

/**
 * Inserts the recommended add-on in fourth place, where it is visible. Recommended options that are always in the list
 * keep their place.
 */
export function withNudgedOption(
  options: TripOptionEntry[],
  recommended: TripOptionId | undefined,
  { tripType, isCCD, hasAddonsToBePurchased }: TripCardProps,
  handlers: CardHandlers,
): TripOptionEntry[] {
  const isOffered = tripType === TripType.UPCOMING && !isCCD && hasAddonsToBePurchased;
  const nudged = isOffered && recommended && getNudgedOption(recommended, handlers);
  return nudged ? [...options.slice(0, 3), nudged, ...options.slice(3)] : options;
}
