import { deepMerge } from '../../../common/records/deepMerge';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import { loadOnAffirmReady } from '../../config/helpers/payOverTime';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import { selectEachWay, selectIsSearchCompleted, selectListing } from '../../store/listing/listingSelectors';
import type { AirlineNames, Contract } from '../../store/types';
import { logAndShowFailure } from '../../ui/showFailure';
import { updateUserSelectPosition } from '../listingActions';
import type { ListPart } from '../listingData';
import { scrollPageBack, scrollPageTo } from '../pageScroll';
import { addEachWayEntry } from '../search/afterSearch';
import { updateAlternateMatrix } from './alternateMatrix';
import { updateContracts, updateEachwayData, updateSearchAirlines } from './listUpdates';
import { sendListRequest } from './sendListRequest';
import { storeAnswer } from './storeAnswer';

type WayAnswer = ListPart & {
  selectedTrip?: Contract | null;
  /** False while the service is still searching for fares that match the chosen direction. */
  isAnchorSearchCompleted?: boolean;
  ContractLocatorKey?: string;
  Airlines?: AirlineNames | null;
};

const NO_TRIP = -1;
/** Long, because the service only responds when its search has ended. */
const ANCHOR_TIMEOUT_MS = 120_000;

/** Returns how many return flights match the chosen outbound flight, as a range for the checkout, such as "6-10". */
export function getReturnContractRange(count?: number | null): string {
  if (!count) return '0';
  const upper = [5, 10, 20, 50, 100].find((bound) => count <= bound);
  const lower: Record<number, number> = { 5: 1, 10: 6, 20: 11, 50: 21, 100: 51 };
  return upper ? `${lower[upper]}-${upper}` : '100+';
}

const saveReturnCount = ({ selectedTrip }: WayAnswer) =>
  airStorage.saveInSessionStorage(
    'contractnoofreturnflight',
    getReturnContractRange(selectedTrip?.trips?.[0]?.NoOfReturnFlight),
  );

function logBound(boundType?: number): void {
  if (boundType === 0) {
    addAttribute('listing_eachway_selected', 'false');
    logGA4Event('listing', 'eachway_unselect');
  }
  if (boundType !== 1 && boundType !== 2) return;
  const isOutbound = boundType === 1;
  addAttribute('listing_eachway_selected', 'true');
  logEvent({
    ...(isOutbound ? analyticsEvents.eachwayOutboundSelected : analyticsEvents.eachwayInboundSelected),
  });
  logGA4Event('listing', isOutbound ? 'eachway_outbound_selected' : 'eachway_inbound_selected');
}

const hasFilters = (answer: WayAnswer) => Boolean(answer.DefaultFlightFilter && answer.SelectedFlightFilter);

/** Loads the fares that match the chosen direction, unless another one has been chosen since. */
const checkAnchorSearch = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { IsAchorSearchPooling } = globalThis.torvikSetting.ApplicationSettings;
  const body = {
    isEachWayFilter: getPortalAndDevice().isDesktop,
    retryCount: IsAchorSearchPooling ? 0 : 1,
  };
  const options = { showLoader: false, timeout: ANCHOR_TIMEOUT_MS };
  const { answer } = await dispatch(sendListRequest<WayAnswer>('/checkanchorsearch', body, options));
  const { isEachWaySelected, selectedTrip } = selectEachWay(getState());
  if (!isEachWaySelected || !selectedTrip || !answer?.isAnchorSearchCompleted) return;
  if (answer.ContractLocatorKey !== selectedTrip.ContractLocatorKey) return;

  await dispatch(storeAnswer(answer, 'contracts'));
  if (hasFilters(answer)) {
    void saveReturnCount(answer);
    // Keeps the known names, because the other fares return once the choice is undone.
    const knownAirlines = selectListing(getState()).airlines ?? {};
    dispatch(updateSearchAirlines(deepMerge<AirlineNames>(knownAirlines, answer.Airlines ?? {})));
    await dispatch(storeAnswer(answer, 'filter'));
    if (answer.TabList) await dispatch(storeAnswer(answer, 'tabList'));
  }
  loadOnAffirmReady();
};

const afterClearing =
  (answer: WayAnswer): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { flexiFares, LowestExactFare } = selectListing(getState());
    const { AlternateDepartDate, AlternateReturnDate } = answer.SelectedFlightFilter ?? {};
    scrollPageBack(getState().airListing.eachWaySelectScrollPosition);
    dispatch(updateUserSelectPosition(0, 0));
    dispatch(updateAlternateMatrix(flexiFares, LowestExactFare, AlternateDepartDate, AlternateReturnDate));
    await dispatch(storeAnswer(answer, 'banners'));
  };

const afterChoosing =
  (answer: WayAnswer, scrollPosition: number, pathname: string): FlightThunk =>
  (dispatch) => {
    dispatch(updateUserSelectPosition(scrollPosition, 0));
    // If the traveller has gone to another page, the entry is added when the results are shown again.
    if (airHistory.location.pathname === pathname) {
      scrollPageTo(0);
      addEachWayEntry();
    }
    if (answer.isAnchorSearchCompleted === false) {
      dispatch(checkAnchorSearch()).catch(() => {
        // The list stays as it was after the choice.
      });
    }
  };

/**
 * Chooses one direction of a fare separately, and shows the results for the other one. An `xmlid` of -1 undoes the
 * choice. `boundtype` is 1 for outbound and 2 for return.
 */
export const selectTrip =
  (
    xmlid: number | string,
    contractLocatorKey: string,
    scrollPosition: number,
    boundtype?: number,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!selectIsSearchCompleted(getState())) return;
    logBound(boundtype);
    const { isEachWaySelected: wasEachWay } = selectEachWay(getState());
    const isClearing = Number(xmlid) === NO_TRIP;
    const { pathname } = airHistory.location;
    const showNotChosenError = logAndShowFailure('Failed to select the flight for one direction');
    const { answer } = await dispatch(
      sendListRequest<WayAnswer>('/selecteachwaytrip', { xmlid, contractLocatorKey, boundtype }),
    );
    if (!answer) return;
    if (!isClearing && !answer.selectedTrip) {
      // Without its trip, the page cannot show the choice and would request it again with each press.
      showNotChosenError('The response does not contain the selected flight');
      return dispatch(selectTrip(NO_TRIP, '', 0, 0));
    }

    if (hasFilters(answer)) {
      await dispatch(storeAnswer(answer, 'filter'));
      if (answer.SortList && answer.TabList) await dispatch(storeAnswer(answer, 'tabList'));
    }
    const isEachWay = selectListing(getState()).IsEachWayTripSelection ? !isClearing : wasEachWay;
    dispatch(updateEachwayData(isEachWay, answer.selectedTrip));
    await dispatch(updateContracts(answer.contracts));
    void airStorage.saveInSessionStorage('defaultxmlid', String(xmlid));
    void airStorage.saveInSessionStorage('eachwayselected', String(isEachWay));
    if (boundtype !== undefined) void airStorage.saveInSessionStorage('boundtype', String(boundtype));
    void saveReturnCount(answer);
    if (isClearing) await dispatch(afterClearing(answer));
    else dispatch(afterChoosing(answer, scrollPosition, pathname));
    loadOnAffirmReady();
  };

export const removeSelectedTrip = (): FlightThunk<Promise<void>> => (dispatch, getState) => {
  const { compactListingToggle } = getState().airListing;
  const showsDeparture = globalThis.CompactUI === 'v5' && compactListingToggle === 'departure';
  return dispatch(selectTrip(NO_TRIP, '', 0, showsDeparture ? 2 : 0));
};
