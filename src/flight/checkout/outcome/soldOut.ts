import { logFailure } from '../../../common/safeLog';
import { callNoteAPI } from '../../analytics/abandonment';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { recommendedApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { showSoldOut } from '../../ui/showFailure';
import { currentQuery, forgetCheckout, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { readBoughtExtras, TRAVEL_PROTECTION } from '../extras/boughtExtras';
import { lostExtrasState } from '../extras/lostExtrasState';
import { recordLostProtection } from '../payment/addedProtection';
import type { NextStep } from './handleBookingStatus';
import { isWaitedFor } from './protectionOffer';
import type { StatusData, WaitQuery } from './statusAnswer';
import { handlePaymentRedirection } from './waitRedirections';

type Target = [path: string, search: string];

function redirectToNextPage(
  message: string,
  { locatorkey, cid }: WaitQuery,
  { search, sid }: { search: string; sid: number | null },
): Target {
  switch (message) {
    case 'RecommendationAvailable':
      return ['/air/recommendedlisting', `locatorKey=${locatorkey}&cid=${cid}&isscroll=top`];
    case 'NoRecommendation':
    case 'NoRecommendationPostVerification':
      return ['/air/recommendedlistingall', `${search}&isscroll=top`];
    case 'SessionTimeOut':
      return ['/', 'SESSIONTIMEOUT=sessiontimeout'];
    case 'MoreThanOneSoldOut':
      return ['/air/listing', `sid=${sid}&ispostsoldout=true`];
    default:
      return ['/air/listing', `sid=${sid}`];
  }
}

const recommendedPages: Partial<Record<string, string>> = {
  NoRecommendation: '/air/recommendedlistingall',
  NoRecommendationPostVerification: '/air/recommendedlistingall',
  RecommendationAvailable: '/air/recommendedlisting',
};

/**
 * Requests fares that can replace the sold-out one. Resolves to the page that shows them, or to the ordinary results if
 * there is no response.
 */
const getRecommendedListing =
  (data: StatusData, { locatorkey, cid }: WaitQuery): FlightThunk<Promise<string>> =>
  async (_dispatch, getState) => {
    const { selectedBrandOrderId, soldOutMessage: message } = data;
    const body = {
      locatorkey,
      cid: Number.parseInt(String(cid), 10),
      message,
      search: selectPayment(getState()).search,
      selectedBrandOrderId,
    };
    await saveInSessionStorage('soldoutbrandorderid', -1);
    const variation = await getDataFromSessionStorage('nksaverlistingvariation');
    let answer: { Message?: string } | null = null;
    try {
      answer = (await recommendedApi().post('/getrecommendedlisting', body, { timeout: 30_000 })).data;
    } catch (error) {
      logFailure('Failed to request recommendations for the sold-out fare', error);
    }
    const page = recommendedPages[answer?.Message ?? ''] ?? '/air/listing';
    if (page !== '/air/listing' && variation === 'v1' && selectedBrandOrderId !== -1) {
      await saveInSessionStorage('soldoutbrandorderid', selectedBrandOrderId);
    }
    return page;
  };

export const handleSoldOut =
  (
    data: StatusData,
    query: WaitQuery,
    { isLatest, notifyInBackground }: NextStep,
  ): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const message = data.soldOutMessage ?? '';
    logEvent({ ...analyticsEvents.bookingSoldoutEvent, Label: message });
    logGA4Event('booking', 'soldout', message);
    void dispatch(callNoteAPI('air/soldout'));
    const bought = readBoughtExtras(getState);
    const added = dispatch(recordLostProtection(contractName(query.locatorkey, query.cid)))
      ? [TRAVEL_PROTECTION]
      : [];
    lostExtrasState(getState).soldOutExtras = { ...bought, names: [...bought.names, ...added] };

    const payment = selectPayment(getState());
    let target: Target;
    if (message !== 'GetRecommendation') target = redirectToNextPage(message, query, payment);
    else if (String(await getDataFromSessionStorage('paxchangestatus')) === 'true') {
      await saveInSessionStorage('show_update_travelers_soldout', 'UpdateTravelerSoldOut');
      if (!isLatest()) return;
      dispatch(handlePaymentRedirection());
      showSoldOut();
      return;
    } else target = [await dispatch(getRecommendedListing(data, query)), payment.search];
    if (!isLatest()) return;
    // A traveller who has opened another page meanwhile stays there and is notified instead.
    if (!isWaitedFor(getState(), currentQuery())) return notifyInBackground?.();
    openPage(...target);
    // Removes the sold-out fare's pages from the history, because nothing can be done on them any more.
    forgetCheckout(query.locatorkey);
    if (!Object.values(recommendedPages).includes(target[0])) showSoldOut();
  };
