import { oncePerRecord } from '../../../common/records/oncePerRecord';
import { UPGRADED_IN_RESULTS } from '../../config/upgradingAirlines';
import type { AirlineNames, Contract } from '../../store/types';
import type { ContractProps } from './contractProps';
import { isOpaque } from './opaqueFares';

const OTHER_SEARCH_TABS = ['alternatedate', 'nearby'];
const TOURISM_FEE_AIRLINE = 'Y4';

export const contractFacts = oncePerRecord((contract: Contract) => {
  const flights = contract.trips.flatMap((trip) => trip.ListOfFlight);
  return {
    isNearby: contract.trips.some((trip) => trip.isNearByOrigin || trip.isNearByDestination),
    hasUpgradingAirline: flights.some(({ AirlineCode }) => UPGRADED_IN_RESULTS.includes(AirlineCode)),
    hasTourismFee: contract.trips.some(({ airlineCode }) => airlineCode === TOURISM_FEE_AIRLINE),
    hasBaggage: contract.trips.some(({ BaggageAllowance }) => Boolean(BaggageAllowance)),
    airlineNames: Object.fromEntries(
      flights.map(({ AirlineCode, AirlineName }) => [AirlineCode, AirlineName]),
    ) as AirlineNames,
  };
});

/** True if the fare is opaque and matches the searched dates and airports. */
export const isOpaqueOnly = (contract: Contract, defaultOpaqueType?: number): boolean =>
  isOpaque(contract, defaultOpaqueType) && !contractFacts(contract).isNearby && !contract.alternateDate;

/** True for tabs that contain only fares for other dates or airports. */
export const isOtherSearchTab = (selectedTab = ''): boolean => OTHER_SEARCH_TABS.includes(selectedTab);

export const hasGreenMark = (contract: Contract, page: ContractProps): boolean =>
  Boolean(contract.alternateMsgType) &&
  (contract.savingAmount ?? -1) >= 0 &&
  !isOtherSearchTab(page.selectedTab) &&
  !page.isPayment &&
  !page.selectedTripOnEachway;

/**
 * Returns the part of the fare that the member's points can pay, per traveller. 0 unless the member pays with points.
 */
export function subscribedFare(contract: Contract, page: ContractProps): number {
  if (!page.isRedeemSubscribed || !page.getRedeemablePoints) return 0;
  const most = contract.PriceDetails?.MaxAllowedRedeemAmount;
  const { savingAmount } = page.getRedeemablePoints(page.redemptionPointData, most);
  return (savingAmount || 0) / (page.paxCount || 1);
}

export const isUpgradable = (contract: Contract, mayBeOneWay = false): boolean => {
  const { IsFirstFlightUpgradable: first, IsLastFlightUpgradable: last, trips } = contract;
  return trips.length > 1 || mayBeOneWay ? Boolean(first || last) : Boolean(first && last);
};

/** True if there is a better brand of the fare to offer. */
const upgradeVisible = (contract: Contract, page: ContractProps): boolean =>
  !isOpaque(contract, page.defaultOpaqueType) &&
  !contract.IsHiddenDeal &&
  contractFacts(contract).hasUpgradingAirline &&
  isUpgradable(contract, page.selectedTripOnEachway) &&
  Boolean(contract.IsUpgradable);

export function shouldRenderUpsellListing(contract: Contract, page: ContractProps): boolean {
  const { SimiliarContractsList } = contract;
  return (
    Boolean(SimiliarContractsList && SimiliarContractsList.length <= 1) &&
    !page.isPayment &&
    !page.disableUpsellMessage &&
    !page.isRecommended &&
    !page.isEachWaySelected &&
    upgradeVisible(contract, page)
  );
}

/** Returns the direction that an upgrade is for: 0 for outbound, 1 for return, -1 for the whole trip. */
export function upgradeBound(contract: Contract, page: ContractProps): number {
  if (!page.selectedTripOnEachway) return -1;
  return contract.IsDepartTripSelected ? 0 : 1;
}

export function upgradeMessage(contract: Contract, bound: number): string {
  const { UpgradeAvailable, DepartureUpgrade, ReturnUpgrade } = globalThis.iLn.ListingResources;
  const { IsFirstFlightUpgradable: first, IsLastFlightUpgradable: last } = contract;
  if (first && last) return UpgradeAvailable;
  if (first && bound !== 1) return DepartureUpgrade;
  return last && bound !== 0 ? ReturnUpgrade : '';
}
