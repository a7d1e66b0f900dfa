import { withoutNulls } from '../../../common/http/withoutNulls';
import { airHistory } from '../../config/airHistory';
import { flightSearchApi } from '../../config/apiClients';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import { AXIOS_DEFAULT_CONFIG } from '../../config/requestDefaults';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import type { BrandFeature } from '../../store/payment/records';
import type { Contract } from '../../store/types';
import { showFailure } from '../../ui/showFailure';
import { updateListingVisibilityonPopup } from '../listingActions';
import { parseId } from '../search/listingParams';
import { rememberSearch } from '../search/listingRun';
import { openings, setSelectedContract } from './openCheckout';

export type FareFamily = {
  fareFamily: string;
  DisplayPrice?: number | string;
  BrandOrder: number;
  contractId: number | string;
  Attributes?: BrandFeature[];
};

/** The current brand of a fare, and the other brands on offer. */
export type FareFamilyModel = {
  DisplayPrice?: number | string;
  DefaultCabin: string;
  DefaultCabinAttribute?: BrandFeature[];
  ContractIndex: number;
  FareFamilies: FareFamily[];
};

/** Opens the brand comparison for a fare, or closes it if called without one. */
const showFareFamilies = (
  farefamilyModel: FareFamilyModel | null = null,
  selectedContract: Contract | null = null,
) => ({
  type: types.GET_FAREFAMILY_DETAILS,
  payload: { farefamilyModel, selectedContract },
});

export const hideFarefamilyPopup = () => showFareFamilies();

/** True if the fare's brands must be compared before the fare is taken. On a desktop, the page itself shows them. */
export const isFarefamilyPopupforDevice = (openModel: unknown, isDisplayed?: boolean): boolean =>
  !openModel && Boolean(isDisplayed) && getPortalAndDevice().device !== 'desktop';

type PopupAnswer = { IsSucceed?: boolean; Data?: FareFamilyModel | null };

const isFamily = (family: FareFamily | null) =>
  Boolean(family?.fareFamily) && Number.isFinite(family?.BrandOrder);

/** Returns the named brands to compare, or undefined if there is none besides the fare's own. */
function readFamilies(answer: PopupAnswer): FareFamilyModel | undefined {
  const { IsSucceed, Data } = withoutNulls(answer);
  const FareFamilies = Data?.FareFamilies?.filter(isFamily);
  return IsSucceed && Data?.DefaultCabin && FareFamilies?.length ? { ...Data, FareFamilies } : undefined;
}

/** Opens the comparison of a fare's brands. A fare without other brands is taken as it is. */
export const getFarefamilyPopupDetails =
  (contract: Contract, cntIndex: number, showListing: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Sid, XmlId, ContractLocatorKey: contractLocatorKey } = contract;
    const sid = parseId(Sid);
    const isSameSearch = rememberSearch(getState);
    const { isLatest } = openings(getState).start();
    const { pathname } = airHistory.location;
    // A traveller who has left the list or pressed another fare must not be taken to this one.
    const isStillWanted = () => isSameSearch() && isLatest() && airHistory.location.pathname === pathname;
    const body = JSON.stringify({ sid, contractLocatorKey, xid: XmlId, cntIndex });
    const options = { ...AXIOS_DEFAULT_CONFIG, showLoader: true, timeout: 60_000 };
    const { data } = await flightSearchApi(true)
      .post<PopupAnswer | null>('/getfarefamilypopupdata', body, options)
      .catch((error) => {
        if (isStillWanted())
          showFailure(globalThis.iLn.HomeResources.Sorry, globalThis.iLn.ListingResources.FareNotOpened);
        throw error;
      });
    if (!isStillWanted()) return;
    const families = data ? readFamilies(data) : undefined;
    if (families) {
      if (showListing) dispatch(updateListingVisibilityonPopup(true));
      dispatch(showFareFamilies(families, contract));
    } else {
      await dispatch(setSelectedContract({ sid, contractLocatorKey, contract, cntIndex, xmlid: XmlId }));
    }
  };
