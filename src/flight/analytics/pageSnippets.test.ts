import type { Criteria } from '../store/types';
import type { PaymentAnswer } from './ga4';
import { initiliaizeGTM, publishGTMListingSnippet, publishGTMPaymentSnippet } from './gtm';
import { logAnalyticsEventObj, sendHotjarEvent, TrackGACommonEvent } from './pageAnalytics';

const criteria = {
  tripType: 1,
  seatClass: 1,
  flights: [{ originAirportCode: 'LAS', destinationAirportCode: 'LAX', flightDate: '2024-03-15T11:00' }],
  numTravelers: { adults: 1 },
} as Criteria;
const payment = {
  Criteria: criteria,
  Airlines: ['DL'],
  PriceDetails: { totalPriceWithDisount: 300 },
  ContractDetail: { trips: [] },
} as PaymentAnswer;

function reportEverything() {
  publishGTMListingSnippet({ criteria });
  publishGTMPaymentSnippet(payment);
  TrackGACommonEvent('air', 'select each way');
  sendHotjarEvent('depart');
  logAnalyticsEventObj({ Category: 'preflight', Action: 'soldout' });
  logAnalyticsEventObj();
  jest.runAllTimers();
}

beforeEach(() => {
  jest.useFakeTimers();
  globalThis.dataLayer = [];
});
afterEach(() => {
  jest.useRealTimers();
  globalThis.platform = 'native';
});

test('nothing is sent to the tag manager on a phone', () => {
  reportEverything();
  expect(globalThis.dataLayer).toEqual([]);
  expect(globalThis.GTMFlight).toBeUndefined();
});

test('the tag manager of a web page gets the search, the fare and the events', () => {
  const heard: unknown[] = [];
  Object.assign(globalThis, { platform: 'web', location: { search: '' } });
  globalThis.hj = (...values) => heard.push(values);
  globalThis.AnalyticsService = { LogEvent: (event) => heard.push(event) };
  initiliaizeGTM();
  reportEverything();
  expect(globalThis.dataLayer).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ event: 'airSearch', Origin: 'LAS' }),
      expect.objectContaining({ event: 'airBook', Airline: 'DL', Price: 300 }),
      {
        event: 'gaEvent',
        action: ['_trackEvent', 'mWeb React App', 'air', 'select each way', '', ''],
      },
    ]),
  );
  expect(heard).toEqual([
    { Category: 'preflight', Action: 'soldout', Values: undefined },
    ['trigger', 'depart'],
    ['tagRecording', ['depart']],
  ]);
});
