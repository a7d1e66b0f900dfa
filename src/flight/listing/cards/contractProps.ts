import type { ListingTab } from '../../store/listing/results';
import type { RedemptionPoints } from '../../store/redemptionPoints';
import type { UserDetails } from '../../store/session';
import type {
  AirlineNames,
  BaggageAllowanceRecord,
  Contract,
  Criteria,
  ExperimentVariations,
} from '../../store/types';
import type { FareChoice } from '../choice/selectContract';

/**
 * Props of a fare's card. What the card does depends on the page:
 *
 * | page | sets | effect |
 * |---|---|---|
 * | results | `cntIndex`, `selectContract`, `onEachWayTap` | a tap takes the fare; tags, upgrade offer, banners |
 * | chosen direction | `selectedTripOnEachway`, `onEachWayTap` | no price; the checkbox undoes the choice |
 * | review, recommended payment | `isPayment`, `totalPriceWithDisount` | tap and link open the details |
 * | book, declined card | `isPayment`, `hidePrice`, `disableTripDetail` | only the trips |
 * | sold-out fare above its replacements | `isRecommended`, `isSoldOutContract` | grey price; a tap opens the details |
 * | sold-out upgrade | `isUpsellSoldOut` | nothing to choose |
 */
export type ContractProps = {
  contract?: Contract | null;
  /** Ignored. The card reads its texts from `iLn`. */
  resources?: typeof globalThis.iLn.ListingResources;
  /** Position in the list, from 0. The review step passes a text. */
  cntIndex?: number | string;
  /** Key under which the checkout remembers whether the details are open. */
  cntKey?: string;
  tripType?: number;
  defaultOpaqueType?: number;
  /** Airline names by code. By default, the names in the flights are used. */
  airlineNames?: AirlineNames | null;
  isPayment?: boolean;
  hidePrice?: boolean;
  disableTripDetail?: boolean;
  disableUpsellMessage?: boolean;
  /** True if the page is rendered for a picture, with the details open. */
  isCapture?: boolean;
  handleFlightDetailsScroll?: (isOpen: boolean) => void;
  selectContract?: (choice: FareChoice) => void;
  onEachWayTap?: (index: number) => void;
  isEachWaySelected?: boolean;
  selectedTripOnEachway?: boolean;
  isSelectedTrip?: boolean;
  selectedTrip?: Contract | null;
  isRecommended?: boolean;
  isRecommendedAll?: boolean;
  isSoldOutContract?: boolean;
  listingAvgPrice?: number;
  showPostBookingSoldout?: boolean;
  isUpsellSoldOut?: boolean;
  totalPriceWithDisount?: number;
  selectedTab?: string;
  userDetails?: UserDetails | null;

  // Paying with points
  isRedeemSubscribed?: boolean;
  redemptionPointData?: Partial<RedemptionPoints> | null;
  getRedeemablePoints?: (
    points: Partial<RedemptionPoints> | null | undefined,
    amount: number | undefined,
  ) => { savingAmount: number };
  paxCount?: number;

  // For the details
  isFareUpgraded?: boolean;
  brandOrder?: number;
  selectedClass?: unknown;
  isInternationalSearch?: boolean;
  baggageAllowanceData?: BaggageAllowanceRecord[] | null;
  baggageAllowanceABTest?: string;
  OmbrixTestList?: ExperimentVariations | null;

  // For the banners between the cards
  criteria?: Criteria | null;
  setPromoCopied?: (text: string) => void;
  flexiTabExist?: ListingTab | null;
  flexiBannerIndex?: number;
  toggleAltNearby?: () => void;
  showAltSelected?: boolean;
};
