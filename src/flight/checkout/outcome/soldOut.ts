import { logFailure } from '../../../common/safeLog';
import { callNoteAPI } from '../../analytics/abandonment';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent, logGA4Event } from '../../analytics/logEvent';
import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import { recommendedApi } from '../../config/apiClients';
import type { FlightThunk } from '../../store';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { tellSoldOut } from '../../ui/tellFailure';
import { currentQuery, forgetCheckout, openPage } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import { noteBought, TRAVEL_PROTECTION } from '../extras/boughtExtras';
import { goneExtras } from '../extras/goneExtras';
import { loseProtection } from '../payment/addedProtection';
import type { NextStep } from './handleBookingStatus';
import { isWaitedFor } from './protectionOffer';
import type { StatusData, WaitQuery } from './statusAnswer';
import { handlePaymentRedirection } from './waysFromWait';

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

/** Asks for fares that can take the place of the lost one; without an answer the ordinary results follow. */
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
      logFailure('Nothing was recommended', error);
    }
    const page = recommendedPages[answer?.Message ?? ''] ?? '/air/listing';
    if (page !== '/air/listing' && variation === 'v1' && selectedBrandOrderId !== -1) {
      await saveInSessionStorage('soldoutbrandorderid', selectedBrandOrderId);
    }
    return page;
  };

/** The fare is gone: the traveller goes on to what can take its place. */
export const handleSoldOut =
  (data: StatusData, query: WaitQuery, { isLatest, tellAside }: NextStep): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const message = data.soldOutMessage ?? '';
    logEvent({ ...analyticsEvents.bookingSoldoutEvent, Label: message });
    logGA4Event('booking', 'soldout', message);
    void dispatch(callNoteAPI('air/soldout'));
    const bought = noteBought(getState);
    const added = dispatch(loseProtection(contractName(query.locatorkey, query.cid)))
      ? [TRAVEL_PROTECTION]
      : [];
    goneExtras(getState).extrasBefore = { ...bought, names: [...bought.names, ...added] };

    const payment = selectPayment(getState());
    let target: Target;
    if (message !== 'GetRecommendation') target = redirectToNextPage(message, query, payment);
    else if (String(await getDataFromSessionStorage('paxchangestatus')) === 'true') {
      await saveInSessionStorage('show_update_travelers_soldout', 'UpdateTravelerSoldOut');
      if (!isLatest()) return;
      dispatch(handlePaymentRedirection());
      tellSoldOut();
      return;
    } else target = [await dispatch(getRecommendedListing(data, query)), payment.search];
    if (!isLatest()) return;
    // Whoever has opened another page meanwhile stays there, and is told.
    if (!isWaitedFor(getState(), currentQuery())) return tellAside?.();
    openPage(...target);
    // Nobody can do anything any more on the pages of a fare that is gone.
    forgetCheckout(query.locatorkey);
    if (!Object.values(recommendedPages).includes(target[0])) tellSoldOut();
  };
