import { flownFlights } from '../../../domain/offers/flownFlights';
import { AdditionalServiceType } from '../../../domain/vocabulary/additionalServices';
import { FlowType, TripType } from '../../../domain/vocabulary/bookingKinds';
import type { TripOptionId } from '../../../domain/vocabulary/tripOptions';
import { Id } from '../../../shell/testIds';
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

type Row = TripOptionEntry & { isThere: boolean | undefined };

const bagOptions = (card: TripCardProps, does: CardHandlers): Row[] => {
  const texts = globalThis.iLn.SelfServeResources;
  const { showNewWhatCanWeHelpSection: isNewer, showPurchaseBaggage } = card;
  return [
    {
      id: Id.BAGS_TRIP_OPTION,
      svg: <BagIcon />,
      title: isNewer ? texts.BagsTripOption : texts.PurchaseBagsTripOption,
      purchased: card.baggagePurchased,
      onPress: does.onBaggageInfo,
      isThere: isNewer || showPurchaseBaggage,
    },
    {
      id: Id.BAGGAGE_POLICY_TRIP_OPTION,
      svg: <BagIcon />,
      title: texts.BaggagePolicyTripOption,
      onPress: does.onBaggagePolicy,
      isThere: !isNewer && !showPurchaseBaggage && card.showBaggagePolicyTripOption,
    },
  ];
};

/** True for an upcoming trip whose payment card is neither declined nor being verified. */
export const hasTripOptions = ({ tripType, isCCD, isCCV }: TripCardProps): boolean =>
  tripType === TripType.UPCOMING && !isCCD && !isCCV;

export function getTripOptions(card: TripCardProps, does: CardHandlers): TripOptionEntry[] {
  if (card.flowType !== FlowType.AIR) return [];
  const texts = globalThis.iLn.SelfServeResources;
  const canChooseSeats = !card.seatPurchased && !flownFlights(card.confirmationTrip).isOver;
  const seats = canChooseSeats ? texts.AddSeatsTripOption : texts.SeatDetailsTripOption;
  const rows: Row[] = [
    {
      id: Id.SEATS_TRIP_OPTION,
      svg: <SeatIcon />,
      title: card.showNewWhatCanWeHelpSection ? texts.SeatsTripOption : seats,
      purchased: card.seatPurchased,
      onPress: does.onSeatInfo,
      isThere: true,
    },
    ...bagOptions(card, does),
    {
      id: Id.INSURANCE_TRIP_OPTION,
      svg: <InsuranceIcon />,
      title: texts.InsuranceTripOption,
      purchased: card.insuranceUpgradePurchased,
      onPress: does.onInsuranceInfo,
      isThere: card.showInsurance,
    },
    {
      id: Id.BOARDING_PASS_TRIP_OPTION,
      svg: <BoardingPassIcon />,
      title: card.automatedCheckInPurchased
        ? texts.BoardingPassTripOption
        : texts.PurchasedBoardingPassTripOption,
      purchased: card.automatedCheckInPurchased,
      onPress: does.onBoardingPassInfo,
      isThere: card.showBoardingPass,
    },
    {
      id: Id.LOUNGE_ACCESS_TABLIST,
      svg: <LoungeIcon height={27} width={27} />,
      title: texts.LoungeDetailsTripOption,
      onPress: does.onLounges,
      isThere: card.showLoungeOption,
    },
    {
      id: Id.ADDONS_TRIP_OPTION,
      svg: <addOnPictures.other height={23} width={23} testID="addons-icon" />,
      title: card.hasAddonsToBePurchased ? texts.PurchasedAddonsTripOption : texts.ViewAddonsTripOption,
      onPress: does.onViewAddons,
      isThere: true,
    },
  ];
  return rows.filter(({ isThere }) => isThere);
}

/** Returns the option of an add-on that only has one while it is recommended. */
function getNudgedOption(tabId: TripOptionId, does: CardHandlers): TripOptionEntry | undefined {
  const texts = globalThis.iLn.SelfServeResources;
  if (tabId === Id.BLUE_RIBBON_BAG_TRIP_OPTION)
    return {
      id: tabId,
      svg: <BagIcon />,
      title: texts.BlueRibbonBagTripOption,
      onPress: () => does.onViewAddons(tabId, AdditionalServiceType.Blue_Ribbon_Bag),
    };
  if (tabId === Id.TRAVEL_ASSIST_CLASSIC_TRIP_OPTION)
    return {
      id: tabId,
      svg: <TravelAssistClassicIcon />,
      title: texts.TravelAssistClassicTripOption,
      onPress: () => does.onViewAddons(tabId, AdditionalServiceType.Travel_Assist_Classic),
    };
  return undefined;
}

/** Returns the options with the recommended add-on in fourth place, where it is visible. */
export function withNudgedOption(
  options: TripOptionEntry[],
  recommended: TripOptionId | undefined,
  { tripType, isCCD, hasAddonsToBePurchased }: TripCardProps,
  does: CardHandlers,
): TripOptionEntry[] {
  const isOffered = tripType === TripType.UPCOMING && !isCCD && hasAddonsToBePurchased;
  const nudged = isOffered && recommended && getNudgedOption(recommended, does);
  return nudged ? [...options.slice(0, 3), nudged, ...options.slice(3)] : options;
}
