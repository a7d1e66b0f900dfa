import { addAttribute } from '../../analytics/logEvent';
import { airStorage } from '../../config/airStorage';
import type { AirListing } from '../../store/listing';
import type { Contract, SelectedFlightFilter } from '../../store/types';

type Filter = SelectedFlightFilter;

/**
 * True unless the value is "all". A missing value counts as a choice, because the service always names filters that are
 * off.
 */
const isChosen = (value: string | undefined) => value !== 'all';

/** Types of filters, in the order in which the checkout reports them. */
const KINDS: readonly [kind: string, isInForce: (filter: Filter) => unknown][] = [
  ['stop', ({ NewStops }) => isChosen(NewStops)],
  ['outboundlayover', ({ LayOverLocations }) => isChosen(LayOverLocations)],
  ['airline', ({ Airlines }) => isChosen(Airlines)],
  ['departairports', ({ DepartAirports }) => isChosen(DepartAirports)],
  ['returnairports', ({ ReturnAirports }) => isChosen(ReturnAirports)],
  ['alliances', ({ Alliances }) => isChosen(Alliances)],
  ['price', ({ PriceApplied }) => PriceApplied],
  ['departtimefilter', ({ DepartTimeApplied }) => DepartTimeApplied],
  ['deplandtimefilter', ({ DepLandTimeApplied }) => DepLandTimeApplied],
  ['returntimefilter', ({ ReturnTimeApplied }) => ReturnTimeApplied],
  ['retlandtimefilter', ({ RetLandTimeApplied }) => RetLandTimeApplied],
  ['departdurationfilter', ({ TotalDepartDurationApplied }) => TotalDepartDurationApplied],
  ['departlayoverfilter', ({ MaxDepartLayoverTimeApplied }) => MaxDepartLayoverTimeApplied],
  ['returndurationfilter', ({ TotalReturnDurationApplied }) => TotalReturnDurationApplied],
  ['returnlayoverfilter', ({ ReturnLayoverTimeApplied }) => ReturnLayoverTimeApplied],
  ['flightnumber', ({ FlightNumber }) => FlightNumber],
  ['samedepartreturnairport', (filter) => filter.sameDepartAirport && filter.sameReturnAirport],
  ['inboundlayover', ({ ReturnLayOverLocations }) => isChosen(ReturnLayOverLocations)],
  ['outboundarrival', ({ DepLandAirports }) => isChosen(DepLandAirports)],
  ['inboundarrival', ({ RetLandAirports }) => isChosen(RetLandAirports)],
];

/** Saves details of the list that a fare was chosen from, for the checkout's requests. */
export async function sendsSelectAttribute({ filter, listing }: AirListing): Promise<void> {
  const { selectedFlightFilter: chosen } = filter;
  if (!chosen) return;
  const filtertype = KINDS.flatMap(([kind, isInForce]) => (isInForce(chosen) ? [kind] : [])).join(',');
  addAttribute('selected_tab', chosen.selectedTab);
  await airStorage.saveInSessionStorage('contracttrackingdetails', {
    tab: chosen.selectedTab,
    sorttype: '',
    filtertype,
    avgprice: listing.ExactAvgPrice,
    isfromlisting: true,
    additionalCarrierSearchCount: listing.additionalCarrierSearchCount,
    nonExactSearchStatus: listing.IsNonExactSearchCompleted,
    miniSearchContract: !listing.isSearchCompleted && Boolean(listing.isMiniSearchCompleted),
  });
}

/** Saves the tags that the fare had, for the checkout's requests. */
export const setContractLabelType = ({ IsCheapest, IsRecommend, Label }: Contract): Promise<void> =>
  airStorage.saveInSessionStorage('contractLabelType', {
    ...(IsCheapest && { isCheapest: true }),
    ...(IsRecommend && { isBest: true }),
    ...(Label && { contractLabel: Label }),
  });
