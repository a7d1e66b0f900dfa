import { TripDetails } from '../details/TripDetails';
import { AirlineInfo } from './AirlineInfo';
import { AlternateMessage } from './AlternateMessage';
import { CardBanners } from './CardBanners';
import { Contract } from './Contract';
import { ContractFooter } from './ContractFooter';
import { ContractList } from './ContractList';
import { ContractPrice } from './ContractPrice';
import { ContractTags } from './ContractTags';
import { DisplayStops } from './DisplayStops';
import { ListIntro } from './ListIntro';
import { OpaqueTrip } from './OpaqueTrip';
import { PlainTrip } from './PlainTrip';
import { PriceLine } from './PriceLine';
import { Trip } from './Trip';

/**
 * Has the cards' code run while the search does, so that the first fares need not wait for it: an import runs when it is
 * first used. Gives how many parts there are.
 */
export const prepareCards = (): number =>
  [
    TripDetails,
    AirlineInfo,
    AlternateMessage,
    CardBanners,
    Contract,
    ContractFooter,
    ContractList,
    ContractPrice,
    ContractTags,
    DisplayStops,
    ListIntro,
    OpaqueTrip,
    PlainTrip,
    PriceLine,
    Trip,
  ].length;
