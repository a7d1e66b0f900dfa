import { withoutNulls } from '../../../common/withoutNulls';
import { airHistory } from '../../config/airHistory';
import { flightSearchApi } from '../../config/apiClients';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import { AXIOS_DEFAULT_CONFIG } from '../../config/requestDefaults';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import type { BrandFeature } from '../../store/payment/records';
import type { Contract } from '../../store/types';
import { tellFailure } from '../../ui/tellFailure';
import { updateListingVisibilityonPopup } from '../listingActions';
import { wholeId } from '../search/listingParams';
import { noteSearch } from '../search/listingRun';
import { openings, setSelectedContract } from './openCheckout';

export type FareFamily = {
  fareFamily: string;
  DisplayPrice?: number | string;
  BrandOrder: number;
  contractId: number | string;
  Attributes?: BrandFeature[];
};

/** The brands of a fare, and the one that it has. */
export type FareFamilyModel = {
  DisplayPrice?: number | string;
  DefaultCabin: string;
  DefaultCabinAttribute?: BrandFeature[];
  /** The place of the chosen card in the results. */
  ContractIndex: number;
  FareFamilies: FareFamily[];
};

/** Opens the comparison of brands for a fare, or closes it. */
const showFareFamilies = (
  farefamilyModel: FareFamilyModel | null = null,
  selectedContract: Contract | null = null,
) => ({
  type: types.GET_FAREFAMILY_DETAILS,
  payload: { farefamilyModel, selectedContract },
});

export const hideFarefamilyPopup = () => showFareFamilies();

/** Whether the fare's brands are to be compared before it is taken; on a desk they stand on the page itself. */
export const isFarefamilyPopupforDevice = (openModel: unknown, isDisplayed?: boolean): boolean =>
  !openModel && Boolean(isDisplayed) && getPortalAndDevice().device !== 'desktop';

type PopupAnswer = { IsSucceed?: boolean; Data?: FareFamilyModel | null };

const isFamily = (family: FareFamily | null) =>
  Boolean(family?.fareFamily) && Number.isFinite(family?.BrandOrder);

/** Brands are compared by their names; nothing where there is none beside the fare's own. */
function readFamilies(answer: PopupAnswer): FareFamilyModel | undefined {
  const { IsSucceed, Data } = withoutNulls(answer);
  const FareFamilies = Data?.FareFamilies?.filter(isFamily);
  return IsSucceed && Data?.DefaultCabin && FareFamilies?.length ? { ...Data, FareFamilies } : undefined;
}

/** Opens the comparison of a fare's brands. A fare that has none is taken as it is. */
export const getFarefamilyPopupDetails =
  (contract: Contract, cntIndex: number, showListing: boolean): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Sid, XmlId, ContractLocatorKey: contractLocatorKey } = contract;
    const sid = wholeId(Sid);
    const isSameSearch = noteSearch(getState);
    const { isLatest } = openings(getState).start();
    const { pathname } = airHistory.location;
    // Whoever has left the list, or pressed another fare, is not led to this one.
    const isAsked = () => isSameSearch() && isLatest() && airHistory.location.pathname === pathname;
    const question = JSON.stringify({ sid, contractLocatorKey, xid: XmlId, cntIndex });
    const options = { ...AXIOS_DEFAULT_CONFIG, showLoader: true, timeout: 60_000 };
    const { data } = await flightSearchApi(true)
      .post<PopupAnswer | null>('/getfarefamilypopupdata', question, options)
      .catch((error) => {
        if (isAsked())
          tellFailure(globalThis.iLn.HomeResources.Sorry, globalThis.iLn.ListingResources.FareNotOpened);
        throw error;
      });
    if (!isAsked()) return;
    const families = data ? readFamilies(data) : undefined;
    if (families) {
      if (showListing) dispatch(updateListingVisibilityonPopup(true));
      dispatch(showFareFamilies(families, contract));
    } else {
      await dispatch(setSelectedContract({ sid, contractLocatorKey, contract, cntIndex, xmlid: XmlId }));
    }
  };
