import type { AxiosResponse } from 'axios';
import { createHttpClient, SENT_AS_WRITTEN, WAITING_TIMEOUT_MS } from '../../common/http/createHttpClient';
import { rememberPerson } from '../../common/person';
import { readCookie } from '../../common/storage/deviceCookies';
import { callNoteAPI } from '../analytics/abandonment';
import { analyticsEvents } from '../analytics/flightEvents';
import { addAttribute, logEvent, logGA4Event, quietly } from '../analytics/logEvent';
import type { FlightState, FlightThunk } from '../store';
import { selectDefaultFilter, selectListingPromoCode } from '../store/listing/listingSelectors';
import { selectUser } from '../store/session';
import type { Criteria } from '../store/types';
import { updateUserEmail } from '../store/userActivityActions';
import { showFailure } from '../ui/showFailure';
import { anonymousSubscriber } from '../webcommon/login/account';
import { currentSearchId, markSignedUp } from './rememberedSignUp';

type Place = { component: string; category?: string; categoryForSignUp?: string; alertType?: string };

const place = (
  component: string,
  category?: string,
  alertType = '1',
  categoryForSignUp = category,
): Place => ({ component, category, categoryForSignUp, alertType });

const PROMO_CARD = place('mWeb_GetPromoCode', 'mWeb_GetPromoCode');

/** Codes of the pages that offer a sign-up. */
export const BELL = 2;
export const TIME_OUT = 4;
export const TRAVELLER_STEP = 13;

/** Promo code that is sent with an alert set through the bell. */
export const ALERT_PROMO_CODE = 'AUG20';

/** The marketing services' names for the places that offer a sign-up, by page code. */
const PLACES: Record<number, Place> = {
  [BELL]: place('mWeb_Listings_BellIcon_native', 'mWeb_Listings_BellIcon'),
  3: place('ZTR_Search_Loading_Fare_Alert'),
  [TIME_OUT]: place('mweb_RefreshPop'),
  5: place('mweb_DealsSignUp'),
  6: place('FareAlert', 'PriceDropAlert_OneStep'),
  7: place('SliderBoxSignUpNowInteract', 'Listing', '12'),
  8: place('ExitIntentPopUp', 'ExitIntent', '13', 'ExitIntentPopUp'),
  9: place('RefreshPopUpSignUp', 'Listing', '11'),
  10: place('ExitIntentPopUp', 'ExitIntent_payment', '13', 'ExitIntentPopUp'),
  11: place('ModelPopup-SM-ListingPage', 'SM-ListingPage'),
  [TRAVELLER_STEP]: place('native-flighttravellerstep', 'PaymentPage', '13', ''),
  14: place('native-flightreviewstep', 'PaymentPage', '14', ''),
};
const ALERT_LOCATIONS: Record<number, string> = {
  7: 'idle',
  8: 'exitintent',
  9: 'timeout',
  10: 'exitintentpayment',
};
/** Codes of pop-ups. After a newsletter sign-up in one of them, the results still show their own offer. */
const POP_UPS = [7, 8, 9, 10];

const ownerName = () =>
  (globalThis.torvikSetting.ProfileSettings.DomainId ?? '')
    .replace(/^http:\/\/www\./, '')
    .replace(/^www\./, '');

async function localizedComponent(name: string): Promise<string> {
  const language = (await readCookie('culture'))?.split('-')[0]?.toLowerCase();
  return language && language !== 'en' ? `${name}-${language}` : name;
}

export type FareAlertRoute = { origin: string; destination: string; fromDate: string; toDate: string };

/** Trip types: one-way, open-jaw and multi-city. */
const SEPARATE_FLIGHTS = [1, 3, 4];

const airport = (code = '') => code.slice(0, 3).toUpperCase();

/** Returns the route that an alert is set for. Even a multi-city trip has only one. */
export const alertRoute = ({ flights: [first, second] }: Pick<Criteria, 'flights'>): FareAlertRoute => ({
  origin: airport(first?.originAirportCode),
  destination: airport(first?.destinationAirportCode),
  fromDate: first?.flightDate ?? '',
  toDate: second?.flightDate ?? '',
});

/** Returns the destination to display: the end of the last flight or, on a round trip, of the first one. */
export const tripDestination = ({ flights, tripType }: Pick<Criteria, 'flights' | 'tripType'>): string =>
  airport((SEPARATE_FLIGHTS.includes(tripType) ? flights.at(-1) : flights[0])?.destinationAirportCode);

type SignUp = { email: string; type: number; route: FareAlertRoute; FlowType: number; IsActive: boolean };

async function dealAlert({ type, route, FlowType, IsActive }: SignUp, LowestPrice: number) {
  const named = PLACES[type] ?? PROMO_CARD;
  const PageComponent = await localizedComponent(named.component);
  return {
    ApplicationOwnerName: ownerName(),
    CarType: '',
    OriginCityCode: route.origin,
    DestinationCityCode: route.destination,
    VQAffiliate: globalThis.appSettings.affiliateId,
    FareAlertType: named.alertType,
    FlowType,
    FromDate: route.fromDate,
    HotelRating: '',
    IsActive,
    LowestPrice,
    PageCategory: named.category ?? PageComponent,
    PageCategoryForSignUp: named.categoryForSignUp || PageComponent,
    PageComponent,
    PageReferrer: '',
    SubscribeType: '3',
    Tax: 0,
    ToDate: route.toDate,
    CookieUidValue: await readCookie('uid'),
  };
}

