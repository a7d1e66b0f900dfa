import { toInteger } from '../../common/text/wholeNumber';
import { daysBetween } from '../../common/time/dates';
import { ownSettings } from '../../data/settings/ownSettings';
import { SERVICE_BASE_URL } from '../config/requestDefaults';
import { siteApi } from '../config/siteApi';
import type { Criteria, FlightSearchDetails } from '../store/types';
import { cookieManager } from './cookieManager';
import { getTROAS, type Purchase, purchaseRecord } from './gtm/purchase';
import {
  type FareTracking,
  GTMGenralProps,
  GTMSearchDetailsProps,
  searchFormParams,
} from './gtm/searchParams';

type OnError = (error: unknown) => void;
type ListingAnswer = {
  criteria?: Criteria & { numTravelers: { NumberofTravelers?: number } };
  GTMFareTrack?: FareTracking | null;
  LowestFare?: number;
};
type PaymentSnippet = Partial<
  Record<
    | 'airline'
    | 'baseFare'
    | 'discount'
    | 'price'
    | 'priceExpireDuration'
    | 'emailPromotionValue'
    | 'urlParam'
    | 'stops'
    | 'tax',
    unknown
  >
> & { tripItems?: unknown[] };
type ContractIdentity = { sid: string | number; cid: string | number; locatorkey: string };

function attempt(body: () => void, onError?: OnError): void {
  try {
    body();
  } catch (error) {
    onError?.(error);
  }
}

const editions = {
  page: {
    run: attempt,
    troas: ({ Data }: Purchase) => Data.troas,
    /** Sends the purchase event even if the record of the purchase could not be created. */
    eventAfterFailedPush: true,
  },
  mytrips: {
    run: (body: () => void) => void setTimeout(() => attempt(body), 1),
    troas: getTROAS,
    eventAfterFailedPush: false,
  },
};

const CALL_FLAGS: Record<string, number> = { variation1: 2, variation2: 3, variation3: 4 };

/** Throws if the page has no `dataLayer`, which ends the snippet. */
const pushRecord = (record: object) => globalThis.dataLayer!.push(record);

function sendEvent(...values: unknown[]): void {
  globalThis.gaEventTracking?.eventAction(...values);
  globalThis.gaEventTracking?.pushEvent();
}

/**
 * Creates the functions that report to the tag manager and the classic analytics of a web page. On the phone they do
 * nothing.
 */
