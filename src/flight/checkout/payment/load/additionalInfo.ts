import { latestOnly } from '../../../../common/async/latestOnly';
import { flightSearchApi } from '../../../config/apiClients';
import type { FlightThunk } from '../../../store';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPayment } from '../../../store/payment/paymentSelectors';
import type { Contract } from '../../../store/types';

export const isFromMetaSearch = (): boolean => globalThis.appSettings.ChannelName === 'metaxml-channel';

const infoRequests = latestOnly();

type FareInfo = {
  sid?: number | null;
  priceDetails?: Contract['PriceDetails'];
  contractLocatorKey?: string;
  xmlid?: number;
  exit_intent_search_variation?: string;
};
type InfoAnswer = { Data?: { exitcontractDetail?: Contract | null; socialAveragePrice?: number } | null };

/**
 * Requests the average price that others have paid, which changes the notice on the review page, and a fare to offer
 * when the traveller leaves the checkout, which is only stored.
 */
export const getPaymentAdditioanlInfo =
  ({
    sid,
    priceDetails,
    contractLocatorKey,
    xmlid,
    exit_intent_search_variation = 'control',
  }: FareInfo = {}): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    const { signal, isLatest } = infoRequests.start();
    const contract = isFromMetaSearch()
      ? { contractLocatorKey: '', xmlid: '-1' }
      : { contractLocatorKey, xmlid };
    const body = { displayPrice: priceDetails?.DisplayPrice, sid, ...contract };
    try {
      const { data } = await flightSearchApi(true).post<InfoAnswer>('/getpaymentadditionalinfo', body, {
        signal,
      });
      if (!data?.Data || !isLatest()) return;
      const { exitcontractDetail, socialAveragePrice } = data.Data;
      const exit = {
        exitIntentContract: exitcontractDetail,
        exitIntentVariation: exit_intent_search_variation,
      };
      dispatch({ type: T.UPDATE_EXIT_INTENT_CONTRACT, payload: exit });
      dispatch({ type: T.UPDATE_SOCIAL_NUDGE_PRICE, payload: socialAveragePrice });
    } catch {
      // The checkout works without this data.
    }
  };

/**
 * Loads alternative fares for a visitor who came from another site straight to one fare. They are only stored: no
 * screen shows them.
 */
export const getPaymentTopThreeContracts =
  (
    ContractLocatorKey: string,
    xmlid: number,
    metaXmlVariation: string,
    metaXmlVariationV2: string,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { data } = await flightSearchApi(true).post<{ Data?: { contractList?: Contract[] } | null }>(
        '/GetXmlMetaRecommendedContracts',
        { xmlid, ContractLocatorKey, search: selectPayment(getState()).search },
        { timeout: 60_000 },
      );
      if (data?.Data) {
        const recommendedContract = data.Data.contractList;
        const payload = { recommendedContract, metaXmlVariation, metaXmlVariationV2 };
        dispatch({ type: T.PAYMENT_METAXML_CONTRACT, payload });
      }
    } catch {
      // The chosen fare is available without the alternatives.
    } finally {
      dispatch({ type: T.SET_XMLLOADER, payload: false });
    }
  };
