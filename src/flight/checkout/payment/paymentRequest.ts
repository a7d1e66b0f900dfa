import { getKeyValQueryString } from '../../../common/links/queryString';
import { getDataFromSessionStorage } from '../../config/airStorage';
import { paymentApi } from '../../config/apiClients';
import type { FlightState } from '../../store';
import { initialState as noPayment, type Payment } from '../../store/payment/payment';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { isFlagOn, passengerIndexInAddress } from '../checkoutRoutes';
import { contractName } from '../contractNames';
import type { CheckoutPage } from '../pageType';
import type { PaymentReply } from './readPayment';

type Query = Record<string, string | undefined>;

const integerOr = (text: unknown, fallback: number): number => {
  const number = Number.parseInt(String(text), 10);
  return Number.isNaN(number) ? fallback : number;
};

/** Parses a query, including the result that a lender appends after a second question mark. */
export const readPageQuery = (query: string): Query =>
  getKeyValQueryString(`?${query.replace(/^\?/, '').replace('?x_', '&x_')}`);

/** Returns the test switches set in a link or in the debug menu. */
export function getForceOptionParams(query: Query) {
  const forced = (name: string): unknown => query[name] || globalThis.DEBUG_OPTIONS?.[name] || false;
  return {
    preflightsoldout: forced('preflightsoldout'),
    preflightpricechange: forced('preflightpricechange'),
    preflightupgradefailure: forced('preflightupgradefailure'),
    showInternalDetails: query.ab?.toLowerCase() === 'showinternaldetail_1',
  };
}

export function additionalBrowserData() {
  const screen = (globalThis as { screen?: { colorDepth?: number; height?: number; width?: number } }).screen;
  const data = {
    language: globalThis.appSettings.pixelCulture,
    colorDepth: screen?.colorDepth,
    sizeScreenH: screen?.height,
    sizeScreenW: screen?.width,
    /** Offset from UTC in hours, positive west of Greenwich. */
    timezone: new Date().getTimezoneOffset() / 60,
    header: '',
    isJavaScriptEnabled: true,
  };
  globalThis.additionalBrowserData = data;
  return data;
}

type ChosenFare = { cid?: number | string; locatorkey?: string; brandorder?: number; searchkey?: string };

/** Returns the fields that identify the fare, with those that the listing, a lender or the store add. */
export async function createPaymentRequest(
  state: FlightState,
  query: Query,
  pageType: CheckoutPage,
  requestedBrandOrder?: number,
) {
  const read = getDataFromSessionStorage;
  const [chosen, searchApi, defaultId, onSister, currency, saver, returnFlights, newTab] = await Promise.all([
    read<ChosenFare>('selectedcontractdetails'),
    read<string>('enableflightsearchapi'),
    read<string>('defaultxmlid'),
    read('ztrsearchonkq'),
    read<string>('selectedcurrencycode'),
    read<string>('nksaverlistingvariation'),
    read<number>('contractnoofreturnflight'),
    read('metanewtabopen'),
  ]);
  const contractLocatorKey = query.locatorkey ?? '';
  const xmlid = integerOr(query.cid, -1);
  const contract = contractName(contractLocatorKey, xmlid);
  // The store may still hold the previous fare, whose values must not be sent for this one.
  const storedPayment = selectPayment(state);
  const payment: Payment =
    contractName(storedPayment.locatorkey, storedPayment.cid) === contract ? storedPayment : noPayment;
  const fare = chosen && contractName(chosen.locatorkey, chosen.cid) === contract ? chosen : undefined;
  return {
    contractLocatorKey,
    xmlid,
    ffcid: integerOr(query.ffcid, -1),
    cntIndex: integerOr(query.cntindex, -1),
    isFromListing: payment.isFromListing ?? false,
    showUpsellPopup: query.showupsellpopup,
    windowWidth: (globalThis as { innerWidth?: number }).innerWidth,
    redeemAmt: payment.discount,
    orderNo: query.x_gateway_reference,
    paybrightresult: query.x_result,
    payBrightRebook: isFlagOn(query.x_isrebook),
    forcePostpricechange: isFlagOn(query.postpricechange),
    signature: query.x_signature,
    refrenceNo: query.x_reference,
    ammount: query.x_amount,
    isChatbot: isFlagOn(query.chatbot),
    isDisableAncillaryCall: true,
    screcommendationScore: query.scrs,
    ...getForceOptionParams(query),
    pageType,
    brandOrder:
      requestedBrandOrder || fare?.brandorder || payment.brandOrder || integerOr(query.brandorder, -1),
    isrecommended: pageType === 'recommendedpayment',
    isSponsored: payment.isSponsored,
    RecommendedContractIndex: payment.RecommendedContractIndex,
    IsAnchorSearchFare: payment.IsAnchorSearchFare,
    toggleValue: payment.toggleValue,
    selectedEachWay: payment.selectedEachWay,
    boundType: payment.boundType,
    isRedirectonKQ: onSister ?? undefined,
    displayCurrencyCode: currency ?? undefined,
    noOfReturnFlight: returnFlights,
    isDefaultId: query.cid === defaultId,
    listingNkSaverVariation: saver ?? 'control',
    searchKey: payment.searchKey || fare?.searchkey || '',
    enabledSessionlessFlightSearch: isFlagOn(searchApi),
    newTabOpen: newTab ?? '',
  };
}