export function createGtmSnippets(edition: keyof typeof editions) {
  const { run, troas, eventAfterFailedPush } = editions[edition];
  const isPhone = () => globalThis.platform === 'native';

  function onPage(body: () => void, onError?: OnError): void {
    if (!isPhone()) run(body, onError);
  }

  function TrackGACommonEvent(
    action: string,
    label: string,
    category = 'mWeb React App',
    value: unknown = '',
    onError?: OnError,
  ): void {
    onPage(() => sendEvent('_trackEvent', category, action, label, value, ''), onError);
  }

  function TrackReactGACommonEvent(
    action: string,
    label: string,
    category = 'Mobile Web',
    onError?: OnError,
  ): void {
    onPage(() => sendEvent('_reactTrackEvent', category, action, label, '', ''), onError);
  }

  return {
    GTMSnippetsListing(listing?: ListingAnswer | null, onError?: OnError): void {
      onPage(() => {
        const { GTMFlight } = globalThis;
        if (!GTMFlight || !listing?.criteria) return;
        const { criteria, GTMFareTrack, LowestFare = 0 } = listing;
        Object.assign(GTMFlight.Param, GTMGenralProps());
        Object.assign(GTMFlight.Param, GTMSearchDetailsProps(criteria, GTMFareTrack));
        if (LowestFare > 0) GTMFlight.Param.listingCheapeastFare = LowestFare;
        GTMFlight.populateAirSearch();
        TrackReactGACommonEvent('ReactListing', 'ReactListing');
        pushRecord({
          numpass: criteria.numTravelers.NumberofTravelers,
          stops: '',
          price: '',
          airline: '',
          pagetype: 'searchresults',
          packagetype: 'flights',
          userid: cookieManager.readCookie('uid') || '-1',
        });
      }, onError);
    },

    GTMSnippetsPayment(criteria?: Criteria, snippet?: PaymentSnippet, onError?: OnError): void {
      onPage(() => {
        const { GTMFlight } = globalThis;
        if (!GTMFlight || !(criteria || snippet)) return;
        // If only one of the two is given, the snippet throws as soon as it needs the other, before anything is
        // published.
        Object.assign(GTMFlight.Param, GTMGenralProps());
        Object.assign(GTMFlight.Param, GTMSearchDetailsProps(criteria!));
        const shareUrl =
          globalThis.torvikSetting?.LinkSettings?.ShareFlightUrl ?? ownSettings.LinkSettings.ShareFlightUrl;
        const payment = snippet!;
        Object.assign(GTMFlight.Param, {
          Airline: payment.airline,
          BaseFare: payment.baseFare,
          Discount: payment.discount,
          Price: payment.price,
          PriceExpireDuration: payment.priceExpireDuration,
          EmailPromotionValue: payment.emailPromotionValue,
          Stops: payment.stops,
          Tax: payment.tax,
          DeepLink: `${shareUrl}${payment.urlParam}`,
          TripsDetails: JSON.stringify(payment.tripItems),
          duration1: '',
          duration2: '',
        });
        GTMFlight.populateAirBook();
        TrackReactGACommonEvent('ReactPayment', 'ReactPayment');
        pushRecord({ pagetype: 'purchase', packagetype: 'flights' });
      }, onError);
    },

    TrackGACommonEvent,
    TrackReactGACommonEvent,

    TrackGAPageViewEvent(path: string, onError?: OnError): void {
      onPage(() => {
        const suffix = globalThis.torvikSetting?.ApplicationSettings?.ServiceUrlSuffix ?? '';
        globalThis.gaEventTracking?.gaTrackPageView('_trackPageview', suffix + path);
        globalThis.gaEventTracking?.pushPageViewEvent();
      }, onError);
    },

    TrackGAEcommEventAir(purchase: Purchase, onError?: OnError): void {
      onPage(() => {
        try {
          pushRecord(purchaseRecord(purchase, troas(purchase)));
        } catch (error) {
          if (!eventAfterFailedPush) throw error;
          onError?.(error);
        }
        sendEvent('ecommEventAir', 'Mobile Web', 'reactEcommEventAir', '', '', '');
      }, onError);
    },

    /**
     * Asks the service which way of calling the agency is shown for a fare, and reports the answer to the tag manager.
     */
    BucketForCustomerCallGTM(contract: ContractIdentity, category = 'Mobile Web', onError?: OnError): void {
      onPage(() => {
        const body = JSON.stringify({
          sid: toInteger(contract.sid),
          XmlID: toInteger(contract.cid),
          ContractLocatorKey: contract.locatorkey,
        });
        siteApi()
          .post<{ IsSucceed?: boolean; Message?: string }>(
            `${SERVICE_BASE_URL}flightbook/BucketForCustomerCall`,
            body,
          )
          .then(({ data }) => {
            if (data.IsSucceed !== true) return;
            pushRecord({ Call_Flag: CALL_FLAGS[data.Message ?? ''] ?? 1 });
            sendEvent('analyticsEvent', category, 'completed', 'contactPhoneNumber', '', '');
          })
          .catch(() => {
            globalThis.aiLogger?.log({ Message: `Payment BucketForCustomerCall failed:: ${body}` });
          });
      }, onError);
    },

    TrackEventsForRecommender(action: string, prefix: string, departure: Date): void {
      if (isPhone()) return;
      const side = daysBetween(new Date(), departure) <= 7 ? 'less' : 'greater';
      TrackGACommonEvent(action, `DepartDate ${side} than 7 days`);
      globalThis.Ombrix?.logEvent?.(`${prefix}_departdate_${side}_than_7_days`);
    },

    TrackGASearchEvent(form?: FlightSearchDetails | null, onError?: OnError): void {
      onPage(() => {
        const { GTMFlight } = globalThis;
        if (!GTMFlight || !form) return;
        GTMFlight.Param = searchFormParams(form);
        GTMFlight.populateAirSearch();
        TrackReactGACommonEvent('Flight_Widget', 'Search_Click');
      }, onError);
    },
  };
}

/** Snippets for the site's flight pages, shared by all instances of the library that serve those pages. */
export const gtmSnippets = createGtmSnippets('page');

export const {
  GTMSnippetsListing,
  GTMSnippetsPayment,
  TrackGACommonEvent,
  TrackReactGACommonEvent,
  TrackGAPageViewEvent,
  TrackGAEcommEventAir,
  BucketForCustomerCallGTM,
  TrackEventsForRecommender,
  TrackGASearchEvent,
} = gtmSnippets;
