import type { UnknownAction } from 'redux';
import { AppActions, homeActivityReducer } from './homeActivity';
import { createNativeReducer } from './index';
import { listingActionTypes } from './listing/listingActionTypes';
import { paymentActionTypes } from './payment/paymentActionTypes';
import { searchFormActionTypes } from './searchForm/actionTypes';
import { currencyActionTypes, sessionActionTypes, userActionTypes } from './session';

const reduce = createNativeReducer({ homeActivityReducer });
const initial = reduce(undefined, { type: '@@init' });

/** Actions that change the state again when they are dispatched twice. */
const addUp = new Set([
  'APPEND_CONTRACTS',
  'UPDATE_BOOKINGNEXT_ADS_PURCHASED_LIST',
  'UPDATE_ANCILLARY_TRIP_ADD_OFFER_PURCHASED',
  'FLIGHT_SEARCH_CLICK',
  'ADD_SEGMENTS',
]);

const payload = {
  priceDiffrence: 0,
  redeemAmount: null,
  totalPriceCar: 40,
  PackageID: 7,
  contracts: [],
  guid: 'g',
};
const { listing, recommendedlisting, eachWay, contractList, alternateMatrix, tabs } = initial.airListing;
const payloads: Record<string, unknown> = {
  FETCH_AMENITIES: { A: { id: 'A' } },
  UPDATE_DYNAMIC_PHONENUMBER: globalThis.appSettings?.dynamicPhoneNumber,
  UPDATE_PAYMENT: initial.airPayment,
  RESET_PAYMENT: initial.airPayment,
  UPDATE_LISTING: {
    listingData: listing,
    recommendedlistingData: recommendedlisting,
    eachWayData: eachWay,
    contractData: contractList,
    AlternateFareData: alternateMatrix,
    tabsData: tabs,
  },
};
const besideTheType = {
  flightSearchDetails: { segments: [{ origin: 'LAX', destination: 'JFK' }], travelers: {} },
  airline: { CodeID: 'DL', CodeName: 'Delta' },
  userLogin: { FirstName: 'Ann' },
  tripType: 'ONEWAYTRIP',
  segIndex: 0,
  segField: 'DATE',
  value: 100,
  travelerType: 'CHILD',
  field: 'FROM',
  indexToRemove: 3,
};

const actions = [
  ...[listingActionTypes, paymentActionTypes, AppActions, searchFormActionTypes],
  ...[currencyActionTypes, sessionActionTypes, userActionTypes],
]
  .flatMap((table) => Object.values<string>(table))
  .concat('UPDATE_MY_TRIPS', 'SEND_SINGLE_TRIP_EMAIL', 'UPDATE_FORTER', 'UPDATE_ZTR_PLUS_DATA')
  .filter((type) => !addUp.has(type))
  .map(
    (type): UnknownAction => ({
      type,
      payload: type in payloads ? payloads[type] : payload,
      ...besideTheType,
    }),
  );

test('an action that changes nothing returns the same state object in every slice', () => {
  let state = initial;
  const renewed: string[] = [];
  for (const action of actions) {
    state = reduce(state, action);
    for (const again of [action, { type: 'ANOTHER_ACTION' }]) {
      const after = reduce(state, again);
      if (after !== state) renewed.push(`${again.type} after ${action.type}`);
    }
  }
  expect(renewed).toEqual([]);
  expect(actions.length).toBeGreaterThan(200);
});