type Tracking = {
  tab?: string;
  filtertype?: string;
  sorttype?: string;
  isfromlisting?: boolean;
  additionalCarrierSearchCount?: string;
  nonExactSearchStatus?: boolean;
  miniSearchContract?: unknown;
};
type ContractLabel = { contractLabel?: string; isCheapest?: boolean; isBest?: boolean };

const asText = (value: unknown) => (value == null ? undefined : String(value));

/** Returns the other fields of each load, which describe how the traveller came to the fare. */
export async function readVisitFields(isLoadedFirstTime: boolean) {
  const read = getDataFromSessionStorage;
  const [tracking, upgradable, row, filter, dcurr, exitKey, party, bundle, label] = await Promise.all([
    read<Tracking>('contracttrackingdetails'),
    read('contractisUpgradable'),
    read('matrixrow_click'),
    read('convfilter_applied'),
    read('dcurr'),
    read('exitcontractkey'),
    read('paxchangestatus'),
    read('fullServiceTicket'),
    read<ContractLabel>('contractLabelType'),
  ]);
  return {
    isLoadedFirstTime,
    enableSessionlessBaggage: globalThis.torvikSetting.ApplicationSettings.EnableBaggage,
    isEditPax: passengerIndexInAddress() > -1,
    SelectedTab: tracking?.tab ?? '',
    SelectedFilterType: tracking?.filtertype ?? '',
    SelectedSortTye: tracking?.sorttype ?? '',
    Upgradable: asText(upgradable),
    selectedMatrixRow: asText(row),
    convfilter: asText(filter),
    dcurr: dcurr ?? undefined,
    dcurrRatio: globalThis.appSettings.localCurrency?.ratio,
    additionalBrowserData: additionalBrowserData(),
    contracttype: exitKey ?? '',
    fullServiceTicket: bundle ?? '',
    isFromListing: tracking?.isfromlisting ?? false,
    paxchangestatus: party ?? '',
    additionalCarrierSearchCount: tracking?.additionalCarrierSearchCount ?? '-1_-1_-1',
    contractLabel: label?.contractLabel ?? '',
    isCheapest: label?.isCheapest ?? false,
    isBest: label?.isBest ?? false,
    nonExactSearchStatus: tracking?.nonExactSearchStatus ?? false,
    miniSearchContract: tracking?.miniSearchContract,
  };
}

export type PaymentRequest = Awaited<ReturnType<typeof createPaymentRequest>> &
  Partial<Omit<Awaited<ReturnType<typeof readVisitFields>>, 'isFromListing'>> & { sid?: number };

export const requestPaymentData = async (request: PaymentRequest, signal?: AbortSignal) =>
  (await paymentApi()).post<PaymentReply | null>('/getpayment', request, {
    timeout: 59_000,
    checkAppVer: true,
    signal,
  });
