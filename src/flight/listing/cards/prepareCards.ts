import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { Currency } from '../../ui/Currency';
import { PriceArrow } from '../../ui/fareDrawings';
import { TripDetails } from '../details/TripDetails';
import { AirlineInfo } from './AirlineInfo';
import { bannerPlaces } from './bannerPlaces';
import { CardBanners } from './CardBanners';
import { Contract } from './Contract';
import { ContractFooter } from './ContractFooter';
import { ContractList } from './ContractList';
import { ContractPrice } from './ContractPrice';
import { ContractTags } from './ContractTags';
import { writeDay } from './cardMoments';
import { contractFacts } from './contractRules';
import { DisplayStops } from './DisplayStops';
import { tripFacts } from './flightFacts';
import { ListIntro } from './ListIntro';
import { listingStyles } from './listingStyles';
import { OpaqueTrip } from './OpaqueTrip';
import { AlternateMessage } from './OtherDatesSavings';
import { isOpaque } from './opaqueFares';
import { PlainTrip } from './PlainTrip';
import { PointsNotice } from './PointsNotice';
import { PriceLine } from './PriceLine';
import { Trip } from './Trip';

/**
 * Loads the code of the cards during the search, so that the first fares need not wait for it. Imports only run when
 * they are first used. Returns the number of parts.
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
    AirlineLogo,
    Currency,
    PointsNotice,
    PriceArrow,
    bannerPlaces,
    contractFacts,
    isOpaque,
    listingStyles,
    tripFacts,
    writeDay(new Date()),
  ].length;
