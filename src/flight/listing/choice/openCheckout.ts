import { askExperiment } from '../../../common/askExperiment';
import { latestOnly } from '../../../common/async/latestOnly';
import { getKeyValQueryString } from '../../../common/links/queryString';
import { addAttribute } from '../../analytics/logEvent';
import { airHistory } from '../../config/airHistory';
import { airStorage } from '../../config/airStorage';
import type { FlightThunk } from '../../store';
import { selectListing } from '../../store/listing/listingSelectors';
import { perStore } from '../../store/perStore';
import type { Contract } from '../../store/types';
import { parseId } from '../search/listingParams';
import { updatePaymentData } from './fareForCheckout';

declare global {
  /** Experiment variation of what the checkout shows until its first response. */
  var paymentSkeleton: string | undefined;
  /** The app never sets this, and only clears it when a checkout opens. */
  var cardsInfo: unknown;
}

export type SelectedContract = {
  sid: number | string | undefined;
  xmlid: number | string;
  contractLocatorKey: string;
  contract: Contract;
  /** The fare's brand. 0 is the one shown on the card. */
  brandOrder?: number;
  fareFamilyId?: number | string;
  cntIndex?: number;
  isRecommended?: boolean;
  isRecommendedAll?: boolean;
  isExitIntent?: boolean;
  isMwebExitIntent?: boolean;
  chatbot?: boolean;
  discount?: number;
  isSponsored?: boolean;
  toggleValue?: unknown;
  noOfReturnFlight?: string | null;
  isEachWay?: string | null;
  boundType?: string;
};

/** If several fares are pressed in quick succession, only the last one opens. */
export const openings = perStore(latestOnly);

const FORCED = ['preflightsoldout', 'preflightpricechange', 'preflightupgradefailure'];

/**
 * True if a known brand has sold out, in variation "v1" of the experiment. The fare that replaces it then opens on the
 * ordinary review page.
 */
async function isBrandSoldOut(variation: unknown): Promise<boolean> {
  if (variation !== 'v1') return false;
  const brand = await airStorage.getDataFromSessionStorage('soldoutbrandorderid');
  return ['0', '1'].includes(String(brand));
}

/** Stores the fare for the checkout and opens the checkout. */
export const setSelectedContract =
  (choice: SelectedContract): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { contract, contractLocatorKey, brandOrder = 0, cntIndex = 0, isRecommended = false } = choice;
    const { uniqueSearchKey, OmbrixTestList } = selectListing(getState());
    const { isLatest } = openings(getState).start();
    const { pathname, search: address } = airHistory.location;
    const query = getKeyValQueryString(address);
    void airStorage.saveInSessionStorage(
      'enableflightsearchapi',
      String(Boolean(globalThis.enabledFlightSearch)),
    );
    // This link leads back to the previous fare, which would open instead of this one if the session has ended.
    void airStorage.saveInLocalStorage('payment_deeplink', null);
    await airStorage.saveInSessionStorage('selectedcontractdetails', {
      cid: contract.XmlId,
      locatorkey: contractLocatorKey,
      brandorder: brandOrder,
      searchkey: uniqueSearchKey,
    });
    dispatch(
      updatePaymentData(
        {
          ContractDetail: contract,
          BrandOrder: brandOrder,
          VerificationStatus: 'INPROGRESS',
          discount: choice.discount,
          isSponsored: choice.isSponsored,
          RecommendedContractIndex: contract.RecommendedContractIndex ?? -1,
          IsAnchorSearchFare: contract.IsAnchorSearchFare,
          toggleValue: choice.toggleValue,
          noOfReturnFlight: choice.noOfReturnFlight,
          isEachWay: choice.isEachWay,
          boundType: choice.boundType,
          searchkey: uniqueSearchKey,
        },
        { sid: parseId(choice.sid), xmlid: parseId(choice.xmlid), contractLocatorKey, cntIndex },
      ),
    );
    globalThis.paymentSkeleton = await askExperiment('payment_skeleton', 'control');
    void airStorage.saveInSessionStorage('payment_skeleton', globalThis.paymentSkeleton);

    const isRecommendedPage = isRecommended && !(await isBrandSoldOut(OmbrixTestList.enableNkSaverFare));
    // A traveller who has left the page in the meantime must not be redirected.
    if (!isLatest() || airHistory.location.pathname !== pathname) return;

    const pairs = Object.entries({
      locatorkey: contractLocatorKey,
      cid: choice.xmlid,
      ffcid: choice.fareFamilyId ?? -1,
      cntIndex,
      scrs: contract.SCRecommendationScore ?? '',
      chatbot: choice.chatbot ?? false,
      isExitIntent: choice.isExitIntent ?? false,
    });
    const forced = FORCED.filter((name) => query[name]).map((name) => [name, true] as const);
    const search = [...pairs, ...forced].map(([key, value]) => `${key}=${value}`).join('&');
    globalThis.cardsInfo = undefined;
    globalThis.startPaymentTime = Date.now();
    if (isRecommendedPage) {
      addAttribute('isrecommended', 'true');
      const isAll = choice.isRecommendedAll ?? false;
      airHistory.push(`/air/recommendedpayment?${search}&isRecommendedAll=${isAll}&showupsellpopup=true`);
    } else airHistory.push(`/air/review?${search}&showupsellpopup=true`);
  };
