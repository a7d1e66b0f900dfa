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
import type { FareChoice } from '../choice/takeFare';

/**
 * Pages hand a card all that it needs. What it does follows from where it stands:
 *
 * | page | sets | and then |
 * |---|---|---|
 * | results | `cntIndex`, `selectContract`, `onEachWayTap` | a tap takes the fare; tags, upgrade offer and banners |
 * | the way chosen already | `isSelectedTrip`, `selectedTripOnEachway`, `onEachWayTap` | no price; the box undoes the choice |
 * | review, recommended payment | `isPayment`, `totalPriceWithDisount`, `cntKey` | tap and link open the details |
 * | book, declined card | `isPayment`, `hidePrice`, `disableTripDetail` | the ways only |
 * | recommended results | `isRecommended`, `isSoldOutContract`, `listingAvgPrice` | a grey price; a tap opens the details |
 * | sold-out upgrade | `isUpsellSoldOut`, `isCapture`, `cntKey` | nothing to choose |
 */
export type ContractProps = {
  contract?: Contract | null;
  /** The texts of the listing, for pages that hold a group of their own. */
  resources?: typeof globalThis.iLn.ListingResources;
  /** Its place in the list, from 0; the review step gives a text. */
  cntIndex?: number | string;
  /** Under what the checkout remembers whether the details are open. */
  cntKey?: string;
  tripType?: number;
  defaultOpaqueType?: number;
  /** By code; without it the names of the flights serve. */
  airlineNames?: AirlineNames | null;
  isPayment?: boolean;
  hidePrice?: boolean;
  disableTripDetail?: boolean;
  disableUpsellMessage?: boolean;
  /** The page is drawn to be photographed: the details are open. */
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
