import type { Criteria } from '../store/types';
import { gtmSnippets } from '../webcommon/createGtmSnippets';
import type { PaymentAnswer } from './ga4';
import type { ListingAnswer } from './ga4/eventProps';

const push = (record: object): void => {
  (globalThis.dataLayer ??= []).push(record);
};

/** Creates the globals that feed a web page's tag manager. Not called on the phone, which has no tag manager. */
export function initiliaizeGTM(): void {
  const publish = (event: string) => push({ event, ...globalThis.GTMFlight?.Param });
  globalThis.GTMFlight = {
    Param: {},
    populateAirSearch: () => publish('airSearch'),
    populateAirBook: () => publish('airBook'),
  };

  let action: unknown[] = [];
  globalThis.gaEventTracking = {
    eventAction: (...values) => {
      action = values;
    },
    pushEvent: () => push({ event: 'gaEvent', action }),
    gaTrackPageView: (name, address) => {
      action = [name, address];
    },
    pushPageViewEvent: () => push({ event: 'gaPageView', action }),
  };
}

export function publishGTMListingSnippet(answer: ListingAnswer, onError?: (error: unknown) => void): void {
  gtmSnippets.GTMSnippetsListing(answer, onError);
}

export function publishGTMPaymentSnippet(answer: PaymentAnswer & { Criteria?: Criteria }): void {
  gtmSnippets.GTMSnippetsPayment(answer.Criteria, {
    airline: answer.Airlines?.join(','),
    price: answer.PriceDetails.totalPriceWithDisount,
    tripItems: answer.ContractDetail.trips,
  });
}