type DealAlert = Awaited<ReturnType<typeof dealAlert>>;

const getNewsletterData = (alert: DealAlert) => ({
  SubscriptionData: {
    ...anonymousSubscriber,
    ddress1: '',
    ApplicationOwnerName: alert.ApplicationOwnerName,
    CookieUidValue: alert.CookieUidValue,
    PageComponent: alert.PageComponent,
    PageReferrer: '',
    PageCategory: alert.PageCategory,
    VQAffiliate: globalThis.appSettings.affiliateId || 'NoAffiliate',
  },
  IsActive: alert.IsActive,
});

function sendToMarketing(address: string | undefined, email: string, record: object): Promise<AxiosResponse> {
  if (!address) throw new Error('The address of the sign-up service is missing');
  const client = createHttpClient({
    headers: {
      'X-DomainId': globalThis.torvikSetting.ProfileSettings.DomainId,
      'X-EmailId': email,
      'Content-Type': 'application/json; charset=utf-8',
    },
    timeout: WAITING_TIMEOUT_MS,
  });
  return client.post(address, record, { shape: 'data' });
}

/** Returns the request body in the format that the service expects, with the outer keys in single quotes. */
const alertBody = (sid: number, promoCode: string, email: string) =>
  `{'sid':${sid},'listingPromoCode':'${promoCode}','userInfo':${JSON.stringify({ email })}}`;

async function registerFareAlert(sid: number, promoCode: string, { email, type }: SignUp) {
  const location = ALERT_LOCATIONS[type] ?? 'farealert';
  logGA4Event('listing', 'popup_clicked', 'farealert', location);
  const family = globalThis.enabledFlightSearch ? 'flightsearchapi' : 'airsearchapi';
  const answer = await createHttpClient({
    headers: {
      portal: String(globalThis.PORTAL_ID),
      platform: globalThis.device,
      'Content-Type': 'application/json; charset=utf-8',
    },
  }).post(
    `${globalThis.URL_PREFIX}/${family}/flightsearch/farealertsignup`,
    alertBody(sid, promoCode, email),
    { ...SENT_AS_WRITTEN, shape: 'data' },
  );
  quietly(() => globalThis.ChatBotSDK?.event?.(['fare_alerts', { subscribed: 'Y' }]));
  addAttribute('farealertsignup', true);
  addAttribute('farealertLocation', location);
  logEvent(analyticsEvents.fareAlertSignUpResponse);
  logGA4Event('listing', 'popup_signup', 'farealert', location);
  return answer;
}

type Subscription = {
  email: string;
  /** Code of the page that offers the sign-up. */
  type: number;
  route: FareAlertRoute;
  FlowType?: number;
  listingPromoCode?: string;
  /** True if the traveller also wants to receive deals. */
  IsActive?: boolean;
  newsletterOnly?: boolean;
  /** After a sign-up with `newsletterOnly`, reports the e-mail address and `formValues` to the profile service. */
  reportsToProfile?: boolean;
  formValues?: unknown;
};

const FLIGHTS = 1;

/** Members can only sign up this address. */
export const selectAccountEmail = (state: FlightState): string | undefined => {
  const user = selectUser(state);
  return user?.Email || user?.email;
};

/** Signs an e-mail address up for fare alerts on a route, or only for the newsletter. */
export const subscribe =
  ({
    email,
    type,
    route,
    FlowType = FLIGHTS,
    listingPromoCode = '',
    IsActive = true,
    newsletterOnly = false,
    reportsToProfile = false,
    formValues = null,
  }: Subscription): FlightThunk<Promise<AxiosResponse | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    const account = selectAccountEmail(state);
    if (account && account.toLowerCase() !== email.toLowerCase()) return undefined;

    const isSamePerson = rememberPerson();
    const alertRequest = { email, type, route, FlowType, IsActive };
    const alert = await dealAlert(alertRequest, selectDefaultFilter(state)?.MinPrice ?? 0);
    const sid = currentSearchId(state);
    dispatch(updateUserEmail(email));

    if (newsletterOnly) {
      logGA4Event('listing', 'placement_clicked', 'newsletterpromo');
      const address = globalThis.torvikSetting.ProfileSettings.NewsLetterUrl;
      const answer = await sendToMarketing(address, email, getNewsletterData(alert));
      if (!POP_UPS.includes(type)) {
        if (isSamePerson()) dispatch(markSignedUp(sid));
        if (reportsToProfile) void dispatch(callNoteAPI('air/pax', email, 'email', formValues as never));
      }
      return answer;
    }
    try {
      await sendToMarketing(globalThis.torvikSetting.ApplicationSettings.DealAlert, email, alert);
    } catch (error) {
      // Reported here, because the bell's pop-up closes by itself. A second attempt may have succeeded by now.
      const isSet = selectListingPromoCode(getState()).isFareAlertSignUp;
      if (type === BELL && !isSet && isSamePerson())
        showFailure('', globalThis.iLn.ListingResources.FareAlertFailed);
      throw error;
    }
    logEvent(analyticsEvents.fareAlertDealAlertResponse);
    if (isSamePerson()) dispatch(markSignedUp(sid, { isDealsSignUp: IsActive, isFareAlertSignUp: true }));
    return type === TIME_OUT || type === TRAVELLER_STEP
      ? undefined
      : registerFareAlert(sid, listingPromoCode, alertRequest);
  };
