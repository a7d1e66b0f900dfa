/*
 * Keeps the contract in checkout together with the offers to upgrade it and the messages about
 * them. Payloads come in two shapes: `takeFields` reads named fields from a record, while
 * `setField` stores the payload itself, so a popup action must carry the bare boolean. Fields are
 * compared by identity, so a new contract object counts as a change even if its content is equal.
 */
import { createReducer, setField, takeFields } from '../reducers';
import type { Contract, ContractFlight } from '../types';
import { paymentActionTypes as T } from './paymentActionTypes';
import type { UpsellInfo } from './records';

/** Contract that the checkout shows and books, its upgrade, and the other fares offered with it. */
export type UpsellDetails = {
  contractDetail: Contract | null;
  exitIntentContract: Contract | null;
  isUAAAUpgrade: boolean;
  listOfFlights: ContractFlight[] | null;
  isFareUpgraded: boolean;
  showUpsellPopup: boolean;
  upsellInfo: UpsellInfo | null;
  showBaggageResetMsg: boolean;
  isSeatUpsell: boolean;
  exitIntentVariation: string;
  recommendedContract: Contract[] | null;
  metaXmlVariation: string;
  showXmlLoader: boolean;
  metaXmlVariationV2: string;
};

export const initialState: UpsellDetails = {
  contractDetail: null,
  exitIntentContract: null,
  isUAAAUpgrade: false,
  listOfFlights: null,
  isFareUpgraded: false,
  showUpsellPopup: false,
  upsellInfo: null,
  showBaggageResetMsg: false,
  isSeatUpsell: false,
  exitIntentVariation: 'control',
  recommendedContract: null,
  metaXmlVariation: 'control',
  showXmlLoader: false,
  metaXmlVariationV2: 'control',
};

/**
 * An upsell update must also carry `isFareUpgraded`, because a missing field becomes undefined. A
 * plain contract update leaves that flag alone.
 */
export const upsellReducer = createReducer<UpsellDetails>(initialState, {
  [T.UPDATE_UPSELL_DETAILS]: takeFields('contractDetail', 'isFareUpgraded'),
  [T.MANAGE_UPSELL_POPUP]: setField('showUpsellPopup'),
  [T.UPDATE_CONTRACT_DETAILS]: takeFields('contractDetail'),
  [T.UPDATE_EXIT_INTENT_CONTRACT]: takeFields('exitIntentContract', 'exitIntentVariation'),
  [T.PAYMENT_METAXML_CONTRACT]: takeFields('recommendedContract', 'metaXmlVariation', 'metaXmlVariationV2'),
  [T.SET_XMLLOADER]: setField('showXmlLoader'),
  [T.SHOW_BAGGAGE_RESET_MSG]: setField('showBaggageResetMsg'),
  [T.SHOW_SEAT_UPSELL]: setField('isSeatUpsell'),
});
